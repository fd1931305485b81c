namespace Game;

/// <summary>A hit on its way to a piece.</summary>
public sealed class ExplodeData(
    ExplodeType explodeType, Point explodePoint, GoalInfoObj? goalInfoObj = null, float startDelay = 0, MatchType matchType = MatchType.None, int explodeIndex = 0)
{
    public ExplodeType ExplodeType = explodeType;

    /// <summary>Seconds that rockets and planes wait before they go off.</summary>
    public float StartDelay = startDelay;

    /// <summary>The colour of the match or special that hits.</summary>
    public MatchType MatchType = matchType;

    /// <summary>Above 0: no piece or cell takes two hits of this explosion.</summary>
    public int ExplodeIndex = explodeIndex;

    /// <summary>Above 0: no piece takes two hits of this match.</summary>
    public int MatchIndex;

    /// <summary>From where what this hit collects sets off to its goal.</summary>
    public GoalInfoObj? GoalInfoObj = goalInfoObj;

    /// <summary>The hit spreads water.</summary>
    public bool IsHaveWater;

    /// <summary>Where the hit happens, or whence it comes.</summary>
    public Point ExplodePoint = explodePoint;
}

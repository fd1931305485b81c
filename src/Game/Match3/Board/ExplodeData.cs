namespace Game;

/// <summary>A hit on its way to a piece.</summary>
public sealed class ExplodeData(
    ExplodeType explodeType, Point explodePoint, GoalInfoObj? goalInfoObj = null, float startDelay = 0, MatchType matchType = MatchType.None, int explodeIndex = 0)
{
    public ExplodeType explodeType = explodeType;

    /// <summary>Seconds that rockets and planes wait before they go off.</summary>
    public float startDelay = startDelay;

    /// <summary>The colour of the match or special that hits.</summary>
    public MatchType matchType = matchType;

    /// <summary>Above 0: no piece or cell takes two hits of this explosion.</summary>
    public int explodeIndex = explodeIndex;

    /// <summary>Above 0: no piece takes two hits of this match.</summary>
    public int matchIndex;

    /// <summary>From where what this hit collects sets off to its goal.</summary>
    public GoalInfoObj? goalInfoObj = goalInfoObj;

    /// <summary>The hit spreads water.</summary>
    public bool isHaveWater;

    /// <summary>Where the hit happens, or whence it comes.</summary>
    public Point explodePoint = explodePoint;
}

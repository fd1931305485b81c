namespace Game;

/// <summary>Asks a matched piece to become a special piece, or to gather into it.</summary>
public sealed class SpecialItemData(PatternType patternType, Point endPoint, int explodeIndex, bool isCenter, GoalInfoObj? goalInfoObj)
{
    /// <summary>Decides which special piece is made.</summary>
    public PatternType PatternType = patternType;

    public int ExplodeIndex = explodeIndex;
    public int MatchIndex;

    /// <summary>Where the special piece is made.</summary>
    public Point EndPoint = endPoint;

    /// <summary>The piece that becomes the special one.</summary>
    public bool IsCenter = isCenter;

    /// <summary>How many pieces the match has.</summary>
    public int ItemCount;

    public GoalInfoObj? GoalInfoObj = goalInfoObj;
}

namespace Game;

/// <summary>Asks a matched piece to become a special piece, or to gather into it.</summary>
public sealed class SpecialItemData(PatternType patternType, Point endPoint, int explodeIndex, bool isCenter, GoalInfoObj? goalInfoObj)
{
    /// <summary>Decides which special piece is made.</summary>
    public PatternType patternType = patternType;

    public int explodeIndex = explodeIndex;
    public int matchIndex;

    /// <summary>Where the special piece is made.</summary>
    public Point endPoint = endPoint;

    /// <summary>The piece that becomes the special one.</summary>
    public bool isCenter = isCenter;

    /// <summary>How many pieces the match has.</summary>
    public int itemCount;

    public GoalInfoObj? goalInfoObj = goalInfoObj;
}

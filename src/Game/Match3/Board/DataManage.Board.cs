namespace Game;

/// <summary>Small look-ups for the board.</summary>
public sealed partial class DataManage
{
    /// <summary>The code of a piece whose colour is drawn by lot.</summary>
    public const string AnyPiece = "@";

    private int explodeIndex = 10000;

    private static string LightballKey => LightballSuperItem.IsLightballSuper ? "LBS" : "LB";

    /// <summary>A new number for each explosion.</summary>
    public int GetExplodeIndex() => ++explodeIndex;

    /// <summary>A new number for each match, which no explosion has: what a light ball takes hits its neighbours as a match does.</summary>
    public int GetMatchIndex() => ++explodeIndex;

    /// <summary>True outside of the board.</summary>
    public static bool CheckPointIsNull(int row, int col) => row < 0 || col < 0 || row >= GridHeight || col >= GridWidth;

    /// <summary>The code of the special piece that a match makes.</summary>
    public static string GetKeyByPattern(PatternType pattern) => pattern switch
    {
        PatternType.Plane => "P",
        PatternType.Vertical => "V",
        PatternType.Horizontal => "H",
        PatternType.TShaped or PatternType.LShaped => "T",
        PatternType.Lightball => LightballKey,
        _ => AnyPiece
    };

    /// <summary>The code of a piece that code puts on the board.</summary>
    public static string GetKeyByItemType(ItemType itemType, MatchType matchType) => itemType switch
    {
        ItemType.Match when matchType == MatchType.Pink => "E",
        ItemType.Lightball => LightballKey,
        ItemType.Tnt => "T",
        ItemType.RocketH => "H",
        ItemType.RocketV => "V",
        ItemType.Plane => "P",
        ItemType.Bird or ItemType.Pumpkin or ItemType.Battery => itemType.ToString(),
        _ => AnyPiece
    };

    public static DirType GetDirByPoint(Point? from, Point? to)
    {
        if (from is not { } start || to is not { } end) return DirType.None;
        var right = start.Col < end.Col;
        if (start.Row == end.Row) return right ? DirType.LeftToRight : DirType.RightToLeft;
        var up = start.Row < end.Row;
        if (start.Col == end.Col) return up ? DirType.BottomToTop : DirType.TopToBottom;
        if (up) return right ? DirType.RightToUp : DirType.LeftToUp;
        return right ? DirType.RightToDown : DirType.LeftToDown;
    }

    /// <summary>The name of the goal for which a code of the level files counts, or an empty text.</summary>
    public static string GetGoalNameByKey(string key)
    {
        var goal = ItemsRow.Find(key)?.GoalType ?? TopsRow.Find(key)?.GoalType ?? GrassRow.Find(key)?.GoalType;
        return goal == GoalType.Monster ? LevelDataManage.Instance.GetPveGoalType() ?? "" : goal?.ToString() ?? "";
    }
}

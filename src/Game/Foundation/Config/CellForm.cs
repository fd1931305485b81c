namespace Game;

/// <summary>What the cells of a table's column hold.</summary>
public enum CellForm
{
    /// <summary>A member of an enumeration.</summary>
    Name,
    Whole,
    /// <summary>Whole numbers joined by "|".</summary>
    WholeList,
    Number,
    /// <summary>Y or N.</summary>
    Flag,
    /// <summary>Kind#count, joined by "|"; a third field 1 makes the count minutes.</summary>
    Rewards,
    /// <summary>Good#count, joined by "|".</summary>
    GoodList
}

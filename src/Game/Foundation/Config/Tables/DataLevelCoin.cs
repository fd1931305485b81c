using static Game.CellForm;

namespace Game;

/// <summary>The coins a level pays: one row for each of its types, the last for monster fights.</summary>
public sealed class DataLevelCoin : ConfigTable<DataLevelCoin, LevelCoinKey, LevelCoinType>;

public enum LevelCoinKey { a_0, a_1, a_2, a_3 }

public enum LevelCoinType
{
    ID, Type,
    /// <summary>Paid for the win itself.</summary>
    [Cell(Whole)] Base,
    /// <summary>Paid for each special piece that goes off after the win: from here...</summary>
    [Cell(Whole)] MoveMin,
    /// <summary>...to just below this.</summary>
    [Cell(Whole)] MoveMax,
    Desc
}

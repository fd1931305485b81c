using static Game.CellForm;

namespace Game;

/// <summary>The levels of the monthly town pass.</summary>
public sealed class DataTownPass : ConfigTable<DataTownPass, TownPassKey, TownPassType>;

public enum TownPassKey
{
    M_1, M_2, M_3, M_4, M_5, M_6, M_7, M_8, M_9, M_10, M_11, M_12, M_13, M_14, M_15, M_16, M_17, M_18, M_19, M_20, M_21, M_22, M_23,
    M_24, M_25, M_26, M_27, M_28, M_29, M_30, M_31, M_32, M_33
}

public enum TownPassType
{
    ID,
    [Cell(Whole)] Level,
    /// <summary>Points from the level before to this one.</summary>
    [Cell(Whole)] Count,
    /// <summary>For everyone.</summary>
    [Cell(Rewards)] Free,
    /// <summary>For holders of the pass.</summary>
    [Cell(Rewards)] Trave
}

using static Game.CellForm;

namespace Game;

/// <summary>The steps of the endless treasure, some free, some for sale.</summary>
public sealed class DataEndlessTreasure : ConfigTable<DataEndlessTreasure, EndlessTreasureKey, EndlessTreasureType>;

public enum EndlessTreasureKey
{
    P_1, P_2, P_3, P_4, P_5, P_6, P_7, P_8, P_9, P_10, P_11, P_12, P_13, P_14, P_15, P_16, P_17, P_18, P_19, P_20, P_21, P_22, P_23,
    P_24, P_25, P_26, P_27, P_28, P_29, P_30, P_31, P_32
}

public enum EndlessTreasureType
{
    ID,
    /// <summary>Number of the picture.</summary>
    [Cell(Whole)] BagID,
    /// <summary>0: the step is free.</summary>
    [Cell(Number)] Price,
    [Cell(typeof(PurchaseType), Optional = true)] BuyID,
    [Cell(Rewards)] Reward
}

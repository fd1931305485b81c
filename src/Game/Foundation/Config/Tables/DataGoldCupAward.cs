using static Game.CellForm;

namespace Game;

/// <summary>The prizes of the gold cup.</summary>
public sealed class DataGoldCupAward : ConfigTable<DataGoldCupAward, GoldCupAwardKey, GoldCupAwardType>;

public enum GoldCupAwardKey { P_1, P_2, P_3, P_4, P_5, P_6, P_7, P_8, P_9, P_10, P_11, P_12, P_13 }

public enum GoldCupAwardType
{
    ID,
    /// <summary>0: a chest at a number of cups. Otherwise the prize of the next place, whose first entry counts.</summary>
    [Cell(Whole)] Type,
    [Cell(Whole)] Count,
    [Cell(Rewards)] Reward
}

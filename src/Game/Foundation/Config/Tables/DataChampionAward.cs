/*
 * Lists the prizes for a run of wins, each row setting a number of wins against its rewards.
 */
using static Game.CellForm;

namespace Game;

/// <summary>The prizes for winning level after level.</summary>
public sealed class DataChampionAward : ConfigTable<DataChampionAward, ChampionAwardKey, ChampionAwardType>;

/// <summary>
/// M_1 is 0 and M_25 is 24, one below the number in the name.
/// </summary>
public enum ChampionAwardKey
{
    M_1, M_2, M_3, M_4, M_5, M_6, M_7, M_8, M_9, M_10, M_11, M_12, M_13, M_14, M_15, M_16, M_17, M_18, M_19, M_20, M_21, M_22, M_23,
    M_24, M_25
}

public enum ChampionAwardType
{
    ID,
    [Cell(Whole)] Level,
    /// <summary>Wins needed.</summary>
    [Cell(Whole)] Count,
    [Cell(Rewards)] Award
}

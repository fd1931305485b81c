/*
 * Holds two runs of tasks, each row saying what to collect, how many and for which rewards.
 */
using static Game.CellForm;

namespace Game;

/// <summary>The two chains of collection tasks.</summary>
public sealed class DataTask : ConfigTable<DataTask, TaskKey, TaskType>;

/// <summary>
/// A_1 to A_20 are 0 to 19, P_1 to P_20 are 20 to 39; another A name would shift the P values.
/// </summary>
public enum TaskKey
{
    A_1, A_2, A_3, A_4, A_5, A_6, A_7, A_8, A_9, A_10, A_11, A_12, A_13, A_14, A_15, A_16, A_17, A_18, A_19, A_20, P_1, P_2, P_3, P_4,
    P_5, P_6, P_7, P_8, P_9, P_10, P_11, P_12, P_13, P_14, P_15, P_16, P_17, P_18, P_19, P_20
}

public enum TaskType
{
    ID,
    [Cell(typeof(CollectType))] Collect,
    [Cell(Whole)] Count,
    Award, BoxLevel,
    [Cell(Rewards)] AwardContent
}

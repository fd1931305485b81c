using Game;

namespace ContentBuilder;

/// <summary>Finds rewards in a row that the game can read, but nobody can mean.</summary>
internal static class RewardCheck
{
    /// <summary>What is wrong with them, or null.</summary>
    public static string? Mistake(object row) =>
        row.GetType().GetProperties().Select(property => property.GetValue(row)).OfType<RewardObjs>()
            .SelectMany(static reward => reward.rewardList).Select(Mistake).FirstOrDefault(static mistake => mistake is not null);

    private static string? Mistake(RewardCellData reward) => reward switch
    {
        { count: < 1 } => $"{reward.rewardType}#{reward.count} gives nothing",
        { isTime: true, rewardType: not (RewardType.Life or RewardType.RocketH or RewardType.Tnt or RewardType.Lightball) } => $"{reward.rewardType} can't be given by the minute",
        _ => null
    };
}

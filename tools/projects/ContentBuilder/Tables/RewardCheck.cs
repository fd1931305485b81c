using Game;

namespace ContentBuilder;

/// <summary>Finds rewards in a row that the game can read, but nobody can mean.</summary>
internal static class RewardCheck
{
    /// <summary>What is wrong with them, or null.</summary>
    public static string? Mistake(object row) =>
        row.GetType().GetProperties().Where(static property => property.PropertyType == typeof(RewardObjs))
            .Select(property => property.GetValue(row)).OfType<RewardObjs>()
            .SelectMany(static reward => reward.RewardList).Select(Mistake).FirstOrDefault(static mistake => mistake is not null);

    private static string? Mistake(RewardCellData reward) => reward switch
    {
        { Count: < 1 } => $"{reward.RewardType}#{reward.Count} gives nothing",
        { IsTime: true, RewardType: not (RewardType.Life or RewardType.RocketH or RewardType.Tnt or RewardType.Lightball) } => $"{reward.RewardType} can't be given by the minute",
        _ => null
    };
}

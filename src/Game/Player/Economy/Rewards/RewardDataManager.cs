using System.Globalization;

namespace Game;

/// <summary>Reads rewards and gives them to the player. What is given is saved before anything of it is shown.</summary>
public sealed class RewardDataManager : Singleton<RewardDataManager>
{
    /// <summary>Takes the rewards that only a feature knows how to keep.</summary>
    public static Chain<RewardCellData> Takers { get; } = new();

    /// <summary>Reads "Coin#100|Life#15#1". A mistake anywhere in the text is an error, so that nobody gets half a reward.</summary>
    public List<RewardCellData> GetRewardListByStr(string? rewardStr) =>
        string.IsNullOrEmpty(rewardStr) ? [] : [.. rewardStr.Split('|').Select(ReadEntry)];

    /// <param name="isRefresh">The counters on the screen show it at once. Otherwise something flies there and counts them up.</param>
    public void SaveRewardDataByList(IEnumerable<RewardCellData> rewards, bool isRefresh)
    {
        foreach (var reward in rewards) SaveGetRewardData(reward, isRefresh);
    }

    public void SaveGetRewardData(RewardCellData reward, bool isRefresh)
    {
        var count = reward.Count;
        switch (reward.RewardType)
        {
            case RewardType.Life when reward.IsTime:
                AddUnlimitedTime(Lives.UnlimitedLifeName, count * 60);
                if (!isRefresh) break;
                Lives.RefreshLifeCount();
                GlobalEvent.DispatchEvent(GameEventEnum.LifeChange);
                break;
            case RewardType.Life: Lives.AddLife(count, isRefresh); break;
            case RewardType.Coin: Wallet.AddCoin(count, isRefresh); break;
            case RewardType.Star: Wallet.AddStar(count, isRefresh); break;
            default: Takers.Ask(reward); break;
        }
        UserService.UpdateRewards();
    }

    /// <summary>Counts together what is of one kind. Each pet stays alone, since its number is its level.</summary>
    public static List<RewardCellData> Gather(IEnumerable<RewardCellData> rewards) =>
    [
        .. rewards.GroupBy(static reward => (reward.RewardType, reward.IsTime, Pet: IsPet(reward.RewardType) ? reward : null))
            .Select(static same => new RewardCellData(same.Key.RewardType, same.Sum(static reward => reward.Count), same.Key.IsTime)),
    ];

    /// <param name="level">Of a pet; others look the same at all levels.</param>
    public Sprite? GetIconByType(RewardType type, int level) =>
        IsPet(type) ? Sprites.Find($"icon_{type}_{level}".ToLowerInvariant()) : Sprites.Find($"reward-{type}");

    public static bool IsPet(RewardType type) => type is >= RewardType.Pet_1001 and <= RewardType.Pet_1005;

    /// <summary>Lets an effect without limit run for some seconds more, or from now when none runs.</summary>
    public static void AddUnlimitedTime(string timeName, int coolTime)
    {
        var left = CountDownTimerManager.Instance.GetCountDownTimer(timeName)?.GetLeaveTime() ?? 0;
        CountDownTimerManager.Instance.AddCountDownTimer(timeName, left + coolTime);
    }

    private static RewardCellData ReadEntry(string entry)
    {
        var fields = entry.Split('#');
        // Numbers would pass for names too.
        if (fields.Length < 2 || !Enum.TryParse<RewardType>(fields[0], out var type) || fields[0] != $"{type}")
            throw new FormatException($"\"{entry}\" is no reward.");
        return new RewardCellData(type, Whole(fields[1]), isTime: fields.Length == 3 && Whole(fields[2]) == 1);
    }

    private static int Whole(string field) => int.Parse(field, NumberStyles.Integer, CultureInfo.InvariantCulture);
}

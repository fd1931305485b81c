using System.Globalization;

namespace Game;

/// <summary>Reads rewards and gives them to the player. What is given is saved before anything of it is shown.</summary>
public sealed class RewardDataManager : Singleton<RewardDataManager>
{
    private const string SpeedTicket = "Good_1501";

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
            case RewardType.RocketH when reward.IsTime: AddUnlimitedTime(Stock.UnlimitedRocketName, count * 60); break;
            case RewardType.Tnt when reward.IsTime: AddUnlimitedTime(Stock.UnlimitedTntName, count * 60); break;
            case RewardType.Lightball when reward.IsTime: AddUnlimitedTime(Stock.UnlimitedLightballName, count * 60); break;

            case RewardType.Life: Lives.AddLife(count, isRefresh); break;
            case RewardType.Coin: Wallet.AddCoin(count, isRefresh); break;
            case RewardType.Star: Wallet.AddStar(count, isRefresh); break;
            case RewardType.RocketH or RewardType.Tnt or RewardType.Lightball:
                Stock.ChangeSpecialItemByType(GetItemTypeByRewardType(reward.RewardType), count);
                break;
            case >= RewardType.Booster1 and <= RewardType.Booster4:
                Stock.ChangeBoosterCountByType(reward.RewardType - RewardType.Booster1 + BoosterType.Booster1, count);
                break;
            case RewardType.SpeedTicket: StoreManager.Instance.AddGood(SpeedTicket, count); break;
            case var type when IsPet(type): PetsManager.Instance.AddNewPetByReward(reward); break;
        }
    }

    /// <param name="level">Of a pet; others look the same at all levels.</param>
    public Sprite? GetIconByType(RewardType type, int level) =>
        IsPet(type) ? PetsManager.GetPetIcon($"{type}", level) : Sprites.Find($"reward-{type}");

    /// <summary>The piece that a reward puts on the board.</summary>
    public ItemType GetItemTypeByRewardType(RewardType type) => type switch
    {
        RewardType.Plane => ItemType.Plane,
        RewardType.RocketH => ItemType.RocketH,
        RewardType.Tnt => ItemType.Tnt,
        RewardType.Lightball => ItemType.Lightball,
        _ => ItemType.None
    };

    /// <summary>The pieces in a reward, each as often as it is given.</summary>
    public List<ItemType> GetItemTypeByList(IEnumerable<RewardCellData> rewards) =>
    [
        .. from reward in rewards
           let type = GetItemTypeByRewardType(reward.RewardType)
           where type != ItemType.None && reward.Count > 0
           from piece in Enumerable.Repeat(type, reward.Count)
           select piece
    ];

    public static bool IsPet(RewardType type) => type is >= RewardType.Pet_1001 and <= RewardType.Pet_1005;

    /// <summary>Lets an effect without limit run for some seconds more, or from now when none runs.</summary>
    private static void AddUnlimitedTime(string timeName, int coolTime)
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

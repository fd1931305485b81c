/*
 * Turns reward entries into changes of what the player owns, choosing by kind and by whether the
 * entry is timed. Timed kinds lengthen a countdown through AddUnlimiteTime; the rest go to the
 * lives, wallet, stock, store or pets. A kind that matches no case changes nothing.
 */
namespace Game;

public sealed partial class RewardDataManager
{
    private const string SpeedTicket = "Good_1501";

    /// <param name="isRefresh">The counters on the screen show it at once. Otherwise something flies there and counts them up.</param>
    public void SaveRewardDataByList(IEnumerable<RewardCellData> rewards, bool isRefresh)
    {
        foreach (var reward in rewards) SaveGetRewardData(reward, isRefresh);
    }

    /// <summary>
    /// isRefresh matters only for lives, coins and stars; the other kinds are stored alike either
    /// way.
    /// </summary>
    public void SaveGetRewardData(RewardCellData reward, bool isRefresh)
    {
        var count = reward.count;
        switch (reward.rewardType)
        {
            case RewardType.Life when reward.isTime:
                // A timed count is in minutes and countdowns run in seconds, so 15 becomes 900.
                AddUnlimiteTime(Lives.UNLIMITE_LIFE_NAME, count * 60);
                if (!isRefresh) break;
                // Sets IsLifeUnlimited from the new countdown before listeners of the event read
                // it.
                Lives.RefreshLifeCount();
                GlobalEvent.DispatchEvent(GameEventEnum.LifeChange);
                break;
            case RewardType.RocketH when reward.isTime: AddUnlimiteTime(Stock.UNLIMITE_ROCKET_NAME, count * 60); break;
            case RewardType.Tnt when reward.isTime: AddUnlimiteTime(Stock.UNLIMITE_TNT_NAME, count * 60); break;
            case RewardType.Lightball when reward.isTime: AddUnlimiteTime(Stock.UNLIMITE_LIGHTBALL_NAME, count * 60); break;

            case RewardType.Life: Lives.AddLife(count, isRefresh); break;
            case RewardType.Coin: Wallet.AddCoin(count, isRefresh); break;
            case RewardType.Star: Wallet.AddStar(count, isRefresh); break;
            case RewardType.RocketH or RewardType.Tnt or RewardType.Lightball:
                Stock.ChangeSpecialItemByType(GetItemTypeByRewardType(reward.rewardType), count);
                break;
            case >= RewardType.Booster1 and <= RewardType.Booster4:
                // Carries the offset within the four over to the other enum, so both must list
                // their boosters in the same unbroken order.
                Stock.ChangeBoosterCountByType(reward.rewardType - RewardType.Booster1 + BoosterType.Booster1, count);
                break;
            case RewardType.SpeedTicket: StoreManager.Instance.AddGood(SpeedTicket, count); break;
            case var type when IsPet(type): PetsManager.Instance.AddNewPetByReward(reward); break;
        }
    }

    /// <summary>Lets an effect without limit run for some seconds more, or from now when none runs.</summary>
    public void AddUnlimiteTime(string TimeName, int coolTime)
    {
        // With 300 seconds left and 900 added, the countdown is set to 1200; with none, to 900.
        var left = CountDownTimerManager.Instance.GetCountDownTimer(TimeName)?.GetLeaveTime() ?? 0;
        CountDownTimerManager.Instance.AddCountDownTimer(TimeName, left + coolTime);
    }
}

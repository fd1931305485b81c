namespace Game;

/// <summary>Turns rewards into what the player gets.</summary>
public sealed class RewardDataManager : Singleton<RewardDataManager>
{
    /// <summary>The special pieces in a reward, each as often as it is given.</summary>
    public List<ItemType> GetItemTypeByList(IEnumerable<RewardCellData> rewards) =>
        [.. rewards.SelectMany(static reward => Enumerable.Repeat(DataManage.ChangeRewardToItem(reward.rewardType), reward.count)).Where(static type => type != ItemType.None)];
}

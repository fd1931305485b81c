namespace Game;

/// <summary>A reward that may come in a chest: a Box entry anywhere in the text packs all the others.</summary>
public sealed class RewardObjs
{
    public RewardObjs(string? rewardContent)
    {
        rewardList = RewardDataManager.Instance.GetRewardListByStr(rewardContent);
        if (rewardList.Find(static reward => reward.rewardType == RewardType.Box) is not { } box) return;
        isBoxAward = true;
        boxReward.boxType = $"{box.count}";
        rewardList.RemoveAll(static reward => reward.rewardType == RewardType.Box);
        boxReward.rewards.AddRange(rewardList);
    }

    public bool isBoxAward { get; }

    /// <summary>All that is given, also when it comes in a chest.</summary>
    public List<RewardCellData> rewardList { get; }

    /// <summary>Empty when there is no chest.</summary>
    public BoxReward boxReward { get; } = new();
}

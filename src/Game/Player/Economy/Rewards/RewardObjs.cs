namespace Game;

/// <summary>A reward that may come in a chest: a Box entry anywhere in the text packs all the others.</summary>
public sealed class RewardObjs
{
    public RewardObjs(string? rewardContent)
    {
        Content = rewardContent ?? "";
        RewardList = RewardDataManager.Instance.GetRewardListByStr(rewardContent);
        if (RewardList.Find(static reward => reward.RewardType == RewardType.Box) is not { } box) return;
        IsBoxAward = true;
        BoxReward.BoxType = $"{box.Count}";
        RewardList.RemoveAll(static reward => reward.RewardType == RewardType.Box);
        BoxReward.Rewards.AddRange(RewardList);
    }

    /// <summary>The text that it was made of.</summary>
    public string Content { get; }

    public bool IsBoxAward { get; }

    /// <summary>All that is given, also when it comes in a chest.</summary>
    public List<RewardCellData> RewardList { get; }

    /// <summary>Empty when there is no chest.</summary>
    public BoxReward BoxReward { get; } = new();
}

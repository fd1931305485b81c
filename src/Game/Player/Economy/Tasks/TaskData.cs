namespace Game;

/// <summary>A collection task: how many pieces of a kind it takes, and what it gives.</summary>
public sealed record TaskData(TaskKey taskKey, CollectType collectType, int collectCount, RewardObjs rewardObjs)
{
    public RewardCellData GetRewardData() => rewardObjs.rewardList[0];
}

namespace Game;

/// <summary>One of the things that a chest holds, with a plus towards the next.</summary>
public sealed class RewardListCell : Component
{
    public TaskRewardIcon Reward = null!;
    public SceneObject IconAdd = null!;

    /// <param name="isHide">No other follows in its row.</param>
    public void InitData(RewardCellData data, bool isHide)
    {
        // A single piece needs no number.
        Reward.InitRewardData(new RewardCellData(data.RewardType, data.Count, data.IsTime, isTaskReward: data.Count > 1));
        IconAdd.SetActive(!isHide);
    }
}

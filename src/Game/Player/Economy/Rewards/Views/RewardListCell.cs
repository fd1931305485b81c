namespace Game;

/// <summary>One of several rewards side by side, with a plus before the next.</summary>
public sealed class RewardListCell : Component
{
    public TaskRewardIcon reward = null!;
    public SceneObject iconAdd = null!;

    /// <param name="isHide">It is the last one, so no plus follows.</param>
    public void InitData(RewardCellData data, bool isHide)
    {
        reward.InitRewardData(data);
        iconAdd.SetActive(!isHide);
    }
}

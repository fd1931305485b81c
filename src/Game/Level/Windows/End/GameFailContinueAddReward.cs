namespace Game;

/// <summary>A special piece that comes with more moves.</summary>
public sealed class GameFailContinueAddReward : Component
{
    public Image icon = null!;
    public Text txtCount = null!;

    public void InitData(RewardCellData reward)
    {
        icon.Sprite = RewardDataManager.Instance.GetIconByType(reward.rewardType, 0);
        txtCount.Set($"x{reward.count}");
    }
}

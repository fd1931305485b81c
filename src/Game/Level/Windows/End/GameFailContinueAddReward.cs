namespace Game;

/// <summary>A special piece that comes with more moves.</summary>
public sealed class GameFailContinueAddReward : Component
{
    public Image Icon = null!;
    public Text TxtCount = null!;

    public void InitData(RewardCellData reward)
    {
        Icon.Sprite = RewardDataManager.Instance.GetIconByType(reward.RewardType, 0);
        TxtCount.Set($"x{reward.Count}");
    }
}

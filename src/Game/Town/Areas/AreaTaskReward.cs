namespace Game;

/// <summary>How far an area is restored, and the chest that waits at the end.</summary>
public sealed class AreaTaskReward : Component
{
    public Text PerTxt = null!;
    public Image PerBar = null!;
    public TaskRewardIcon Reward = null!;

    /// <summary>What is in the chest, shown at a tap on it.</summary>
    public RewardListView RewardListView = null!;

    private List<RewardCellData> contents = [];

    public void InitData(AreaRow area)
    {
        Reward.InitBoxData(area.AwardContent.BoxReward);
        PerBar.Amount = AreaBuildings.GetCurrAreaPer();
        PerTxt.Set($"{MathF.Round(AreaBuildings.GetCurrAreaPer() * 100)}%");
        contents = area.AwardContent.RewardList;
        RewardListView.Hide();
    }

    public void OnClickRewardCell() => RewardListView.ShowReward(contents, Reward.Object);
}

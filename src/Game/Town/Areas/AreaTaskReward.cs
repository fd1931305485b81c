namespace Game;

/// <summary>How far an area is restored, and the chest that waits at the end.</summary>
public sealed class AreaTaskReward : Component
{
    public Text PerTxt = null!;
    public Image PerBar = null!;
    public TaskRewardIcon Reward = null!;

    /// <summary>What is in the chest, shown at a tap on it.</summary>
    public SceneObject RewardListView = null!;
    public TaskRewardIcon Good = null!;

    public void InitData(AreaRow area)
    {
        Reward.InitBoxData(area.AwardContent.BoxReward);
        PerBar.Amount = AreaBuildings.GetCurrAreaPer();
        PerTxt.Set($"{MathF.Round(AreaBuildings.GetCurrAreaPer() * 100)}%");
        HideRewardListView();
        RewardCells.Fill(Good, area.AwardContent.RewardList);
    }

    public void HideRewardListView() => RewardListView.SetActive(false);

    public void OnClickRewardCell()
    {
        RewardListView.SetActive(!RewardListView.ActiveSelf);
        RewardListView.PopFrom(0.1f, 0.2f);
    }
}

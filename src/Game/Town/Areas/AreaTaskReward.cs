namespace Game;

/// <summary>How far an area is restored, and the chest that waits at the end.</summary>
public sealed class AreaTaskReward : Component
{
    private const float CountTime = 0.5f, RewardScale = 0.86f;

    public Text PerTxt = null!;
    public Image PerBar = null!;
    public TaskRewardIcon Reward = null!;

    /// <summary>What is in the chest, shown at a tap on it.</summary>
    public RewardListView RewardListView = null!;

    private List<RewardCellData> contents = [];

    public void InitData(AreaRow area)
    {
        Reward.InitBoxData(area.AwardContent.BoxReward);
        SetBarPer(AreaBuildings.GetCurrAreaPer(), isAni: false);
        contents = area.AwardContent.RewardList;
        RewardListView.Hide();
    }

    /// <param name="isAni">The bar counts up to it.</param>
    public void SetBarPer(float per, bool isAni)
    {
        if (!isAni)
        {
            ChangeBarValue(per);
            return;
        }
        AudioPlayManager.PlaySFX2D(AudioKey.UI_progress_bar_fill);
        this.CountTo(PerBar.Amount, per, CountTime, ChangeBarValue).Ease(Ease.OutQuad);
        Tween.Kill(Reward.Object);
        Reward.Object.LocalScale = new Vector2(RewardScale * 1.15f);
        Reward.Object.ScaleTo(RewardScale, CountTime).Ease(Ease.OutBack);
    }

    public void OnClickRewardCell() => RewardListView.ShowReward(contents, Reward.Object);

    private void ChangeBarValue(float per)
    {
        PerBar.Amount = per;
        PerTxt.Set($"{MathF.Round(per * 100)}%");
    }
}

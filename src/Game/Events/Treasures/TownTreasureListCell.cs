namespace Game;

/// <summary>A large step of the town treasure. Of a full chest the last two things stand beside it, and the others are in it.</summary>
public sealed class TownTreasureListCell : TreasureCell
{
    private const int Beside = 2;

    public SceneObject BtnBox = null!;
    public TaskRewardIcon Box = null!;

    /// <summary>The colours of the second and the third place; below them lies that of the first.</summary>
    public Image MiddleBg = null!, BottomBg = null!;

    /// <summary>What one doesn't see without a tap on the chest.</summary>
    public IReadOnlyList<RewardCellData> Inside { get; private set; } = [];

    public override void ShowPlace(int place, float seconds)
    {
        MiddleBg.FadeTo(place > 0 ? 1 : 0, seconds);
        BottomBg.FadeTo(place > 1 ? 1 : 0, seconds);
    }

    protected override void ShowRewards(RewardObjs reward)
    {
        var seen = reward.IsBoxAward ? reward.RewardList.TakeLast(Beside).ToList() : reward.RewardList;
        Inside = [.. reward.RewardList.SkipLast(seen.Count)];
        BtnBox.SetActive(reward.IsBoxAward);
        if (reward.IsBoxAward) Box.InitBoxData(reward.BoxReward);
        Content.Columns = seen.Count + (reward.IsBoxAward ? 1 : 0);
        Reward.Fill(seen, static (icon, cell) => icon.InitRewardData(cell));
    }
}

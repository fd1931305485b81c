namespace Game;

/// <summary>The chests of the town treasure. A tap on one tells what else it holds.</summary>
public sealed class TownTreasureWindow : TreasureWindow
{
    public RewardListView RewardListView = null!;

    protected override TreasureLadder Ladder => ActivitiesTownTreasure.Instance;
    protected override string LockedTip => "txt_tips_50";

    public override void OnOpen()
    {
        base.OnOpen();
        RewardListView.Hide();
    }

    public void OnClickRewardCell(TownTreasureListCell cell) => RewardListView.ShowReward(cell.Inside, cell.BtnBox);
}

namespace Game;

/// <summary>The running gold cup: who stands where, and which chests the player has reached.</summary>
public sealed class GoldCupListWindow : GoldCupWindow
{
    public GoldCupChest Chest = null!;

    public void OnClickChest(GoldCupChest chest) => RewardListView.ShowReward(chest.Award.Reward.RewardList, chest.Object);

    public void OnClickInfoBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<GoldCupJoinWindow>();
    }

    protected override Steps Tell()
    {
        ShowChests();
        yield return Wait.For(ShowTable());
        ShowChests();
        // It may end while the player looks at it.
        yield return Wait.Until(static () => Cup.GetState() == ActivitieState.Finished);
        OnClickClose();
        UIManager.OpenUIWindow<GoldCupResultWindow>();
    }

    private void ShowChests() => Chest.Fill(ActivitiesGoldCup.Chests, static (chest, award) => chest.InitData(award, Cup.MyCups));
}

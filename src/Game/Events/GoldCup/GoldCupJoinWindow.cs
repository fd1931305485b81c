/*
 * Serves as invitation and as rules. OnOpen reads the contest's state once and sets the button by
 * it: while the cup is open a tap goes on to the base class, otherwise it just closes the window.
 */
namespace Game;

/// <summary>Tells what the gold cup is about, and lets the player join.</summary>
public sealed class GoldCupJoinWindow : ContestStartWindow
{
    public Text TxtBtn = null!;
    public GoldCupChest Chest = null!;
    public RewardListView RewardListView = null!;

    /// <summary>
    /// Kept from OnOpen, so a tap does what the button's text says even if the state has changed
    /// since.
    /// </summary>
    private bool canJoin;

    protected override Contest Contest => ActivitiesGoldCup.Instance;

    public override void OnOpen()
    {
        base.OnOpen();
        var state = Contest.GetState();
        canJoin = state == ActivitieState.Open;
        TxtBtn.SetKey(state switch { ActivitieState.Open => "btn_join", ActivitieState.Continue => "btn_continue", _ => "btn_close" });
        RewardListView.Hide();
        Chest.Fill(ActivitiesGoldCup.Chests, static (chest, award) => chest.InitData(award, ActivitiesGoldCup.Instance.MyCups));
    }

    public void OnClickChest(GoldCupChest chest) => RewardListView.ShowReward(chest.Award.Reward.RewardList, chest.Object);

    public override void OnClickStartBtn()
    {
        if (canJoin) base.OnClickStartBtn();
        else OnClickClose();
    }
}

namespace Game;

/// <summary>The gold cup is over: the player's place, and all that it brings.</summary>
public sealed class GoldCupResultWindow : GoldCupWindow
{
    public Text TxtRank = null!, TxtClaim = null!;

    /// <summary>Everything at once; a tap tells what it is.</summary>
    public TaskRewardIcon IconReward = null!;

    public SceneObject Result = null!, FxWin = null!, BtnClaim = null!;

    private RewardObjs prize = new("");

    public void OnClickReward() => RewardListView.ShowReward(prize.RewardList, IconReward.Object);

    public void OnClickClaim()
    {
        BtnClaim.SetActive(false);
        Run(EndCup());
    }

    protected override Steps Tell()
    {
        Result.SetActive(false);
        BtnClaim.SetActive(false);
        yield return Wait.For(ShowTable());
        prize = new RewardObjs(Cup.GetPrize());
        Result.SetActive(true);
        TxtRank.Value = $"#{Cup.MyIndex + 1}";
        var hasPrize = prize.RewardList.Count > 0;
        FxWin.SetActive(hasPrize);
        IconReward.Object.SetActive(hasPrize);
        if (prize.IsBoxAward) IconReward.InitBoxData(prize.BoxReward);
        else if (hasPrize) IconReward.InitRewardData(prize.RewardList[0]);
        TxtClaim.SetKey(hasPrize ? "btn_claim" : "btn_close");
        BtnClaim.SetActive(true);
        yield return Wait.For(CloseWhenClaimed());
    }

    private Steps EndCup()
    {
        yield return Wait.For(Claim(prize.Content, IconReward.Object.Position, OnClickClose));
        // Without a connection the player can try again.
        BtnClaim.SetActive(true);
    }
}

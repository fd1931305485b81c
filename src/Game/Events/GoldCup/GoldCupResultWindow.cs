namespace Game;

/// <summary>The gold cup is over: the player's place, and all that it brings.</summary>
public sealed class GoldCupResultWindow : GoldCupWindow
{
    /// <summary>Where the cup stands to leave room for a prize. Without one it stays in the middle.</summary>
    private const float BesidePrize = -150;

    public Text TxtRank = null!, TxtClaim = null!;

    /// <summary>The cup with the player's place.</summary>
    public RectTransform Honour = null!;

    /// <summary>Everything at once; a tap tells what it is.</summary>
    public TaskRewardIcon IconReward = null!;

    /// <summary>The prize, and what celebrates it.</summary>
    public SceneObject Result = null!;
    public SceneObject BtnClaim = null!;

    private RewardObjs prize = new("");

    public void OnClickReward() => RewardListView.ShowReward(prize.RewardList, IconReward.Object);

    public void OnClickClaim()
    {
        BtnClaim.SetActive(false);
        Run(EndCup());
    }

    protected override Steps Tell()
    {
        (TxtRank.Value, Honour.AnchoredPosition) = ("", Vector2.Zero);
        Result.SetActive(false);
        BtnClaim.SetActive(false);
        yield return Wait.For(ShowTable());
        prize = new RewardObjs(Cup.GetPrize());
        TxtRank.Value = $"#{Cup.MyIndex + 1}";
        var hasPrize = prize.RewardList.Count > 0;
        Result.SetActive(hasPrize);
        if (hasPrize) Honour.MoveXTo(BesidePrize, 0.3f).Ease(Ease.OutBack);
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

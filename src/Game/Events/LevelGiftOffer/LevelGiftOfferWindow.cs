namespace Game;

/// <summary>Shows the packs that the player's levels have opened, and the one that comes next.</summary>
public sealed class LevelGiftOfferWindow : UIWindowBase
{
    public LevelGiftOfferCell Cell = null!;
    public ScrollView List = null!;

    /// <summary>Tells what a card can't: on what terms its pack is sold.</summary>
    public Balloon Info = null!;
    public Text TxtInfo = null!;

    public override void OnOpen()
    {
        Info.Hide();
        List<LevelGiftOfferRow> gifts = [.. ActivitiesLevelGiftOffer.Instance.GetClaimList()];
        var firstNew = Math.Max(0, gifts.FindIndex(ActivitiesLevelGiftOffer.CheckIsNew));
        ActivitiesLevelGiftOffer.Instance.NoteShown();
        if (ActivitiesLevelGiftOffer.GetNextReward() is { } next) gifts.Add(next);
        Cell.Fill(gifts, static (cell, gift) => cell.InitData(gift));
        Run(ScrollTo(firstNew / Math.Max(1, gifts.Count - 1f)));
    }

    public void OnClickRewardInfo(LevelGiftOfferCell cell)
    {
        TxtInfo.SetKey("txt_level_gift_info", cell.Gift.Level);
        Info.PointAt(cell.BtnInfo);
    }

    public void OnClickUnlockBtn() => UIManager.ShowTipsFloat("txt_tips_19");

    /// <param name="part">0 is the first pack, 1 the last.</param>
    private Steps ScrollTo(float part)
    {
        // The list knows its length when it has been laid out.
        yield return Wait.EndOfFrame;
        List.Place = new Vector2(0, 1 - part);
    }
}

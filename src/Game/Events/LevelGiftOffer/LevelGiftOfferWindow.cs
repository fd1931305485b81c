namespace Game;

/// <summary>Shows the packs that the player's levels have opened, and the one that comes next.</summary>
public sealed class LevelGiftOfferWindow : UIWindowBase
{
    public LevelGiftOfferCell Cell = null!;

    /// <summary>Tells what a card can't: on what terms its pack is sold.</summary>
    public Balloon Info = null!;
    public Text TxtInfo = null!;

    public override void OnOpen()
    {
        Info.Hide();
        var gifts = ActivitiesLevelGiftOffer.Instance.GetClaimList();
        ActivitiesLevelGiftOffer.Instance.NoteShown();
        Cell.Fill([.. gifts, .. new[] { ActivitiesLevelGiftOffer.GetNextReward() }.OfType<LevelGiftOfferRow>()], static (cell, gift) => cell.InitData(gift));
    }

    public void OnClickRewardInfo(LevelGiftOfferCell cell)
    {
        TxtInfo.SetKey("txt_level_gift_info", cell.Gift.Level);
        Info.PointAt(cell.BtnInfo);
    }

    public void OnClickUnlockBtn() => UIManager.ShowTipsFloat("txt_tips_19");
}

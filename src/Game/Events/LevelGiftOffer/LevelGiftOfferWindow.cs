namespace Game;

/// <summary>Shows the packs that the player's levels have opened, and the one that comes next.</summary>
public sealed class LevelGiftOfferWindow : UIWindowBase
{
    public LevelGiftOfferCell Cell = null!;

    public override void OnOpen()
    {
        var gifts = ActivitiesLevelGiftOffer.Instance.GetClaimList();
        ActivitiesLevelGiftOffer.Instance.NoteShown();
        Cell.Fill([.. gifts, .. new[] { ActivitiesLevelGiftOffer.GetNextReward() }.OfType<LevelGiftOfferRow>()], static (cell, gift) => cell.InitData(gift));
    }

    public void OnClickUnlockBtn() => UIManager.ShowTipsFloat("txt_tips_19");
}

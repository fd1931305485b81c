namespace Game;

/// <summary>The packs of the player's levels on the home page, while there is one to buy.</summary>
public sealed class BtnLevelGiftOffer : EventButton
{
    protected override void Created() => TxtTime.SetKey("btn_open");

    public override void CheckData() => IsOpen = ActivitiesLevelGiftOffer.Instance.GetClaimList().Count > 0;

    public void OnClickBtn() => UIManager.OpenUIWindow<LevelGiftOfferWindow>();
}

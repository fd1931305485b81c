/*
 * Shows what the membership offers and either the buy button or the time left. OnOpen sets the
 * texts that stay, while RefreshVipState runs again each frame, so the window switches over when
 * the membership starts or ends while it is open.
 */
namespace Game;

/// <summary>Sells the membership in the club of the pets, or tells how long it lasts.</summary>
public sealed class PetVipBuyWindow : UIWindowBase
{
    /// <summary>
    /// The value shown last. It starts at -1 so that a first reading of 0 still counts as a change
    /// and sets up the button.
    /// </summary>
    private int left = -1;

    public Text TxtPrice = null!, TxtTime = null!, TxtEggs = null!, TxtRaids = null!, TxtRevenges = null!, TxtDays = null!;
    public SceneObject BtnBuy = null!, TxtTimeObj = null!;

    public override void OnOpen()
    {
        TxtPrice.Value = PurchaseManager.GetPriceText(Memberships.PetVip);
        TxtDays.SetKey("txt_vip_days", Memberships.Days);
        TxtEggs.SetKey("txt_pet_vip_eggs", PetEggs.PetEggMaxCountVIP.Value);
        TxtRaids.SetKey("txt_pet_vip_raids", PetTries.Raids.MaxOfMembers);
        TxtRevenges.SetKey("txt_pet_vip_revenge", PetTries.Revenges.MaxOfMembers);
        RefreshVipState();
    }

    public void OnClickBuyBtn()
    {
        OnClickClose();
        PurchaseManager.Instance!.StartPurchase(Memberships.PetVip);
    }

    protected override void Frame() => RefreshVipState();

    private void RefreshVipState()
    {
        var now = PetVip.Left;
        // Skips the work in frames where the time left has not changed.
        if (now == left) return;
        left = now;
        BtnBuy.SetActive(left == 0);
        TxtTimeObj.SetActive(left > 0);
        TxtTime.Value = TimeServices.Instance.GetCurrTimeDHMS(left);
    }
}

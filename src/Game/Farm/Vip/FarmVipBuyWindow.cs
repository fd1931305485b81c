/*
 * Shows the farm's membership either as an offer or as a running countdown. ShowNew opens it
 * unasked only while IsDue holds; OnOpen then sets the saved flag, as it also does when a click
 * opened the window. RefreshVipState switches between the two views, and Frame repeats it so that
 * a change of the time left shows while the window is open.
 */
namespace Game;

/// <summary>Sells the farm's membership, or tells how long it lasts. It opens once by itself.</summary>
public sealed class FarmVipBuyWindow : UIWindowBase
{
    /// <summary>The player has seen it.</summary>
    public static readonly Saved<bool> AutoShowFarmVIP = new("ActivitieData", "AutoShowFarmVIP");

    /// <summary>
    /// With no membership the time left is 0, so starting at -1 makes the first refresh set the
    /// buttons even then.
    /// </summary>
    private int left = -1;

    public Text TxtPrice = null!, TxtTime = null!, TxtRoom = null!, TxtDays = null!;
    public SceneObject BtnBuy = null!, Runs = null!;

    public static bool IsDue() => Memberships.GetIsUnlockFarmVIP() && !Memberships.GetFarmIsVIP() && !AutoShowFarmVIP.Value;

    public static bool ShowNew() => IsDue() && UIManager.OpenUIWindow<FarmVipBuyWindow>() is not null;

    public override void OnOpen()
    {
        AutoShowFarmVIP.Value = true;
        TxtPrice.Value = PurchaseManager.GetPriceText(Memberships.FarmVip);
        TxtRoom.SetKey("txt_vip_more_room", StoreManager.FarmStoreCapacityAddVIP.Value);
        TxtDays.SetKey("txt_vip_days", Memberships.Days);
        RefreshVipState();
    }

    public void OnClickBuyBtn()
    {
        OnClickClose();
        PurchaseManager.Instance!.StartPurchase(Memberships.FarmVip);
    }

    protected override void Frame() => RefreshVipState();

    private void RefreshVipState()
    {
        var now = Memberships.GetFarmVIPLeft();
        if (now == left) return;
        left = now;
        BtnBuy.SetActive(left == 0);
        Runs.SetActive(left > 0);
        TxtTime.Value = TimeServices.Instance.GetCurrTimeDHMS(left);
    }
}

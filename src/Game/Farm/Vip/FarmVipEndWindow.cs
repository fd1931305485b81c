namespace Game;

/// <summary>Tells once that the farm's membership has ended.</summary>
public sealed class FarmVipEndWindow : UIWindowBase
{
    /// <summary>The end that the player knows of. The membership itself stays as it is: it may only be the clock that is ahead.</summary>
    private static readonly Saved<int> FarmVIPEndTold = new("ActivitieData", "FarmVIPEndTold");

    public static bool IsDue() => Memberships.GetIsUnlockFarmVIP() && Memberships.FarmVIPEnd.Value != FarmVIPEndTold.Value && !Memberships.GetFarmIsVIP();

    public static bool ShowNew() => IsDue() && UIManager.OpenUIWindow<FarmVipEndWindow>() is not null;

    public override void OnOpen() => FarmVIPEndTold.Value = Memberships.FarmVIPEnd.Value;

    public void OnClickRenewBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<FarmVipBuyWindow>();
    }
}

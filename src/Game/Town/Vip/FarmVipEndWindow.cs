/*
 * ShowNew opens the window only while FarmVIPEnd is above 0, and opening sets it to 0, so the same
 * ending isn't told again.
 */
namespace Game;

/// <summary>Tells once that the farm's membership has ended.</summary>
public sealed class FarmVipEndWindow : UIWindowBase
{
    /// <summary>
    /// True only if the window was really opened.
    /// </summary>
    public static bool ShowNew() =>
        Memberships.GetIsUnlockFarmVIP() && Memberships.FarmVIPEnd.Value > 0 && !Memberships.GetFarmIsVIP() && UIManager.OpenUIWindow<FarmVipEndWindow>() is not null;

    public override void OnOpen() => Memberships.FarmVIPEnd.Value = 0;

    public void OnClickRenewBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<FarmVipBuyWindow>();
    }
}

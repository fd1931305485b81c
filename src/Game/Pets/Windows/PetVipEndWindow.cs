namespace Game;

/// <summary>Tells once that the membership in the club of the pets has ended.</summary>
public sealed class PetVipEndWindow : UIWindowBase
{
    /// <summary>The end that the player knows of. The membership itself stays as it is: it may only be the clock that is ahead.</summary>
    private static readonly Saved<int> PetVIPEndTold = new("ActivitieData", "PetVIPEndTold");

    public static bool IsDue() => PetsManager.IsUnlocked && Memberships.PetVIPEnd.Value != PetVIPEndTold.Value && !PetVip.IsVip;

    public static bool ShowNew() => IsDue() && UIManager.OpenUIWindow<PetVipEndWindow>() is not null;

    public override void OnOpen() => PetVIPEndTold.Value = Memberships.PetVIPEnd.Value;

    public void OnClickRenewBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<PetVipBuyWindow>();
    }
}

namespace Game;

/// <summary>Offers the membership in the club of the pets on the home page.</summary>
public sealed class BtnPetVIP : EventButton
{
    /// <summary>Other offers, for which it makes room while they are open.</summary>
    public static Chain Rivals { get; } = new();

    public override void CheckData()
    {
        if (IsOpen == (PetsManager.IsUnlocked && !PetVip.IsVip && !Rivals.Ask())) return;
        IsOpen = !IsOpen;
        TxtTime.SetKey("btn_Inactive");
    }

    public void OnClickBtn() => UIManager.OpenUIWindow<PetVipBuyWindow>();
}

namespace Game;

/// <summary>Offers the membership in the club of the pets on the home page.</summary>
public sealed class BtnPetVIP : EventButton
{
    public override void CheckData()
    {
        if (IsOpen == (PetsManager.IsUnlocked && !PetVip.IsVip)) return;
        IsOpen = !IsOpen;
        TxtTime.SetKey("btn_Inactive");
    }

    public void OnClickBtn() => UIManager.OpenUIWindow<PetVipBuyWindow>();
}

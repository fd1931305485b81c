namespace Game;

/// <summary>What the shop offers, in its window and on its page. Its cards show their products by themselves.</summary>
public sealed class ShopList : Component
{
    /// <summary>Can be bought once; then the other takes its place.</summary>
    public SceneObject specialOffer = null!;

    public SceneObject basisBundle = null!;
    public SceneObject farmPass = null!;
    public SceneObject farmVip = null!;
    public SceneObject petVip = null!;

    public void Refresh()
    {
        var now = TimeServices.Instance.GetTimeStampSeconds();
        specialOffer.SetActive(!PurchaseManager.SpecialOffer.Value);
        basisBundle.SetActive(PurchaseManager.SpecialOffer.Value);
        farmPass.SetActive(ActivitiesTownPass.GetTownPassOpen() && !ActivitiesTownPass.IsTownPassVip());
        farmVip.SetActive(Progress.SelectLevel.Value >= Memberships.FARM_VIP_LEVEL && Memberships.FarmVIPEnd.Value < now);
        petVip.SetActive(Progress.SelectLevel.Value >= Memberships.PETS_OPEN_LEVEL && Memberships.PetVIPEnd.Value < now);
    }

    protected override void Shown() => Refresh();
}

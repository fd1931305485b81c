namespace Game;

/// <summary>What the shop offers, in its window and on its page. Its cards show their products by themselves.</summary>
public sealed class ShopList : Component
{
    /// <summary>The offer that can be bought only once is bought.</summary>
    public static readonly Saved<bool> IsSpecialOfferBought = new("UserData", "SpecialOffer");

    /// <summary>Can be bought once; then the other takes its place.</summary>
    public SceneObject SpecialOffer = null!;

    public SceneObject BasisBundle = null!;
    public SceneObject FarmPass = null!;
    public SceneObject FarmVip = null!;
    public SceneObject PetVip = null!;

    public static void Bought(ProductRow product)
    {
        if (product.ID == "SpecialOffer_99") IsSpecialOfferBought.Value = true;
    }

    public void Refresh()
    {
        var time = TimeServices.Instance;
        SpecialOffer.SetActive(!IsSpecialOfferBought.Value);
        BasisBundle.SetActive(IsSpecialOfferBought.Value);
        FarmPass.SetActive(Memberships.GetTownPassOpen() && !Memberships.IsTownPassVip());
        FarmVip.SetActive(Progress.SelectLevel.Value >= Memberships.FarmVipLevel && time.GetSecondsUntil(Memberships.FarmVIPEnd.Value) < 0);
        PetVip.SetActive(Progress.SelectLevel.Value >= Memberships.PetsOpenLevel && time.GetSecondsUntil(Memberships.PetVIPEnd.Value) < 0);
    }

    protected override void Shown() => Refresh();
}

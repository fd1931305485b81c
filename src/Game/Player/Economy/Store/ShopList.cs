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
        var user = UserData.Instance;
        var now = TimeServices.Instance.GetTimeStampSeconds();
        specialOffer.SetActive(!user.GetIsBuySpecialOffer());
        basisBundle.SetActive(user.GetIsBuySpecialOffer());
        farmPass.SetActive(ActivitiesTownPass.GetTownPassOpen() && !ActivitiesTownPass.IsTownPassVip());
        farmVip.SetActive(user.GetSelectLevel() >= DataManage.FARM_VIP_LEVEL && user.GetFarmVIPEndtime() < now);
        petVip.SetActive(user.GetSelectLevel() >= DataManage.PETS_OPEN_LEVEL && user.GetPetVIPEndtime() < now);
    }

    protected override void Shown() => Refresh();
}

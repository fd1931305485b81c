namespace Game;

/// <summary>Offers to join the farm's club where that would help, to whoever can and hasn't.</summary>
public sealed class FarmVipOffer : Component
{
    public SceneObject Offer = null!;

    /// <summary>Where it is about room in the warehouse: how much more there would be.</summary>
    public Text? TxtAddCountVIP;

    public void OnClickBuyVIPBtn() => UIManager.OpenUIWindow<FarmVipBuyWindow>();

    protected override void Shown()
    {
        Offer.SetActive(Memberships.GetIsUnlockFarmVIP() && !Memberships.GetFarmIsVIP());
        TxtAddCountVIP?.Set($"+{StoreManager.FarmStoreCapacityAddVIP.Value}");
    }
}

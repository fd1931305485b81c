using System.Globalization;

namespace Game;

/// <summary>Sells the products of the store. What was paid for is the player's at once and once, whatever is on the screen.</summary>
public sealed partial class PurchaseManager : SingletonComponent<PurchaseManager>
{
    private const string IdPrefix = "com.quorrel.velbrook.";

    private readonly Dictionary<PurchaseType, Action<PurchaseType>> owners = [];
    private PurchaseType? running;

    public IStore Store { get; set; } = null!;

    public static void Init() => new SceneObject("[PurchaseManager]", Scenes.Persistent.Root).Add<PurchaseManager>();

    public static decimal GetPriceByType(PurchaseType type) =>
        decimal.Parse(DataProduct.Instance.GetContentByKeyAndType(type, ProductType.Price), CultureInfo.InvariantCulture);

    public static PurchaseObj GetPurchaseObjByType(PurchaseType type)
    {
        var row = DataProduct.Instance.GetContentByKey(type);
        return new PurchaseObj(IdPrefix + row[ProductType.StoreID], GetPriceByType(type), row[ProductType.GoodName]);
    }

    /// <summary>What a product gives; empty when that is up to its owner.</summary>
    public static List<RewardCellData> GetGoods(PurchaseType type) =>
        RewardDataManager.Instance.GetRewardListByStr(DataProduct.Instance.GetContentByKeyAndType(type, ProductType.Goods));

    /// <summary>An event sells something whose goods only it knows: it gives them, and shows them, when it is called.</summary>
    public void SetOwner(PurchaseType type, Action<PurchaseType> deliver) => owners[type] = deliver;

    /// <summary>Asks for the payment. One purchase runs at a time.</summary>
    public void StartPurchase(PurchaseType type)
    {
        if (running is not null) return;
        running = type;
        EventService.Instance.PurchaseEvent(PurchaseEventState.Click, $"{type}", 0);
        UIManager.OpenUIWindow<ShopLoadingWindow>();
        Store.Buy(GetPurchaseObjByType(type), isPaid => EndPurchase(type, isPaid));
    }

    protected override void Created()
    {
        base.Created();
        Store = new LocalStore(this);
        Store.Init([.. Enum.GetValues<PurchaseType>().Select(static type => GetPurchaseObjByType(type).id)]);
    }

    // A store may tell of the same payment twice.
    private void EndPurchase(PurchaseType type, bool isPaid)
    {
        if (running != type) return;
        running = null;
        if (UIManager.GetUI<ShopLoadingWindow>() is { } loading) UIManager.CloseUIWindow(loading, isPlayAnim: true);
        if (isPaid) OnPurchaseSuccess(type);
        else OnPurchaseFail(type);
    }

    private static void OnPurchaseFail(PurchaseType type)
    {
        EngineLog.Info($"购买失败:{type}");
        UIManager.OpenUIWindow<PayFailWindow>();
    }
}

namespace Game;

/// <summary>Sells the products of the store. What was paid for is the player's at once and once, whatever is on the screen.</summary>
public sealed partial class PurchaseManager : SingletonComponent<PurchaseManager>
{
    private const string IdPrefix = "com.quorrel.velbrook.";

    private ProductRow? running;

    public IStore Store { get; set; } = null!;

    public static void Init() => new SceneObject("[PurchaseManager]", Scenes.Persistent.Root).Add<PurchaseManager>();

    /// <summary>Asks for the payment. One purchase runs at a time.</summary>
    /// <param name="type">Names a row of the products.</param>
    public void StartPurchase(string type)
    {
        if (running is not null) return;
        var product = running = ProductRow.Get(type);
        EventService.Instance.PurchaseEvent(PurchaseEventState.Click, type, 0);
        UIManager.OpenUIWindow<ShopLoadingWindow>();
        Store.Buy(ForStore(product), isPaid => EndPurchase(product, isPaid));
    }

    protected override void Created()
    {
        base.Created();
        Store = new LocalStore(this);
        Store.Init([.. ProductRow.Rows.Select(static product => ForStore(product).id)]);
    }

    private static PurchaseObj ForStore(ProductRow product) => new(IdPrefix + product.StoreID, product.Price, product.GoodName);

    // A store may tell of the same payment twice.
    private void EndPurchase(ProductRow product, bool isPaid)
    {
        if (running != product) return;
        running = null;
        if (UIManager.GetUI<ShopLoadingWindow>() is { } loading) UIManager.CloseUIWindow(loading, isPlayAnim: true);
        if (isPaid) OnPurchaseSuccess(product);
        else OnPurchaseFail(product);
    }

    private static void OnPurchaseFail(ProductRow product)
    {
        EngineLog.Info($"购买失败:{product.ID}");
        UIManager.OpenUIWindow<PayFailWindow>();
    }
}

namespace Game;

/// <summary>Sells the products of the store. What was paid for is the player's at once and once, whatever is on the screen.</summary>
public sealed class PurchaseManager : SingletonComponent<PurchaseManager>
{
    private const string IdPrefix = "com.quorrel.velbrook.";
    private const int MembershipSeconds = 30 * 86400;

    /// <summary>What the player has paid in all.</summary>
    public static readonly Saved<float> TotalPayCount = new("UserData", "TotalPayCount") { Wire = "PayTotal", Merge = Merge.Ours };

    /// <summary>The offer that can be bought only once is bought.</summary>
    public static readonly Saved<bool> SpecialOffer = new("UserData", "SpecialOffer");

    /// <summary>Thanks the player for a product, and shows what was in it: each screen in its own way.</summary>
    public static Chain<ProductRow> Thanks { get; } = new();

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
        Store.Init([.. ProductRow.Rows.Select(static product => ForStore(product).Id)]);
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

    private static bool IsAtHome => ApplicationManager.SceneName == ApplicationManager.HomeScene;

    private static void OnPurchaseSuccess(ProductRow product)
    {
        EngineLog.Info($"购买成功:{product.ID}");
        var goods = product.Goods?.RewardList ?? [];
        TotalPayCount.Value += (float)product.Price;
        StartMembership(product.ID);
        // Nothing flies outside of the home page: whoever looks at a counter sees at once what is there now.
        RewardDataManager.Instance.SaveRewardDataByList(goods, isRefresh: !IsAtHome);
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
        Thanks.Ask(product);
    }

    private static void StartMembership(string type)
    {
        var end = TimeServices.Instance.GetTimeStampSeconds() + MembershipSeconds;
        switch (type)
        {
            case "SpecialOffer_99": SpecialOffer.Value = true; break;
            case "FarmPass_999": ActivitiesTownPass.BuyFarmPass(); break;
            case "FarmVIP_999": Memberships.FarmVIPEnd.Value = end; break;
            case "PetVIP_999": Memberships.PetVIPEnd.Value = end; break;
        }
    }

    private static void OnPurchaseFail(ProductRow product)
    {
        EngineLog.Info($"购买失败:{product.ID}");
        UIManager.OpenUIWindow<PayFailWindow>();
    }
}

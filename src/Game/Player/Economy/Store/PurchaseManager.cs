using System.Globalization;

namespace Game;

/// <summary>Sells the products of the store. What was paid for is the player's at once and once, whatever is on the screen.</summary>
public sealed class PurchaseManager : SingletonComponent<PurchaseManager>
{
    private const string IdPrefix = "com.quorrel.velbrook.";

    /// <summary>What the player has paid in all.</summary>
    public static readonly Saved<float> TotalPayCount = new("UserData", "TotalPayCount") { Wire = "PayTotal", Merge = Merge.Ours };

    /// <summary>
    /// A product is paid. Whoever sells something that opens or lasts hears it here, whatever window is on the screen, and also when the game was
    /// closed before the store had answered.
    /// </summary>
    public static Moment<ProductRow> Bought { get; } = new();

    /// <summary>Thanks the player for a product, and shows what was in it: each screen in its own way.</summary>
    public static Chain<ProductRow> Thanks { get; } = new();

    private ProductRow? running;

    public IStore Store { get; set; } = null!;

    public static void Init() => new SceneObject("[PurchaseManager]", Scenes.Persistent.Root).Add<PurchaseManager>();

    /// <summary>0 for what nobody sells.</summary>
    /// <param name="type">Names a row of the products.</param>
    public static decimal GetPriceByType(string type) => ProductRow.Find(type)?.Price ?? 0;

    /// <summary>The price as buttons show it.</summary>
    public static string GetPriceText(string type) => Texts.Get("txt_money") + GetPriceByType(type).ToString("0.##", CultureInfo.InvariantCulture);

    /// <summary>Gives what was paid when the game was closed.</summary>
    public static void GrantUnfinished()
    {
        if (Instance is not { running: null } manager) return;
        foreach (var id in manager.Store.Unfinished)
        {
            if (ProductRow.Rows.FirstOrDefault(product => ForStore(product).Id == id) is not { } product)
            {
                EngineLog.Error($"Nobody sells {id} any more.");
                continue;
            }
            manager.Grant(product);
            UserService.Instance?.Gifts.AddRange(product.Goods?.RewardList ?? []);
        }
    }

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
        if (!isPaid)
        {
            OnPurchaseFail(product);
            return;
        }
        Grant(product);
        Thanks.Ask(product);
    }

    private static bool IsAtHome => ApplicationManager.SceneName == ApplicationManager.HomeScene;

    // All in one step, so that a game that is killed has given everything, or gives it at its next start.
    private void Grant(ProductRow product)
    {
        EngineLog.Info($"购买成功:{product.ID}");
        Store.Finish(ForStore(product).Id);
        TotalPayCount.Value += (float)product.Price;
        EventService.Instance.PurchaseEvent(PurchaseEventState.Success, product.ID, product.Price);
        Bought.Happen(product);
        // Nothing flies outside of the home page: whoever looks at a counter sees at once what is there now.
        RewardDataManager.Instance.SaveRewardDataByList(product.Goods?.RewardList ?? [], isRefresh: !IsAtHome);
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
    }

    private static void OnPurchaseFail(ProductRow product)
    {
        EngineLog.Info($"购买失败:{product.ID}");
        EventService.Instance.PurchaseEvent(PurchaseEventState.Failure, product.ID, 0);
        UIManager.OpenUIWindow<PayFailWindow>();
    }
}

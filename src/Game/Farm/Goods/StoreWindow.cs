namespace Game;

/// <summary>All goods in the warehouse. A tap sells one, or leads to where it comes from when it is used up; tickets lead to their own windows.</summary>
public sealed class StoreWindow : UIWindowBase
{
    /// <summary>Seconds from one flying coin to the next.</summary>
    private const float CoinDelay = 0.06f;

    /// <summary>Height of the goods, without and with the button below them.</summary>
    private const float TallShelves = 1396, LowShelves = 1236;

    private static readonly string[] First = [StoreManager.SpeedTicket, StoreManager.HatcheryTicket];

    public CoinPrice TxtPrice = null!;
    public SceneObject BtnUpgrade = null!;
    public StoreCell ListCell = null!;
    public RectTransform Shelves = null!;
    public ScrollView ScrollRect = null!;
    public CoinCounter Coins = null!;
    public SceneObject CoinIcon = null!, CoinFly = null!;

    public override void OnOpen()
    {
        Coins.Coming = 0;
        var isLargest = StoreManager.Instance.CheckStoreLevelMax();
        BtnUpgrade.SetActive(!isLargest);
        // The room of the button is for goods.
        Shelves.SetSize(Shelves.Size with { Y = isLargest ? TallShelves : LowShelves });
        TxtPrice.Set(StoreManager.Instance.GetUpgradePrice());
        AddEventListener(GameEventEnum.StoreRefresh);
        OnRefresh();
        ScrollRect.Place = new Vector2(0, 1);
    }

    /// <summary>Tickets come first, then what there is most of.</summary>
    public override void OnRefresh()
    {
        var goods = StoreManager.Instance.GetAllGoods().Where(static good => GoodListsRow.Find(good.GoodId) is not null)
            .OrderBy(static good => Array.IndexOf(First, good.GoodId) is >= 0 and var rank ? rank : First.Length)
            .ThenByDescending(static good => good.Count).ToList();
        ListCell.Fill(goods, static (cell, good) => cell.InitData(good));
    }

    public void OnClickGoodCell(StoreCell cell)
    {
        var good = cell.Good;
        if (good.GoodId == StoreManager.SpeedTicket) LeaveFor<ShopWindow>();
        else if (good.GoodId == StoreManager.HatcheryTicket)
        {
            // Without a hatchery an egg would lie where nobody can fetch it.
            if (FarmBuildings.CheckIsBuiltByID(FarmBuildings.Hatchery)) LeaveFor<HatcheryWindow>();
            else LeaveFor<BuildingListWindow>()?.ShowBuilding(FarmBuildings.Hatchery);
        }
        else if (good.Count > 0) UIManager.OpenUIWindow<StoreSellWindow>()?.InitData(good);
        else FarmBuildings.FindFarmBuilding(good.GoodId);
    }

    /// <summary>Lets the coins of a sale fly to their counter.</summary>
    /// <param name="from">A place of the world.</param>
    public void ShowSold(int price, Vector2 from)
    {
        Coins.Coming += price;
        Run(FlyCoins(price, from));
    }

    public void OnClickUpgradeBtn() => LeaveFor<StoreUpgradeWindow>();

    private T? LeaveFor<T>() where T : UIWindowBase
    {
        OnClickClose();
        return UIManager.OpenUIWindow<T>();
    }

    private Steps FlyCoins(int price, Vector2 from)
    {
        yield return Wait.Until(() => Status == WindowStatus.Open);
        var landed = 0;
        foreach (var share in CoinFlights.GetShares(price))
        {
            var coin = CoinFly.Copy();
            coin.SetActive(true);
            coin.Position = from;
            RewardFlights.FlyTo(coin, CoinIcon, () =>
            {
                AudioPlayManager.PlayNote(AudioKey.UI_coin_collect, ++landed);
                Coins.Coming = Math.Max(0, Coins.Coming - share);
                HomeSceneHomeTab.Pulse(Coins.Object);
            });
            yield return CoinDelay;
        }
    }
}

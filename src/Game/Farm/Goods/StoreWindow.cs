namespace Game;

/// <summary>All goods in the warehouse. A tap sells one, or leads to where it comes from when it is used up.</summary>
public sealed class StoreWindow : UIWindowBase
{
    /// <summary>Seconds from one flying coin to the next.</summary>
    private const float CoinDelay = 0.06f;

    private static readonly string[] First = [StoreManager.SpeedTicket, StoreManager.HatcheryTicket];

    public CoinPrice TxtPrice = null!;
    public SceneObject BtnUpgrade = null!;
    public StoreCell ListCell = null!;
    public ScrollView ScrollRect = null!;
    public CoinCounter Coins = null!;
    public SceneObject CoinIcon = null!, CoinFly = null!;

    public override void OnOpen()
    {
        Coins.Coming = 0;
        BtnUpgrade.SetActive(!StoreManager.Instance.CheckStoreLevelMax());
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
        if (good.Count > 0 && !First.Contains(good.GoodId)) UIManager.OpenUIWindow<StoreSellWindow>()?.InitData(good);
        else FarmBuildings.FindFarmBuilding(good.GoodId);
    }

    /// <summary>Lets the coins of a sale fly to their counter.</summary>
    /// <param name="from">A place of the world.</param>
    public void ShowSold(int price, Vector2 from)
    {
        Coins.Coming += price;
        Run(FlyCoins(price, from));
    }

    public void OnClickUpgradeBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<StoreUpgradeWindow>();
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
                AudioPlayManager.PlaySFX2D(AudioKey.UI_coin_collect, $"{++landed}", nowPlay: true);
                Coins.Coming = Math.Max(0, Coins.Coming - share);
                HomeSceneHomeTab.Pulse(Coins.Object);
            });
            yield return CoinDelay;
        }
    }
}

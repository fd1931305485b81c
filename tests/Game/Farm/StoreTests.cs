/*
 * Checks the warehouse: what fits in, what can be taken out, its upgrades, the sale of goods and
 * the reading of its record. StoreManager does the counting and keeps goods and level in
 * FarmStoreData and FarmStoreLevel, which the tests also write directly to set up a case. The
 * windows for selling, upgrading and lacking goods work on the same manager, so their tests
 * compare what they show with the store and the wallet. Tests with taps or sounds need time to run
 * between opening a window and using it.
 */
namespace Game.Tests;

public sealed class StoreTests : GameTest
{
    private readonly StoreManager store = StoreManager.Instance;

    [Fact]
    public void AFullWarehouseTakesNothingMoreAndSaysSo()
    {
        var room = store.GetStoreTotalCount();
        store.AddGood("Good_1000", room - 1);
        // One free place is enough for the whole delivery: room - 1 and 5 more make room + 4. Only
        // a store that is already full refuses.
        Assert.True(store.AddGood("Good_1001", 5, isCheck: true));
        Assert.Equal(room + 4, store.GetStoreCurrCount());
        Assert.False(store.AddGood("Good_1000", 1, isCheck: true));
        Assert.NotNull(UIManager.GetUI<StoreFullWindow>());
        // The 20 of Good_1501 are in the record but not in the count of room + 4 above, so they
        // take up no room.
        Assert.Equal($"Good_1501#20,Good_1000#{room - 1},Good_1001#5", StoreManager.FarmStoreData.Value);

        Wallet.Coin.Value = store.GetUpgradePrice() + 3;
        var bigger = store.GetNextLevelTotalCount();
        Assert.True(store.StoreUpgrade());
        Assert.Equal((3, bigger, 2), (Wallet.Coin.Value, store.GetStoreTotalCount(), StoreManager.FarmStoreLevel.Value));
        // The 3 coins left are not enough for the next step, and a refused upgrade must change
        // neither coins nor level.
        Assert.False(store.StoreUpgrade());
        Assert.Equal((3, 2), (Wallet.Coin.Value, StoreManager.FarmStoreLevel.Value));
    }

    [Fact]
    public void TheLargestWarehouseOffersToSellInsteadOfRoomThatThereIsNot()
    {
        StoreManager.FarmStoreLevel.Value = store.GetStoreLevelMax();
        Start(ApplicationManager.HomeScene);
        Robot.Run(3);
        UIManager.OpenUIWindow<StoreFullWindow>();
        Robot.Run(0.5f);
        Robot.Tap(Robot.PlaceOf(UIManager.GetUI<StoreFullWindow>()!.ViewMaxLv.Children[^1]));
        Robot.Run(0.5f);
        Assert.False(UIManager.GetUI<StoreWindow>()!.BtnUpgrade.IsActive);
    }

    [Fact]
    public void GoodsAreTakenAllOrNoneAlsoWhenOneIsNamedTwice()
    {
        store.AddGoodByList([new("Good_1000", 3), new("Good_1001", 2)]);
        // Good_1000 is named twice, 2 and 2, and only 3 are there. The first entry could be paid
        // but must not be taken either, so the amounts are added up before anything is removed.
        Assert.False(store.ReduceGoodByList([new("Good_1001", 1), new("Good_1000", 2), new("Good_1000", 2)]));
        Assert.Equal((3, 2), (store.CountOf("Good_1000"), store.CountOf("Good_1001")));
        var lack = UIManager.GetUI<GoodsLackWindow>()!;
        // The window names the sum of both entries, 4, and not the 2 of a single one.
        Assert.Equal("<color=#ff9a88ff>3</color>/4", lack.GoodCell.TxtCount.Value);

        Assert.True(store.ReduceGoodByList([new("Good_1001", 2), new("Good_1000", 2), new("Good_1000", 1)]));
        // A good that is used up stays in the record with 0.
        Assert.Equal("Good_1501#20,Good_1000#0,Good_1001#0", StoreManager.FarmStoreData.Value);
    }

    /// <summary>
    /// Half is rounded up: of 3 held, 2 are offered. One step down gives 1, one step up gives 2
    /// again, and at 2 coins each the sale brings 4. With 1 held the step down has no effect, as at
    /// least one is always offered.
    /// </summary>
    [Theory]
    [InlineData(10, 5, 4, 10)]
    [InlineData(3, 2, 1, 4)]
    [InlineData(1, 1, 1, 2)]
    public void AboutHalfOfAGoodIsOfferedForAFifthOfItsPrice(int held, int offered, int less, int coins)
    {
        const string Wool = "Good_1202";
        store.AddGood(Wool, held);
        var window = UIManager.OpenUIWindow<StoreSellWindow>()!;
        window.InitData(new GoodCountObj(Wool, held));
        window.OnClickReduceBtn();
        Assert.Equal($"{less}/{held}", window.IconGood.TxtCount.Value);
        for (var count = less; count < offered; count++) window.OnClickAddBtn();
        window.OnClickSellBtn();
        Assert.Equal((held - offered, coins), (store.CountOf(Wool), Wallet.Coin.Value));
    }

    [Fact]
    public void EachTapOfAQuickFingerCounts()
    {
        store.AddGood("Good_1202", 40);
        var window = UIManager.OpenUIWindow<StoreSellWindow>()!;
        window.InitData(new GoodCountObj("Good_1202", 40));
        Robot.Run(0.5f);
        // The window starts at 20 of 40. Ten taps on the left make 10 and ten on the right bring
        // it back to 20, so a single lost tap would show.
        foreach (var (side, count) in ((int, string)[])[(-1, "10/40"), (1, "20/40")])
        {
            var button = Robot.PlaceOf(window.Scrollbar.Object) + new Vector2(side * 324, 0);
            for (var tap = 0; tap < 10; tap++)
            {
                // No time is run between the taps, so any pause that swallows quick taps would be
                // noticed here.
                Robot.Press(button);
                Robot.Release(button);
            }
            Assert.Equal(count, window.IconGood.TxtCount.Value);
        }
    }

    [Theory]
    [InlineData(StoreManager.SpeedTicket, true, nameof(ShopWindow))]
    [InlineData(StoreManager.HatcheryTicket, true, nameof(HatcheryWindow))]
    [InlineData(StoreManager.HatcheryTicket, false, nameof(BuildingListWindow))]
    public void TicketsLeadOutOfTheWarehouse(string ticket, bool hasHatchery, string window)
    {
        if (hasHatchery) FarmBuildings.FarmBuildingComStr.AddId(FarmBuildings.Hatchery);
        // The ticket is the only good in the store, so the cell tapped below is sure to be its
        // own.
        StoreManager.FarmStoreData.Value = $"{ticket}#3";
        Start("Home");
        Robot.Run(1);
        var cell = UIManager.OpenUIWindow<StoreWindow>()!.ListCell;
        Robot.Run(1);
        Robot.Tap(Robot.PlaceOf(cell.Object));
        Robot.Run(1);
        Assert.True(Robot.Sees(window));
        // One window is left: the warehouse has closed when the other one opened.
        Assert.Equal(1, UIManager.GetNormalUICount());
    }

    [Fact]
    public void TheCoinsOfASaleAreThereAtOnceAndFlyToTheirCounter()
    {
        Start("Home");
        store.AddGood("Good_1203", 10);
        var counter = UIManager.OpenUIWindow<StoreWindow>()!.Coins;
        Robot.Run(1);
        UIManager.OpenUIWindow<StoreSellWindow>()!.InitData(new GoodCountObj("Good_1203", 10));
        Robot.Run(1);
        UIManager.GetUI<StoreSellWindow>()!.OnClickSellBtn();
        // The wallet is paid within the click, so closing the game during the flight costs
        // nothing. The counter still shows 0 and only catches up when the coins arrive.
        Assert.Equal(20, Wallet.Coin.Value);
        Robot.Run(0.1f);
        Assert.Equal("0", counter.TxtCoin.Value);
        Robot.Run(3);
        Assert.Equal("20", counter.TxtCoin.Value);
    }

    [Fact]
    public void ABiggerWarehouseIsHeardWhenItIsSeen()
    {
        var listener = new Listener();
        Start("Home", listener);
        Robot.Run(2);
        Wallet.Coin.Value = store.GetUpgradePrice();
        UIManager.OpenUIWindow<StoreUpgradeWindow>();
        Robot.Run(1);
        UIManager.GetUI<StoreUpgradeWindow>()!.OnClickUpgradeBtn();
        // The sound belongs to what is seen later, so it must not come with the click.
        Assert.False(HasRung());
        Robot.Run(3);
        Assert.True(HasRung());

        bool HasRung() => listener.Heard.Exists(static sound => sound.Name == "UI/UI_coin_spend");
    }

    /// <summary>
    /// Two entries for one good are added up, 3 and 2 to 5. An entry is ignored when its count is
    /// missing, unreadable or negative, or when its good is unknown, so only 3 remain in the last
    /// case.
    /// </summary>
    [Theory]
    [InlineData("", 0, 0)]
    [InlineData("Good_1000#3,Good_1000#2", 5, 5)]
    [InlineData("Good_1000#3,Good_1000,Good_1001#x,Good_9999#7,Good_1002#-4", 3, 3)]
    public void WhatComesFromTheServerReplacesWhatWasHere(string saved, int wheat, int used)
    {
        store.AddGood("Good_1000", 9);
        StoreManager.FarmStoreData.Value = saved;
        // A level beyond the last one has to count as the largest warehouse and not fail.
        StoreManager.FarmStoreLevel.Value = 99;
        Assert.Equal((wheat, used), (store.CountOf("Good_1000"), store.GetStoreCurrCount()));
        Assert.True(store.CheckStoreLevelMax());
        store.AddGood("Good_1000", 1);
        // The next change writes the cleaned amounts back: the entries 3 and 2 become a single 6.
        Assert.Contains($"Good_1000#{wheat + 1}", StoreManager.FarmStoreData.Value);
    }
}

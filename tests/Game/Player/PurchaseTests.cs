/*
 * Plays purchases through the running game and compares what wallet, stock and timers hold with
 * what the screen shows. Buy starts a scene, lets it run, starts a purchase and runs on until the
 * store has answered. Tests that stop in between, or decide the answer themselves, call
 * PurchaseManager directly, and SlowStore keeps the callback until such a test invokes it.
 * PurchaseManager.Instance is touched only after Start, so keep that order in new tests.
 */
namespace Game.Tests;

/// <summary>What is bought belongs to the player at once and once, wherever it is bought and whatever happens then.</summary>
public sealed class PurchaseTests : GameTest
{
    [Fact]
    public void AtHomeThePackIsSavedBeforeAnybodyIsThankedAndShownAfterwards()
    {
        Buy(ApplicationManager.HomeScene, "StartBundle_999");
        Assert.True(Robot.Sees(nameof(PaySuccessWindow)));
        Assert.Equal((5000, 10f, 1), (Wallet.Coin.Value, PurchaseManager.TotalPayCount.Value, Stock.GetBoosterCountByType(BoosterType.Booster4)));
        // The wallet already holds 5000 while the counter still reads 0, because the counter waits
        // for the coins to fly after btnOk.
        Assert.Equal("0", Counter("coinTxt"));

        // The back key must not skip the thanks.
        Robot.PressKey(Key.Escape);
        Robot.Run(0.5f);
        Robot.Tap("btnOk");
        Robot.RunUntil(() => !RewardManager.Instance!.CheckHaveReward() && !Robot.Sees("homeMask"), "all rewards have flown");
        Assert.Equal("5,000", Counter("coinTxt"));
        // The totals are the same as before btnOk, so the flight only displays the goods and does
        // not add them a second time.
        Assert.Equal((5000, 10f), (Wallet.Coin.Value, PurchaseManager.TotalPayCount.Value));
    }

    [Fact]
    public void WhatWasBoughtReachesItsCounterThoughAllWindowsAreClosed()
    {
        Buy(ApplicationManager.HomeScene, "Coin5000");
        // btnOk is never tapped here, so the counter has to catch up without it.
        UIManager.CloseAllUI(isPlayAnim: false);
        Robot.RunUntil(() => Counter("coinTxt") == "5,000", "the coins");
    }

    [Fact]
    public void AGameThatEndsBeforeTheThanksAreReadHasLostNothing()
    {
        Buy(ApplicationManager.HomeScene, "Coin5000");
        // Starting again while the thanks are still unread stands for the game ending; the new
        // scene must show the saved 5000.
        Start(ApplicationManager.HomeScene);
        Robot.Run(1);
        Assert.Equal((5000, "5,000"), (Wallet.Coin.Value, Counter("coinTxt")));
    }

    [Fact]
    public void WhatWasPaidWhenTheGameWasClosedComesAtTheNextStartAndOnce()
    {
        Start(ApplicationManager.HomeScene);
        Robot.Run(1.5f);
        PurchaseManager.Instance!.StartPurchase("FarmVIP_999");
        // A tenth of a second is too short for the store's answer, so the purchase is still open
        // and nothing is credited when the next start comes.
        Robot.Run(0.1f);
        Assert.Equal(0, Wallet.Coin.Value);
        for (var start = 0; start < 2; start++)
        {
            StartScene.EnterGame.Value = true;
            Start();
            Robot.AwaitHome();
            Robot.Run(1);
            Assert.Equal((2000, 10f), (Wallet.Coin.Value, PurchaseManager.TotalPayCount.Value));
            // Start 0 delivers the purchase and leaves a reward to show. Start 1 finds the same
            // 2000 and 10 with nothing to show, so the delivery was not repeated.
            Assert.Equal(start == 0, RewardManager.Instance!.CheckHaveReward());
        }
        Assert.True(Memberships.FarmVIPEnd.Value > 0);
    }

    [Fact]
    public void InALevelThePackComesWithItsTickets()
    {
        Buy(ApplicationManager.GameScene, "SuperiorTreasure_9999");
        Assert.True(Robot.Sees(nameof(PaySuccessGameWindow)));
        Assert.Equal((65000, 13, 100f), (Wallet.Coin.Value, Stock.GetBoosterCountByType(BoosterType.Booster1), PurchaseManager.TotalPayCount.Value));
        Assert.Contains("Good_1501#670", StoreManager.FarmStoreData.Value);
        // CoolDownTime is in seconds: 1080 minutes are 64,800 seconds, or 18 hours.
        Assert.Equal(1080 * 60, CountDownTimerManager.Instance.GetCountDownTimer(Lives.UnlimitedLifeName)!.CoolDownTime);
    }

    /// <summary>Coins alone still have to be spent on it.</summary>
    [Theory]
    [InlineData("StartBundle_999", false)]
    [InlineData("Coin1000", true)]
    public void WhoeverFindsTheToolInAPackIsNotAskedForItsPriceAgain(string pack, bool isOffered)
    {
        Start(ApplicationManager.GameScene);
        Robot.AwaitBoard();
        BoosterBuyWindow.Offer(BoosterType.Booster4);
        Robot.Run(1);
        // The wallet cannot pay for the tool, so btnBuy leads to the shop, where the packs are
        // collected below.
        Robot.Tap("btnBuy");
        Robot.Run(1);
        List<ShopPackage> packs = [];
        UIManager.GetUI<ShopWindow>()!.Object.CollectInChildren(packs);
        packs.Find(shown => shown.PurchaseType == pack)!.OnClickPurchase();
        Robot.RunUntil(() => Robot.Sees(nameof(PaySuccessGameWindow)), "the thanks");
        Robot.Run(1);
        Robot.Tap("btnOk");
        Robot.Run(0.5f);
        // StartBundle_999 brings a Booster4, so no normal window may remain. After Coin1000 the
        // count of 1 is the offer itself, which means that the shop has closed in both cases.
        Assert.Equal((isOffered ? 1 : 0, isOffered), (UIManager.GetNormalUICount(), Robot.Sees(nameof(BoosterBuyWindow))));
    }

    [Fact]
    public void APaymentThatIsToldTwiceCountsOnceAndAFailedOneNothing()
    {
        var store = new SlowStore();
        Start(ApplicationManager.HomeScene);
        Robot.Run(1);
        PurchaseManager.Instance!.Store = store;
        PurchaseManager.Instance.StartPurchase("SpecialOffer_99");
        PurchaseManager.Instance.StartPurchase("Coin1000");
        Robot.PressKey(Key.Escape);
        Assert.True(Robot.Sees(nameof(ShopLoadingWindow)));
        // Coin1000 was requested while the first payment was still open, so it must not reach the
        // store: Asked holds one product.
        Assert.Equal("com.quorrel.velbrook.specialOffer_99", Assert.Single(store.Asked).Id);

        store.Ended!(true);
        // Repeats the same callback, as a store may report a payment twice; the coins must stay at
        // 2000 and not become 4000.
        store.Ended(true);
        Assert.Equal((2000, true), (Wallet.Coin.Value, ShopList.IsSpecialOfferBought.Value));
        Assert.False(Robot.Sees(nameof(ShopLoadingWindow)));

        PurchaseManager.Instance.StartPurchase("Coin1000");
        // Buy has overwritten Ended, so this fails the new Coin1000 request. The paid total of 1
        // still comes from the special offer alone.
        store.Ended(false);
        Assert.True(Robot.Sees(nameof(PayFailWindow)));
        Assert.Equal((2000, 1f), (Wallet.Coin.Value, PurchaseManager.TotalPayCount.Value));
    }

    [Fact]
    public void PricesFollowTheLanguageAtOnce()
    {
        Start(ApplicationManager.HomeScene);
        Robot.Run(1);
        Robot.Tap("btnShop");
        Assert.Equal("$100", Counter("txtPrice"));
        Texts.Language = Language.Chinese;
        // The shop stays open during the change, so the label has to update itself. An unknown
        // product costs 0 but still gets the sign of the current language.
        Assert.Equal("￥100", Counter("txtPrice"));
        Assert.Equal((0m, "￥0"), (PurchaseManager.GetPriceByType("Nothing"), PurchaseManager.GetPriceText("Nothing")));
    }

    [Fact]
    public void TheShopOffersTheWelcomeGiftOnce()
    {
        Start(ApplicationManager.HomeScene);
        Robot.Run(1);
        Robot.Tap("btnShop");
        Assert.True(Robot.Sees("specialOffer"));
        Assert.False(Robot.Sees("basisBundle"));
        ShopList.IsSpecialOfferBought.Value = true;
        // The shop is left and opened again before the next look, so the test asks nothing of a
        // shop that is open while the flag changes.
        Robot.Tap("btnHome");
        Robot.Tap("btnShop");
        Assert.False(Robot.Sees("specialOffer"));
        Assert.True(Robot.Sees("basisBundle"));
    }

    private void Buy(string scene, string type)
    {
        Start(scene);
        Robot.Run(1.5f);
        PurchaseManager.Instance!.StartPurchase(type);
        Robot.Run(1.5f);
    }

    private string Counter(string name) => Robot.Find(name)!.Get<Text>()!.Value;

    private sealed class SlowStore : IStore
    {
        public List<PurchaseObj> Asked { get; } = [];
        /// <summary>
        /// Holds only the callback of the latest Buy and is null before the first one; a test must
        /// start a purchase before invoking it.
        /// </summary>
        public Action<bool>? Ended { get; private set; }
        public IReadOnlyList<string> Unfinished => [];

        public void Init(IReadOnlyCollection<string> productIds) { }

        public void Buy(PurchaseObj product, Action<bool> ended)
        {
            Asked.Add(product);
            Ended = ended;
        }

        public void Finish(string productId) { }
    }
}

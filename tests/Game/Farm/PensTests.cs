/*
 * Follows a pen through buying, feeding, laying and harvesting, both through FarmPouls directly
 * and through the view on the map. The constructor adds the pen to the saved buildings and only
 * then starts the home scene, so that the scene has a view for it. Time is moved by the FarmClock
 * that is handed to each Start, which lets a test skip minutes or close and reopen the game
 * without waiting. Buy and Feed bring a pen into the wanted state and pay for it themselves, so
 * the tests can check stars and sacks on their own.
 */
namespace Game.Tests;

/// <summary>Hens eat one sack of grain each and lay 20 minutes later.</summary>
public sealed class PensTests : GameTest
{
    private const string Pen = "Building_200", Grain = "Good_1300", Egg = "Good_1200";

    private readonly FarmClock clock = new();
    private readonly StoreManager store = StoreManager.Instance;
    private readonly FarmPouls farm = FarmPouls.Instance;

    public PensTests()
    {
        FarmBuildings.FarmBuildingComStr.Value += $",{Pen}";
        Start("Home", clock);
    }

    /// <summary>
    /// Looked up at each use, because a new start or a write to FarmPoulData can change which hens
    /// there are.
    /// </summary>
    private UserPoulObj Hens => farm.FindPoulObjById(Pen);

    [Fact]
    public void HensCostStarsUntilThePenIsFull()
    {
        var price = Hens.BuyNewPrice;
        Wallet.Star.Value = price - 1;
        Assert.False(farm.BuyAnimal(Pen));
        var view = GameMapManager.Instance!.FindGood<PoulView>(static pen => pen.BuildingID == Pen)!;
        view.OnTapSelf();
        Assert.Equal(Lacking.Colour, view.InfoUI.TxtPriceAdd.Colour);
        // Seven prices for six tries: five hens are bought, the sixth is refused for want of room,
        // and two prices remain. The price therefore doesn't rise with the number of hens. The
        // record holds index:state pairs, with 0 for a hen that has not been fed.
        Wallet.Star.Value = price * 7;
        Assert.Equal([true, true, true, true, true, false], Enumerable.Range(0, 6).Select(_ => farm.BuyAnimal(Pen)));
        Assert.Equal((price * 2, "Building_200#0:0|1:0|2:0|3:0|4:0"), (Wallet.Star.Value, FarmPouls.FarmPoulData.Value));
    }

    [Fact]
    public void AsManyHensAreSeenAsLiveThere()
    {
        Assert.Equal(0, CountSeen());
        Buy(2);
        // The scene is started again so that the view is built from the saved hens.
        Start("Home", clock);
        Assert.Equal(2, CountSeen());

        static int CountSeen()
        {
            List<AnimalPoul> seen = [];
            GameMapManager.Instance!.FindGood<PoulView>(static pen => pen.BuildingID == Pen)!.Object.CollectInChildren(seen);
            // Only active ones count, since a hen that is in the view but hidden is not seen.
            return seen.Count(static hen => hen.Object.IsActive);
        }
    }

    /// <summary>
    /// Three hens live here in each case. With 2 sacks two of them eat, none is left over and one
    /// stays hungry; with 5 sacks three eat and 2 remain.
    /// </summary>
    [Theory]
    [InlineData(2, 2, 0)]
    [InlineData(5, 3, 2)]
    [InlineData(0, 0, 0)]
    public void EachHungryHenTakesOneSackAsLongAsThereAreAny(int sacks, int eat, int left)
    {
        Buy(3);
        store.AddGood(Grain, sacks);
        Assert.Equal(eat, farm.Feed(Pen).Count);
        Assert.Equal((left, 3 - eat), (store.CountOf(Grain), Hens.GetNeedFeedCount()));
        // Hens are fed in the order of the list: with two fed, the flags are false, false, true.
        Assert.Equal(Hens.List.Select(static hen => hen.IsHungry), Enumerable.Range(0, 3).Select(index => index >= eat));
        // Only when nobody could be fed does the test expect the window, which names 0 sacks held
        // of the 3 needed.
        if (sacks == 0) Assert.Equal("<color=#ff9a88ff>0</color>/3", UIManager.GetUI<GoodsLackWindow>()!.GoodCell.TxtCount.Value);
    }

    /// <summary>
    /// A count of 0 feeds the whole pen, a count above the number of hungry hens stops at that
    /// number, and 2 leaves one of three hungry. The 4 sacks in the store are never touched,
    /// because such a meal is free.
    /// </summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(9, 0)]
    [InlineData(0, 0)]
    public void AMealCanBeGivenAway(int count, int hungry)
    {
        Buy(3);
        store.AddGood(Grain, 4);
        GameMapManager.Instance!.FindGood<PoulView>(static pen => pen.BuildingID == Pen)!.FeedPoulByCount(count);
        Assert.Equal((4, hungry), (store.CountOf(Grain), Hens.GetNeedFeedCount()));
        Assert.Equal(Texts.Get("txt_tips_38"), UIManager.GetUI<GameTipsWindow>()!.TextDesc.Value);
    }

    /// <summary>
    /// The limit is 20 minutes. At exactly 20 both hens are already counted for the harvest, but
    /// nothing can be taken until a moment later. After 90000 minutes, more than 62 days, there is
    /// still one egg for each hen and not one for every 20 minutes.
    /// </summary>
    [Theory]
    [InlineData(19.9, 0, 0)]
    [InlineData(20, 2, 0)]
    [InlineData(20.1, 2, 2)]
    [InlineData(90000, 2, 2)]
    public void EggsAreLaidOnceAlsoWhileTheGameIsClosed(double minutes, int counted, int laid)
    {
        Buy(2);
        Feed(2);
        clock.Pass(minutes);
        Start("Home", clock);
        Assert.Equal(counted, Hens.GetHarvestCount());
        Assert.Equal(laid, farm.GetHarvest(Pen).Count);
        // A second harvest straight after the first finds nothing, because a hen whose egg was
        // taken is hungry again and needs a new meal.
        Assert.Empty(farm.GetHarvest(Pen));
        Assert.Equal((laid, laid), (store.CountOf(Egg), Hens.GetNeedFeedCount()));
    }

    [Fact]
    public void AFullWarehouseLeavesTheHensTheirEggs()
    {
        Buy(3);
        Feed(3);
        clock.Pass(21);
        // Leaves room for exactly two of the three eggs. The third hen has to stay ready, so that
        // its egg can be fetched later.
        store.AddGood("Good_1000", store.GetStoreTotalCount() - 2);
        Assert.Equal(2, farm.GetHarvest(Pen).Count);
        Assert.Equal((2, 1), (store.CountOf(Egg), Hens.GetHarvestCount()));
        Assert.NotNull(UIManager.GetUI<StoreFullWindow>());
    }

    [Fact]
    public void AFingerThatFeedsOnceTooOftenBuysNothing()
    {
        Progress.SelectLevel.Value = 28;
        TasksManager.IsShowTaskWindow.Value = true;
        Buy(2);
        store.AddGood(Grain, 9);
        Wallet.Star.Value = 500;
        var pen = GameMapManager.Instance!.FindGood<PoulView>(static pen => pen.BuildingID == Pen)!;
        pen.OnTapSelf();
        Robot.Run(1);
        // The place is kept from before the first tap. Later taps hit the same spot even when the
        // button has gone or something else has taken its place.
        var feed = Robot.PlaceOf(pen.InfoUI.BtnFeed);
        for (var i = 0; i < 3; i++)
        {
            Robot.Tap(feed);
            Robot.Run(0.5f);
        }
        // Two hens eat 2 of the 9 sacks however often the finger taps, and the 500 stars show that
        // no tap reached the price.
        Assert.Equal((7, 500, false), (store.CountOf(Grain), Wallet.Star.Value, Robot.Sees(nameof(FarmVipBuyWindow))));
    }

    /// <summary>The panel opens under the finger, with a price where the bubble was.</summary>
    [Theory]
    [InlineData(0.05f)]
    [InlineData(0.2f)]
    public void ADoubleTapOnAHungryPenBuysNothing(float seconds)
    {
        Buy(2);
        Wallet.Star.Value = 900;
        var pen = GameMapManager.Instance!.FindGood<PoulView>(static pen => pen.BuildingID == Pen)!;
        // Brings the pen into view first, since taps go to places on the screen.
        GameMapManager.Instance.SetMapMoveTo(pen.Object);
        Robot.Run(1);
        var bubble = Robot.PlaceOf(pen.IconFeed);
        for (var tap = 0; tap < 2; tap++)
        {
            Robot.Press(bubble);
            Robot.Release(bubble);
            Robot.Run(seconds);
        }
        Robot.Run(1);
        Assert.Equal((2, true), (Hens.List.Count, pen.InfoUI.BtnAdd.IsActive));

        // The price stays there, and a double tap on it buys one.
        for (var tap = 0; tap < 2; tap++) Robot.Tap(Robot.PlaceOf(pen.InfoUI.BtnAdd));
        Assert.Equal(3, Hens.List.Count);
        // The two quick taps above counted as one purchase. After a second the button listens
        // again, and the next tap buys the fourth hen.
        Robot.Run(1);
        Robot.Tap(Robot.PlaceOf(pen.InfoUI.BtnAdd));
        Assert.Equal(4, Hens.List.Count);
    }

    [Fact]
    public void ATicketHelpsTheHenThatWasFedFirst()
    {
        Buy(2);
        Feed(1);
        clock.Pass(5);
        // The second hen is fed five minutes after the first, which gives the two different times
        // to wait. MakeReady then finishes only the one that was fed first.
        Feed(1);
        farm.MakeReady(Pen);
        Assert.Equal([PoulState.Ready, PoulState.Fed], Hens.List.Select(Hens.StateOf));
    }

    /// <summary>A week back, in which the game is closed again and again.</summary>
    [Fact]
    public void AClockThatIsSetBackHoldsNobodyUp()
    {
        Buy(1);
        Feed(1);
        clock.Pass(-10080);
        // The checks come 0, 7.1 and 14.2 minutes after the clock was set back, and the last one
        // at 21.3, just over the 20 that are needed. The time already waited has to survive each
        // restart, or the hen would never be ready.
        for (var i = 0; i < 3; i++)
        {
            Assert.Equal(PoulState.Fed, Hens.StateOf(Hens.List[0]));
            clock.Pass(7.1);
            Start("Home", clock);
        }
        Assert.Equal(PoulState.Ready, Hens.StateOf(Hens.List[0]));
    }

    /// <summary>
    /// In the third case only 7:-1 can be read. Its index 7 becomes 0, because hens are numbered
    /// anew in the order of the list, and the other pens in the record don't disturb this one. In
    /// the fourth, the sixth hen is dropped because a pen holds five.
    /// </summary>
    [Theory]
    [InlineData("1#4", "")]
    [InlineData("Building_200#", "")]
    [InlineData("Building_300#0:0,Building_200#0:x|7:-1|3|,,Building_201#0:0#", "Building_200#0:-1")]
    [InlineData("Building_200#0:1|1:1|2:1|3:1|4:1|5:1", "Building_200#0:1|1:1|2:1|3:1|4:1")]
    public void WhatNobodyCanReadIsLeftOutAndTheRestStays(string saved, string read)
    {
        FarmPouls.FarmPoulData.Value = saved;
        Assert.Equal(read, string.Join(',', Hens.List.Count > 0 ? [Hens] : Array.Empty<UserPoulObj>()));
        // Buying up to the limit shows that the pen still works after a damaged record.
        Buy(Hens.MaxCount - Hens.List.Count);
        Assert.Equal(5, Hens.List.Count);
    }

    [Fact]
    public void APenIsRunWithAFinger()
    {
        // Stars for one hen and one sack are given, so both must end at 0 when hen and meal are
        // paid for.
        Wallet.Star.Value = Hens.BuyNewPrice;
        store.AddGood(Grain, 1);
        var view = GameMapManager.Instance!.FindGood<PoulView>(static view => view.BuildingID == Pen)!;
        GameMapManager.Instance.SetMapMoveTo(view.Object);
        Robot.Run(1);
        Tap();
        Robot.Tap("btnAdd");
        Robot.Run(0.5f);
        Robot.Tap("btnFeed");
        Robot.Run(0.5f);
        Assert.Equal(PoulState.Fed, Hens.StateOf(Hens.List.Single()));
        Assert.True(view.InfoUI.Object.IsActive);
        Robot.Tap(new Vector2(540, 1350));
        Robot.Run(0.5f);
        Assert.False(view.InfoUI.Object.IsActive);

        clock.Pass(21);
        // The view has to notice the ripe egg by itself, as the scene is not started again here.
        Robot.Run(0.5f);
        Assert.True(view.IconHarvest.IsActive);
        // The tap that opened the panel before now takes the egg, because a hen is ready.
        Tap();
        Assert.Equal((1, 0, 0), (store.CountOf(Egg), store.CountOf(Grain), Wallet.Star.Value));

        void Tap()
        {
            Robot.Tap(Robot.PlaceOf(view.Object) - new Vector2(0, 60));
            Robot.Run(1);
        }
    }

    /// <summary>Whoever feeds pen after pen taps the same place without looking. In a full one the price beside it only says that there is no room.</summary>
    [Fact]
    public void BothButtonsHaveTheSamePlacesInEachPen()
    {
        var view = GameMapManager.Instance!.FindGood<PoulView>(static view => view.BuildingID == Pen)!;
        GameMapManager.Instance.SetMapMoveTo(view.Object);
        Robot.Run(1);
        List<(float, float)> places = [];
        // These are hens to add, not totals: the pen holds 0, then 1, then all 5.
        foreach (var more in (int[])[0, 1, Hens.MaxCount - 1])
        {
            Buy(more);
            view.OnTapSelf();
            Robot.Run(1);
            places.Add((view.InfoUI.BtnAdd.LocalPosition.X, view.InfoUI.BtnFeed.LocalPosition.X));
        }
        Assert.Single(places.Distinct());

        Wallet.Star.Value = 500;
        Robot.Tap(Robot.PlaceOf(view.InfoUI.BtnAdd));
        Robot.Run(0.2f);
        Assert.Equal((500, Texts.Get("txt_tips_37")), (Wallet.Star.Value, UIManager.GetUI<GameTipsWindow>()!.TextDesc.Value));
    }

    /// <summary>While all of them eat there is nothing to do, so the panel has no buttons for a while.</summary>
    [Fact]
    public void AFullPenCanBeFedAgain()
    {
        Buy(Hens.MaxCount);
        Feed(Hens.MaxCount);
        var view = GameMapManager.Instance!.FindGood<PoulView>(static view => view.BuildingID == Pen)!;
        view.OnTapSelf();
        Assert.False(view.InfoUI.Btns.IsActive);
        clock.Pass(21);
        Assert.Equal(Hens.MaxCount, farm.GetHarvest(Pen).Count);
        // Taking the eggs makes the hens hungry again, which brings the button back even though
        // the pen is full.
        view.OnTapSelf();
        Assert.True(view.InfoUI.BtnFeed.IsActive);
    }

    /// <summary>
    /// Adds the price of each hen before buying it, so the stars are the same afterwards as before.
    /// It fails the test when the pen has no room for that many.
    /// </summary>
    private void Buy(int count)
    {
        for (var i = 0; i < count; i++)
        {
            Wallet.Star.Value += Hens.BuyNewPrice;
            Assert.True(farm.BuyAnimal(Pen));
        }
    }

    /// <summary>
    /// Adds exactly as many sacks as are to be eaten. With no other grain in the store this also
    /// limits who eats: Feed(1) in a pen of two feeds only the first hungry hen. At least that many
    /// hens must be hungry.
    /// </summary>
    private void Feed(int count)
    {
        store.AddGood(Grain, count);
        Assert.Equal(count, farm.Feed(Pen).Count);
    }
}

/*
 * Covers the beds of the farm: growing, harvesting, sowing by tap or sweep, and the seed window
 * that opens over an empty bed. Most tests write level, stars and saved fields first and start the
 * home scene afterwards. FarmLandData holds entries of the form bed#crop#seconds, separated by
 * commas, and a small number such as 5 lies so far back that the crop is ripe. PlaceOf finds a bed
 * on the screen, Planted lists the beds that carry a crop, and Land reads a single one. Tests
 * about time bring their own FarmClock.
 */
namespace Game.Tests;

public sealed class FarmLandTests : GameTest
{
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void WhoeverStartsTheFirstLevelFromHomeFindsTheFirstBedRipe(int level, bool isRipe)
    {
        (Progress.SelectLevel.Value, FarmLands.FarmLandData.Value) = (level, "");
        Start("Home");
        Robot.Run(2);
        UIManager.OpenUIWindow<GameStartWindow>()!.OnClickStartGame();
        // The level has to be really entered: the home scene is started a second time only once
        // the board is there.
        Robot.AwaitBoard();
        Start("Home");
        Assert.Equal(isRipe, FarmLands.Instance.FindLandObjById(1) is { IsHarvest: true, CropId: "crops_1" });
    }

    [Fact]
    public void ThePriceOfASeedTurnsRedWithTheLastStarThatWasEnough()
    {
        FarmLands.FarmLandData.Value = "";
        // Exactly enough for one seed, so a single purchase takes the player from just enough to
        // nothing.
        Wallet.Star.Value = SeedsRow.Rows[0].Price;
        Start("Home");
        Robot.Run(2);
        Robot.Tap("Land_1");
        Robot.Run(1);
        var price = UIManager.GetUI<SeedListWindow>()!.ListCell.TxtPrice;
        Assert.NotEqual(Lacking.Colour, price.Colour);
        Robot.Tap("buyObj");
        // The same text object is asked before and after, so the open window itself has to change
        // the colour.
        Assert.Equal((0, Lacking.Colour), (Wallet.Star.Value, price.Colour));
    }

    [Fact]
    public void AQuickFingerSowsABedWithEachTap()
    {
        var price = OpenSeeds();
        for (var tap = 0; tap < 4; tap++)
        {
            // No time passes between the taps, so each must choose the next empty bed at once.
            // Four seeds at one star each leave 46 of 50.
            Robot.Press(price);
            Robot.Release(price);
        }
        Assert.Equal(("1 2 3 4", 46), (Planted(), Wallet.Star.Value));
    }

    /// <summary>Behind the prices lie the tabs.</summary>
    [Theory]
    [InlineData(0.2f)]
    [InlineData(0.6f)]
    public void TheSeedsStayUntilNobodyTapsThereAnyMore(float pause)
    {
        var price = OpenSeeds();
        // The six beds are full after six taps, and the other six hit a window with nothing left
        // to sow. It may not vanish under the finger even when 0.6 seconds lie between taps.
        for (var tap = 0; tap < 12; tap++)
        {
            Robot.Run(pause);
            Robot.Press(price);
            Robot.Release(price);
            // The tap's number is on both sides only so that a failure tells which tap it was.
            Assert.Equal((tap, true), (tap, UIManager.GetUI<SeedListWindow>() is not null));
        }
        // The window outlives the last tap by more than 0.6 seconds but by less than a whole one.
        // The longer pause above stays within that, so each tap there has to start the wait anew.
        Robot.Run(0.6f);
        Assert.True(Robot.Sees(nameof(SeedListWindow)));
        Robot.Run(0.4f);
        Assert.False(Robot.Sees(nameof(SeedListWindow)));
    }

    [Fact]
    public void TheFirstHarvestWaitsAndMakesRoomForTheNextSeed()
    {
        Wallet.Star.Value = 10;
        Start("Home");
        Robot.Run(2);
        // A tap on a ripe bed harvests it. The same tap on the bed that is then empty opens the
        // seeds.
        Robot.Tap("Land_1");
        Robot.Run(1.5f);
        Assert.Equal(3, StoreManager.Instance.CountOf("Good_1000"));
        Assert.Equal("", FarmLands.FarmLandData.Value);

        Robot.Tap("Land_1");
        Robot.Run(1);
        Robot.Tap("buyObj");
        Robot.Run(0.3f);
        Assert.Equal("crops_1", Land(1)!.CropId);
        Assert.Equal(10 - SeedsRow.Get("crops_1").Price, Wallet.Star.Value);

        // The only bed is taken, so another seed costs nothing, and the seeds leave.
        Robot.Tap("buyObj");
        Robot.Run(2);
        Assert.Equal(10 - SeedsRow.Get("crops_1").Price, Wallet.Star.Value);
        Assert.True(HomeScene.CheckIsCanShowWindow());

        // The back key closes the bubble over the bed before it asks to leave.
        Robot.Tap("Land_1");
        Robot.Run(0.5f);
        Assert.True(Robot.Sees("iconTime"));
        Robot.PressKey(Key.Escape);
        Assert.Equal((false, false), (Robot.Sees("iconTime"), Robot.Sees("GameExitWindow")));
        Robot.PressKey(Key.Escape);
        Assert.True(Robot.Sees("GameExitWindow"));
    }

    [Fact]
    public void CropsGrowWhileNobodyLooksAndNoClockSetBackKeepsThemFromIt()
    {
        var clock = new FarmClock();
        Start("Home", clock);
        Progress.SelectLevel.Value = 3;
        Wallet.Star.Value = 10;
        Assert.True(FarmLands.Instance.PlantNewCrop(SeedsRow.Get("crops_2"), 2));
        var needed = Land(2)!.NeedTime;
        var passed = 0;
        // Times are seconds since sowing, and the clock moves by the difference to the one before.
        // With 600 seconds needed, level 1 lasts through 299, level 2 runs from 300 to 598 and
        // level 3 begins at 599, one second before the end. Far beyond the end it stays at 3.
        foreach (var (seconds, level) in new[] { (0, 1), (needed / 2 - 1, 1), (needed / 2, 2), (needed - 2, 2), (needed - 1, 3), (needed, 3), (needed * 1000, 3) })
        {
            clock.Pass((seconds - passed) / 60.0);
            passed = seconds;
            Assert.Equal(level, Land(2)!.CurrLevel);
        }

        // Goes back to the moment of sowing and 4000 minutes further, so the crop now seems to
        // come from the future. It must then need its full time and no more.
        clock.Pass(-passed / 60.0 - 4000);
        Start("Home", clock);
        Assert.Equal(needed, Land(2)!.LeftTime);
    }

    /// <summary>A week back, in which the game goes on or is closed again and again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AClockThatIsSetBackHoldsNoCropUp(bool isClosed)
    {
        var clock = new FarmClock();
        Start("Home", clock);
        Wallet.Star.Value = 10;
        // Bed 1 carries a crop at the start and has to be cleared before anything can be sown
        // there.
        FarmLands.Instance.GetHarvest(1);
        Assert.True(FarmLands.Instance.PlantNewCrop(SeedsRow.Get("crops_1"), 1));
        clock.Pass(-10080);
        for (var i = 0; i < 3; i++)
        {
            // Looked at before each step, so after 0, 0.4 and 0.8 of the time needed; only the
            // third step, to 1.2, makes it ripe. With restarts in between, growth must carry on
            // and not begin anew each time.
            Assert.False(Land(1)!.IsHarvest);
            clock.Pass(Land(1)!.NeedTime / 60.0 * 0.4);
            if (isClosed) Start("Home", clock);
        }
        Assert.True(Land(1)!.IsHarvest);
    }

    [Fact]
    public void AFullWarehouseLeavesTheCropWhereItIs()
    {
        // 50 goods fill the warehouse, so the tap on the ripe bed has nowhere to put the harvest.
        StoreManager.Instance.AddGood("Good_1001", 50);
        Start("Home");
        Robot.Run(2);
        Robot.Tap("Land_1");
        Robot.Run(1);
        Assert.True(Robot.Sees(nameof(StoreFullWindow)));
        Assert.True(Land(1)!.IsHarvest);
        Assert.Equal(0, StoreManager.Instance.CountOf("Good_1000"));
    }

    [Fact]
    public void BedsThatOpenedAreShownOnce()
    {
        Progress.SelectLevel.Value = 4;
        Start("Home");
        Robot.Run(3);
        Assert.Equal("1,2,3", FarmLands.FarmLandUnlock.Value);
    }

    [Fact]
    public void WhatCantGrowIsLeftOutWhenTheFieldsAreRead()
    {
        // The second entry for bed 1 is dropped because the first one holds. The others fail on
        // form, an unknown crop, an unknown bed or a time that is no number. The rejected entry
        // for bed 2 must not keep the good one at the end from being read.
        FarmLands.FarmLandData.Value = "1#crops_1#5,1#crops_2#5,x,2#crops_99#5,99#crops_1#5,3#crops_1#now,2#crops_1#7";
        Assert.Equal("crops_1", Land(1)!.CropId);
        Assert.Equal(7, Land(2)!.TimeStamp);
        Assert.Null(Land(3));
    }

    /// <summary>Beds lie in rows of three.</summary>
    [Fact]
    public void AFingerHarvestsAndSowsWhatItSweepsOver()
    {
        Progress.SelectLevel.Value = 15;
        Wallet.Star.Value = 4;
        FarmLands.FarmLandUnlock.Value = "1,2,3,4,5,6";
        // Beds 1 to 4 are ripe, bed 5 is empty and bed 6 was sown just now.
        FarmLands.FarmLandData.Value = $"1#crops_1#5,2#crops_1#5,3#crops_1#5,4#crops_1#5,6#crops_2#{TimeServices.Instance.GetTimeStampSeconds()}";
        Start("Home");
        Robot.Run(2);
        var map = GameMapManager.Instance!.Object;
        var place = map.Position;
        Robot.Swipe(PlaceOf(1), PlaceOf(3));
        // Three beds give 3 each. The map must not move along, since the finger started on a ripe
        // bed.
        Assert.Equal((9, place), (StoreManager.Instance.CountOf("Good_1000"), map.Position));
        Assert.Equal("4 6", Planted());

        // A finger that comes from elsewhere pulls the map.
        Robot.Swipe(PlaceOf(3), PlaceOf(4));
        Assert.NotEqual(place, map.Position);
        Assert.Equal("4 6", Planted());

        // Brings the map back from where the last swipe pulled it.
        GameMapManager.Instance.SetMapMoveByVec(Vector2.Zero);
        Robot.Run(1);
        Robot.Tap(PlaceOf(3));
        Robot.Run(1);
        var seed = Robot.PlaceOf(UIManager.GetUI<SeedListWindow>()!.ListCell.Icon.Object);
        Robot.Press(seed);
        // Bed 6 is taken and is passed over at no cost. The other three take one star each, which
        // leaves 1 of 4 for bed 5.
        foreach (var bed in (int[])[6, 3, 2, 1]) Robot.Move(PlaceOf(bed));
        Robot.Release(PlaceOf(1));
        Assert.Equal(("1 2 3 4 6", 1), (Planted(), Wallet.Star.Value));
        Assert.False(Robot.Sees("carried"));

        // The seeds stay for the last bed, and leave with it.
        Robot.Run(2);
        Robot.Press(seed);
        Robot.Move(PlaceOf(5));
        Robot.Release(PlaceOf(5));
        Assert.True(Robot.Sees(nameof(SeedListWindow)));
        Robot.Run(2);
        Assert.False(Robot.Sees(nameof(SeedListWindow)));
    }

    [Fact]
    public void WhoeverPullsTheSeedsByALockedCardDoesntTapIt()
    {
        Start("Home");
        Robot.Run(2);
        SeedListWindow.Open(GameMapManager.Instance!.FindGood<LandView>(static _ => true)!);
        Robot.Run(1);
        var list = UIManager.GetUI<SeedListWindow>()!.ScrollList;
        // Takes the last card that still begins to the left of 1000 pixels, so that the finger can
        // reach it.
        var card = Robot.PlaceOf(list.Content!.Object.Children.Last(child => child.IsActive && Robot.PlaceOf(child).X < 1000));
        // The card follows the finger, so that it is lifted over the same one.
        Robot.Swipe(card, card - new Vector2(200, 0), seconds: 0.5f);
        Assert.Equal((true, false), (list.Place.X > 0, Robot.Sees(nameof(GameTipsWindow))));
        Robot.Run(1);
        // A plain tap does bring up the tip, which shows that the swipe above was on a spot where
        // one could have come.
        Robot.Tap(card);
        Assert.True(Robot.Sees(nameof(GameTipsWindow)));
    }

    [Fact]
    public void ASweepEndsWhereTheWarehouseIsFullOrTheStarsAreSpent()
    {
        Progress.SelectLevel.Value = 15;
        Wallet.Star.Value = 2;
        FarmLands.FarmLandUnlock.Value = "1,2,3,4,5,6";
        FarmLands.FarmLandData.Value = "1#crops_1#5,2#crops_1#5,3#crops_1#5";
        // Leaves a single free place. A bed may still be harvested as long as there is any room,
        // so the first one brings all 3, even beyond the limit, and the second is refused.
        StoreManager.Instance.AddGood("Good_1001", StoreManager.Instance.GetStoreTotalCount() - 1);
        Start("Home");
        Robot.Run(2);
        Robot.Swipe(PlaceOf(1), PlaceOf(3));
        Robot.Run(1);
        Assert.Equal((3, true), (StoreManager.Instance.CountOf("Good_1000"), Robot.Sees(nameof(StoreFullWindow))));
        Assert.Equal("2 3", Planted());

        UIManager.CloseAllUI(isPlayAnim: false);
        Robot.Tap(PlaceOf(4));
        Robot.Run(1);
        Robot.Press(Robot.PlaceOf(UIManager.GetUI<SeedListWindow>()!.ListCell.Icon.Object));
        // Two stars pay for beds 6 and 5. At bed 4 the sweep ends with the star window, and bed 1
        // stays empty too.
        foreach (var bed in (int[])[6, 5, 4, 1]) Robot.Move(PlaceOf(bed));
        Robot.Release(PlaceOf(1));
        Robot.Run(1);
        Assert.Equal(("2 3 5 6", 0, true), (Planted(), Wallet.Star.Value, Robot.Sees(nameof(StarInfoWindow))));
    }

    /// <summary>
    /// Depends on where the map stands at the moment of the call, so ask again after the map has
    /// moved.
    /// </summary>
    private Vector2 PlaceOf(int bed) => Robot.PlaceOf(GameMapManager.Instance!.FindGood<LandView>(view => view.ShowID == bed)!.Touch);

    /// <summary>
    /// Counts growing and ripe crops alike, in the order of the beds.
    /// </summary>
    private static string Planted() => string.Join(' ', Enumerable.Range(1, FarmLands.Count).Where(static bed => Land(bed) is not null));

    /// <summary>Before six empty beds. Answers where the first price stands.</summary>
    private Vector2 OpenSeeds()
    {
        (Progress.SelectLevel.Value, FarmLands.FarmLandData.Value, FarmLands.FarmLandUnlock.Value, Wallet.Star.Value) = (15, "", "1,2,3,4,5,6", 50);
        Start("Home");
        Robot.Run(2);
        Robot.Tap(PlaceOf(1));
        Robot.Run(1);
        // Tests press this same point again and again, which works only while the window stays
        // open and the first price stays in place.
        return Robot.PlaceOf(UIManager.GetUI<SeedListWindow>()!.ListCell.BuyObj);
    }

    /// <summary>
    /// Null when nothing grows on the bed.
    /// </summary>
    private static UserLandObj? Land(int id) => FarmLands.Instance.FindLandObjById(id);
}

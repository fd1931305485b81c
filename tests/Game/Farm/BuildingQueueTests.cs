/*
 * Checks how a production building works off its queue, and that neither a restart, a changed
 * clock, a broken record nor a late server answer spoils it. The constructor marks the bakery as
 * built and starts the home scene on a clock that moves only through Pass. Make then fills the
 * queue directly, Pass lets time go by, and the Building property looks the bakery up anew for
 * each check. Starting the home scene again with the same clock stands for closing and reopening
 * the game. Some tests write the saved record under "FarmData" themselves, in the form
 * id|level|total seconds|queue.
 */
namespace Game.Tests;

/// <summary>A bakery that makes bread, 10 minutes each, and pretzels, 20 minutes each.</summary>
public sealed class BuildingQueueTests : GameTest
{
    private const string Bakery = "Building_301", Bread = "Good_1304", Pretzel = "Good_1306";

    private readonly FarmClock clock = new();

    /// <summary>
    /// Looked up at each use and not kept in a field, because tests restart the home scene or
    /// replace the saved record in between.
    /// </summary>
    private static UserBuildingObj Building => FarmBuildings.GetBuildingData(Bakery);

    /// <summary>
    /// The test framework makes a new instance for each case, so every case gets its own clock and
    /// a bakery with nothing made by another. The id has to be in the string before the home scene
    /// starts.
    /// </summary>
    public BuildingQueueTests()
    {
        FarmBuildings.FarmBuildingComStr.Value += $",{Bakery}";
        Start("Home", clock);
    }

    [Theory]
    [InlineData(5, 0, Bread)]
    [InlineData(10, 1, Pretzel)]
    [InlineData(29, 1, Pretzel)]
    [InlineData(30, 2, Bread)]
    [InlineData(90000, 3, null)]
    public void OneThingIsMadeAfterAnotherAlsoWhileTheGameIsClosed(int minutes, int ready, string? atWork)
    {
        // The three take 10, 20 and 10 minutes, so they are ready at minutes 10, 30 and 40. At 29
        // the pretzel still has one minute to go, at 30 it counts as ready and the second bread is
        // at work. After 90000 minutes nothing is left to do.
        Make(Bread, Pretzel, Bread);
        clock.Pass(minutes);
        Start("Home", clock);
        Robot.Run(1);
        Assert.Equal(ready, Building.GetBuildingHarvests().Count);
        Assert.Equal(atWork, Building.GoodsList.FirstOrDefault(static good => !good.IsWaiting && good.GetLeftTime() > 0)?.GoodID);
        Assert.Equal(atWork is not null, Building.CheckBuildingIsProducing());
    }

    /// <summary>A week back, and a week forth.</summary>
    [Theory]
    [InlineData(-10080, 0)]
    [InlineData(10080, 2)]
    public void AChangedClockLosesNothingAndBlocksNothing(int minutes, int ready)
    {
        Make(Bread, Bread);
        clock.Pass(minutes);
        // No frame runs between the jumps, so this count is the only look at the queue while the
        // clock stands at the changed time.
        Assert.Equal(ready, Building.GetBuildingHarvests().Count);
        clock.Pass(10);
        // After the jump back the first bread needs its 10 minutes from the new time, which gives
        // 1. After the jump forth both were ready already, and 2 stays 2.
        Assert.Equal(Math.Max(1, ready), Building.GetBuildingHarvests().Count);
        clock.Pass(-minutes);
        clock.Pass(20);
        Assert.Equal(2, Building.GetBuildingHarvests().Count);
    }

    /// <summary>What is ready, or was paid for, stays so; what is at work begins anew.</summary>
    [Fact]
    public void AClockThatIsSetBackTakesNothingThatWasReady()
    {
        Make(Bread, Pretzel, Bread, Bread);
        clock.Pass(12);
        Assert.Single(Building.GetBuildingHarvests());
        // At minute 12 the first bread is ready and the pretzel has 18 minutes left. Finishing it
        // makes two ready goods, and the third takes its turn.
        Building.Finish(Building.GoodsList[1]);
        clock.Pass(-50000);
        Start("Home", clock);
        Assert.Equal(2, Building.GetBuildingHarvests().Count);
        // The third has its full 600 seconds again, counted from the earlier time, and the fourth
        // still waits behind it.
        Assert.Equal((600, true), (Building.GoodsList[2].GetLeftTime(), Building.GoodsList[3].IsWaiting));
        clock.Pass(10);
        Assert.Equal(3, Building.GetBuildingHarvests().Count);
    }

    [Fact]
    public void WorkThatBeginsLateIsNotReadyEarly()
    {
        Make(Bread);
        clock.Pass(60);
        Make(Bread);
        // The first bread was ready at minute 10. If the second were counted from there it would
        // be ready at 20 and so already now, at 60; it has to count from the moment it was added.
        Assert.Single(Building.GetBuildingHarvests());
        clock.Pass(10);
        Assert.Equal(2, Building.GetBuildingHarvests().Count);
    }

    [Fact]
    public void ATapBringsAsMuchToTheWarehouseAsHasRoomAndTheBuildingLearns()
    {
        var store = StoreManager.Instance;
        // The bakery stands one minute short of the 120 that lead to level 1.
        RecordManager.SaveRecord("FarmData", Bakery, $"{Bakery}|0|{119 * 60}|");
        Make(Bread, Pretzel, Bread);
        clock.Pass(60);
        // Leaves room for exactly two goods, so the third one has to stay in the building.
        store.AddGood("Good_1000", store.GetStoreTotalCount() - 2);
        Tap();
        Assert.Equal((1, 1), (store.CountOf(Bread), store.CountOf(Pretzel)));
        Assert.Single(Building.GoodsList);
        // Only what was collected counts: 119 + 10 + 20 = 149 minutes, of which 120 are used up by
        // the new level and 29 remain.
        Assert.Equal((1, 29 * 60), (Building.Level, Building.TotalTime));

        // Whatever the first tap opened has to be gone, or the second would not reach the
        // building.
        UIManager.CloseAllUI(isPlayAnim: false);
        Tap();
        Assert.NotNull(UIManager.GetUI<StoreFullWindow>());
        Assert.Equal(1, store.CountOf(Bread));
    }

    [Theory]
    [InlineData(4, 1)]
    [InlineData(11, 0)]
    public void WhatBecameReadyMeanwhileCostsNoTicket(int minutes, int tickets)
    {
        Make(Bread);
        UIManager.OpenUIWindow<BuildingProduceWindow>()!.InitData(Bakery);
        Robot.Run(1);
        Robot.Tap("btnSpeed");
        Robot.Run(1);
        // The time passes while the question is already on the screen. After 4 minutes the bread
        // still needs 6 and costs a ticket; after 11 it is ready by itself and the confirmation
        // must take none. The bakery ends up with one ready good either way.
        clock.Pass(minutes);
        UIManager.GetUI<FarmAddSpeedWindow>()!.OnClickContinueBtn();
        Assert.Equal((20 - tickets, 1), (StoreManager.Instance.CountOf(StoreManager.SpeedTicket), Building.GetBuildingHarvests().Count));
    }

    [Fact]
    public void WaitingGetsShorterAndCheaperWhileThePlayerThinksAboutIt()
    {
        var window = UIManager.OpenUIWindow<FarmAddSpeedWindow>()!;
        window.InitData(31 * 60, static () => { });
        // 31 minutes cost two tickets and 29 only one, so the two minutes that pass change both
        // texts. When the rest has passed too, the window closes by itself.
        Assert.Equal(("0:31:00", "x2"), (window.TxtTime.Value, window.TxtNeedTickets.Value));
        clock.Pass(2);
        Robot.Run(0.1f);
        Assert.Equal(("0:29:00", "x1", true), (window.TxtTime.Value, window.TxtNeedTickets.Value, window.IsOpen));
        clock.Pass(29);
        Robot.Run(0.1f);
        Assert.False(window.IsOpen);
    }

    /// <summary>From level 20 on members have one place more.</summary>
    [Theory]
    [InlineData(19, false)]
    [InlineData(20, true)]
    public void AFullQueueTakesNothingAndOffersThePlaceForMembers(int level, bool isOffered)
    {
        Progress.SelectLevel.Value = level;
        StoreManager.Instance.AddGood("Good_1000", 9);
        StoreManager.Instance.AddGood("Good_1200", 9);
        Make(Bread, Bread);
        var window = UIManager.OpenUIWindow<BuildingProduceWindow>()!;
        window.InitData(Bakery);
        window.OnClickAddGood(window.ListCell);
        // Both places are taken by the two breads. The goods in the store must stay at 9, since a
        // click that adds nothing may not use up ingredients either.
        Assert.Equal((2, 9, isOffered), (Building.GoodsList.Count, StoreManager.Instance.CountOf("Good_1200"), UIManager.GetUI<FarmVipBuyWindow>() is not null));
    }

    [Fact]
    public void TheSparksOfEachNewLevelWaitForItsStar()
    {
        RecordManager.SaveRecord("FarmData", Bakery, $"{Bakery}|1|0|");
        // Three rounds, because sparks left over from an earlier opening would show in the check
        // for no children at half a second, or as a second child after a full one.
        for (var time = 0; time < 3; time++)
        {
            var window = UIManager.OpenUIWindow<BuildingUpgradeWindow>()!;
            window.InitData(Bakery);
            var star = window.Stars.Star[0];
            Robot.Run(0.5f);
            Assert.Empty(star.Children);
            Robot.Run(0.5f);
            Assert.Single(star.Children);
            window.OnClickClose();
            Robot.Run(1);
        }
    }

    [Fact]
    public void BusyBuildingsLeaveNoGarbage()
    {
        Make(Bread, Pretzel);
        clock.Pass(15);
        // The bakery now has one ready good and one at work. These 8 seconds let everything that
        // allocates only once do so before the count begins.
        Robot.Run(8);
        var before = GC.GetAllocatedBytesForCurrentThread();
        // Steps the stage directly, so that the robot's own work is not counted. The counter only
        // grows, whether or not garbage is collected meanwhile, so a difference of 0 means that
        // nothing was allocated on this thread.
        for (var i = 0; i < 300; i++) Stage.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Theory]
    [InlineData(0, 600)]
    [InlineData(3, 510)]
    public void LevelsMakeItFaster(int level, int seconds) => Assert.Equal(seconds, new BuildingGoodObj(level, Bread).GetNeedTime());

    /// <summary>
    /// The cases cover missing fields, a level that is no number, a negative time, a level above
    /// the maximum, an unknown good, an empty entry and entries with missing or unreadable parts.
    /// </summary>
    [Theory]
    [InlineData("Building_301")]
    [InlineData("Building_301|x|-7|Good_1304#5")]
    [InlineData("Building_301|99|0|Good_9999#5#1,,Good_1304,Good_1304#a#1")]
    public void AnUnreadableQueueIsNoHindrance(string saved)
    {
        RecordManager.SaveRecord("FarmData", Bakery, saved);
        Assert.True(Building.Level <= Building.LevelMax && Building.TotalTime >= 0);
        // Nothing unreadable may stay at the head of the queue, or the pretzel added here would
        // wait behind it for good.
        Make(Pretzel);
        Assert.True(Building.CheckBuildingIsProducing());
    }

    [Fact]
    public void TheServerHearsOfItAndBringsItBack()
    {
        Make(Bread);
        var record = SavedValues.WriteRecord();
        var text = RecordManager.GetStringRecord("FarmData", Bakery, "");
        // Collecting changes the queue after the record was taken. ReadRecord returns an action,
        // and only calling that brings the old state back.
        Building.Collect(Building.GoodsList[0]);
        SavedValues.ReadRecord(record)();
        Assert.Equal((text, Bread), ($"{Building}", Building.GoodsList.Single().GoodID));
    }

    /// <summary>The answer of a slow server finds the player at work.</summary>
    [Fact]
    public void WhatIsMadeJoinsTheQueueThatTheServerBroughtBack()
    {
        Progress.SelectLevel.Value = 30;
        StoreManager.Instance.AddGoodByList(GoodListsRow.Get(Bread).Need!);
        var window = UIManager.OpenUIWindow<BuildingProduceWindow>()!;
        window.InitData(Bakery);
        // Replaces the record behind the open window. The click below has to add to this new
        // queue, and not to the one the window was opened with.
        RecordManager.SaveRecord("FarmData", Bakery, $"{Bakery}|1|60|{Pretzel}#-100#1");
        List<BuildingProduceCell> cells = [];
        window.Object.CollectInChildren(cells);
        window.OnClickAddGood(cells.Find(static cell => cell.Good.ID == Bread)!);
        Assert.Equal((1, $"{Pretzel} {Bread}"), (Building.Level, string.Join(' ', Building.GoodsList.Select(static good => good.GoodID))));
    }

    /// <summary>
    /// Adds to the queue without a window and without taking ingredients, so tests need not stock
    /// any.
    /// </summary>
    private static void Make(params string[] goods)
    {
        foreach (var good in goods) Building.AddGoodObj(good);
    }

    /// <summary>
    /// Moves the map until the bakery is in reach, waits for it to stand still and taps 100 pixels
    /// from the view's origin towards smaller Y. The home scene must be running.
    /// </summary>
    private void Tap()
    {
        var view = GameMapManager.Instance!.FindGood<BuildProduceView>(static view => view.BuildingID == Bakery)!;
        Robot.Run(1);
        GameMapManager.Instance.SetMapMoveTo(view.Object);
        Robot.Run(1);
        Robot.Tap(Robot.PlaceOf(view.Object) - new Vector2(0, 100));
        Robot.Run(1);
    }
}

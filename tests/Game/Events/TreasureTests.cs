/*
 * Checks two ladders of rewards, Endless and Town, which share the type TreasureLadder: some steps
 * are free, others are given for a purchase. Visit takes up the ladder of the current week,
 * ClaimFree then climbs until a step costs something, and a payment arrives through
 * PurchaseManager. The tests first call the ladders directly, for days, weeks and wrong clocks.
 * The later ones tap in the home scene, where a step changes under the finger and a hasty tap must
 * not start a purchase.
 */
namespace Game.Tests;

/// <summary>The ladders of treasures: when they are there, and that each step is given once, whatever becomes of the window.</summary>
public sealed class TreasureTests : GameTest
{
    private const string Friday = "2027-03-12 12:00";

    public TreasureTests()
    {
        Progress.SelectLevel.Value = 60;
        TasksManager.IsShowTaskWindow.Value = true;
        TravelTo(Friday);
    }

    private static TreasureLadder Endless => ActivitiesEndlessTreasure.Instance;
    private static TreasureLadder Town => ActivitiesTownTreasure.Instance;

    /// <summary>
    /// Endless is open from Friday 00:00 to the last second of Sunday, Town from Monday to the last
    /// second of Friday, so on Friday both are. Endless needs level 35, while Town is still closed
    /// at 35 and open at 45.
    /// </summary>
    [Theory]
    [InlineData("2027-03-11 23:59:59", 60, false, true)]
    [InlineData("2027-03-12 00:00:00", 60, true, true)]
    [InlineData("2027-03-12 23:59:59", 60, true, true)]
    [InlineData("2027-03-13 00:00:00", 60, true, false)]
    [InlineData("2027-03-14 23:59:59", 60, true, false)]
    [InlineData("2027-03-15 00:00:00", 60, false, true)]
    [InlineData(Friday, 34, false, false)]
    [InlineData(Friday, 35, true, false)]
    [InlineData(Friday, 45, true, true)]
    public void EachHasItsDaysAndItsLevel(string time, int level, bool isEndless, bool isTown)
    {
        TravelTo(time);
        Progress.SelectLevel.Value = level;
        Assert.Equal((isEndless, isTown), (Endless.IsOpen, Town.IsOpen));
    }

    [Fact]
    public void TheLaddersGoOnForEverButNeverForFree()
    {
        // The last four steps repeat: for Endless, step 32 is step 28 again, and 31 + 2 * 4 = 39
        // is step 31. One step of each ring must cost something, or the loops on ClaimFree in
        // these tests would never end.
        foreach (var (ladder, first, last) in ((TreasureLadder, int, int)[])[(Endless, 28, 31), (Town, 26, 29)])
        {
            Assert.Same(ladder.GetStep(first), ladder.GetStep(last + 1));
            Assert.Same(ladder.GetStep(last), ladder.GetStep(last + 2 * (last - first + 1)));
            Assert.Contains(Enumerable.Range(first, last - first + 1), index => ladder.GetStep(index).BuyID != "");
        }
        Assert.All(TownTreasureRow.Rows.Where(static row => row.Reward.IsBoxAward), static row => Assert.True(row.Reward.RewardList.Count >= 3));
    }

    [Fact]
    public void ANewWeekBeginsANewLadderAndAPaidStepNeedsItsPayment()
    {
        Endless.Visit();
        // Stops at the first step with a price, here index 2, after 50 coins from the two free
        // ones.
        while (Endless.ClaimFree()) { }
        Assert.Equal((2, 50), (Endless.Index, Wallet.Coin.Value));
        Endless.Visit();
        Assert.Equal((2, true), (Endless.Index, Endless.CheckIsCanSkip()));
        TravelTo("2027-03-19 12:00");
        // A week later the old step is out of date even before Visit has begun the new ladder.
        Assert.False(Endless.CheckIsCanSkip());
        Endless.Visit();
        Assert.Equal(0, Endless.Index);
    }

    /// <param name="savedAs">The week as an older version named it, which began a new one on 1 January.</param>
    [Theory]
    [InlineData("2026-12-31", null, "2027-01-01", true)]
    [InlineData("2027-01-01", null, "2027-01-04", false)]
    [InlineData("2026-12-31", "53", "2027-01-01", true)]
    [InlineData("2027-01-01", "1", "2027-01-01", true)]
    [InlineData("2027-01-01", "1", "2027-01-04", false)]
    [InlineData("2028-12-29", null, "2029-01-01", false)]
    public void ALadderLastsFromItsMondayOnAlsoOverNewYear(string taken, string? savedAs, string later, bool isKept)
    {
        // 31 December 2026 is a Thursday and 1 January 2027 the Friday of the same week, so the
        // step is kept; 4 January is the next Monday. 1 January 2029 is itself a Monday and begins
        // a new ladder.
        TravelTo(taken);
        Town.Visit();
        Assert.True(Town.ClaimFree());
        if (savedAs is not null)
        {
            // Rewrites the record in the older form, with a bare week number and no beginning,
            // which Visit must still match to the right week.
            RecordManager.SaveRecord(ITimedEvent.Record, "TownTreasureID", savedAs);
            RecordManager.SaveRecord(ITimedEvent.Record, "TownTreasureBegun", 0);
        }
        TravelTo(later);
        Town.Visit();
        Assert.Equal(isKept ? 1 : 0, Town.Index);
    }

    [Theory]
    [InlineData("2027-03-04")]
    [InlineData("2026-03-10")]
    [InlineData("2027-03-16")]
    [InlineData("2029-03-06")]
    public void AClockThatWasWrongLeadsBackToTheStepsThatWereTaken(string wrong)
    {
        const string Right = "2027-03-09";
        // The right week gets two free steps and a paid one, the wrong week just its two free
        // ones, and each must find its own count again. The number of a week is not enough to tell
        // them apart: by ISO 8601, 9 March 2027 and 6 March 2029 both lie in week 10.
        foreach (var (day, steps) in ((string, int)[])[(Right, 0), (wrong, 0), (Right, 3), (wrong, 2), (Right, 3)])
        {
            TravelTo(day);
            Town.Visit();
            Assert.Equal(steps, Town.Index);
            // Steps are taken on the first visit to each week alone; later visits only look
            // whether they were kept.
            if (steps > 0) continue;
            while (Town.ClaimFree()) { }
            if (day == Right) PurchaseManager.Bought.Happen(ProductRow.Get("Townbundle_299"));
        }
    }

    [Fact]
    public void AWindowDoesNotOutlastItsWeek()
    {
        Town.Visit();
        Endless.Visit();
        while (Town.ClaimFree()) { }
        ComeHome();
        Town.Open();
        Robot.Run(1);
        // The Monday after, when Town is open again with a new ladder. The old window has to go by
        // itself, and the next one starts from index 0 instead of 2.
        TravelTo("2027-03-15 12:00");
        Robot.RunUntil(static () => UIManager.GetUI<TownTreasureWindow>() is null, "the end of last week's window");
        Town.Open();
        Robot.Run(1);
        Assert.Equal((0, true), (Town.Index, Robot.Sees("TownTreasureWindow")));
    }

    /// <summary>The step comes up under the finger.</summary>
    [Fact]
    public void ADoubleTapOnTheLaddersButtonPaysForNothing()
    {
        Town.Visit();
        Endless.Visit();
        while (Town.ClaimFree()) { }
        ComeHome();
        Robot.ClosePopUps();
        var button = Robot.PlaceOf(Scenes.Active!.Root.GetInChildren<BtnTownTreasure>()!.Object);
        // No time passes between the taps, so the second falls where the window has just opened,
        // with a paid step present.
        for (var tap = 0; tap < 2; tap++) Robot.Tap(button);
        Assert.Equal((true, false), (Robot.Sees(nameof(TownTreasureWindow)), Robot.Sees(nameof(ShopLoadingWindow))));
        // After this pause the same step can be bought: the guard must hold off the hasty tap, not
        // the purchase.
        Robot.Run(0.7f);
        Robot.Tap(Robot.PlaceOf(PresentStep.BtnGet.Object));
        Assert.True(Robot.Sees(nameof(ShopLoadingWindow)));
    }

    /// <summary>The price comes to stand where "Free" stood.</summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.45f)]
    [InlineData(0.5f)]
    [InlineData(0.55f)]
    public void WhoTakesWhatIsFreeInARowPaysForNothing(float between)
    {
        Endless.Visit();
        ComeHome();
        Robot.ClosePopUps();
        Endless.Open();
        Robot.Run(1);
        var place = Robot.PlaceOf(PresentStep.BtnGet.Object);
        var pricedAt = 0.0;
        // Keeps the rhythm up until 0.8 s after the price is there. pricedAt stays 0 until the
        // second free step is taken and btnMask has gone, and from then on a tap could hit the
        // price.
        while (pricedAt == 0 || Clock.Now < pricedAt + 0.8)
        {
            Robot.Press(place);
            Robot.Release(place);
            for (var passed = 0f; passed < between; passed += 0.05f)
            {
                Robot.Run(0.05f);
                if (pricedAt == 0 && Endless.Index == 2 && !Robot.Sees("btnMask")) pricedAt = Clock.Now;
            }
            Assert.False(Robot.Sees(nameof(ShopLoadingWindow)));
        }
        Robot.Run(0.7f);
        Robot.Tap(place);
        Assert.True(Robot.Sees(nameof(ShopLoadingWindow)));
    }

    [Fact]
    public void WhatIsPaidIsGivenAlsoWhenItIsNoLongerTheNextStep()
    {
        Endless.Visit();
        TravelTo("2027-03-15");
        // On Monday Endless is closed and this bundle is not its next step. The coins come all the
        // same, and Index stays 0 because no step was climbed.
        PurchaseManager.Bought.Happen(ProductRow.Get("Endlessbundle_599"));
        Assert.Equal((3500, 0), (Wallet.Coin.Value, Endless.Index));
    }

    [Fact]
    public void ATapTakesAStepAndThePaidOneComesOnceAlsoWhenTheWindowIsGone()
    {
        // Keeps the windows of the town pass out of the way. The ladders have not been visited
        // here, and Endless opens by itself.
        ActivitiesTownPass.LastTownPassID.Value = ActivitiesTownPass.Instance.GetTownPass().ID;
        ActivitiesTownPass.Settled.Value = "";
        ComeHome();
        Robot.RunUntil(() => Robot.Sees("EndlessTreasureWindow"), "the treasure that opens by itself");
        Robot.Run(1);
        var coins = Wallet.Coin.Value;
        for (var step = 0; step < 2; step++)
        {
            Robot.Tap(Robot.PlaceOf(PresentStep.BtnGet.Object));
            Robot.Run(0.2f);
            Assert.Equal(step + 1, Endless.Index);
            Robot.RunUntil(() => !Robot.Sees("btnMask"), "the next step");
        }
        // Lets the new price stand for a moment, so that a tap refused as too hasty can't pass for
        // a picture that buys nothing.
        Robot.Run(0.5f);
        // The picture of what it holds buys nothing.
        Robot.Tap(Robot.PlaceOf(PresentStep.Content.Object));
        Robot.Run(0.5f);
        Assert.Equal(2, Endless.Index);
        Robot.Tap(Robot.PlaceOf(PresentStep.BtnGet.Object));
        Robot.RunUntil(static () => Endless.Index == 3, "the payment");
        // 50 coins from the two free steps and 1500 from the bundle. The second purchase below,
        // made without a window, adds 1500 again: 3050.
        Assert.Equal(1550, Wallet.Coin.Value - coins);
        Assert.Empty(UserService.Instance!.Gifts);
        Robot.Run(0.2f);
        Assert.True(Robot.Sees("btnMask"));

        UIManager.CloseAllUI(isPlayAnim: false);
        PurchaseManager.Instance!.StartPurchase("Endlessbundle_299");
        Robot.Run(0.1f);
        ComeHome();
        Assert.Equal(3050, Wallet.Coin.Value - coins);
    }

    /// <summary>
    /// Looked up at each use, because the open step is another cell after each claim. It fails when
    /// no step is on show.
    /// </summary>
    private TreasureCell PresentStep => Robot.Find("unlockBg")!.GetInParents<TreasureCell>()!;

    private void ComeHome()
    {
        StartScene.EnterGame.Value = true;
        Start(ApplicationManager.HomeScene, OutsideAt(Friday));
        Robot.AwaitHome();
        Robot.Run(1);
    }
}

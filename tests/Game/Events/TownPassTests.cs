/*
 * Checks the monthly pass from the points that won levels bring, through claims on its free and
 * its paid side, to the settling of what is left when the month changes. Some tests call the model
 * alone, through Pass and Month; others start the home scene with ComeHome and tap through its
 * windows with Robot. Both work on the same saved state, in which TotalCount is what has been
 * earned and ShowCount what the player has already seen on the track. The clock decides which
 * month is meant, so the day is set first, and StartOn or a start at home then settles the month
 * before.
 */
namespace Game.Tests;

/// <summary>A month of the town pass, and what becomes of it in the next.</summary>
public sealed class TownPassTests : GameTest
{
    private const int Points = 3;

    public TownPassTests()
    {
        Progress.SelectLevel.Value = 40;
        TasksManager.IsShowTaskWindow.Value = true;
        ActivitiesTownPass.LastTownPassID.Value = "";
        TravelTo("2027-03-12");
        KnownTreasures.Visit();
    }

    private static ActivitiesTownPass Pass => ActivitiesTownPass.Instance;
    /// <summary>
    /// Asked for anew at each use, so after a change of the clock this is the month of the new day:
    /// TotalCount reads 0 in April although March was full.
    /// </summary>
    private static TownPassMonth Month => Pass.GetTownPass();

    /// <summary>What piggy banks pay that so many points fill after all levels.</summary>
    private static int PointsOfPiggy => TownPassMonth.Capacity / TownPassMonth.Handful * TownPassRow.Piggy.Count;

    [Fact]
    public void WonLevelsBringPointsFromTheRightLevelOn()
    {
        Win(times: 2);
        // Two wins of 3 points make 6 in the month, while WinCounts holds the 3 of the latest win
        // and not their sum.
        Assert.Equal((2 * Points, Points), (Month.TotalCount.Value, WinCounts.Get(nameof(ActivitiesTownPass))));
        // The month is already running and has points, yet a win at level 36 adds none: the level
        // counts at each win, not just when the pass begins.
        Progress.SelectLevel.Value = 36;
        Win(times: 1);
        Assert.Equal(2 * Points, Month.TotalCount.Value);
    }

    [Fact]
    public void ARewardIsPaidOnceAndThoseOfThePassNeedIt()
    {
        var (reached, next) = (TownPassRow.Rows[7], TownPassRow.Rows[8]);
        // Exactly what row 7 asks for: the limit itself counts as reached, and row 8 stays out of
        // reach.
        Month.TotalCount.Value = reached.TotalCount;
        Assert.Empty(Pass.Claim(next, PassClaimType.Free));
        // Refused for want of the pass, and the refusal must not use the reward up, as the same
        // claim pays after Buy.
        Assert.Empty(Pass.Claim(reached, PassClaimType.Pass));
        Assert.NotEmpty(Pass.Claim(reached, PassClaimType.Free));
        Assert.Empty(Pass.Claim(reached, PassClaimType.Free));
        Buy();
        var coins = Wallet.Coin.Value;
        Assert.NotEmpty(Pass.Claim(reached, PassClaimType.Pass));
        Assert.Empty(Pass.Claim(reached, PassClaimType.Pass));
        Assert.Equal(reached.Pass.RewardList.Single().Count, Wallet.Coin.Value - coins);
    }

    /// <param name="hasPass">Bought in the month that ends.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheNextMonthPaysWhatWasReachedOnce(bool hasPass)
    {
        // At 100 points to a piggy bank this is 205 past the last level: two full banks, and 5 odd
        // points that pay nothing.
        Month.TotalCount.Value = TownPassRow.Levels[^1].TotalCount + 2 * PointsOfPiggy + 5;
        if (hasPass) Buy();
        // Claimed before the coins are counted, so the settling has a reward it must pass over.
        // The sum below leaves out the last free level for this, which relies on index 30 being
        // the last of Levels.
        Pass.Claim(TownPassRow.Levels[30], PassClaimType.Free);
        var coins = Wallet.Coin.Value;
        TravelTo("2027-04-01");
        // The second round acts as another start in April, which must not pay March again.
        for (var times = 0; times < 2; times++)
        {
            Pass.Clear();
            Pass.Begin();
        }
        var paid = CoinsOf(TownPassRow.Levels.SkipLast(1), PassClaimType.Free) + (hasPass ? CoinsOf(TownPassRow.Levels, PassClaimType.Pass) + 2 * TownPassMonth.Capacity : 0);
        Assert.Equal((paid, 0, false), (Wallet.Coin.Value - coins, Month.TotalCount.Value, Memberships.IsTownPassVip()));
        // Back in March, which has been settled, nothing may be left to claim a second time.
        StartOn("2027-03-31");
        Assert.Equal(0, Month.GetCoinCount(Month.ShowCount.Value));
    }

    /// <summary>The month may end at home, or while the game is closed; and it may be killed while it tells of that.</summary>
    /// <param name="leave">How the player gets away from the word of the end.</param>
    [Theory]
    [InlineData("open", "btnContinue", true)]
    [InlineData("closed", "btnContinue", true)]
    [InlineData("closed", "a tap beside it", true)]
    [InlineData("closed", "killed", true)]
    [InlineData("open", "btnContinue", false)]
    [InlineData("open", "btnClose", false)]
    public void WhatTheLastMonthStillPaidIsShownOnceAndThenTheWordOfTheNextBeforeAnythingElse(string game, string leave, bool isPaid)
    {
        // Marks March as announced. Without this the word of its own beginning would come up at
        // home, as it does in the test of the month's beginning.
        ActivitiesTownPass.LastTownPassID.Value = Month.ID;
        Month.TotalCount.Value = TownPassRow.Levels[5].TotalCount;
        if (!isPaid) Month.TakeAll(isPass: false);
        var before = Wallet.Coin.Value;
        if (game == "open")
        {
            ComeHome();
            TravelTo("2027-04-01");
        }
        else
        {
            // March is settled here before there is a home scene, so what it paid has to wait
            // until ComeHome can tell of it.
            StartOn("2027-04-01");
            ComeHome("2027-04-01");
        }
        Robot.RunUntil(() => Robot.Sees("TownPassOverWindow"), "the end of the month");
        var over = UIManager.GetUI<TownPassOverWindow>()!;
        Assert.Equal((isPaid ? "txt_pass_over_paid" : "txt_pass_over", isPaid, !isPaid), (over.TxtOver.Key, over.Chest.ActiveSelf, over.Ticket.ActiveSelf));
        Robot.Run(1);
        // A new start while the window is still open. It may neither lose the coins nor pay them
        // again, which the sum further down checks.
        if (leave == "killed") ComeHome("2027-04-02");
        else if (leave.StartsWith("btn", StringComparison.Ordinal)) Robot.Tap(leave);
        else Robot.Tap(new Vector2(540, 100));
        if (isPaid)
        {
            Robot.RunUntil(static () => RewardManager.Instance!.CheckHaveReward(), "what came", seconds: 2);
            Robot.Run(2);
            Robot.Tap(new Vector2(540, 1100));
        }
        // Whoever can't wait for the next level hears of the month all the same.
        var next = Robot.PlaceOf(HomeScene.Instance!.HomePlayBtn.Object.FindDeep("btnLevel")!);
        // Taps every 0.2 s, for 4 seconds at most, until some window is open. The check after it
        // tells which came first: it must be the word of the new month, not a window for the
        // level.
        for (var taps = 0; taps < 20 && UIManager.GetNormalUICount() == 0; taps++)
        {
            Robot.Tap(next);
            Robot.Run(0.2f);
        }
        Assert.Equal(nameof(TownPassBeginWindow), UIManager.UIStackManager.GetLastUI(UIType.Normal)?.UIName);
        Assert.Equal(isPaid ? CoinsOf(TownPassRow.Levels.Take(6), PassClaimType.Free) : 0, Wallet.Coin.Value - before);
        ComeHome("2027-04-03");
        Robot.Run(2);
        Assert.Equal((false, false, ""), (Robot.Sees("TownPassBeginWindow"), RewardManager.Instance!.CheckHaveReward(), ActivitiesTownPass.Settled.Value));
    }

    [Fact]
    public void APassPaysItsOwnMonthAloneWhateverTheClockHasShown()
    {
        Month.TotalCount.Value = TownPassRow.Levels[^1].TotalCount + PointsOfPiggy;
        // Settles March without a pass, so its paid side and its full bank must stay unpaid when a
        // pass is bought in April.
        StartOn("2027-04-01");
        Buy();
        var coins = Wallet.Coin.Value;
        StartOn("2027-03-31");
        Assert.Equal((false, false), (Month.HasPass, Pass.CheckCanClaim()));
        StartOn("2027-04-01");
        Assert.Equal((coins, true), (Wallet.Coin.Value, Month.HasPass));

        // An end far beyond the month still counts for May, although the pass bought in April did
        // not count in March. A change to HasPass has to keep both.
        StartOn("2027-05-01");
        Memberships.TownPassEnd.Value = TimeServices.Instance.GetTimeStampSecondByDateTime(new DateTime(2027, 7, 9));
        Assert.True(Month.HasPass);
    }

    [Fact]
    public void TheMonthBeginsWithAWordAndItsTrackFillsUpToThePiggyBank()
    {
        Buy();
        // One full bank past the last level: 1000 coins in handfuls of 100, at 10 points each,
        // take 100 points. ShowCount stands a level short, so the track has both a level and the
        // bank to fill.
        Month.TotalCount.Value = TownPassRow.Levels[^1].TotalCount + PointsOfPiggy;
        Month.ShowCount.Value = TownPassRow.Levels[^2].TotalCount;
        ComeHome();
        Robot.RunUntil(() => Robot.Sees("TownPassBeginWindow"), "the word");
        Robot.Run(1);
        Robot.Tap("btnContinue");
        // What has been seen to begin is not shown again, also when the window goes in the middle.
        Robot.Run(2);
        Assert.True(Robot.Sees("btnMask"));
        Robot.Tap("btnClose");
        Robot.Run(1);
        Assert.False(Robot.Sees("TownPassBeginWindow"));
        UIManager.OpenUIWindow<TownPassWindow>();
        Robot.Run(1);
        Assert.False(Robot.Sees("btnMask"));
        Robot.Tap("btnClaim");
        Robot.Run(1);
        // The wallet holds the coins of the bank and no more: btnClaim leaves the level rewards
        // that were never claimed alone.
        Assert.Equal((TownPassMonth.Capacity, false, 0), (Wallet.Coin.Value, Robot.Sees("TownPassWindow"), Month.GetCoinCount(Month.TotalCount.Value)));
    }

    [Fact]
    public void HoweverManyCoinsComeTheWindowIsSoonFreeAndThePiggyBankShowsWhatItHolds()
    {
        ActivitiesTownPass.LastTownPassID.Value = Month.ID;
        var end = Month.ShowCount.Value = TownPassRow.Levels[^1].TotalCount;
        // One point short of a full bank, so 99 points make nine whole handfuls of 100 coins,
        // hence 900/1000 below.
        Month.TotalCount.Value = end + PointsOfPiggy - 1;
        ComeHome();
        var window = UIManager.OpenUIWindow<TownPassWindow>()!;
        Robot.RunUntil(() => window.ShownPoints > end + TownPassRow.Piggy.Count - 0.01f, "the first coins");
        Robot.Run(0.3f);
        UIManager.CloseAllUI(isPlayAnim: false);
        UIManager.OpenUIWindow<TownPassWindow>();
        Robot.Run(2);
        Assert.Equal("900/1000", window.ListPiggy.Bar.PerTxtTMP!.Value);

        UIManager.CloseAllUI(isPlayAnim: false);
        // Three more banks' worth of points must be shown within the 8 seconds below, so the time
        // can't grow in step with the coins.
        Month.TotalCount.Value += 3 * PointsOfPiggy;
        UIManager.OpenUIWindow<TownPassWindow>();
        Robot.Run(8);
        Assert.Equal((false, true), (Robot.Sees("btnMask"), Robot.Sees("btnClaim")));
    }

    [Fact]
    public void TheButtonIsFullAndMarkedUntilThePlayerHasSeenTheCoinsFall()
    {
        ActivitiesTownPass.LastTownPassID.Value = Month.ID;
        // Of the 10 points for a handful 4 were seen, and 10 more have come. Until the player
        // looks, the button stands at 1; then 14 - 10 = 4 remain, which is 0.4.
        Month.ShowCount.Value = TownPassRow.Levels[^1].TotalCount + 4;
        Month.TotalCount.Value = Month.ShowCount.Value + TownPassRow.Piggy.Count;
        // With the level rewards taken, the mark on the button can come from the coins alone.
        Month.TakeAll(isPass: false);
        ComeHome();
        Robot.Run(1);
        var button = HomeSceneHomeTab.Instance!.Object.GetInChildren<BtnTownPass>()!;
        Assert.Equal((1, true), (button.Bar.Amount, button.SuccIcon.ActiveSelf));
        Robot.Tap("TownPass");
        Robot.Run(1);
        Robot.Tap("btnClose");
        Robot.Run(3);
        Assert.Equal((0.4f, false), (button.Bar.Amount, button.SuccIcon.ActiveSelf));
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(6, false)]
    public void TheFirstLevelsOpenTheTrackByThemselves(int level, bool isOpened)
    {
        ActivitiesTownPass.LastTownPassID.Value = Month.ID;
        ComeHome();
        // One point short of the row, so the 3 points of the win carry the total over its limit.
        // ShowCount is equal, which leaves just this win to be shown.
        Month.TotalCount.Value = Month.ShowCount.Value = TownPassRow.Rows[level].TotalCount - 1;
        Pass.Won(new LevelWin(0, 0, Points: Points));
        Assert.Equal(isOpened, Pass.PopUps.Any(static popUp => popUp.Show()));
    }

    [Fact]
    public void TheFirstRewardTellsOnceOfThePassAndBuyingItOpensItsSide()
    {
        ActivitiesTownPass.LastTownPassID.Value = Month.ID;
        ComeHome();
        Robot.Tap("TownPass");
        Robot.Run(1);
        Robot.Tap("btnGet");
        Robot.Run(2);
        Assert.True(Robot.Sees("TownPassBuyWindow"));
        Robot.Tap("btnBuy");
        Robot.RunUntil(() => Robot.Sees("PaySuccessWindow"), "thanks for the pass");
        Assert.Equal((true, Lives.PassLife), (Memberships.IsTownPassVip(), Lives.Life.Value));
        Robot.Run(0.5f);
        Robot.Tap("btnOk");
        Robot.RunUntil(() => Robot.Sees("TownPassWindow"), "the track with both sides");
        Robot.Run(0.5f);
        Assert.Equal((true, false), (Robot.Sees("btnActivated"), Robot.Sees("btnPass")));

        // The month ends inside the running game and home is loaded anew, without the fresh start
        // that ComeHome makes.
        TravelTo("2027-04-01");
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
        Robot.RunUntil(() => Robot.Sees("TownPassOverWindow"), "the end of the month");
    }

    /// <summary>
    /// Begin must follow TravelTo, since it settles the past month by the day the clock shows.
    /// </summary>
    private void StartOn(string day)
    {
        TravelTo(day);
        Pass.Begin();
    }

    private static void Win(int times)
    {
        for (var win = 0; win < times; win++)
        {
            LevelResult.Begin();
            LevelResult.Win(new LevelWin(0, 0, Points: Points));
        }
    }

    /// <summary>
    /// Grants the pass without the shop; the test that taps btnBuy goes the whole way.
    /// </summary>
    private static void Buy() => Pass.Bought(ProductRow.Get(Memberships.TownPass));

    /// <summary>
    /// Rewards of other kinds are left out, so a check against this sum says nothing about them.
    /// </summary>
    private static int CoinsOf(IEnumerable<TownPassRow> levels, PassClaimType type) =>
        levels.SelectMany(level => level.GetReward(type).RewardList).Where(static reward => reward.RewardType == RewardType.Coin).Sum(static reward => reward.Count);

    /// <summary>
    /// Starts the game anew on what was saved. A test that has moved on must pass its day, or the
    /// clock goes back to 12 March.
    /// </summary>
    private void ComeHome(string day = "2027-03-12")
    {
        StartScene.EnterGame.Value = true;
        Start(ApplicationManager.HomeScene, OutsideAt(day));
        Robot.AwaitHome();
        Robot.Run(1);
    }
}

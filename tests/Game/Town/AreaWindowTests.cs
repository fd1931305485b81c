/*
 * Plays the restoring of the town through its windows: Home stores level and stars and opens the
 * home scene, then taps buy steps, and the tests check the wallet, the talks, the chest and when
 * the list of next steps opens by itself. Much happens over time, so the tests wait with RunUntil,
 * or with Listen where talks must be answered on the way. SpendTheLastStar is the common beginning
 * for the tests about the list that follows a purchase.
 */
namespace Game.Tests;

/// <summary>Builds up the town with a finger, as players do.</summary>
public sealed class AreaWindowTests : GameTest
{
    private static int AllStars => AreaBuildingRow.Rows.Sum(static step => step.Star);

    [Fact]
    public void ATownIsRestoredFromTheFirstStepToTheLast()
    {
        Home(level: 5, AllStars);
        Robot.Tap("taskBuildIcon");
        // This keeps its own count of the stars, less the price of each step, and the wallet must
        // agree after each purchase. The stars were the exact sum of all prices, so 0 means that
        // the last step is bought.
        for (var left = AllStars; left > 0;)
        {
            // After the first step the list opens by itself.
            Listen(static () => UIManager.GetUI<AreaTasksWindow>() is { Status: UIWindowBase.WindowStatus.Open });
            var cell = UIManager.GetUI<AreaTasksWindow>()!.ListCell;
            left -= cell.Step.Star;
            Robot.Tap(Robot.PlaceOf(cell.Btn));
            Assert.Equal(left, Wallet.Star.Value);
            Robot.Tap("btnClose");
            // The window has been told to close but its button is tapped once more in the same
            // place, which must not cost stars a second time.
            Robot.Tap(Robot.PlaceOf(cell.Btn));
            Assert.Equal(left, Wallet.Star.Value);
            Robot.RunUntil(static () => UIManager.GetUI<AreaTasksWindow>() is null, "the way to the map");
        }
        Robot.RunUntil(() => Robot.Sees("txtMask"), "the chest", 30);
        Robot.Tap("txtMask");
        Robot.Run(2);
        Robot.Tap("txtMask");
        // ShowNextEvent is asked only when a window may be shown, and asking it may start the next
        // talk, so the wait itself brings on whatever is left to be said.
        Listen(static () => HomeScene.CheckIsCanShowWindow() && !RoleEventManager.ShowNextEvent());
        // The last step brings 1000 coins, and up to 200 more may come from what follows.
        Assert.InRange(Wallet.Coin.Value, 1000, 1200);
        Assert.Equal($"{Wallet.Coin.Value:N0}", Robot.Find("coinTxt")!.Get<Text>()!.Value);
        // What is drawn on the map must match what is built, for goods that stand and for those
        // that don't.
        Assert.All(GameMapManager.Instance!.Goods.OfType<AreaGoodView>(), static good => Assert.Equal(good.CheckIsStanding(), good.GoodIsShow));
        Robot.Run(1);
        Assert.Equal(Vector2.One, GameMapManager.Instance.Object.LocalScale);
        // With nothing left to build, the same icon leads to the closing window instead of the
        // list.
        Robot.Tap("taskBuildIcon");
        Assert.True(Robot.Sees(nameof(AreaEndWindow)));
    }

    [Fact]
    public void TheNextStepsAreListedAlsoWhenTheLastStarIsSpent()
    {
        SpendTheLastStar();
        Listen(static () => UIManager.GetUI<AreaTasksWindow>() is not null);
        Assert.Equal(0, Wallet.Star.Value);
    }

    [Fact]
    public void WhoHasLookedAtTheNextStepsAlreadyIsNotShownThemAgain()
    {
        SpendTheLastStar();
        // The list is opened by hand before it can come by itself. Once closed, it must stay away
        // for the next 3 seconds.
        Robot.RunUntil(() => !Robot.Sees("homeMask"), "the end of the show");
        Robot.Tap("taskBuildIcon");
        Robot.Run(0.5f);
        Assert.True(Robot.Sees(nameof(AreaTasksWindow)));
        Robot.Tap("btnClose");
        Robot.Run(3);
        Assert.False(Robot.Sees(nameof(AreaTasksWindow)));
    }

    /// <summary>They wait until the player has done with a bed, but whoever was busy there for long has gone on to something else.</summary>
    [Theory]
    [InlineData(0.6f, true)]
    [InlineData(3, false)]
    public void TheNextStepsAreListedOnlyToWhoeverStillThinksOfThem(float seconds, bool isListed)
    {
        // Bed 1 is sown just now, so a tap on it opens the panel with the time left.
        FarmLands.FarmLandData.Value = $"1#{SeedsRow.Rows[^1].ID}#{TimeServices.Instance.GetTimeStampSeconds()}";
        SpendTheLastStar();
        Robot.RunUntil(() => !Robot.Sees("homeMask"), "the end of the show");
        GameMapManager.Instance!.FindGood<LandView>(static bed => bed.ShowID == 1)!.OnTapSelf();
        Robot.Run(seconds);
        Assert.True(Robot.Sees("iconTime"));
        Assert.False(Robot.Sees(nameof(AreaTasksWindow)));

        // A tap that closes the panel reaches what lies there.
        Robot.Press(new Vector2(540, 1000));
        Robot.Run(1.5f);
        Assert.False(Robot.Sees("iconTime"));
        Assert.False(Robot.Sees(nameof(AreaTasksWindow)));
        // The finger was held down for 1.5 seconds, long enough to close the panel, but the list
        // may come only after it is lifted. The hold is the same in both cases, so the time spent
        // at the panel decides: after 0.6 seconds the list comes, after 3 it doesn't.
        Robot.Release(new Vector2(540, 1000));
        Robot.Run(1.5f);
        Assert.Equal(isListed, Robot.Sees(nameof(AreaTasksWindow)));
    }

    /// <summary>Its lights are worth one, and the talk leads the map to them.</summary>
    [Fact]
    public void ATalkAboutAStepBeginsWhenTheMapStandsAndBeforeTheButtonsAreBack()
    {
        Home(level: 5, AllStars);
        // The first step is bought without the window, so that the tap below buys the one after
        // it, whose talk is wanted. It comes after Home, which sets the stars.
        AreaBuildings.Buy(AreaBuildingRow.Rows[0]);
        Robot.Tap("taskBuildIcon");
        Robot.Run(1);
        Robot.Tap("btn");
        Robot.RunUntil(static () => UIManager.GetUI<RoleTalkWindow>() is not null, "the talk");
        // A scale of one means that the map has come to rest, and the active mask that the buttons
        // are still held back.
        Assert.Equal((Vector2.One, true), (GameMapManager.Instance!.Object.LocalScale, HomeScene.Instance!.HomeMask.Object.IsActive));
    }

    [Fact]
    public void AChangeOfSceneMayComeWhileTheStarsFly()
    {
        Home(level: 5, AllStars);
        Robot.Tap("taskBuildIcon");
        Robot.Run(1);
        Robot.Tap("btn");
        StartScene.EnterGame.Value = true;
        GameEntry.Restart();
        // The loading must be seen to begin first, or the next wait could be met at once by the
        // home scene that is being left.
        Robot.RunUntil(static () => GameEntry.IsLoadingScene, "the way to the start");
        Robot.RunUntil(static () => !GameEntry.IsLoadingScene && HomeScene.Instance is { IsInitEnd: true }, "the home screen", 30);
        Robot.Run(1);
        Assert.Null(UIManager.GetUI<AreaTasksWindow>());
    }

    [Fact]
    public void WhoLeftBeforeTheChestWasShownFindsItAtHome()
    {
        // All steps are bought in the store alone, before any scene is there to show it, and the
        // coins are credited with the last one.
        Wallet.Star.Value = AllStars;
        while (AreaBuildings.GetNextBuildList() is [var step, ..]) AreaBuildings.Buy(step);
        Home(level: 5, stars: 0);
        Robot.RunUntil(() => Robot.Sees(nameof(AreaCompleteWindow)), "the cheering");
        Robot.RunUntil(() => Robot.Sees("txtMask"), "the chest");
        // The 1000 coins are owned already, but the counter waits for the chest. After the second
        // start the cheering doesn't come again and the counter shows them.
        Assert.Equal("0", Robot.Find("coinTxt")!.Get<Text>()!.Value);
        Home(level: 5, stars: 0);
        Robot.Run(2);
        Assert.False(Robot.Sees(nameof(AreaCompleteWindow)));
        Assert.Equal("1,000", Robot.Find("coinTxt")!.Get<Text>()!.Value);
    }

    /// <summary>
    /// 9 stars don't pay for the first step. At level 2 the button explains where stars come from,
    /// at level 3 it leads straight to the next level.
    /// </summary>
    [Theory]
    [InlineData(2, nameof(StarInfoWindow))]
    [InlineData(3, nameof(GameStartWindow))]
    public void WhoLacksStarsIsLedToThem(int level, string window)
    {
        Home(level, stars: 9);
        Assert.False(Robot.Sees("badge"));
        Robot.Tap("taskBuildIcon");
        Robot.Run(1);
        Robot.Tap("btn");
        Robot.Run(1);
        Assert.True(Robot.Sees(window));
        Assert.Equal(9, Wallet.Star.Value);
    }

    /// <summary>Hears out whoever has something to say until something is true.</summary>
    private void Listen(Func<bool> until)
    {
        // The condition does the work: whenever it is asked and a talk is open, it taps the
        // answers in sight and reports that the wait goes on. The goal is asked first, so nothing
        // is tapped once it is reached.
        Robot.RunUntil(() =>
        {
            if (until()) return true;
            if (UIManager.GetUI<RoleTalkWindow>() is null) return false;
            foreach (var answer in (ReadOnlySpan<string>)["optionCell", "bgBtn"])
                if (Robot.Sees(answer)) Robot.Tap(answer);
            return false;
        }, "the end of all talk", 60);
    }

    /// <summary>
    /// Gives the player exactly the price of the first step and buys it, so that the wallet stands
    /// at 0. It returns when the window is gone and the map takes over, before the list of next
    /// steps can have opened.
    /// </summary>
    private void SpendTheLastStar()
    {
        Home(level: 5, AreaBuildingRow.Rows[0].Star);
        Robot.Tap("taskBuildIcon");
        Robot.Run(1);
        Robot.Tap("btn");
        Robot.RunUntil(static () => UIManager.GetUI<AreaTasksWindow>() is null, "the way to the map");
    }

    /// <summary>
    /// Level and stars are stored before the scene starts, because it is to open with them.
    /// </summary>
    private void Home(int level, int stars)
    {
        (Progress.SelectLevel.Value, Wallet.Star.Value) = (level, stars);
        Start(ApplicationManager.HomeScene);
        Robot.Run(1.5f);
    }
}

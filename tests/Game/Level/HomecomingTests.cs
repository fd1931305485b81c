/*
 * Comes home from a won level again and again, and taps after a different wait each time, because
 * what a tap does depends on how far the show of the winnings has got. BeginAt starts the game and
 * gets a first homecoming with its pop-ups out of the way. ComeHome then books a win and returns
 * as soon as the home screen is loaded, while the show is still to run. After that the tests tap
 * and compare Window, the name of the uppermost normal window, with the one that was expected.
 * ClosePopUps clears the screen between rounds.
 */
namespace Game.Tests;

/// <summary>Whoever comes home from a won level can go on: the next level's button is there exactly when a tap on it counts.</summary>
public sealed class HomecomingTests : GameTest
{
    /// <summary>Pixels from above down to where the tabs begin, from behind which the button comes.</summary>
    private const float AboveTabs = 1650;

    /// <summary>Seconds after which all has been shown, but for what waits for a tap.</summary>
    private const float LongestShow = 6;

    /// <param name="level">The next one.</param>
    /// <param name="hearts">What the task has from before. With 60 or more the level finishes it.</param>
    /// <param name="due">What is about to open by itself.</param>
    /// <param name="latest">Seconds after which the button must be there.</param>
    [Theory]
    [InlineData(20, 0, null, 3.5)]
    [InlineData(29, 0, null, LongestShow)]
    [InlineData(33, 0, null, 0.5)]
    [InlineData(33, 0, nameof(TaskCollectWindow), 0.5)]
    [InlineData(45, 0, null, 0.5)]
    [InlineData(45, 0, nameof(TownPassBeginWindow), 0.5)]
    [InlineData(33, 60, null, 2 * LongestShow)]
    [InlineData(45, 90, nameof(TownPassBeginWindow), 2 * LongestShow)]
    public void TheButtonOfTheNextLevelIsThereExactlyWhenATapOnItCounts(int level, int hearts, string? due, double latest)
    {
        BeginAt(level);
        List<string> lost = [];
        // The waits are 0.2, 0.57, 0.94 and so on up to 5.75 seconds, each tried with a quick tap
        // and with a finger that rests for 0.3 seconds.
        for (var wait = 0.2f; wait < LongestShow; wait += 0.37f)
        {
            foreach (var held in (ReadOnlySpan<float>)[0, 0.3f])
            {
                // True stands for a task window that has been shown already. Both marks are set
                // before every homecoming, since the round before may have used them up.
                TasksManager.IsShowTaskWindow.Value = due != nameof(TaskCollectWindow);
                if (due == nameof(TownPassBeginWindow)) ActivitiesTownPass.LastTownPassID.Value = "";
                ComeHome(level, hearts);
                var arrived = Clock.Now;
                Robot.Run(wait);
                // Runs until there is something to tap or a window has opened by itself, and taps
                // away the mask that waits for it.
                while (!SeesButton() && UIManager.GetNormalUICount() == 0)
                {
                    if (Robot.Sees("txtMask")) Robot.Tap("txtMask");
                    else Robot.Run(0.05f);
                    // Where the wait was longer than the limit, the button must be there at the
                    // first look: after 0.94 seconds with a limit of 0.5, one pass through this
                    // loop already fails.
                    Assert.InRange(Clock.Now - arrived, 0, latest);
                }
                // A window that opened by itself during the wait leaves nothing to tap, and is
                // judged as it is.
                var isEarly = UIManager.GetNormalUICount() == 0;
                if (isEarly) Tap(Robot.Find("btnLevel")!, held);
                // Misses are collected, so that one run tells all the moments at which a tap got
                // lost.
                if (Window != (due ?? nameof(GameStartWindow))) lost.Add($"{wait:0.00} s, held {held} s: {Window ?? "nothing"}");
                // Who tapped before all was shown, and saw that first, still gets what they wanted.
                if (due == nameof(TownPassBeginWindow) && hearts == 0 && isEarly)
                {
                    Robot.Tap("btnClose");
                    Robot.RunUntil(static () => Window == nameof(GameStartWindow), "the level that was wanted");
                }
                Robot.ClosePopUps();
            }
        }
        Assert.Empty(lost);
    }

    [Fact]
    public void WhoeverAlreadyTapsWhereTheButtonComesIsHeardAsSoonAsItIsThere()
    {
        BeginAt(12);
        // Measured while the button is in its place, because in the rounds below the taps begin
        // before it is there.
        var place = Robot.PlaceOf(Robot.Find("btnLevel")!);
        for (var wait = 0f; wait < 0.3f; wait += 0.05f)
        {
            ComeHome(12, hearts: 0);
            Robot.Run(wait);
            bool isThere;
            do
            {
                // Looked up before the tap, so the loop ends with the first tap that had the
                // button under it, and that one must have worked. What lies under the finger may
                // be a part of the button, hence the search through its parents.
                isThere = Pointers.At(place)?.GetInParents<LevelButton>() is not null;
                Robot.Press(place);
                Robot.Release(place);
                Robot.Run(0.3f);
            } while (!isThere);
            // The wait stands on both sides so that a failure names the moment at which it
            // happened.
            Assert.Equal((wait, nameof(GameStartWindow)), (wait, Window));
            Robot.ClosePopUps();
        }
    }

    /// <summary>Where nobody has to look on, a screen that is there answers.</summary>
    /// <param name="opened">The window, or the number of the page.</param>
    [Theory]
    [InlineData(33, "taskBuildIcon", nameof(AreaTasksWindow))]
    [InlineData(45, "taskBuildIcon", nameof(AreaTasksWindow))]
    [InlineData(45, "btnBuildings", nameof(BuildingListWindow))]
    [InlineData(45, "btnOrder", nameof(OrderListWindow))]
    [InlineData(45, "coinContent", nameof(ShopWindow))]
    [InlineData(45, "btnSettings", nameof(GameSettingsWindow))]
    [InlineData(45, "btnTeam", "3")]
    [InlineData(45, "bed", nameof(SeedListWindow))]
    public void EveryButtonAnswersAtTheFirstTapWhileTheWinningsFlyHome(int level, string button, string opened)
    {
        BeginAt(level);
        // An empty bed answers a tap with the list of seeds.
        FarmLands.FarmLandData.Value = "";
        for (var wait = 0.3f; wait < LongestShow; wait += 0.7f)
        {
            ComeHome(level, hearts: 0);
            // Looked up after each homecoming, because the scene has been loaded anew.
            var bed = LandView.All.First(static bed => bed.ShowID == 1);
            if (button == "bed") GameMapManager.Instance!.SetMapMoveTo(bed.Object);
            Robot.Run(wait);
            Tap(button == "bed" ? bed.Touch : Robot.Find(button)!);
            // A tab opens a page and no window, so for btnTeam the number of the page is compared.
            // IsInitEnd says that the tap has also brought the show to its end.
            Assert.Equal((wait, opened, true), (wait, Window ?? $"{HomeSceneBottom.Instance!.SelectBtnIndex}", HomeScene.Instance!.IsInitEnd));
            Assert.True(HomeScene.Instance.MaskImage.Alpha == 0 || !HomeScene.Instance.HomeMask.Object.IsActive, $"it is dark after {wait} s");
            // With no window to close, the back key has to lead from the page to the home page.
            if (Window is null) Robot.PressKey(Key.Escape);
            Assert.Equal(HomeSceneBottom.HomePage, HomeSceneBottom.Instance!.SelectBtnIndex);
            Robot.ClosePopUps();
            Robot.Run(3);
            // Cutting the show short must not change the sums: what the screen tells is what the
            // wallet holds.
            Assert.Equal(($"{Wallet.Coin.Value:N0}", $"{Wallet.Star.Value}"), (HomeSceneHomeTab.Instance!.CoinTxt.Value, HomeSceneHomeTab.Instance.StarTxt.Value));
        }
    }

    /// <summary>The town lies there bright for seconds before that, and would take no tap.</summary>
    [Fact]
    public void WhatIsAboutToOpenComesToWhoeverReachesForSomethingElse()
    {
        BeginAt(45);
        for (var wait = 0.3f; wait < LongestShow / 2; wait += 0.7f)
        {
            ActivitiesTownPass.LastTownPassID.Value = "";
            ComeHome(45, hearts: 0);
            Robot.Run(wait);
            // Nothing has opened yet, so what comes next was brought by the tap.
            Assert.Null(Window);
            // The tap goes to the orders, but the town pass is due and takes precedence.
            Tap(Robot.Find("btnOrder")!);
            Assert.Equal((wait, nameof(TownPassBeginWindow), true), (wait, Window, HomeScene.Instance!.IsInitEnd));
            Robot.ClosePopUps();
            Assert.Equal(($"{Wallet.Coin.Value:N0}", $"{Wallet.Star.Value}"), (HomeSceneHomeTab.Instance!.CoinTxt.Value, HomeSceneHomeTab.Instance.StarTxt.Value));
        }
    }

    /// <summary>Both were meant for the town, and nobody has read the price yet.</summary>
    [Fact]
    public void TheTapAfterTheOneThatBroughtAPriceDoesNotPayIt()
    {
        BeginAt(45);
        // Opened beforehand just to learn where the price will be, as the first tap of each round
        // falls there before the offer is up.
        var offer = UIManager.OpenUIWindow<FarmVipBuyWindow>()!;
        Robot.Run(1);
        var price = Robot.PlaceOf(offer.TxtPrice.Object);
        Robot.ClosePopUps();
        // Stays 0.1 seconds below Haste.NextTapTime, so that the second tap comes within the time
        // in which it has to be ignored.
        for (var pause = 0.1f; pause < Haste.NextTapTime - 0.1f; pause += 0.05f)
        {
            // Makes the offer due again, as the round before has shown it.
            FarmVipBuyWindow.AutoShowFarmVIP.Value = false;
            ComeHome(45, hearts: 0);
            Robot.Run(0.6f);
            Robot.Press(price);
            Robot.Release(price);
            Robot.Run(pause);
            Robot.Tap(price);
            Robot.Run(0.5f);
            // The offer is still uppermost, so the second tap on its price has led nowhere.
            Assert.Equal((pause, nameof(FarmVipBuyWindow)), (pause, Window));
            Robot.ClosePopUps();
        }
    }

    /// <summary>Nor does it answer a question, which is asked only once.</summary>
    [Fact]
    public void TheTapAfterTheOneThatBroughtAQuestionDoesNotAnswerIt()
    {
        BeginAt(102);
        Robot.Run(1);
        foreach (var place in (ReadOnlySpan<Vector2>)[new(915, 520), new(540, 1300), new(100, 1400)])
            for (var pause = 0.15f; pause < 0.9f; pause += 0.15f)
            {
                // Set back to 0 each time, or the question would come up in the first round and
                // not again.
                RecordManager.SaveRecord("Preferences", "ShowLikeGame", 0);
                ComeHome(102, hearts: 0);
                Robot.Run(0.6f);
                Robot.Press(place);
                Robot.Release(place);
                Robot.Run(pause);
                Robot.Tap(place);
                Robot.Run(0.5f);
                Assert.Equal((place, pause, nameof(LikeTheGameWindow)), (place, pause, Window));
                Robot.Run(0.5f);
                // After a pause the window has to listen, which shows that it had merely ignored
                // the hasty tap.
                Robot.Tap("btnClose");
                Robot.Run(0.5f);
                Assert.NotEqual(nameof(LikeTheGameWindow), Window);
                Robot.ClosePopUps();
            }
    }

    /// <summary>Only who taps on in one place hasn't seen it.</summary>
    [Fact]
    public void TheCrossOfWhatATapHasBroughtAnswersWhoeverAimsAtIt()
    {
        BeginAt(102);
        RecordManager.SaveRecord("Preferences", "ShowLikeGame", 0);
        ComeHome(102, hearts: 0);
        Robot.Run(0.6f);
        Robot.Tap(new Vector2(100, 1400));
        Robot.Run(0.3f);
        Assert.Equal(nameof(LikeTheGameWindow), Window);
        // Comes as soon after the first tap as some of those ignored above, but in another place,
        // and therefore counts.
        Robot.Tap("btnClose");
        Robot.Run(0.3f);
        Assert.NotEqual(nameof(LikeTheGameWindow), Window);
    }

    /// <summary>Whoever harvests bed after bed would hit whatever came in between.</summary>
    [Fact]
    public void WhatOpensByItselfWaitsForAHandThatIsBusySinceTheWinningsFlew()
    {
        BeginAt(45);
        // Something has to be waiting to open, or the quiet during the harvest would prove
        // nothing.
        RoleEventManager.AddEventToList(RoleEventsRow.Rows.First(static talk => talk is { IsStart: true, Kind: RoleEventType.Normal }));
        // Gives three beds in the form "1#seed#1000,2#seed#1000,3#seed#1000", which the loop below
        // finds ripe.
        FarmLands.FarmLandData.Value = string.Join(',', Enumerable.Range(1, 3).Select(static bed => $"{bed}#{SeedsRow.Rows[0].ID}#1000"));
        ComeHome(45, hearts: 0);
        GameMapManager.Instance!.SetMapMoveTo(LandView.All.First().Object);
        Robot.Run(0.6f);
        foreach (var bed in LandView.All.Where(static bed => bed.ShowID <= 3))
        {
            Assert.True(bed.IsRipe);
            Tap(bed.Touch);
            // Each tap must harvest its bed, and no talk may have come between it and the next
            // one.
            Assert.Equal((false, null), (bed.IsRipe, Window));
        }
        // No further tap is made, so the talk now has to open by itself.
        Robot.RunUntil(static () => Window == nameof(RoleTalkWindow), "the talk");
    }

    [Fact]
    public void NobodyIsAskedWhetherToLeaveBeforeTheWinningsAreHome()
    {
        BeginAt(45);
        ComeHome(45, hearts: 0);
        while (Window is null) Robot.PressKey(Key.Escape);
        // The back key is pressed over and over from the start. The first window that it brings
        // must be the question, and by then the show is over and no reward is waiting.
        Assert.Equal((nameof(GameExitWindow), true, false), (Window, HomeScene.Instance!.IsInitEnd, RewardManager.Instance!.CheckHaveReward()));
    }

    /// <summary>
    /// Null while no normal window is open.
    /// </summary>
    private static string? Window => UIManager.UIStackManager.GetLastUI(UIType.Normal)?.UIName;

    /// <summary>
    /// The homecoming in here takes up what is shown just once, so that the rounds of a test begin
    /// alike.
    /// </summary>
    private void BeginAt(int level)
    {
        Progress.SelectLevel.Value = level;
        Start(ApplicationManager.HomeScene);
        // Far along on its track, which has nothing new to show from there on.
        ActivitiesTownPass.Instance.GetTownPass().TotalCount.Value = 300;
        ComeHome(level, hearts: 0);
        Robot.ClosePopUps();
    }

    /// <summary>
    /// Sets the level before the wanted one and books a win, which leads on to it: for 45, level 44
    /// is won. The result must be booked before the scene changes, so that home has something to
    /// show. Task and hearts are set anew, because the round before may have moved them.
    /// </summary>
    private void ComeHome(int level, int hearts)
    {
        Progress.SelectLevel.Value = level - 1;
        TasksManager.CurrentTask.Value = "A_3";
        TasksManager.TaskCollect.Value = hearts;
        LevelResult.Begin();
        LevelResult.Win(new LevelWin(Coins: 107, Stars: 3, Pieces: 40, Points: 3));
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
        Robot.RunUntil(static () => !GameEntry.IsLoadingScene, "the home screen");
    }

    /// <summary>
    /// The button exists before it can be seen, lying further down behind the tabs. Y counts from
    /// above, so a smaller value means that it has come out.
    /// </summary>
    private bool SeesButton() => Robot.Find("btnLevel") is { } button && Robot.PlaceOf(button).Y < AboveTabs;

    /// <summary>
    /// The place is taken once, before the press, so the finger is lifted where it came down even
    /// if the button has moved on meanwhile.
    /// </summary>
    private void Tap(SceneObject button, float held = 0)
    {
        var place = Robot.PlaceOf(button);
        Robot.Press(place);
        Robot.Run(held);
        Robot.Release(place);
        Robot.Run(0.3f);
    }
}

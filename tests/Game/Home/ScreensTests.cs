/*
 * Plays through the home page and the level by the names of the buttons a player would touch. A
 * test first sets saved values, as the game meets them when it starts, then calls Start, with the
 * first screen or a named scene, and lets Robot tap, press keys and run the game on.
 * Robot.RunUntil waits for a state, while Robot.Run lets a fixed time pass for windows to move in
 * or out. What comes of it is read from what Robot sees and from the game's own shared state, such
 * as Lives and Stage.
 */
namespace Game.Tests;

/// <summary>Plays from screen to screen as a player does.</summary>
public sealed class ScreensTests : GameTest
{
    [Fact]
    public void TheFirstScreenLeadsToALevelAndALevelLeadsHomeAndBack()
    {
        Start();
        Robot.RunUntil(() => Scenes.Active.Name == "Game", "the level after the first screen");
        Robot.AwaitBoard();
        Robot.RunUntil(() => Robot.Sees("btnSkip"), "the first lesson");
        Robot.Tap("btnSkip");
        Robot.Run(0.5f);
        Robot.Tap("SettingButton");
        Robot.Run(0.6f);
        Robot.Tap("exitButton");
        Robot.Run(0.6f);
        Robot.Tap("btnLeave");
        Robot.Run(1);
        Robot.Tap("btnToHome");
        Robot.RunUntil(() => Scenes.Active.Name == "Home", "the home page after the level");
        Robot.Run(1.5f);
        Robot.Tap("btnLevel");
        Robot.Run(1);
        Robot.Tap("btnPlay");
        Robot.RunUntil(() => Scenes.Active.Name == "Game", "the level after the window");
        // The active scene is called "Game" before the change is over, so the back key has to wait
        // for the loading to end as well.
        Robot.RunUntil(() => !GameEntry.IsLoadingScene, "the end of the change");
        Robot.PressKey(Key.Escape);
        Assert.True(Robot.Sees("GameQuitWindow"));
    }

    [Fact]
    public void TheStartWindowClosesWithTheBackKeyAndWithItsButton()
    {
        Start("Home");
        Robot.Run(1.5f);
        // The second round also shows that a window closed with the key can be opened again.
        foreach (var close in new Action[] { () => Robot.PressKey(Key.Escape), () => Robot.Tap("btnClose") })
        {
            Robot.Tap("btnLevel");
            Robot.Run(1);
            Assert.True(Robot.Sees("GameStartWindow"));
            close();
            Robot.Run(0.5f);
            Assert.False(Robot.Sees("GameStartWindow"));
        }
    }

    [Theory]
    [InlineData(16, null)]
    [InlineData(15, "Hard")]
    [InlineData(30, "Very hard")]
    public void HardLevelsSaySoBeforeTheyAreStarted(int level, string? warning)
    {
        // The level and the task window are set before Start, so that the home page is built with
        // them.
        Progress.SelectLevel.Value = level;
        TasksManager.IsShowTaskWindow.Value = true;
        Start("Home");
        Robot.Run(1.5f);
        Assert.Equal(warning, Sign("btnLevel"));
        Robot.Tap("btnLevel");
        Assert.Equal(warning, Sign("GameStartWindow"));

        // Climbs from the named object to its parent and reads the one active sign there. Single
        // throws when none or several are active, so a plain level needs an active sign too: one
        // without a Text, which gives the null expected for level 16.
        string? Sign(string place) => Robot.Find(place)!.Parent!.GetInChildren<LevelSigns>()!.Signs.Single(static sign => sign.IsActive).GetInChildren<Text>()?.Value;
    }

    [Theory]
    [InlineData("Home", "GameExitWindow")]
    [InlineData("Game", "GameQuitWindow")]
    public void TheBackKeyAsksBeforeItLeaves(string scene, string window)
    {
        GameTutorialManage.LearntLevel.Value = 1;
        Start(scene);
        Robot.Run(1.5f);
        Robot.PressKey(Key.Escape);
        Assert.True(Robot.Sees(window));
        // The second press only takes the question back: the window goes and the game runs on.
        Robot.PressKey(Key.Escape);
        Robot.Run(0.5f);
        Assert.False(Robot.Sees(window));
        Assert.False(Stage.HasEnded);
    }

    [Fact]
    public void TheBackKeyPutsTheSettingsAwayBeforeItAsksToLeave()
    {
        Start("Game");
        Robot.Run(3);
        // The exit button's place while the settings are folded away; the button has to return to
        // exactly this place.
        var closed = GameUISettings.Instance.ExitButton.AnchoredPosition;
        Robot.Tap("SettingButton");
        Robot.Run(0.6f);
        Robot.PressKey(Key.Escape);
        Robot.Run(0.6f);
        Assert.Equal(closed, GameUISettings.Instance.ExitButton.AnchoredPosition);
        Assert.False(Robot.Sees("GameQuitWindow"));
        Robot.PressKey(Key.Escape);
        Assert.True(Robot.Sees("GameQuitWindow"));
    }

    [Theory]
    [InlineData("btnShop")]
    [InlineData("btnPets")]
    public void TheBackKeyLeadsFromAnyPageToTheTown(string button)
    {
        Start("Home");
        Robot.Run(1.5f);
        Robot.Tap(button);
        Robot.Run(0.5f);
        Robot.PressKey(Key.Escape);
        Assert.True(Robot.Sees("pageHome"));
        Assert.False(Robot.Sees("GameExitWindow"));
    }

    /// <summary>The computer may sleep in the middle of everything, and its clock may be set.</summary>
    [Theory]
    [InlineData("Home", "btnPets", "btnShop", "btnHome", "btnLevel", "btnPlay")]
    [InlineData("Game", "SettingButton")]
    public void ThePlayerComesBackAfterAnHourADayAndAMonth(string scene, params string[] taps)
    {
        RecordManager.SaveRecord("UserData", "Life", 1);
        // Both starts share this object, so the clock goes on from where it stood when the game
        // starts anew.
        var outside = new Outside();
        Start(scene, outside);
        Lives.RefreshLifeCount();
        Robot.Run(5);
        // The clock climbs to 1 + 24 + 744 = 769 hours and falls back to 721. The restart 30 hours
        // later, at 751, is still 18 hours short of the latest time the game has seen, and the
        // lives must be full all the same.
        foreach (var hours in (ReadOnlySpan<int>)[1, 24, 24 * 31, -48])
        {
            outside.Travelled += TimeSpan.FromHours(hours);
            Robot.Run(5);
        }
        outside.Travelled += TimeSpan.FromHours(30);
        Start(scene, outside);
        Robot.Run(5);
        Lives.RefreshLifeCount();
        Assert.Equal(Lives.MaxLife, Lives.Life.Value);
        foreach (var button in taps)
        {
            Robot.Tap(button);
            Robot.Run(1);
        }
    }

    /// <summary>Any touch, at any time, on whatever is there. Exceptions and logged errors fail the test.</summary>
    [Theory]
    [MemberData(nameof(Rounds.Seeds), MemberType = typeof(Rounds))]
    public void ASmallChildMayPlayWithIt(int seed)
    {
        // The seed fixes touches and pauses, so a round that fails can be played again.
        var random = new Random(seed);
        var outside = new Outside();
        Start(outside: outside);
        for (var i = 0; i < 500; i++)
        {
            // A back key may have ended the game. The next start keeps the same clock.
            if (Stage.HasEnded) Start(outside: outside);
            var at = new Vector2(random.Next(1080), random.Next(1920));
            // Of twenty numbers, 0 is the back key, 1 moves the clock by up to 2999 minutes, 2 to
            // 5 swipe and the other fourteen tap.
            switch (random.Next(20))
            {
                case 0: Robot.PressKey(Key.Escape); break;
                case 1: outside.Travelled += TimeSpan.FromMinutes(random.Next(3000)); break;
                // Either axis gets -1, 0 or 1 times 115, so a swipe may be slanted, such as (115,
                // -115), or not move at all.
                case < 6: Robot.Swipe(at, at + new Vector2(random.Next(-1, 2), random.Next(-1, 2)) * 115); break;
                default: Robot.Tap(at); break;
            }
            Robot.Run(random.Next(3) == 0 ? 1.5f : 0.2f);
        }
    }

    /// <param name="level">One of them has brought a tool, which the player has.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(9)]
    public void AQuietHomePageLeavesNoGarbage(int level)
    {
        Progress.SelectLevel.Value = level;
        RecordManager.SaveRecord("BoosterData", "Give_Booster1", true);
        Start("Home");
        // What is made once while the page opens has to be over before the count begins.
        Robot.Run(8);
        var before = GC.GetAllocatedBytesForCurrentThread();
        // Steps the stage directly, and the counter knows this thread alone, so the difference is
        // what 300 steps allocate on it. A single byte fails the test.
        for (var i = 0; i < 300; i++) Stage.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void TabsShowTheirPageAloneAndTownLeadsBack()
    {
        Start("Home");
        Robot.Run(1.5f);
        Robot.Tap("btnPets");
        Assert.True(Robot.Sees("pagePets"));
        Assert.False(Robot.Sees("pageHome"));
        Robot.Run(0.5f);
        Robot.Tap("btnHome");
        Assert.True(Robot.Sees("pageHome"));
        Assert.False(Robot.Sees("pagePets"));
    }
}

/*
 * Plays the game's small windows with a robot finger: tips, leaving, picking and buying helpers,
 * the start window and the settings. A test first sets progress, wallet, stock or timers, since a
 * window opened afterwards shows what it finds there. It then opens the window through UIManager,
 * taps buttons by name and compares the windows or the state behind them. Results appear only as
 * game time passes, so Robot.Run comes between an action and most of its checks.
 */
namespace Game.Tests;

/// <summary>The small windows between the screens.</summary>
public sealed class WindowTests : GameTest
{
    [Fact]
    public void ATipGoesByItselfAndGivesWayToTheNext()
    {
        // The second tip gets a full time of its own: it is still up 1.8 s after it was shown, 3.3
        // s after the first one, and gone at 2 s. A timer left over from the first tip would take
        // it away too early.
        UIManager.ShowTipsFloat("txt_settings", 1);
        Robot.Run(1.5f);
        UIManager.ShowTipsFloat("Anything else", 1);
        var tip = UIManager.GetUI<GameTipsWindow>()!;
        Assert.Equal("Anything else", tip.TextDesc.Value);
        Robot.Run(1.8f);
        Assert.Same(tip, UIManager.GetUI<GameTipsWindow>());
        Robot.Run(0.2f);
        Assert.Null(UIManager.GetUI<GameTipsWindow>());
        Assert.False(tip.Object.IsActive);

        // One that was closed before its time has nothing left to close.
        UIManager.ShowTipsFloat("txt_settings", 1);
        // The run of 3 s is longer than a tip lasts, so whatever the closed tip had still planned
        // comes due within the test.
        UIManager.CloseAllUI(isPlayAnim: false);
        Robot.Run(3);
        Assert.Null(UIManager.GetUI<GameTipsWindow>());
    }

    /// <param name="seconds">How long it can be read.</param>
    [Theory]
    [InlineData("Sold!", 1.1f)]
    [InlineData("尝试太多次了，过几分钟再来吧！", 1.6f)]
    [InlineData("These treasures are gone. New ones are on their way!", 2.5f)]
    public void ALongTipCanBeReadToItsEnd(string words, float seconds)
    {
        // "Sold!" must be fully opaque at 1.05 s and have faded to 0.9 or less at 1.25 s. The time
        // therefore follows the words, and both an early and a late fade fail.
        UIManager.ShowTipsFloat(words);
        var tip = UIManager.GetUI<GameTipsWindow>()!.Tip;
        Robot.Run(seconds - 0.05f);
        Assert.Equal(1, tip.Alpha);
        Robot.Run(0.2f);
        Assert.InRange(tip.Alpha, 0, 0.9f);
    }

    [Fact]
    public void TheGameEndsOnlyWhenThePlayerLeaves()
    {
        UIManager.OpenUIWindow<GameExitWindow>();
        Tap("btnStay");
        Assert.False(Robot.Sees("GameExitWindow"));
        UIManager.OpenUIWindow<GameExitWindow>();
        Tap("btnLeave");
        Assert.True(Stage.HasEnded);
    }

    [Fact]
    public void HelpersAreNotPickedWhenTheStartWindowOpensAgain()
    {
        Progress.SelectLevel.Value = BoosterInfo.BoostersTutorialLevel;
        var window = UIManager.OpenUIWindow<GameStartWindow>()!;
        Robot.Run(1);
        Tap("TntBooster");
        Assert.Equal([ItemType.Tnt], window.SelectBoosterList.GetSelectList());
        Tap("btnClose");
        // The list is read through the first reference, which works because opening the window
        // again brings back the same object. A pick left in it would show up here.
        UIManager.OpenUIWindow<GameStartWindow>();
        Assert.Empty(window.SelectBoosterList.GetSelectList());
    }

    [Fact]
    public void WhatIsPaidForIsWhatTheWindowOffersNow()
    {
        Progress.SelectLevel.Value = 20;
        Wallet.AddCoin(5000, notify: false);
        // Rockets are taken out of the stock so that tapping their button leads to the purchase.
        Stock.ChangeSpecialItemByType(ItemType.RocketH, -3);
        Start("Home");
        Robot.Run(1.5f);
        Tap("btnLevel");
        Robot.Run(1);
        Tap("TntBooster");
        Tap("RocketBooster");
        Tap("btnClose");
        Tap("RocketBooster");
        Tap("btnBuy");
        Robot.Run(0.5f);
        // TNT was tapped first, yet only the bought rocket is picked.
        Assert.Equal([ItemType.RocketH], UIManager.GetUI<GameStartWindow>()!.SelectBoosterList.GetSelectList());
        Assert.Equal((3800, 3), (Wallet.Coin.Value, Stock.GetSpecialItemByType(ItemType.RocketH)));

        Start("Game");
        Robot.Run(3);
        UIManager.OpenUIWindow<BoosterBuyWindow>()!.InitData(ItemType.Tnt, null);
        Tap("btnClose");
        UIManager.OpenUIWindow<BoosterBuyWindow>()!.InitData(BoosterType.Booster2);
        Robot.Run(0.5f);
        Tap("btnBuy");
        // The second purchase costs 3800 - 1900 = 1900 coins. TNT was offered and closed just
        // before, so a window that held on to its first offer would change the wrong stock.
        Assert.Equal((1900, 3, 3), (Wallet.Coin.Value, Stock.GetBoosterCountByType(BoosterType.Booster2), Stock.GetSpecialItemByType(ItemType.Tnt)));
    }

    /// <summary>
    /// 125 s are 2 min 5 s. 60457 s are 16 h, 47 min and 37 s. 360000 s are 4 days and 4 h, and
    /// from days on the minutes are dropped.
    /// </summary>
    [Theory]
    [InlineData(125, "02:05")]
    [InlineData(60457, "16:47:37")]
    [InlineData(360000, "4d 4h")]
    public void FreeHelpersTellTheirTimeInItsLargestUnits(int seconds, string shown)
    {
        Progress.SelectLevel.Value = BoosterInfo.BoostersTutorialLevel;
        CountDownTimerManager.Instance.AddCountDownTimer(Stock.UnlimitedTntName, seconds);
        UIManager.OpenUIWindow<GameStartWindow>();
        // Long enough for the window to write its text, but too short for the count to show a
        // second less.
        Robot.Run(0.02f);
        Assert.Equal(shown, Robot.Find("TntBooster")!.FindDeep("unlimitedTimeText")!.Get<Text>()!.Value);
    }

    [Fact]
    public void TheLessonAboutHelpersEndsAtATapAlsoWhenTheyAreFreeForSomeTime()
    {
        // The timer must run before the window opens, so that the lesson starts with TNT already
        // free.
        CountDownTimerManager.Instance.AddCountDownTimer(Stock.UnlimitedTntName, 600);
        Progress.SelectLevel.Value = BoosterInfo.BoostersTutorialLevel;
        var window = UIManager.OpenUIWindow<GameStartWindow>()!;
        Robot.Run(1);
        Assert.True(window.TutorialBoosterPanel.IsActive);
        Tap("TntBooster");
        Assert.False(window.TutorialBoosterPanel.IsActive);
    }

    [Fact]
    public void TheStartWindowRisesForTheFirstRaceThatRuns()
    {
        Progress.SelectLevel.Value = 3;
        var window = UIManager.OpenUIWindow<GameStartWindow>()!;
        var races = Enumerable.Range(0, 3).Select(_ => new SceneObject("race", window.Races).Add<Race>()).ToArray();
        // With races 1 and 2 running, 1 is shown, as the lower index wins. With none running
        // FindIndex gives -1, and the window must not be raised either.
        foreach (var (running, shown) in new (int[], int)[] { ([1, 2], 1), ([2], 2), ([], -1) })
        {
            for (var race = 0; race < races.Length; race++) races[race].IsRunning = running.Contains(race);
            Robot.Run(1);
            // Closing and opening again makes the window ask its races anew, so a changed
            // IsRunning takes effect.
            Tap("btnClose");
            UIManager.OpenUIWindow<GameStartWindow>();
            Assert.Equal(shown, Array.FindIndex(races, static race => race.Object.IsActive));
            Assert.Equal(shown >= 0, window.UIRoot!.LocalPosition.Y > 0);
        }
    }

    private sealed class Race : GameStartRaceList
    {
        /// <summary>
        /// Set by the test before each opening; InitData hands it to the window as the answer
        /// whether this race can be shown.
        /// </summary>
        public bool IsRunning;

        public override bool InitData() => IsRunning;
    }

    [Fact]
    public void SettingsAreKeptForTheNextStart()
    {
        UIManager.OpenUIWindow<GameSettingsWindow>();
        Robot.Run(0.5f);
        foreach (var name in (string[])["Music", "Hints", "Notifications"]) Robot.Tap(Robot.PlaceOf(Robot.Find(name)!.FindDeep("track")!));
        Tap("btnLanguage");
        Assert.Equal([false, true, true, false, false], Enum.GetValues<GameSetting>().Select(GameSettingState.IsOn));

        // A new start has to read the settings back from what was stored, so the same five values
        // must appear again.
        Start("Home");
        Assert.Equal([false, true, true, false, false], Enum.GetValues<GameSetting>().Select(GameSettingState.IsOn));
        Assert.Equal(Language.Chinese, Texts.Language);
    }

    /// <summary>
    /// Waits before the tap so that a window can finish opening, and after it so that the tap can
    /// take effect. Each call therefore costs 0.6 s of game time.
    /// </summary>
    private void Tap(string name)
    {
        Robot.Run(0.3f);
        Robot.Tap(name);
        Robot.Run(0.3f);
    }
}

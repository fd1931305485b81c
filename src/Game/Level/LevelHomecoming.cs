namespace Game;

/// <summary>Shows on the home screen what the last level brought: stars and coins, then the task, then the events. All of it is saved before.</summary>
public static class LevelHomecoming
{
    /// <summary>Seconds until the buttons are in their places, once nothing covers them.</summary>
    private const float ArrivalTime = 0.2f;

    /// <summary>The coins follow the stars before those have landed.</summary>
    private const float CoinDelay = 0.35f;

    /// <summary>From here on nobody has to look on while coins fly.</summary>
    private const int SkipWinLevel = 31;

    /// <summary>Seconds after which somebody who looks at something else has forgotten that they wanted the next level.</summary>
    private const double LongestWish = 20;

    /// <summary>The player wanted the next level before all was shown.</summary>
    private static bool isGoingOn;

    private static double wishedAt;

    /// <summary>True when something is about to open that nobody should miss by going on to the next level.</summary>
    public static Chain KeepsPlayer { get; } = new();

    /// <summary>Books a level that was left in its middle, and keeps what the last one brought off the counters until it flies there.</summary>
    public static void HoldBack()
    {
        if (LevelResult.State.Value == GameState.Win) PayOldWin();
        else LevelResult.CheckLastState();
        HomeSceneHomeTab.Instance!.HoldBack(WinCounts.Get(WinCounts.Coins), WinCounts.Get(WinCounts.Stars));
    }

    public static Steps Show()
    {
        isGoingOn = false;
        if (WinCounts.IsWinBack) UserService.Instance?.UpUserInfo(null, null, isInit: false);
        var (home, bar) = (HomeScene.Instance!, TaskBar.Instance!);
        bar.InitTask();
        var task = TasksManager.GetCurrentTaskData();
        var (collected, won) = (TasksManager.TaskCollect.Value, TasksManager.TaskWinCollect.Value);
        var hasNews = WinCounts.IsWinBack || bar.IsOpenTask && won > 0;
        while (hasNews && GameEntry.IsCovered) yield return Wait.Frame;
        TasksManager.TaskAddCount();
        if (!Progress.CheckIsMapEventGame() && Progress.SelectLevel.Value >= SkipWinLevel && TasksManager.AllRewardList.Count == 0) home.ShowPlayButton();
        if (hasNews) yield return ArrivalTime;

        var show = home.Run(ShowAll(task, collected, won));
        // Nothing opens under a finger that is about to go on.
        yield return Wait.Until(() => isGoingOn || IsPassedBy(home) || show.IsDone && !ButtonAnimation.IsAnyBusy);
        if (!show.IsDone)
        {
            // What opens now isn't what the tap was meant for.
            if (KeepsPlayer.Ask() && isGoingOn) Haste.Note(Pointers.First);
            else if (KeepsPlayer.Ask()) Haste.Surprise(Pointers.First);
            AfterImage.Leave();
            show.Stop();
            bar.InitTask();
            home.SetHomeMaskIsShow(true, "", 0);
            home.ChangeMaskOrder(MaskOrderState.Normal);
        }
        WinCounts.Clear();
        // From now on the stars can be spent.
        GlobalEvent.DispatchEvent(GameEventEnum.StarChange);
    }

    /// <summary>The player wants to play the next level. Whoever doesn't wait for the end of the show has seen enough of it.</summary>
    public static void GoOn()
    {
        (isGoingOn, wishedAt) = (true, Clock.Now);
        if (!HomeScene.Instance!.IsInitEnd) return;
        if (RewardManager.Instance!.KeepsScreen) HomeScene.Instance.Run(ComeBackWithTheLight());
        else ComeBack();
    }

    /// <summary>The screen can be used: leads whoever didn't wait for that to the next level, unless something else is about to open.</summary>
    public static void Leave()
    {
        if (!KeepsPlayer.Ask()) ComeBack();
    }

    /// <summary>Leads to the next level whoever wanted it, and was shown something else first.</summary>
    public static bool ComeBack()
    {
        var isWanted = isGoingOn && Clock.Now - wishedAt < LongestWish;
        isGoingOn = false;
        return isWanted && UIManager.OpenUIWindow<GameStartWindow>() is not null;
    }

    // Later the level would come unasked, over whatever the player has begun meanwhile.
    private static Steps ComeBackWithTheLight()
    {
        yield return Wait.Until(static () => !RewardManager.Instance!.KeepsScreen);
        if (UIManager.GetNormalUICount() == 0) Leave();
    }

    private static Steps ShowAll(TaskRow task, int collected, int won)
    {
        if (WinCounts.IsWinBack) yield return Wait.For(ShowWin());
        yield return Wait.For(TaskBar.Instance!.CheckTask(task, collected, won));
        // Points come from the button.
        HomeScene.Instance!.ShowPlayButton();
        var isShown = false;
        HomeSceneHomeTab.Instance!.EventButtons.CheckActivityReward(() => isShown = true);
        yield return Wait.Until(() => isShown);
    }

    /// <summary>
    /// As soon as the level's button is there all others answer too, unless something is about to open: then a tap anywhere else brings that at once.
    /// Whoever taps has seen enough, and the show is over before a button does anything. In the dark every tap asks for light.
    /// </summary>
    private static bool IsPassedBy(HomeScene home)
    {
        var isReady = home.HomePlayBtn.Object.IsActive;
        var isKept = KeepsPlayer.Ask();
        if (home.LetTapsThrough(isReady && !isKept))
            return UIManager.GetNormalUICount() > 0 || Pointers.Known.Any(pointer => pointer.WentDown && (home.MaskImage.Alpha > 0 || IsOnButton(pointer)));
        return isReady && isKept && Pointers.Known.Any(pointer => pointer.WentDown && Pointers.At(pointer.Position) == home.MaskImage.Object);
    }

    private static bool IsOnButton(Pointer pointer) => Pointers.At(pointer.Position)?.GetInParents<Button>() is not null;

    // Whoever taps has seen enough: what still flies does so by itself.
    private static Steps ShowWin()
    {
        var rewards = RewardManager.Instance!;
        var flights = rewards.Run(ShowFlights(rewards));
        yield return Wait.Until(() => flights.IsDone || Pointers.Known.Any(static pointer => pointer.WentDown) && !ButtonAnimation.IsAnyHeld);
    }

    private static Steps ShowFlights(RewardManager rewards)
    {
        var stars = rewards.Run(rewards.ShowStars(WinCounts.Get(WinCounts.Stars)));
        var coins = WinCounts.Get(WinCounts.Coins);
        yield return CoinDelay;
        yield return Wait.For(rewards.ShowCoins(coins));
        yield return Wait.For(stars);
    }

    // The first versions paid a win when it had been celebrated. Whoever closed one of them before is paid now.
    private static void PayOldWin()
    {
        var level = LevelDataManage.Instance;
        if (!level.LoadNextLevel()) return;
        LevelResult.Begin();
        LevelResult.Win(new LevelWin(level.GetInitCoinCount(), level.Stars.Stars, TasksManager.TaskWinCollect.Value, level.Points));
    }
}

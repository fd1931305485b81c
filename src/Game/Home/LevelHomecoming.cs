namespace Game;

/// <summary>Shows on the home screen what the last level brought: stars and coins, then the task, then the events. All of it is saved before.</summary>
public static class LevelHomecoming
{
    /// <summary>Seconds until the buttons are in their places and nothing covers them.</summary>
    private const float ArrivalTime = 0.8f;

    /// <summary>From here on nobody has to wait for the coins.</summary>
    private const int SKIP_WIN_LEVEL = 31;

    public static Steps Show()
    {
        if (LevelResult.isGameWinBack) UserService.Instance?.UpUserInfo(null, null, isInit: false);
        var (home, bar) = (HomeScene.Instance!, TaskBar.Instance!);
        bar.InitTask();
        var task = TasksManager.GetCurrentTaskData();
        var (collected, won) = (TasksManager.TaskCollect.Value, TasksManager.TaskWinCollect.Value);
        if (LevelResult.isGameWinBack || bar.isOpenTask && won > 0) yield return ArrivalTime;
        TasksManager.TaskAddCount();
        if (!Progress.CheckIsMapEventGame() && Progress.SelectLevel.Value >= SKIP_WIN_LEVEL && TasksManager.CheckIsCanSkip()) home.ChangeMaskOrder(MaskOrderState.SkipCoin);

        var isShown = false;
        RewardManager.Instance!.GameWinBack(() =>
        {
            home.ChangeMaskOrder(MaskOrderState.Normal);
            bar.ChekTask(task, collected, won, () => HomeSceneHomeTab.Instance!.EventButtons.CheckActiviteReward(() => isShown = true));
        });
        yield return Wait.Until(() => isShown);
        LevelResult.CleanWinData();
    }
}

namespace Game;

/// <summary>The screen to which the player comes back between levels. It first shows what the last level brought.</summary>
public sealed class HomeScene : SingletonComponent<HomeScene>
{
    /// <summary>Seconds until the buttons are in their places and nothing covers them.</summary>
    private const float ArrivalTime = 0.8f;

    private const int MaskOrder = 1200;

    public Canvas topUI = null!;
    public Canvas taskBar = null!;
    public Canvas HomePlayBtn = null!;
    public Canvas homeMask = null!;
    public Image maskImage = null!;
    public Text txtMask = null!;

    /// <summary>All that the last level brought has been shown.</summary>
    public bool isInitEnd { get; private set; }

    /// <summary>Shows another page, unless a reward is on the screen.</summary>
    public void ChangePage(int index, bool init)
    {
        if (RewardManager.Instance?.CheckHaveReward() != true) HomeSceneBottom.Instance!.ChangeHomePage(index, init);
    }

    /// <summary>Lays a veil over the screen that takes all taps, or lifts it.</summary>
    /// <param name="title">Key of the line on it, or nothing.</param>
    /// <param name="alpha">How dark it is; less than 0 leaves it as it is.</param>
    public void SetHomeMaskIsShow(bool isShow, string title, float alpha = -1)
    {
        homeMask.Object.SetActive(isShow);
        SetTitle(title);
        if (!isShow || alpha < 0) return;
        Tween.Kill(maskImage);
        maskImage.Alpha = alpha;
    }

    /// <summary>Darkens the veil, or lightens it without lifting it.</summary>
    public void SetHomeMaskFade(float fade, float duration, string title = "")
    {
        homeMask.Object.SetActive(true);
        SetTitle("");
        Tween.Kill(maskImage);
        maskImage.FadeTo(fade, duration).OnComplete(() => SetTitle(title));
    }

    public void ChangeMaskOrder(MaskOrderState state)
    {
        homeMask.Order = state == MaskOrderState.TaskCollect ? 1100 : MaskOrder;
        taskBar.Order = state switch { MaskOrderState.Normal => 1100, MaskOrderState.TaskCollect => 1150, _ => 1050 };
        HomePlayBtn.Order = state == MaskOrderState.SkipCoin ? 1250 : 1050;
        topUI.Order = state == MaskOrderState.SeedPlant ? 1500 : 1000;
    }

    /// <summary>For all that is on the screen before its feature is.</summary>
    public void OnClickSoon() => UIManager.ShowTipsFloat("txt_soon_tip", 0.5f);

    protected override void Started()
    {
        SceneObjectPool.CleanPool_New();
        AudioPlayManager.PlayMusic2D($"Music/Home/Home_{Dice.Range(1, 3)}");
        if (UserData.Instance.isGameWinBack) UserService.Instance?.UpUserInfo(null, null, isInit: false);
        Run(CheckGameWin());
    }

    private Steps CheckGameWin()
    {
        SetHomeMaskIsShow(true, "", 0);
        var user = UserData.Instance;
        var tasks = TasksManager.Instance!;
        tasks.InitTask();
        var task = TasksManager.GetCurrentTaskData();
        var (collected, won) = (user.GetTaskCollect(), user.GetTaskWinCollcet());
        if (user.isGameWinBack || tasks.isOpenTask && won > 0) yield return ArrivalTime;
        tasks.TaskAddCount();
        if (!user.CheckIsMapEventGame() && user.GetSelectLevel() >= DataManage.SKIP_WIN_LEVEL && tasks.CheckIsCanSkip()) ChangeMaskOrder(MaskOrderState.SkipCoin);

        var rewards = RewardManager.Instance!;
        rewards.GameWinBack(() =>
        {
            ChangeMaskOrder(MaskOrderState.Normal);
            tasks.ChekTask(task, collected, won, () => rewards.CheckActiviteReward(InitEnd));
        });
    }

    private void InitEnd()
    {
        UserData.Instance.CleanWinData();
        SetHomeMaskIsShow(false, "");
        isInitEnd = true;
        ShowGifts();
    }

    private static void ShowGifts()
    {
        if (UserService.Instance is not { Gifts.Count: > 0 } service)
        {
            ShowNewTool();
            return;
        }
        List<RewardCellData> gifts = [.. service.Gifts];
        service.Gifts.Clear();
        HomeSceneHomeTab.Instance!.HoldBack(gifts);
        RewardManager.Instance!.ShowRewardMultiple(gifts, ShowNewTool);
    }

    private static void ShowNewTool()
    {
        if (BoosterUnlockWindow.FindNew() is not BoosterType.None and var tool) UIManager.OpenUIWindow<BoosterUnlockWindow>()?.InitData(tool);
    }

    private void SetTitle(string title)
    {
        txtMask.Object.SetActive(title != "");
        if (title != "") txtMask.Key = title;
    }
}

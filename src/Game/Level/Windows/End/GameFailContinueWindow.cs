namespace Game;

/// <summary>Offers more moves for coins. Whoever declines first sees what would be lost.</summary>
public sealed class GameFailContinueWindow : UIWindowBase
{
    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> Themes = [];

    /// <summary>What is still to be done; in a fight, the life that the monster has left.</summary>
    public GameStartGoalItem Goal = null!;

    // The offer
    public SceneObject AddMoveView = null!;
    public Image ImgAddMove = null!;
    public Text AddMoveDesc = null!;
    public SceneObject AddMoveReward = null!;
    public GameFailContinueAddReward Reward = null!;
    public Text PriceTxt = null!;
    public Text TxtCoin = null!;

    /// <summary>The level would finish the task.</summary>
    public SceneObject TaskReward = null!;
    public TaskRewardIcon RewardIcon = null!;

    /// <summary>The level has collected something for the task.</summary>
    public SceneObject TaskCollect = null!;
    public Text CountTxt = null!;

    /// <summary>The level before was won, too.</summary>
    public SceneObject StreakView = null!;
    public Image RewardWin = null!;

    private AddMoveRow currAddMoveObj = null!;
    private bool isOnClickContinue;

    // What the player has not been reminded of yet
    private bool isCollectReward, isShowCombWin, isShowCollect;

    public override void OnOpen()
    {
        EnableAllBtn();
        isOnClickContinue = false;
        LevelTheme.RefreshTheme(Themes);
        AddEventListener(GameEventEnum.CoinChange);
        OnRefresh();
        InitAddMoveView();
        InitData();
        ShowPage(AddMoveView);
    }

    public override void OnRefresh() => TxtCoin.Set(Wallet.Coin.Value);

    public override Steps EnterAnim()
    {
        if (Status != WindowStatus.Pause) AudioPlayManager.PlaySFX2D(AudioKey.UI_ego_enter);
        return base.EnterAnim();
    }

    public void OnClickContinue()
    {
        if (IsClosed || !Wallet.PayByCoin(currAddMoveObj.Price, "restart", isSound: true)) return;
        DisabledAllBtn();
        isOnClickContinue = true;
        GameStateManager.Instance.ContinueGame(currAddMoveObj, isAd: false);
        OnClickClose();
        AudioPlayManager.PauseMusic2D(false);
    }

    /// <summary>Each tap shows one more thing that would be lost, the last one gives up.</summary>
    public void OnClickCloseBtn()
    {
        if (isCollectReward)
        {
            isCollectReward = false;
            ShowPage(TaskReward);
        }
        else if (isShowCombWin)
        {
            isShowCombWin = false;
            ShowPage(StreakView);
        }
        else if (isShowCollect)
        {
            isShowCollect = false;
            ShowPage(TaskCollect);
        }
        else OnClickClose();
    }

    public override void OnClickNull() { }

    // A change of scene closes the window too, and then nothing follows.
    public override void OnClose()
    {
        if (!IsClosed || isOnClickContinue) return;
        Streaks.CleanWinningStreakNum();
        UIManager.OpenUIWindow<GameFailWindow>();
    }

    public override bool IsCanCloseByBackKey() => false;

    private void InitAddMoveView()
    {
        // Dearer from one continue of a level to the next.
        currAddMoveObj = AddMoveRow.Rows[Math.Min(GameStateManager.Instance.GetReviveTimes(), AddMoveRow.Rows.Count - 1)];
        var rewards = currAddMoveObj.Reward?.RewardList ?? [];
        ImgAddMove.Sprite = Sprites.Find($"GameFail_continue_icon_{currAddMoveObj.Move}");
        AddMoveDesc.SetKey("txt_fail_add_move", currAddMoveObj.Move);
        PriceTxt.Set(currAddMoveObj.Price);
        var open = GameGoalManager.Instance.GetGoalObjs(isContentIceCake: false).FindAll(static goal => !goal.IsGoalCompleted());
        Goal.Fill(open, static (item, goal) => item.Init($"{goal.GoalType}", goal.CurrCount));
        AddMoveReward.SetActive(rewards.Count > 0);
        Reward.Fill(rewards, static (row, reward) => row.InitData(reward));
    }

    private void InitData()
    {
        isCollectReward = isShowCollect = false;
        var streak = Progress.CheckIsMapEventGame() ? 0 : Streaks.GetWinningStreakNum();
        isShowCombWin = streak > 0;
        RewardWin.Sprite = Sprites.Find($"icon_winningtrolley_{streak}");
        var count = GameTaskManager.Instance.CollectCount;
        if (TasksManager.CollectType == CollectType.None || count == 0) return;
        var task = TasksManager.GetCurrentTaskData();
        isShowCollect = true;
        isCollectReward = TasksManager.TaskCollect.Value + count >= task.Count;
        if (isCollectReward) RewardIcon.InitData(task, RewardIconState.Normal);
        CountTxt.Set($"+{count}");
    }

    private void ShowPage(SceneObject page)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[AddMoveView, TaskReward, StreakView, TaskCollect]) other.SetActive(other == page);
    }
}

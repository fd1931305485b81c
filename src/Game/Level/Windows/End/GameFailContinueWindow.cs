namespace Game;

/// <summary>Offers more moves for coins. Whoever declines first sees what would be lost for the collection task.</summary>
public sealed class GameFailContinueWindow : UIWindowBase
{
    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> themes = [];

    /// <summary>What is still to be done; in a fight, the life that the monster has left.</summary>
    public GameStartGoalItem goal = null!;

    // The offer
    public SceneObject addMoveView = null!;
    public Image imgAddMove = null!;
    public Text addMoveDesc = null!;
    public SceneObject addMoveReward = null!;
    public GameFailContinueAddReward reward = null!;
    public Text priceTxt = null!;
    public Text txtCoin = null!;

    /// <summary>The level would finish the task.</summary>
    public SceneObject taskReward = null!;
    public TaskRewardIcon rewardIcon = null!;

    /// <summary>The level has collected something for the task.</summary>
    public SceneObject taskCollect = null!;
    public Text countTxt = null!;

    private AddMoveRow currAddMoveObj = null!;
    private bool isOnClickContinue;

    // What the player has not been reminded of yet
    private bool isCollectReward, isShowCollect;

    public override void OnOpen()
    {
        EnableAllBtn();
        isOnClickContinue = false;
        LevelTheme.RefreshTheme(themes);
        AddEventListener(GameEventEnum.CoinChange);
        OnRefresh();
        InitAddMoveView();
        InitData();
        ShowPage(addMoveView);
    }

    public override void OnRefresh() => txtCoin.Set(Wallet.Coin.Value);

    public override Steps EnterAnim()
    {
        if (windowStatus != WindowStatus.Pause) AudioPlayManager.PlaySFX2D(AudioKey.UI_ego_enter);
        return base.EnterAnim();
    }

    public void OnClickContinue()
    {
        if (isClosed || !Wallet.PayByCoin(currAddMoveObj.Price, "restart", isSound: true)) return;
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
            ShowPage(taskReward);
        }
        else if (isShowCollect)
        {
            isShowCollect = false;
            ShowPage(taskCollect);
        }
        else OnClickClose();
    }

    public override void OnClickNull() { }

    // A change of scene closes the window too, and then nothing follows.
    public override void OnClose()
    {
        if (!isClosed || isOnClickContinue) return;
        Streaks.CleanWinningStreakNum();
        UIManager.OpenUIWindow<GameFailWindow>();
    }

    public override bool IsCanCloseByBackKey() => false;

    private void InitAddMoveView()
    {
        // Dearer from one continue of a level to the next.
        currAddMoveObj = AddMoveRow.Rows[Math.Min(GameStateManager.Instance.GetReviveTimes(), AddMoveRow.Rows.Count - 1)];
        var rewards = currAddMoveObj.Reward?.rewardList ?? [];
        imgAddMove.Sprite = Sprites.Find($"GameFail_continue_icon_{currAddMoveObj.Move}");
        addMoveDesc.SetKey("txt_fail_add_move", currAddMoveObj.Move);
        priceTxt.Set(currAddMoveObj.Price);
        var open = GameGoalManager.Instance.GetGoalObjs(isContentIceCake: false).FindAll(static goal => !goal.IsGoalCompleted());
        goal.Fill(open, static (item, goal) => item.Init($"{goal.goalType}", goal.currCount));
        addMoveReward.SetActive(rewards.Count > 0);
        reward.Fill(rewards, static (row, reward) => row.InitData(reward));
    }

    private void InitData()
    {
        isCollectReward = isShowCollect = false;
        var count = GameTaskManager.Instance.collectCount;
        if (TasksManager.collectType == CollectType.None || count == 0) return;
        var task = TasksManager.GetCurrentTaskData();
        isShowCollect = true;
        isCollectReward = TasksManager.TaskCollect.Value + count >= task.Count;
        if (isCollectReward) rewardIcon.InitData(task, RewardIconState.Normal);
        countTxt.Set($"+{count}");
    }

    private void ShowPage(SceneObject page)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[addMoveView, taskReward, taskCollect]) other.SetActive(other == page);
    }
}

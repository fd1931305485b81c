namespace Game;

/// <summary>Offers more moves for coins, or with the town pass. Whoever declines first sees what would be lost.</summary>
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

    /// <summary>The town pass, which brings the same moves. The window makes room for it.</summary>
    public SceneObject BuyFarmPass = null!;
    public Text TxtPassMoves = null!;
    public Text TxtPassPrice = null!;

    /// <summary>Hangs her head while the player thinks about what would be lost.</summary>
    public SceneObject RoleObj = null!;

    /// <summary>The level would finish the task.</summary>
    public SceneObject TaskReward = null!;
    public TaskRewardIcon RewardIcon = null!;
    public Text TaskRewardDesc = null!;

    public LevelLoss TaskCollect = null!;

    private const float RoomForPass = 110;
    private const string TownPass = "FarmPass_999";

    private AddMoveRow currAddMoveObj = null!;
    private bool isOnClickContinue;

    // What the player has not been reminded of yet
    private bool isCollectReward, isShowCollect;

    private double pageTime;

    /// <summary>Nobody pays, or gives up, with the second half of a double tap.</summary>
    private bool IsTapMeant => !IsClosed && Clock.Now - pageTime > DoubleTapTime;

    /// <summary>The town pass keeps a level going that has run out of moves.</summary>
    public static void ContinueWithPass() => UIManager.GetUI<GameFailContinueWindow>()?.PaySuccessContinue();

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
        if (IsTapMeant && Wallet.PayByCoin(currAddMoveObj.Price, "restart", isSound: true)) PaySuccessContinue();
    }

    public void OnClickBuyTownPass()
    {
        if (IsTapMeant) PurchaseManager.Instance!.StartPurchase(TownPass);
    }

    /// <summary>The offer is paid, in one way or another.</summary>
    public void PaySuccessContinue()
    {
        if (IsClosed) return;
        DisabledAllBtn();
        isOnClickContinue = true;
        GameStateManager.Instance.ContinueGame(currAddMoveObj, isAd: false);
        OnClickClose();
        AudioPlayManager.PauseMusic2D(false);
    }

    /// <summary>Each tap shows more of what would be lost, the last one gives up.</summary>
    public void OnClickCloseBtn()
    {
        if (!IsTapMeant) return;
        if (isCollectReward)
        {
            isCollectReward = false;
            ShowPage(TaskReward);
        }
        else if (isShowCollect)
        {
            isShowCollect = false;
            ShowPage(TaskCollect.Object);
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

        var isPassOffered = ActivitiesTownPass.GetTownPassOpen() && !ActivitiesTownPass.IsTownPassVip();
        BuyFarmPass.SetActive(isPassOffered);
        TxtPassMoves.SetKey("txt_fail_pass", currAddMoveObj.Move);
        TxtPassPrice.Value = ProductRow.Get(TownPass).PriceText;
        UIRoot!.LocalPosition = new Vector2(0, isPassOffered ? RoomForPass : 0);
    }

    private void InitData()
    {
        isShowCollect = TaskCollect.InitData(isLife: false);
        var collected = GameTaskManager.Instance.CollectCount;
        isCollectReward = false;
        if (TasksManager.CollectType == CollectType.None || collected == 0) return;
        var task = TasksManager.GetCurrentTaskData();
        isCollectReward = TasksManager.TaskCollect.Value + collected >= task.Count;
        if (!isCollectReward) return;
        RewardIcon.InitData(task, RewardIconState.Normal);
        TaskRewardDesc.SetKey("txt_fail_continue", LevelLoss.CollectName);
    }

    private void ShowPage(SceneObject page)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[AddMoveView, TaskReward, TaskCollect.Object]) other.SetActive(other == page);
        RoleObj.SetActive(page != AddMoveView);
        pageTime = Clock.Now;
    }
}

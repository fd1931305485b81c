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
    public AddMoveIcon ImgAddMove = null!;
    public Text AddMoveDesc = null!;
    public SceneObject AddMoveReward = null!;
    public GameFailContinueAddReward Reward = null!;
    public CoinPrice PriceTxt = null!;

    /// <summary>Where an advertisement brings moves, nobody is asked for coins.</summary>
    public SceneObject BtnContinue = null!, BtnWatchAD = null!;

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
    private const int MovesForAd = 3;

    private AddMoveRow currAddMoveObj = null!;
    private bool isPaid, isAddMoveByAd;

    /// <summary>Pages that remind of what would be lost, and that the player hasn't seen yet.</summary>
    private readonly Queue<SceneObject> reminders = [];

    /// <summary>Whatever is bought over the offer keeps the level going as well.</summary>
    public static void Bought(ProductRow product) => UIManager.GetUI<GameFailContinueWindow>()?.PaySuccessContinue();

    public override void OnOpen()
    {
        EnableAllBtn();
        isPaid = isAddMoveByAd = false;
        LevelTheme.RefreshTheme(Themes);
        AddEventListener(GameEventEnum.CoinChange);
        OnRefresh();
        InitAddMoveView();
        FindReminders();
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
        if (Wallet.PayByCoin(currAddMoveObj.Price, "restart", isSound: true)) PaySuccessContinue();
    }

    public void OnClickWatchAD() => AdsService.Instance.ShowAdPosVideo(AdPosType.ResMove, isSeen =>
    {
        if (!isSeen || IsClosed || !IsOpen) return;
        isAddMoveByAd = true;
        GameManager.Instance.AddMoveByAD += MovesForAd;
        OnClickClose();
    });

    public void OnClickShop() => UIManager.OpenUIWindow<ShopWindow>();

    public void OnClickBuyTownPass() => PurchaseManager.Instance!.StartPurchase(Memberships.TownPass);

    /// <summary>The offer is paid, in one way or another.</summary>
    public void PaySuccessContinue()
    {
        if (IsClosed) return;
        DisabledAllBtn();
        isPaid = true;
        GameStateManager.Instance.ContinueGame(currAddMoveObj, isAd: false);
        OnClickClose();
        AudioPlayManager.PauseMusic2D(false);
    }

    /// <summary>Each tap shows more of what would be lost, the last one gives up.</summary>
    public void OnClickCloseBtn()
    {
        if (reminders.TryDequeue(out var page)) ShowPage(page);
        else OnClickClose();
    }

    public override void OnClickNull() { }

    // A change of scene closes the window too, and then nothing follows.
    public override void OnClose()
    {
        if (!IsClosed || isPaid) return;
        if (isAddMoveByAd) UIManager.OpenUIWindow<GameFailAddMoveByADWindow>();
        else UIManager.OpenUIWindow<GameFailWindow>();
    }

    public override bool IsCanCloseByBackKey() => false;

    private void InitAddMoveView()
    {
        // Dearer from one continue of a level to the next.
        currAddMoveObj = AddMoveRow.Rows[Math.Min(GameStateManager.Instance.GetReviveTimes(), AddMoveRow.Rows.Count - 1)];
        var isAd = AdsService.Instance.GetAdPosIsShowByType(AdPosType.ResMove);
        BtnContinue.SetActive(!isAd);
        BtnWatchAD.SetActive(isAd);
        var moves = isAd ? GameManager.Instance.AddMoveByAD + MovesForAd : currAddMoveObj.Move;
        var rewards = isAd ? [] : currAddMoveObj.Reward?.RewardList ?? [];
        ImgAddMove.InitData(moves);
        AddMoveDesc.SetKey("txt_fail_add_move", moves);
        PriceTxt.Set(currAddMoveObj.Price);
        var open = GameGoalManager.Instance.GetGoalObjs(isContentIceCake: false).FindAll(static goal => !goal.IsGoalCompleted());
        Goal.Fill(open, static (item, goal) => item.Init($"{goal.GoalType}", goal.CurrCount));
        AddMoveReward.SetActive(rewards.Count > 0);
        Reward.Fill(rewards, static (row, reward) => row.InitData(reward));

        var isPassOffered = Memberships.GetTownPassOpen() && !Memberships.IsTownPassVip();
        BuyFarmPass.SetActive(isPassOffered);
        TxtPassMoves.SetKey("txt_fail_pass", currAddMoveObj.Move);
        TxtPassPrice.Value = PurchaseManager.GetPriceText(Memberships.TownPass);
        UIRoot!.LocalPosition = new Vector2(0, isPassOffered ? RoomForPass : 0);
    }

    private void FindReminders()
    {
        reminders.Clear();
        if (WouldFinishTask())
        {
            RewardIcon.InitData(TasksManager.GetCurrentTaskData(), RewardIconState.Normal);
            TaskRewardDesc.SetKey("txt_fail_continue", LevelLoss.CollectName(GameTaskManager.Instance.CollectCount));
            reminders.Enqueue(TaskReward);
        }
        if (TaskCollect.InitData(isLife: false)) reminders.Enqueue(TaskCollect.Object);
    }

    private static bool WouldFinishTask()
    {
        var collected = GameTaskManager.Instance.CollectCount;
        return TasksManager.CollectType != CollectType.None && collected > 0 && TasksManager.TaskCollect.Value + collected >= TasksManager.GetCurrentTaskData().Count;
    }

    private void ShowPage(SceneObject page)
    {
        AfterImage.Leave();
        foreach (var other in (ReadOnlySpan<SceneObject>)[AddMoveView, TaskReward, TaskCollect.Object]) other.SetActive(other == page);
        RoleObj.SetActive(page != AddMoveView);
        // Nobody gives up, or pays, with a second tap that was meant for the page before.
        Haste.ScreenChanged();
    }
}

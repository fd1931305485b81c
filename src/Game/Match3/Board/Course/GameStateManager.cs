namespace Game;

/// <summary>Leads a level from its first move to its end: counts moves, waits for the board to settle, and decides.</summary>
public sealed class GameStateManager : LevelComponent<GameStateManager>
{
    private const float CheckEvery = 0.1f;

    private Routine? saveCoroutine;
    private bool isCheckingNextStep;
    private int reviveTimes;

    public GameState GameState { get; internal set; }

    /// <summary>A move was made and its effects have not settled yet.</summary>
    public bool IsMoveStart { get; set; }

    public void InitManager()
    {
        GameState = GameState.Playing;
        reviveTimes = LevelDataManage.Instance.SavedBoard?.Continues ?? 0;
        LevelResult.Begin();
    }

    /// <summary>A few times a second: has the player done everything?</summary>
    public void OnUpdate()
    {
        if (GameState != GameState.Playing || UIManager.GetNormalUICount() > 0 || !GameGoalManager.Instance.IsGoalCompleted()) return;
        GameState = GameState.CheckState;
        Run(CheckEnd(isWin: true));
    }

    /// <summary>Continues that the player paid for.</summary>
    public int GetReviveTimes() => reviveTimes;

    public bool IsWin() => GameState == GameState.Win;

    /// <summary>The player may not touch the board now.</summary>
    public bool IsStopOperation() => GameUI.Instance.Move <= 0 || GameState != GameState.Playing;

    /// <summary>Spends a move. Was it the last, the end is near.</summary>
    public void DelMove()
    {
        GameUI.Instance.DelMove();
        GlobalEvent.DispatchEvent(GameEventEnum.GameReduceMove);
        if (!isCheckingNextStep)
        {
            isCheckingNextStep = true;
            Run(CheckNextStep());
        }
        CheckSaveBoardData();
        // Whoever swaps fast enough spends the last move twice, but the level ends once.
        if (GameUI.Instance.Move > 0 || GameState != GameState.Playing) return;
        GameState = GameState.CheckState;
        Run(CheckEnd(isWin: false));
    }

    /// <summary>Something still moves, flies or goes off.</summary>
    public bool CheckState() =>
        GameManager.Instance.IsAnyEffectShown() || GameManager.Instance.CheckSpecialItemChange() ||
        GameManager.Instance.CheckItemsChange() || GameGoalManager.Instance.IsGoalFlying() || GameManager.Instance.IsAnyActing();

    public bool CheckNextStepState() => GameManager.Instance.CheckNextStepItemsChange() || GameManager.Instance.CheckSpecialItemChange();

    /// <summary>Saves the board as soon as it has come to rest.</summary>
    public void CheckSaveBoardData()
    {
        // A won level is over, though planes may still make matches while it is celebrated.
        if (GameState is not (GameState.Playing or GameState.CheckState) || GameWinBonus.Instance.IsBooked) return;
        saveCoroutine?.Stop();
        saveCoroutine = Run(Save());
    }

    /// <summary>Goes on after the player was granted more moves.</summary>
    public void ContinueGame(AddMoveRow offer, bool isAd)
    {
        if (!isAd) reviveTimes++;
        GameState = GameState.Playing;
        GameUIMoves.Instance.ReceiveMoves(offer.Move);
        ShuffleManager.Instance.ResetShuffle();
        TakeItemManager.Instance.ShowReviveItem(Stock.GetItemTypeByList(offer.Reward?.RewardList ?? []));
        LevelInfoService.Instance.AddRestartCount(reviveTimes);
        // Together with the payment: the board lies still now.
        LevelDataManage.Instance.SaveBoardData();
    }

    /// <summary>The player has given up, or can't go on. Whatever still happens on the board counts no more and is not saved.</summary>
    public void Quit()
    {
        Stop();
        LevelDataManage.Instance.CleanSaveBoardData();
    }

    /// <summary>The level begins anew. Its board is kept until the new one is there: whoever closes the game before would have lost the level.</summary>
    public void Restart()
    {
        Stop();
        LevelResult.BeginAnew();
    }

    private void Stop()
    {
        StopRoutines();
        GameState = GameState.Quit;
    }

    private Steps CheckNextStep()
    {
        do yield return CheckEvery;
        while (CheckNextStepState());
        IsMoveStart = false;
        GlobalEvent.DispatchEvent(GameEventEnum.GameNextMove);
        foreach (var item in GameManager.Instance.ItemObjs) item?.Item.NextMove();
        isCheckingNextStep = false;
    }

    private Steps CheckEnd(bool isWin)
    {
        yield return 0.3f;
        while (isCheckingNextStep) yield return CheckEvery;
        while (!isWin && !GameGoalManager.Instance.IsGoalCompleted())
        {
            var wasBusy = CheckState();
            yield return CheckEvery;
            // What had only just landed matches a few frames later.
            if (wasBusy || CheckState()) continue;
            if (GameGoalManager.Instance.IsGoalCoin) break;
            // Moves may have been granted in the meantime.
            if (GameUI.Instance.Move > 0) GameState = GameState.Playing;
            else SetGameFail();
            yield break;
        }
        SetGameWin();
    }

    private Steps Save()
    {
        // What was just hit may still look as if it rested, and some pieces take their next form only when all else has come to rest.
        do yield return CheckEvery;
        while (isCheckingNextStep || CheckState());
        LevelDataManage.Instance.SaveBoardData();
    }

    private void SetGameWin()
    {
        LevelDataManage.Instance.CleanSaveBoardData();
        GameUI.Instance.RolePlayAni(GameRoleAni.AniRoleSatisfied);
        LevelInfoService.Instance.AddWinMove(GameUI.Instance.Move, reviveTimes);
        BoosterManager.Instance.OnDeselectBooster();
        StopRoutines();
        ShuffleManager.Instance.CleanAllSwapHintAni();
        GameWinBonus.Instance.Begin();
    }

    private void SetGameFail()
    {
        LevelDataManage.Instance.CleanSaveBoardData();
        GameUI.Instance.RolePlayAni(GameRoleAni.AniRoleSad);
        BoosterManager.Instance.OnDeselectBooster();
        GameState = GameState.Fail;
        ShuffleManager.Instance.CleanAllSwapHintAni();
        Run(GameFail());
    }

    private static Steps GameFail()
    {
        yield return 0.1f;
        AudioPlayManager.PauseMusic2D(true);
        LevelMoments.OutOfMoves.Happen();
    }
}

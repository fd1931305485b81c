namespace Game;

/// <summary>How a level begins.</summary>
public sealed partial class GameManager
{
    /// <summary>Stages after the last level of its own have fewer moves than the level whose board they take.</summary>
    private const int StageReduction = 3;

    private const float OutsideX = 16;
    private const int MusicCount = 2;

    protected override void Started()
    {
        try
        {
            if (InitData()) Build();
            else Run(LeaveLevel());
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, Object);
            Run(LeaveLevel());
        }
    }

    private void Build()
    {
        InitManager();
        PveManager.Instance.InitMonsterView();
        GameUI.Instance.InitGameUI();
        GameUI.Instance.DiableAllBtn();
        GameGoalManager.Instance.InitGoal();
        LevelInfoService.Instance.InitLevelData();
        GameTaskManager.Instance.Begin(LevelDataManage.Instance.saveBoardData?.Collected ?? 0);
        LevelEntry.TakeLife();
        LevelResult.CleanWinData();
        GameEntry.RefreshLastTime();
        AudioPlayManager.PlayMusic2D("Music/Game/Gameplay_" + GetMusicIndex());
        Run(MoveIn());
        EventService.Instance.UpLevelEvent(Progress.SelectLevel.Value, EventLevelState.Enter, LevelDataManage.Instance.iMove);
    }

    /// <summary>Reads the level that was chosen.</summary>
    private bool InitData()
    {
        var data = LevelDataManage.Instance;
        if (!data.LoadNextLevel()) return false;
        var isStage = Progress.SelectLevel.Value > Progress.maxlevel;
        LevelScene.Instance!.Prepare();
        CreateLayers();
        var moves = AdsService.Instance.GetAdPosGameMoveValue() * (data.iMove - (isStage ? StageReduction : 0));
        GameUI.Instance.InitMove(data.saveBoardData?.Moves ?? (int)MathF.Ceiling(moves));
        return true;
    }

    // In this order: the floor is there before the covers, and both before the pieces.
    private void InitManager()
    {
        touchManager = Object.Add<LevelTouchListener>();
        cellGridManager = Object.Add<CellGridManager>();
        cellGridManager.InitManager(CellParent);
        topManager = Object.Add<TopManager>();
        topManager.InitManager();
        itemManager = Object.Add<ItemManager>();
        itemManager.InitManager();
        matchManager = Object.Add<MatchManager>();
        matchManager.InitManager();
        fallManager = Object.Add<FallManager>();
        fallManager.InitManager();
        shuffleManager = Object.Add<ShuffleManager>();
        shuffleManager.InitManager();
        gameStateManager = Object.Add<GameStateManager>();
        gameStateManager.InitManager();
        Object.Add<TakeItemManager>();
        Object.Add<GameWinBonus>();
        Object.Add<GameWinCoinManager>();
        Object.Add<BoosterManager>().InitManager();
    }

    private static string GetMusicIndex()
    {
        if (LevelDataManage.Instance.CheckIsPVE()) return "pve";
        // Never the same twice in a row
        var last = DataManage.lastGameMusicIndex;
        DataManage.lastGameMusicIndex = last == 0 ? Dice.Range(1, MusicCount + 1) : last % MusicCount + 1;
        return $"{DataManage.lastGameMusicIndex}";
    }

    // A level that can't be played costs nothing. The player gets out again as soon as the way back is open.
    private static Steps LeaveLevel()
    {
        if (GameStateManager.Instance.Exists()) GameStateManager.Instance.Quit();
        // A save that did this would do it again.
        if (LevelDataManage.Instance.saveBoardData is not null) LevelDataManage.Instance.CleanSaveBoardData();
        LevelResult.SetGameState(GameState.Over);
        while (GameEntry.isLoadingScene) yield return Wait.Frame;
        UIManager.ShowTipsFloat($"lv{Progress.SelectLevel.Value}non-existent!", 0.5f);
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
    }

    private Steps MoveIn()
    {
        var rest = itemsParent.Position;
        itemsParent.Position = rest with { X = OutsideX };
        itemsParent.LocalScale = new Vector2(1, LevelDataManage.Instance.CheckIsPVE() ? -1 : 1);
        yield return Wait.EndOfFrame;
        // A little too far, and back
        var slide = itemsParent.MoveAlong([rest with { X = -0.85f }, rest], 0.4f).Delay(0.3f);
        yield return 0.3f;
        AudioPlayManager.PlaySFX2D(AudioKey.Game_level_enter_board);
        yield return Wait.For(slide);
        GameGoalManager.Instance.SetGoalObjPoint();
        yield return 0.1f;
        GameUI.Instance.EnabelAllBtn();
        isItemsParentMoving = false;
        TakeItemManager.Instance.InitTakeAndGiveItem();
        UnsavedTip.Show();
    }
}

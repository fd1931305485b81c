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
        GameUI.Instance.DisableAllBtn();
        GameGoalManager.Instance.InitGoal();
        LevelInfoService.Instance.InitLevelData();
        GameTaskManager.Instance.Begin(LevelDataManage.Instance.SavedBoard?.Collected ?? 0);
        LevelEntry.TakeLife();
        if (LevelDataManage.Instance.SavedBoard is null)
        {
            // From now on whoever closes the game comes back to this board, and has not lost it.
            LevelDataManage.Instance.SaveBoardData(isNew: true);
            GameEntry.RefreshLastTime();
        }
        WinCounts.Clear();
        AdsService.Instance.LoadAdVideo();
        AudioPlayManager.PlayMusic2D("Music/Game/Gameplay_" + GetMusicIndex());
        Run(MoveIn());
        EventService.Instance.UpLevelEvent(Progress.SelectLevel.Value, EventLevelState.Enter, LevelDataManage.Instance.Move);
    }

    /// <summary>Reads the level that was chosen.</summary>
    private bool InitData()
    {
        var data = LevelDataManage.Instance;
        if (!data.LoadNextLevel()) return false;
        LevelScene.Instance!.Prepare();
        CreateLayers();
        var moves = AdsService.Instance.GetAdPosGameMoveValue() * (data.Move - (Progress.IsStage ? StageReduction : 0));
        GameUI.Instance.InitMove(data.SavedBoard?.Moves ?? (int)MathF.Ceiling(moves));
        if (LevelEntry.TakeGiftMoves() is > 0 and var gift) GameUIMoves.Instance.ReceiveMoves(gift);
        return true;
    }

    // In this order: the floor is there before the covers, and both before the pieces.
    private void InitManager()
    {
        TouchManager = Object.Add<LevelTouchListener>();
        CellGridManager = Object.Add<CellGridManager>();
        CellGridManager.InitManager(CellParent);
        TopManager = Object.Add<TopManager>();
        TopManager.InitManager();
        ItemManager = Object.Add<ItemManager>();
        ItemManager.InitManager();
        MatchManager = Object.Add<MatchManager>();
        MatchManager.InitManager();
        FallManager = Object.Add<FallManager>();
        FallManager.InitManager();
        ShuffleManager = Object.Add<ShuffleManager>();
        ShuffleManager.InitManager();
        GameStateManager = Object.Add<GameStateManager>();
        GameStateManager.InitManager();
        Object.Add<TakeItemManager>().InitManager();
        Object.Add<WinningStreakManager>().InitManager();
        Object.Add<GameWinBonus>();
        Object.Add<GameWinCoinManager>();
        Object.Add<BoosterManager>().InitManager();
    }

    private static string GetMusicIndex()
    {
        if (LevelDataManage.Instance.CheckIsPVE()) return "pve";
        // Never the same twice in a row
        var last = DataManage.LastGameMusicIndex;
        DataManage.LastGameMusicIndex = last == 0 ? Dice.Range(1, MusicCount + 1) : last % MusicCount + 1;
        return $"{DataManage.LastGameMusicIndex}";
    }

    // A level that can't be played costs nothing. The player gets out again as soon as the way back is open.
    private static Steps LeaveLevel()
    {
        if (GameStateManager.Instance.Exists()) GameStateManager.Instance.Quit();
        // A save that did this would do it again.
        if (LevelDataManage.Instance.SavedBoard is not null) LevelDataManage.Instance.CleanSaveBoardData();
        LevelResult.End();
        while (GameEntry.IsLoadingScene) yield return Wait.Frame;
        UIManager.ShowTipsFloat($"lv{Progress.SelectLevel.Value}non-existent!");
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
    }

    private Steps MoveIn()
    {
        var rest = ItemsParent.Position;
        ItemsParent.Position = rest with { X = OutsideX };
        ItemsParent.LocalScale = new Vector2(1, LevelDataManage.Instance.CheckIsPVE() ? -1 : 1);
        yield return Wait.EndOfFrame;
        // A little too far, and back
        var slide = ItemsParent.MoveAlong([rest with { X = -0.85f }, rest], 0.4f).Delay(0.3f);
        yield return 0.3f;
        AudioPlayManager.PlaySFX2D(AudioKey.Game_level_enter_board);
        yield return Wait.For(slide);
        GameGoalManager.Instance.SetGoalObjPoint();
        yield return 0.1f;
        GameUI.Instance.EnableAllBtn();
        IsItemsParentMoving = false;
        GameTutorialManage.Instance.InitManager(static () =>
        {
            TakeItemManager.Instance.InitTakeAndGiveItem();
            WinningStreakManager.Instance.ShowWinningStreak();
            UnsavedTip.Show();
        });
    }
}

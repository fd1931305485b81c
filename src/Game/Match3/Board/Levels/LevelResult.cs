namespace Game;

/// <summary>What the end of a level changes for the player.</summary>
public static class LevelResult
{
    /// <summary>Whoever fails with more moves left gave up, which says nothing about the level.</summary>
    private const int FewMoves = 9;

    public static readonly Saved<int> TotalLevelWin = new("UserData", "TotalLevelWin") { Wire = "TotalLevelWin" };
    public static readonly Saved<int> TotalLevelFail = new("UserData", "TotalLevelFail") { Wire = "TotalLevelFail", Merge = Merge.Ours };

    /// <summary>Levels won without a failure before.</summary>
    public static readonly Saved<int> FirstTryWins = new("UserData", "FirstTryWins") { Wire = "FirstTryWins" };

    /// <summary>Anything but <see cref="GameState.Over"/> tells that the last level was left without a result.</summary>
    public static readonly Saved<GameState> State = new("UserData", "GameState", GameState.Over);

    /// <summary>The title of the level that was last failed or left.</summary>
    private static readonly Saved<string> LastFailLevel = new("UserData", "LastFailLevel");

    // What the last win brought, for the home page to show
    public static bool IsGameWinBack;
    public static int WinAddCoinNum, WinAddStarNum;

    static LevelResult() => Statics.OnReset(CleanWinData);

    /// <summary>Gives what a won level brings: the life back, the next level, coins and stars.</summary>
    /// <param name="taskCount">Pieces gained for the collection task.</param>
    public static void GameWin(int coin, int taskCount, int starNum)
    {
        IsGameWinBack = true;
        WinAddCoinNum = coin;
        WinAddStarNum = starNum;
        if (!Progress.CheckIsMapEventGame())
        {
            if (!Lives.IsLifeUnlimited) Lives.AddLife(1, notify: true);
            Progress.GoToNextLevel();
            Wallet.AddStar(starNum, notify: false);
        }
        Wallet.AddCoin(coin, notify: false);
        TasksManager.TaskWinCollect.Value = taskCount;
        Progress.StageDataLevel.Value = 0;
    }

    /// <summary>Forgets what the last win brought.</summary>
    public static void CleanWinData() => (IsGameWinBack, WinAddCoinNum, WinAddStarNum) = (false, 0, 0);

    /// <summary>Notes a won level in all statistics. <see cref="GameWin"/> is a part of it.</summary>
    public static void BookWin(int coin, int taskCount, int starNum)
    {
        if (Progress.GetLevelTitle() != LastFailLevel.Value) FirstTryWins.Value++;
        GameWin(coin, taskCount, starNum);
        Difficulty.DynamicDifficultyGameWin();
        AdsService.GamePlayTimes.Value++;
        TotalLevelWin.Value++;
        Streaks.AddCurrLongestWinStreaks();
        SetGameState(GameState.Over);
    }

    /// <summary>Notes a failed level, which ends all streaks.</summary>
    public static void BookFail(int movesLeft)
    {
        if (movesLeft <= FewMoves) Difficulty.DynamicDifficultyGameFail();
        AdsService.GamePlayTimes.Value++;
        LightballSuperItem.IsLightballSuper = false;
        BookLoss();
    }

    /// <summary>Notes a level that was left in its middle, once. True when that was a loss; a win that was not paid yet is paid now.</summary>
    public static bool CheckLastState()
    {
        if (Progress.CheckIsMapEventGame() || State.Value == GameState.Over) return false;
        if (State.Value == GameState.Win)
        {
            var level = LevelDataManage.Instance;
            if (level.LoadNextLevel()) BookWin(level.GetInitCoinCount(), TasksManager.TaskWinCollect.Value, level.Stars.Stars);
            return false;
        }
        Streaks.CleanSuperLBTotalWinCount();
        BookLoss();
        return true;
    }

    public static void SetGameState(GameState state)
    {
        if (!Progress.CheckIsMapEventGame()) State.Value = state;
    }

    private static void BookLoss()
    {
        Streaks.CleanWinningStreakNum();
        LastFailLevel.Value = Progress.GetLevelTitle();
        Streaks.CurrLongestWinStreaks.Value = 0;
        TotalLevelFail.Value++;
        SetGameState(GameState.Over);
    }
}

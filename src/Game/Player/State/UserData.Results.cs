namespace Game;

/// <summary>What the end of a level changes.</summary>
public sealed partial class UserData
{
    /// <summary>Whoever fails with more moves left gave up, which says nothing about the level.</summary>
    private const int FewMoves = 9;

    private static readonly PlayerRecord Streak = new("WinningStreakData");

    // What the last win brought, for the home page to show
    public bool isGameWinBack;
    public int winAddCoinNum, winAddStarNum;
    public int fishingDayWinCount, goldCupCount, battleCount, boatRaceCount, airshipCount, championWinCount, TownPassWinCount, totalWinCount;

    /// <summary>Gives what a won level brings: the life back, the next level, coins and stars.</summary>
    /// <param name="taskCount">Pieces gained for the collection task.</param>
    public void GameWin(int coin, int taskCount, int starNum)
    {
        isGameWinBack = true;
        winAddCoinNum = coin;
        winAddStarNum = starNum;
        if (!CheckIsMapEventGame())
        {
            if (!isLifeUnlimite) AddLife(1, notify: true);
            if (!isTestLevel) GoToNextLevel();
            AddStar(starNum, notify: false);
        }
        AddCoin(coin, notify: false);
        SetTaskWinCollcet(taskCount);
        SaveStageDataLevel(0);
    }

    /// <summary>Gives twice the coins of the last win on top.</summary>
    public void GameWinCoinDouble()
    {
        winAddCoinNum *= 2;
        AddCoin(winAddCoinNum, notify: false);
    }

    /// <summary>Forgets what the last win brought.</summary>
    public void CleanWinData()
    {
        isGameWinBack = false;
        winAddCoinNum = winAddStarNum = 0;
        fishingDayWinCount = goldCupCount = battleCount = boatRaceCount = airshipCount = championWinCount = TownPassWinCount = totalWinCount = 0;
    }

    /// <summary>Notes a won level in all statistics. <see cref="GameWin"/> is a part of it.</summary>
    public void BookWin(int coin, int taskCount, int starNum)
    {
        // The next level has another title.
        var title = GameEntry.GetLevelTitle();
        GameWin(coin, taskCount, starNum);
        isMapEventGameSucc = true;
        DynamicDifficultyGameWin();
        AddAdPosGamePlayTimes();
        AddTotalLevelWin();
        AddCurrLongestWinStreaks();
        AddFirstTryWins(title);
        SetGameState(GameState.Over);
    }

    /// <summary>Notes a failed level, which ends all streaks.</summary>
    public void BookFail(int movesLeft)
    {
        if (movesLeft <= FewMoves) DynamicDifficultyGameFail();
        AddAdPosGamePlayTimes();
        GameEntry.isLightballSuper = false;
        BookLoss();
    }

    /// <summary>Notes a level that was left in its middle, once. True when that was a loss; a win that was not paid yet is paid now.</summary>
    public bool CheckLastState()
    {
        if (CheckIsMapEventGame() || GetGameState() == GameState.Over) return false;
        if (GetGameState() == GameState.Win)
        {
            var level = LevelDataManage.Instance;
            if (level.LoadNextLevel()) BookWin(level.GetInitCoinCount(), GetTaskWinCollcet(), GameWinWindow.GetStarCountByLevel());
            return false;
        }
        CleanSuperLBTotalWinCount();
        BookLoss();
        return true;
    }

    /// <summary>Wins in a row, up to 5, for which the next level begins with special pieces.</summary>
    public int GetWinningStreakNum() => GetSelectLevel() < DataManage.COMBO_WIN_LEVEL ? 0 : Streak.Int("ComboWin");
    public void SaveWinningStreakNum(int count) => Streak.Save("ComboWin", count);

    public void AddWinningStreakNum()
    {
        if (CheckIsMapEventGame() || GetSelectLevel() < DataManage.COMBO_WIN_LEVEL) return;
        SaveWinningStreakNum(Math.Min(DataManage.COMBO_WIN_MAX_TIMES, GetWinningStreakNum() + 1));
    }

    public void CleanWinningStreakNum()
    {
        if (!CheckIsMapEventGame()) SaveWinningStreakNum(0);
    }

    private void GoToNextLevel()
    {
        if (GetSelectLevel() > maxlevel) SetSelectStageLevel(GetSelectStageLevel() + 1);
        else AddLevel();
    }

    private void BookLoss()
    {
        CleanWinningStreakNum();
        SaveLastFailLevel(GameEntry.GetLevelTitle());
        SaveIsCleanTotalWin(true);
        SaveCurrLongestWinStreaks(0);
        AddTotalLevelFail();
        SetGameState(GameState.Over);
    }
}

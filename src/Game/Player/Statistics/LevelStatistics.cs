namespace Game;

/// <summary>Counts won and lost levels.</summary>
public static class LevelStatistics
{
    public static readonly Saved<int> TotalLevelWin = new("UserData", "TotalLevelWin") { Wire = "TotalLevelWin" };
    public static readonly Saved<int> TotalLevelFail = new("UserData", "TotalLevelFail") { Wire = "TotalLevelFail", Merge = Merge.Ours };

    /// <summary>Levels won without a failure before.</summary>
    public static readonly Saved<int> FirstTryWins = new("UserData", "FirstTryWins") { Wire = "FirstTryWins" };

    /// <summary>The title of the level that was last failed or left.</summary>
    private static readonly Saved<string> LastFailLevel = new("UserData", "LastFailLevel");

    public static void Won(LevelWin win)
    {
        if (win.Title != LastFailLevel.Value) FirstTryWins.Value++;
        TotalLevelWin.Value++;
        AdsService.GamePlayTimes.Value++;
    }

    public static void Lost(int? movesLeft)
    {
        LastFailLevel.Value = Progress.GetLevelTitle();
        TotalLevelFail.Value++;
        if (movesLeft is not null) AdsService.GamePlayTimes.Value++;
    }
}

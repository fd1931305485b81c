namespace Game;

/// <summary>Wins in a row, and the help that they bring into the next level.</summary>
public static class Streaks
{
    public const int ComboWinLevel = 31;
    public const int ComboWinMaxTimes = 5;

    /// <summary>Wins in a row up to now.</summary>
    public static readonly Saved<int> CurrLongestWinStreaks = new("UserData", "CurrLongestWinStreaks") { Wire = "CurrLongestWinStreaks" };
    public static readonly Saved<int> LongestWinStreaks = new("UserData", "LongestWinStreaks") { Wire = "LongestWinStreaks" };

    public static readonly Saved<int> ComboWin = new("WinningStreakData", "ComboWin") { Wire = "WinningStreakNum" };

    /// <summary>Wins in a row, up to 5, for which the next level begins with special pieces. What the server sends may be any number.</summary>
    public static int GetWinningStreakNum() => Progress.SelectLevel.Value < ComboWinLevel ? 0 : Math.Clamp(ComboWin.Value, 0, ComboWinMaxTimes);

    public static void Won(LevelWin win)
    {
        CurrLongestWinStreaks.Value++;
        LongestWinStreaks.Value = Math.Max(LongestWinStreaks.Value, CurrLongestWinStreaks.Value);
        // Nobody can lose where only coins are collected.
        if (win.IsMapEvent || LevelDataManage.Instance.IsCoinGoal || Progress.SelectLevel.Value < ComboWinLevel) return;
        ComboWin.Value = Math.Min(ComboWinMaxTimes, GetWinningStreakNum() + 1);
    }

    public static void Lost(int? movesLeft) => CurrLongestWinStreaks.Value = ComboWin.Value = 0;
}

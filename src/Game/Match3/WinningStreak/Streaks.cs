namespace Game;

/// <summary>Wins in a row, and the help that they bring into the next level.</summary>
public static class Streaks
{
    public const int ComboWinLevel = 31;
    public const int ComboWinMaxTimes = 5;
    private const int SuperLightballWinCount = 10;

    /// <summary>Wins in a row up to now.</summary>
    public static readonly Saved<int> CurrLongestWinStreaks = new("UserData", "CurrLongestWinStreaks") { Wire = "CurrLongestWinStreaks" };
    public static readonly Saved<int> LongestWinStreaks = new("UserData", "LongestWinStreaks") { Wire = "LongestWinStreaks" };

    /// <summary>Wins that lead to super light balls.</summary>
    public static readonly Saved<int> SuperLBTotalWinCount = new("DynamicDifficultyData", "TotalWinCount") { Wire = "SuperLBTotalWinCount" };

    public static readonly Saved<int> ComboWin = new("WinningStreakData", "ComboWin") { Wire = "WinningStreakNum" };

    public static void AddCurrLongestWinStreaks()
    {
        CurrLongestWinStreaks.Value++;
        LongestWinStreaks.Value = Math.Max(LongestWinStreaks.Value, CurrLongestWinStreaks.Value);
    }

    /// <summary>Wins in a row, up to 5, for which the next level begins with special pieces. What the server sends may be any number.</summary>
    public static int GetWinningStreakNum() => Progress.SelectLevel.Value < ComboWinLevel ? 0 : Math.Clamp(ComboWin.Value, 0, ComboWinMaxTimes);

    public static void AddWinningStreakNum()
    {
        if (Progress.CheckIsMapEventGame() || Progress.SelectLevel.Value < ComboWinLevel) return;
        ComboWin.Value = Math.Min(ComboWinMaxTimes, GetWinningStreakNum() + 1);
    }

    public static void CleanWinningStreakNum()
    {
        if (!Progress.CheckIsMapEventGame()) ComboWin.Value = 0;
    }

    public static void AddSuperLBTotalWinCount()
    {
        SuperLBTotalWinCount.Value++;
        LightballSuperItem.IsLightballSuper = SuperLBTotalWinCount.Value >= SuperLightballWinCount;
    }

    /// <summary>Takes the super light balls away. Who has not won enough for them yet keeps what is counted.</summary>
    public static void CleanSuperLBTotalWinCount()
    {
        LightballSuperItem.IsLightballSuper = false;
        if (SuperLBTotalWinCount.Value >= SuperLightballWinCount) SuperLBTotalWinCount.Value = 0;
    }
}

namespace Game;

/// <summary>What the profile tells of the player, and the counts that lead to gifts.</summary>
public sealed partial class UserData
{
    public int GetTotalLevelWin() => Player.Int("TotalLevelWin");
    public void SaveTotalLevelWin(int count) => Player.Save("TotalLevelWin", count);
    public void AddTotalLevelWin() => Player.Count("TotalLevelWin");

    public int GetTotalLevelFailTimes() => Player.Int("TotalLevelFail");
    public void AddTotalLevelFail() => Player.Count("TotalLevelFail");

    /// <summary>Levels won without a failure before.</summary>
    public int GetFirstTryWins() => Player.Int("FirstTryWins");
    public void SaveFirstTryWins(int count) => Player.Save("FirstTryWins", count);

    /// <param name="title">Of the level that was won.</param>
    public void AddFirstTryWins(string title)
    {
        if (title != GetLastFailLevel()) Player.Count("FirstTryWins");
    }

    /// <summary>The title of the level that was last failed or left.</summary>
    public string? GetLastFailLevel() => Player.Find("LastFailLevel");
    public void SaveLastFailLevel(string title) => Player.Save("LastFailLevel", title);

    /// <summary>Wins in a row up to now.</summary>
    public int GetCurrLongestWinStreaks() => Player.Int("CurrLongestWinStreaks");
    public void SaveCurrLongestWinStreaks(int count) => Player.Save("CurrLongestWinStreaks", count);

    public void AddCurrLongestWinStreaks()
    {
        SaveCurrLongestWinStreaks(GetCurrLongestWinStreaks() + 1);
        SaveLongestWinStreaks(Math.Max(GetLongestWinStreaks(), GetCurrLongestWinStreaks()));
    }

    public int GetLongestWinStreaks() => Player.Int("LongestWinStreaks");
    public void SaveLongestWinStreaks(int count) => Player.Save("LongestWinStreaks", count);

    /// <summary>Lives sent to team mates.</summary>
    public int GetHelpsCount() => Player.Int("HelpsCount");
    public void SaveHelpsCount(int count) => Player.Save("HelpsCount", count);
    public void AddHelpsCount() => Player.Count("HelpsCount");

    public int GetHelpsReceived() => Player.Int("HelpsReceived");
    public void SaveHelpsReceived(int count) => Player.Save("HelpsReceived", count);

    /// <summary>Times among the first three of the gold cup.</summary>
    public int GetWheatCupTop3() => Player.Int("WheatCupTop3");
    public void SaveWheatCupTop3(int count) => Player.Save("WheatCupTop3", count);
    public void AddWheatCupTop3() => Player.Count("WheatCupTop3");

    public int GetOrdersCompleted() => Player.Int("OrdersCompleted");
    public void SaveOrdersCompleted(int count) => Player.Save("OrdersCompleted", count);
    public void AddOrdersCompleted() => Player.Count("OrdersCompleted");

    public int GetGuestCompleted() => Player.Int("GuestCompleted");
    public void SaveGuestCompleted(int count) => Player.Save("GuestCompleted", count);
    public void AddGuestCompleted() => Player.Count("GuestCompleted");

    /// <summary>Wins that lead to super light balls.</summary>
    public int GetSuperLBTotalWinCount() => Difficulty.Int("TotalWinCount");
    public void SaveSuperLBTotalWinCount(int count) => Difficulty.Save("TotalWinCount", count);

    public void AddSuperLBTotalWinCount()
    {
        SaveSuperLBTotalWinCount(GetSuperLBTotalWinCount() + 1);
        GameEntry.isLightballSuper = GetSuperLBTotalWinCount() >= DataManage.SUPER_LIGHTBALL_WIN_COUNT;
    }

    /// <summary>Takes the super light balls away. Who has not won enough for them yet keeps what is counted.</summary>
    public void CleanSuperLBTotalWinCount()
    {
        GameEntry.isLightballSuper = false;
        if (GetSuperLBTotalWinCount() >= DataManage.SUPER_LIGHTBALL_WIN_COUNT) SaveSuperLBTotalWinCount(0);
    }

    /// <summary>A level was lost since the wins for super light balls were last looked at.</summary>
    public bool GetIsCleanTotalWin() => Difficulty.Flag("IsCleanTotalWin");
    public void SaveIsCleanTotalWin(bool isClean) => Difficulty.Save("IsCleanTotalWin", isClean);
}

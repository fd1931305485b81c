namespace Game;

/// <summary>Ten wins make all light balls super, until a level is lost.</summary>
public sealed class ActivitiesSuperLB : Singleton<ActivitiesSuperLB>, ITimedEvent
{
    public const int SuperLightballWinCount = 10;
    private const int LightballSuperLevel = 101;

    /// <summary>Wins that lead to super light balls.</summary>
    public static readonly Saved<int> TotalWinCount = new("DynamicDifficultyData", "TotalWinCount") { Wire = "SuperLBTotalWinCount" };

    public static bool GetSuperLBOpen() => Progress.SelectLevel.Value >= LightballSuperLevel;

    public static bool IsLightballSuper() => TotalWinCount.Value >= SuperLightballWinCount;

    public void Won(LevelWin win)
    {
        if (!GetSuperLBOpen()) return;
        TotalWinCount.Value++;
        WinCounts.Set(nameof(ActivitiesSuperLB), 1);
    }

    /// <summary>Who has not won enough for them yet keeps what is counted.</summary>
    public void Lost()
    {
        if (IsLightballSuper()) TotalWinCount.Value = 0;
    }
}

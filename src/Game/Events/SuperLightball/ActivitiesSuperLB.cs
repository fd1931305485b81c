namespace Game;

/// <summary>Ten wins make all light balls super, until a level is lost.</summary>
public sealed class ActivitiesSuperLB : Singleton<ActivitiesSuperLB>, ITimedEvent
{
    public const int SuperLightballWinCount = 10;
    public const int LightballSuperLevel = 101;

    /// <summary>Wins that lead to super light balls.</summary>
    public static readonly Saved<int> TotalWinCount = new("DynamicDifficultyData", "TotalWinCount") { Wire = "SuperLBTotalWinCount" };

    /// <summary>The player has been told of them.</summary>
    public static readonly Saved<bool> IsShowLightballSuper = new(ITimedEvent.Record, "IsShowLightballSuper");

    /// <summary>The last win has made the light balls super, and the player hasn't been told yet.</summary>
    private bool isNew;

    public string Button => "Scenes/Home/Events/SuperLightball";
    public IEnumerable<(int Rank, Func<bool> Show)> PopUps => [(99, ShowBall), (99, Introduce)];

    /// <summary>A lost level has emptied a full bar, and the home screen is still to show it.</summary>
    public bool IsEmptied { get; set; }

    /// <summary>Wins that are of use: no more than are needed.</summary>
    public static int Wins => Math.Min(TotalWinCount.Value, SuperLightballWinCount);

    public static bool GetSuperLBOpen() => Progress.SelectLevel.Value >= LightballSuperLevel;

    public static bool IsLightballSuper() => TotalWinCount.Value >= SuperLightballWinCount;

    public void Clear() => IsEmptied = isNew = false;

    public bool CheckIsCanSkip() => !GetSuperLBOpen() || IsShowLightballSuper.Value && !isNew;

    public void Won(LevelWin win)
    {
        if (!GetSuperLBOpen()) return;
        TotalWinCount.Value++;
        if (TotalWinCount.Value > SuperLightballWinCount) return;
        isNew = IsLightballSuper();
        WinCounts.Set(nameof(ActivitiesSuperLB), 1);
    }

    /// <summary>Who has not won enough for them yet keeps what is counted.</summary>
    public void Lost()
    {
        if (!IsLightballSuper()) return;
        TotalWinCount.Value = 0;
        (IsEmptied, isNew) = (true, false);
    }

    private static bool Introduce() => GetSuperLBOpen() && !IsShowLightballSuper.Value && UIManager.OpenUIWindow<LightballSuperWindow>() is not null;

    private bool ShowBall()
    {
        if (!isNew) return false;
        isNew = false;
        return UIManager.OpenUIWindow<LightballSuperStartWindow>() is not null;
    }
}

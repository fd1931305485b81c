using System.Globalization;

namespace Game;

/// <summary>
/// For players who have won every level: each further win leads deeper into the sea, from one chest to the next. Whoever has taken all begins anew.
/// A version with more levels ends it, and pays what was reached.
/// </summary>
public sealed class ActivitiesChampionAward : Singleton<ActivitiesChampionAward>, ITimedEvent
{
    private const int Rank = 55;

    /// <summary>The player was told that the dive begins.</summary>
    public static readonly Saved<bool> ChampionBegin = new(ITimedEvent.Record, "ChampionBegin");

    /// <summary>The player still has to be told that it is over.</summary>
    public static readonly Saved<bool> ChampionOver = new(ITimedEvent.Record, "ChampionOver");

    public static readonly Saved<int> ChampionCount = new(ITimedEvent.Record, "ChampionCount");

    /// <summary>The wins that the player has seen in the window.</summary>
    public static readonly Saved<int> ChampionShowCount = new(ITimedEvent.Record, "ChampionShowCount");

    /// <summary>The marks whose chests are taken.</summary>
    private static readonly Saved<string> ChampionAwardStr = new(ITimedEvent.Record, "ChampionAwardStr");

    /// <summary>The last level of the game when the dive began.</summary>
    private static readonly Saved<int> MaxLevel = new("UserData", "MaxLevel");

    public string Button => "Scenes/Home/Events/Champion";

    /// <summary>No invitation, which might come days later: the last level is won, and this is the answer to it.</summary>
    public IEnumerable<(int Rank, Func<bool> Show)> PopUps => [(Rank, Tell)];

    /// <summary>The player has won every level.</summary>
    public static bool CheckIsShow() => Progress.IsStage;

    public bool CheckIsCanSkip() => !ChampionOver.Value && (!CheckIsShow() || ChampionBegin.Value);

    public void Begin()
    {
        if (MaxLevel.Value < Progress.MaxLevel) End();
        // There may be fewer marks than before.
        else if (GetIsComplete()) CleanChampionData();
    }

    public void Clear() => CleanChampionData();

    public void Won(LevelWin win)
    {
        if (win.IsMapEvent || !CheckIsShow() || ChampionCount.Value >= ChampionAwardRow.MaxWinCount) return;
        ChampionCount.Value++;
        WinCounts.Set(nameof(ActivitiesChampionAward), 1);
    }

    public bool IsGot(ChampionAwardRow mark) => ChampionAwardStr.HasId(Write(mark));

    public bool CheckCanClaim(ChampionAwardRow mark) => ChampionCount.Value >= mark.Count && !IsGot(mark);

    /// <summary>Some chest can be taken.</summary>
    public bool CheckCanClaim() => ChampionAwardRow.Rows.Any(CheckCanClaim);

    /// <summary>Gives what a chest holds. The last one begins the next dive in the same step. Answers false when it can't be taken, or not again.</summary>
    public bool Claim(ChampionAwardRow mark)
    {
        if (!CheckCanClaim(mark)) return false;
        ChampionAwardStr.AddId(Write(mark));
        RewardDataManager.Instance.SaveRewardDataByList(mark.Award.RewardList, isRefresh: true);
        if (GetIsComplete()) CleanChampionData();
        return true;
    }

    private static string Write(ChampionAwardRow mark) => mark.Level.ToString(CultureInfo.InvariantCulture);

    private bool GetIsComplete() => ChampionAwardRow.Rows.All(IsGot);

    /// <summary>There are new levels to win first.</summary>
    private void End()
    {
        if (ChampionCount.Value > 0)
        {
            RewardDataManager.Instance.SaveRewardDataByList(ChampionAwardRow.Rows.Where(CheckCanClaim).SelectMany(static mark => mark.Award.RewardList), isRefresh: true);
            ChampionOver.Value = true;
        }
        MaxLevel.Value = Progress.MaxLevel;
        CleanChampionData();
    }

    private static void CleanChampionData()
    {
        ChampionCount.Value = ChampionShowCount.Value = 0;
        ChampionAwardStr.Value = "";
        ChampionBegin.Value = false;
    }

    private static bool Tell()
    {
        if (ChampionOver.Value) return UIManager.OpenUIWindow<ChampionOverWindow>() is not null;
        return CheckIsShow() && !ChampionBegin.Value && UIManager.OpenUIWindow<ChampionBeginWindow>() is not null;
    }
}

namespace Game;

/// <summary>How hard the player has it. Failures and days away make the next levels easier, wins harder again.</summary>
public static class Difficulty
{
    private const string DayCountDown = "DynamicDifficultyTime";
    private const int Day = 86400, WinRelief = 5, ReliefPerDay = 2;
    private const float Easiest = 0.2f;

    /// <summary>Whoever fails with more moves left gave up, which says nothing about the level.</summary>
    private const int FewMoves = 9;

    /// <summary>From 1 down to 0.2 for those who fail often: how often a colour comes that the level doesn't ask for.</summary>
    public static readonly Saved<float> DynamicDifficulty = new("DynamicDifficultyData", "DynamicDifficulty", 1);

    public static readonly Saved<int> FailCount = new("DynamicDifficultyData", "FialCount");

    public static void Won(LevelWin win) => ChangeFailCount(-WinRelief);

    public static void Lost(int? movesLeft)
    {
        if (movesLeft <= FewMoves) ChangeFailCount(Progress.SelectLevel.Value switch
        {
            <= 50 => Dice.Range(2, 4),
            <= 100 => Dice.Range(1, 3),
            _ => 1
        });
    }

    /// <summary>Counts the days since the player last came back to the game.</summary>
    public static void DynamicDifficultyGameEnter()
    {
        var countDowns = CountDownTimerManager.Instance;
        var days = countDowns.GetCountDownTimer(DayCountDown)?.GetCoolDownCount() ?? 0;
        if (days > 0) ChangeFailCount(ReliefPerDay * days);
        countDowns.AddCountDownTimer(DayCountDown, Day);
    }

    private static void ChangeFailCount(int delta)
    {
        var most = Progress.SelectLevel.Value / 100 + 10;
        var fails = Math.Clamp(FailCount.Value + delta, 0, most);
        FailCount.Value = fails;
        DynamicDifficulty.Value = Math.Max(Easiest, (most - fails) / (float)most);
    }
}

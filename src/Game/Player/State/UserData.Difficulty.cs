namespace Game;

/// <summary>How hard the player has it. Failures and days away make the next levels easier, wins harder again.</summary>
public sealed partial class UserData
{
    private const string DayCountDown = "DynamicDifficultyTime";
    private const int Day = 86400, WinRelief = 5, ReliefPerDay = 2;
    private const float Easiest = 0.2f;

    private static readonly PlayerRecord Difficulty = new("DynamicDifficultyData");

    /// <summary>From 1 down to 0.2 for those who fail often: how often a colour comes that the level doesn't ask for.</summary>
    public float GetDynamicDifficulty() => Difficulty.Float("DynamicDifficulty", 1);

    public int GetDynamicDifficultyFailCount() => Difficulty.Int("FialCount");

    public void DynamicDifficultyGameWin() => ChangeFailCount(-WinRelief);

    public void DynamicDifficultyGameFail() => ChangeFailCount(GetSelectLevel() switch
    {
        <= 50 => Dice.Range(2, 4),
        <= 100 => Dice.Range(1, 3),
        _ => 1
    });

    /// <summary>Counts the days since the player last came back to the game.</summary>
    public void DynamicDifficultyGameEnter()
    {
        var countDowns = CountDownTimerManager.Instance;
        var days = countDowns.GetCountDownTimer(DayCountDown)?.GetCoolDownCount() ?? 0;
        if (days > 0) ChangeFailCount(ReliefPerDay * days);
        countDowns.AddCountDownTimer(DayCountDown, Day);
    }

    private void ChangeFailCount(int delta)
    {
        var most = GetSelectLevel() / 100 + 10;
        var fails = Math.Clamp(GetDynamicDifficultyFailCount() + delta, 0, most);
        Difficulty.Save("FialCount", fails);
        Difficulty.Save("DynamicDifficulty", Math.Max(Easiest, (most - fails) / (float)most));
    }
}

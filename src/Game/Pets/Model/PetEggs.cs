namespace Game;

/// <summary>The eggs that wait to be opened. One more comes each hour, until there are enough.</summary>
public static class PetEggs
{
    public const string PetEggRefresh = "PetEggRefresh";

    private const int Seconds = 3600;

    private static readonly Saved<int>
        PetEggCurrCount = new("PetData", "PetEggCurrCount", 3),
        PetEggMaxCountNormal = new("PetData", "PetEggMaxCountNormal", 3) { Setting = "farmConfig.PetEggMaxCountNormal" };

    /// <summary>So many have room with members of the club.</summary>
    public static readonly Saved<int> PetEggMaxCountVIP = new("PetData", "PetEggMaxCountVIP", 5) { Setting = "farmConfig.PetEggMaxCountVIP" };

    public static int Max => (PetVip.IsVip ? PetEggMaxCountVIP : PetEggMaxCountNormal).Value;

    /// <summary>Those that came in the meantime included.</summary>
    public static int Count
    {
        get
        {
            if (PetsManager.IsUnlocked) Refill();
            return PetEggCurrCount.Value;
        }
    }

    /// <summary>Until the next one comes.</summary>
    public static CountDown Next
    {
        get
        {
            if (CountDownTimerManager.Instance.GetCountDownTimer(PetEggRefresh) is { } next) return next;
            CountDownTimerManager.Instance.AddCountDownTimer(PetEggRefresh, Seconds);
            return CountDownTimerManager.Instance.GetCountDownTimer(PetEggRefresh)!;
        }
    }

    public static void Fill() => PetEggCurrCount.Value = Math.Max(PetEggCurrCount.Value, Max);

    /// <summary>None is left, and the hour begins.</summary>
    public static void UseUp()
    {
        PetEggCurrCount.Value = 0;
        Next.RestartCurrentTime(clearTime: true);
    }

    /// <summary>Takes one. The hour begins with the first that is missing.</summary>
    public static bool Take()
    {
        if (Count == 0) return false;
        if (Count >= Max) Next.RestartCurrentTime(clearTime: true);
        PetEggCurrCount.Value--;
        return true;
    }

    private static void Refill()
    {
        var next = Next;
        var come = next.GetCoolDownCount();
        // Whoever set the clock back doesn't wait until it has caught up.
        if (come < 0 || next.StartTime > TimeServices.Instance.GetTimeStampSeconds()) next.RestartCurrentTime(clearTime: true);
        if (come <= 0) return;
        // Who has left the club keeps those that were there.
        PetEggCurrCount.Value = Math.Max(PetEggCurrCount.Value, Math.Min(Max, PetEggCurrCount.Value + come));
        next.RestartCurrentTime(clearTime: true);
    }
}

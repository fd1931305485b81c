namespace Game;

/// <summary>The lives that the player has for levels.</summary>
public static class Lives
{
    /// <summary>Seconds until a life has come back.</summary>
    public const int LifeCoolTime = 1800;

    // Names under which the countdowns are kept
    public const string TimeLifeName = "TimeLife";
    public const string UnlimitedLifeName = "UnlimiteLifeTime";

    /// <summary>With the town pass the player can have so many.</summary>
    public const int PassLife = 8;

    private const int LivesAtFirst = 5;

    public static readonly Saved<int> Life = new("UserData", "Life", LivesAtFirst);

    /// <summary>The present level took a life, which comes back when it is won. Versions that didn't note it count as if it had.</summary>
    public static readonly Saved<bool> IsTaken = new("UserData", "LifeTaken", true);

    /// <summary>Lives without end are running.</summary>
    public static bool IsLifeUnlimited;

    /// <summary>Runs while the player has lives without end; null when that never was.</summary>
    public static CountDown? LifeUnlimitedCountDown { get; private set; }

    /// <summary>Brings back one life after another.</summary>
    public static CountDown? LifeTimeCountDown { get; private set; }

    static Lives() => Statics.OnReset(static () =>
    {
        IsLifeUnlimited = false;
        LifeUnlimitedCountDown = LifeTimeCountDown = null;
    });

    public static int MaxLife => Memberships.IsTownPassVip() ? PassLife : LivesAtFirst;

    /// <summary>Gives the lives that have come back since the last call. Whoever shows or uses lives calls it first.</summary>
    public static void RefreshLifeCount()
    {
        var countDowns = CountDownTimerManager.Instance;
        LifeUnlimitedCountDown = countDowns.GetCountDownTimer(UnlimitedLifeName);
        IsLifeUnlimited = LifeUnlimitedCountDown is not null && !LifeUnlimitedCountDown.IsTimeUp();

        if (countDowns.GetCountDownTimer(TimeLifeName) is null)
            countDowns.AddCountDownTimer(TimeLifeName, LifeCoolTime);
        var next = LifeTimeCountDown = countDowns.GetCountDownTimer(TimeLifeName)!;

        // A clock that was ahead and has been set right would else keep the next life back until it gets there again.
        if (next.StartTime > TimeServices.Instance.GetTimeStampSeconds()) next.RestartCurrentTime(clearTime: true);
        var periods = next.GetCoolDownCount();
        if (periods <= 0) return;
        AddLife(Math.Min(periods, MaxLife - Life.Value), notify: false);
        next.RestartCurrentTime(clearTime: Life.Value == MaxLife);
        // Last, for whoever hears of it calls this again.
        GlobalEvent.DispatchEvent(GameEventEnum.LifeChange);
    }

    /// <summary>Adds lives, but never beyond what the player can hold now.</summary>
    public static void AddLife(int delta, bool notify) => SaveLife(Math.Min(MaxLife, Life.Value + delta), notify);

    public static void ReduceLife(bool notify) => SaveLife(Math.Max(0, Life.Value - 1), notify);

    private static void SaveLife(int lives, bool notify)
    {
        Life.Value = lives;
        if (notify) GlobalEvent.DispatchEvent(GameEventEnum.LifeChange);
    }
}

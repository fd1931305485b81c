namespace Game;

/// <summary>The lives that the player has for levels.</summary>
public static class Lives
{
    /// <summary>Seconds until a life has come back.</summary>
    public const int LIFE_COOL_TIME = 1800;

    // Names under which the countdowns are kept
    public const string TIME_LIFE_NAME = "TimeLife";
    public const string UNLIMITE_LIFE_NAME = "UnlimiteLifeTime";

    private const int LivesAtFirst = 5;

    public static readonly Saved<int> Life = new("UserData", "Life", LivesAtFirst);

    /// <summary>Lives without end are running.</summary>
    public static bool isLifeUnlimite;

    /// <summary>Runs while the player has lives without end; null when that never was.</summary>
    public static CountDown? lifeUnlimiteCountDown { get; private set; }

    /// <summary>Brings back one life after another.</summary>
    public static CountDown? lifeTimeCountDown { get; private set; }

    static Lives() => Statics.OnReset(static () =>
    {
        isLifeUnlimite = false;
        lifeUnlimiteCountDown = lifeTimeCountDown = null;
    });

    public static int MAX_LIFE => ActivitiesTownPass.IsTownPassVip() ? 8 : 5;

    /// <summary>Gives the lives that have come back since the last call. Whoever shows or uses lives calls it first.</summary>
    public static void RefreshLifeCount()
    {
        var countDowns = CountDownTimerManager.Instance;
        lifeUnlimiteCountDown = countDowns.GetCountDownTimer(UNLIMITE_LIFE_NAME);
        isLifeUnlimite = lifeUnlimiteCountDown is not null && !lifeUnlimiteCountDown.IsTimeUp();

        if (countDowns.GetCountDownTimer(TIME_LIFE_NAME) is null)
            countDowns.AddCountDownTimer(TIME_LIFE_NAME, LIFE_COOL_TIME);
        var next = lifeTimeCountDown = countDowns.GetCountDownTimer(TIME_LIFE_NAME)!;

        // A clock that was ahead and has been set right would else keep the next life back until it gets there again.
        if (next.StartTime > TimeServices.Instance.GetTimeStampSeconds()) next.RestarCurrentTime(clearTime: true);
        var periods = next.GetCoolDownCount();
        if (periods <= 0) return;
        AddLife(Math.Min(periods, MAX_LIFE - Life.Value), notify: false);
        next.RestarCurrentTime(clearTime: Life.Value == MAX_LIFE);
        // Last, for whoever hears of it calls this again.
        GlobalEvent.DispatchEvent(GameEventEnum.LifeChange);
    }

    /// <summary>Adds lives, but never beyond what the player can hold now.</summary>
    public static void AddLife(int delta, bool notify) => SaveLife(Math.Min(MAX_LIFE, Life.Value + delta), notify);

    public static void ReduceLife(bool notify) => SaveLife(Math.Max(0, Life.Value - 1), notify);

    private static void SaveLife(int lives, bool notify)
    {
        Life.Value = lives;
        if (notify) GlobalEvent.DispatchEvent(GameEventEnum.LifeChange);
    }
}

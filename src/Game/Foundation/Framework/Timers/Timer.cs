namespace Game;

/// <summary>Calls back after a time, which stands still with the game unless it is real. A change of scene drops all timers.</summary>
public static class Timer
{
    /// <summary>The count of a timer that goes on until it is destroyed.</summary>
    public const int Forever = -1;

    private static readonly List<TimerEvent> Timers = [];

    static Timer() => Statics.OnReset(static () =>
    {
        Timers.Clear();
        Test = null;
    });

    /// <summary>A timer whose every frame and call is told in the log, to find out why it is late.</summary>
    public static TimerEvent? Test { get; set; }

    public static void Init() => ApplicationManager.OnApplicationUpdate += Update;

    public static TimerEvent DelayCallBack(float delayTime, TimerCallBack callBack, params object?[] objs) =>
        AddTimer(delayTime, false, 1, null, callBack, objs);

    /// <summary>Calls back again and again, at most once a frame.</summary>
    public static TimerEvent CallBackOfIntervalTimer(float spaceTime, TimerCallBack callBack, params object?[] objs) =>
        AddTimer(spaceTime, false, Forever, null, callBack, objs);

    public static TimerEvent CallBackOfIntervalTimer(float spaceTime, int callBackCount, TimerCallBack callBack, params object?[] objs) =>
        AddTimer(spaceTime, false, callBackCount, null, callBack, objs);

    /// <param name="isIgnoreTimeScale">The time is real.</param>
    /// <param name="callBackCount">How often, but at least once; or <see cref="Forever"/>.</param>
    public static TimerEvent AddTimer(float spaceTime, bool isIgnoreTimeScale, int callBackCount, string? timerName, TimerCallBack? callBack, params object?[] objs)
    {
        var timer = new TimerEvent(spaceTime, isIgnoreTimeScale, callBackCount, timerName, callBack, objs);
        Timers.Add(timer);
        return timer;
    }

    /// <summary>The first pending timer of that name, or null.</summary>
    public static TimerEvent? GetTimer(string timerName) => Timers.Find(timer => timer.IsPending && timer.TimerName == timerName);

    public static bool GetIsExistTimer(string timerName) => GetTimer(timerName) is not null;

    /// <summary>Lets the time until its next call begin anew.</summary>
    public static void ResetTimer(TimerEvent timer) => timer.Restart();

    public static void DestroyTimer(string timerName, bool isCallBack = false)
    {
        if (GetTimer(timerName) is { } timer) DestroyTimer(timer, isCallBack);
        else EngineLog.Error("Timer DestroyTimer error: dont exist timer " + timerName);
    }

    public static void DestroyTimer(TimerEvent timer, bool isCallBack = false)
    {
        if (!timer.IsPending)
        {
            EngineLog.Error("Timer DestroyTimer error: dont exist timer " + timer);
            return;
        }
        timer.Cancel();
        if (isCallBack) timer.Call();
    }

    public static void DestroyAllTimer(bool isCallBack = false)
    {
        // What the callbacks start belongs to the time after.
        var count = Timers.Count;
        for (var i = 0; i < count; i++)
            if (Timers[i].IsPending) DestroyTimer(Timers[i], isCallBack);
    }

    // Callbacks may start and destroy timers, so the list grows only at its end and closes its gaps afterwards.
    private static void Update()
    {
        if (Test is not null) EngineLog.Info($"Test {Test} {Test.CurrentTimer} {Test.IsPending} isDone {Test.IsDue}");
        for (var i = 0; i < Timers.Count; i++)
            if (Timers[i].IsDue) Timers[i].Fire();
        Timers.RemoveAll(static timer => !timer.IsPending);
    }
}

namespace Game;

/// <summary>Calls back after a time, which stands still with the game. A change of scene drops all timers.</summary>
public static class Timer
{
    private static readonly List<TimerEvent> Timers = [];

    static Timer() => Statics.OnReset(Timers.Clear);

    public static void Init() => ApplicationManager.OnApplicationUpdate += Update;

    public static TimerEvent DelayCallBack(float delayTime, TimerCallBack callBack, params object?[] objs) =>
        Add(new TimerEvent(delayTime, callBack, objs));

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

    private static TimerEvent Add(TimerEvent timer)
    {
        Timers.Add(timer);
        return timer;
    }

    // Callbacks may start and destroy timers, so the list grows only at its end and closes its gaps afterwards.
    private static void Update()
    {
        for (var i = 0; i < Timers.Count; i++)
            if (Timers[i].IsDue) Timers[i].Fire();
        Timers.RemoveAll(static timer => !timer.IsPending);
    }
}

namespace Game;

/// <summary>A call that <see cref="Timer"/> will make, once or again and again.</summary>
public sealed class TimerEvent
{
    private readonly float space;
    private readonly bool isIgnoreTimeScale;
    private readonly string? name;
    private readonly TimerCallBack? callBack;
    private readonly object?[] args;
    private int callsLeft;
    private double startedAt;
    private long startedIn;

    internal TimerEvent(float space, bool isIgnoreTimeScale, int count, string? name, TimerCallBack? callBack, object?[] args)
    {
        (this.space, this.isIgnoreTimeScale, callsLeft, this.name, this.callBack, this.args) = (space, isIgnoreTimeScale, count, name, callBack, args);
        Restart();
    }

    public string TimerName => name ?? $"{GetHashCode()}";

    public bool IsPending { get; private set; } = true;

    /// <summary>Seconds since its start or last call.</summary>
    internal float CurrentTimer => (float)(Now - startedAt);

    // Sums of frames miss a round time by a hair. Without the look at the frame, a timer without delay that starts another would never end.
    internal bool IsDue => IsPending && startedIn < Clock.FrameCount && Now - startedAt >= space - 1e-4;

    private double Now => isIgnoreTimeScale ? Clock.RealNow : Clock.Now;

    public override string ToString() => TimerName;

    internal void Restart() => (startedAt, startedIn) = (Now, Clock.FrameCount);

    internal void Cancel() => IsPending = false;

    // Through its last call a timer is still pending, so that each call may destroy it.
    internal void Fire()
    {
        Restart();
        Call();
        if (callsLeft >= 0 && --callsLeft <= 0) Cancel();
    }

    internal void Call()
    {
        if (Timer.Test == this) EngineLog.Info($"CallBackTimer {callBack is null}");
        try
        {
            callBack?.Invoke(args);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, "A timer");
        }
    }
}

namespace Game;

/// <summary>A call that <see cref="Timer"/> will make.</summary>
public sealed class TimerEvent
{
    private readonly float space;
    private readonly TimerCallBack callBack;
    private readonly object?[] args;
    private readonly double startedAt = Clock.Now;
    private readonly long startedIn = Clock.FrameCount;

    internal TimerEvent(float space, TimerCallBack callBack, object?[] args) => (this.space, this.callBack, this.args) = (space, callBack, args);

    public bool IsPending { get; private set; } = true;

    // Sums of frames miss a round time by a hair. Without the look at the frame, a timer without delay that starts another would never end.
    internal bool IsDue => IsPending && startedIn < Clock.FrameCount && Clock.Now - startedAt >= space - 1e-4;

    internal void Cancel() => IsPending = false;

    internal void Fire()
    {
        IsPending = false;
        Call();
    }

    internal void Call()
    {
        try
        {
            callBack(args);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, "A timer");
        }
    }
}

namespace Game;

/// <summary>A call that <see cref="Timer"/> will make, once or again and again.</summary>
public sealed class TimerEvent
{
    private readonly float space;
    private readonly bool repeats;
    private readonly TimerCallBack callBack;
    private readonly object?[] args;
    private double startedAt;
    private long startedIn;

    internal TimerEvent(float space, bool repeats, TimerCallBack callBack, object?[] args)
    {
        (this.space, this.repeats, this.callBack, this.args) = (space, repeats, callBack, args);
        Restart();
    }

    public bool IsPending { get; private set; } = true;

    // Sums of frames miss a round time by a hair. Without the look at the frame, a timer without delay that starts another would never end.
    internal bool IsDue => IsPending && startedIn < Clock.FrameCount && Clock.Now - startedAt >= space - 1e-4;

    internal void Cancel() => IsPending = false;

    internal void Fire()
    {
        if (repeats) Restart();
        else IsPending = false;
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

    private void Restart() => (startedAt, startedIn) = (Clock.Now, Clock.FrameCount);
}

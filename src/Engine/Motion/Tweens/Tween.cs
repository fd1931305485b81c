namespace Engine;

/// <summary>A change of some value over time. It begins with the next step of the game, from whatever the value is then.</summary>
public abstract class Tween
{
    public const int Endless = -1;

    private Action? stepped;
    private Action? completed;
    private Ease ease = Easing.Default;
    private float delay;
    private int passes = 1;
    private double clock;
    private double place = -1;
    private bool hasBegun;
    private bool startedLate;

    private protected Tween(object? target, float seconds)
    {
        Target = target is RectTransform rect ? rect.Object : target;
        Duration = Math.Max(0, seconds);
        Start();
    }

    /// <summary>What this tween changes; it ends with it.</summary>
    internal object? Target { get; }

    internal Tween? NextOfTarget { get; set; }
    internal bool IsListed { get; set; }

    /// <summary>Set on the tweens of a sequence: it moves them, not the clock.</summary>
    internal Sequence? Sequence { get; private set; }

    /// <summary>Seconds of one pass, without the delay.</summary>
    public float Duration { get; private protected set; }

    /// <summary>At its end, or killed.</summary>
    public bool IsDone { get; private set; }

    public bool IsPaused { get; private set; }

    internal bool IsUnscaled { get; private set; }
    internal double Length => delay + (passes == Endless ? double.PositiveInfinity : PassLength * passes);
    private protected bool GoesBack { get; private set; }

    // A pass without length would repeat for ever within one step.
    private protected double PassLength => Duration == 0 && passes != 1 ? Clock.Interval : Duration;
    private protected int LastPass => passes == Endless ? int.MaxValue : passes - 1;

    public Tween Ease(Ease curve)
    {
        ease = curve;
        return this;
    }

    public Tween Delay(float seconds)
    {
        delay = Math.Max(0, seconds);
        return this;
    }

    /// <summary>Repeats from the start.</summary>
    public Tween Loops(int times = Endless)
    {
        passes = times;
        return this;
    }

    /// <summary>Repeats, every second time backwards. There and back are two times.</summary>
    public Tween BackAndForth(int times = Endless)
    {
        GoesBack = true;
        return Loops(times);
    }

    /// <summary>Follows real time, whatever <see cref="Clock.Scale"/> is.</summary>
    public Tween Unscaled()
    {
        IsUnscaled = true;
        return this;
    }

    /// <summary>After each step that changed the value.</summary>
    public Tween OnStep(Action action)
    {
        stepped += action;
        return this;
    }

    /// <summary>Once at the end, never inside the call that started the tween. A killed tween doesn't call it.</summary>
    public Tween OnComplete(Action action)
    {
        completed += action;
        return this;
    }

    public void Pause() => IsPaused = true;
    public void Resume() => IsPaused = false;

    /// <summary>Goes again from the very beginning, also when it was paused, done or killed.</summary>
    public void Restart()
    {
        Rewind();
        IsPaused = false;
        Start();
    }

    /// <summary>Ends the tween where it is.</summary>
    public void Kill()
    {
        if (IsDone) return;
        End();
        Sequence?.PartKilled();
    }

    /// <summary>Ends all tweens of a target where they are. Colours belong to their component, all else to the object.</summary>
    public static void Kill(object target) => RunningTweens.Kill(target);

    /// <summary>Ends every tween where it is.</summary>
    public static void KillAll() => RunningTweens.KillAll();

    internal static void StepAll() => RunningTweens.Step();

    internal void Step(float seconds)
    {
        clock += startedLate ? seconds * 2 : seconds;
        startedLate = false;
        GoTo(clock);
    }

    /// <summary>Takes the value to where it belongs at a time since the beginning, delay included.</summary>
    internal void GoTo(double time)
    {
        var length = Length;
        time = time + Clock.Tolerance >= length ? length : Math.Max(0, time);
        if (IsDone || time == place || (time + Clock.Tolerance < delay && place < delay)) return;
        var before = place;
        place = time;
        try
        {
            Begin();
            Play(Math.Max(0, time - delay));
            stepped?.Invoke();
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, Target);
        }
        // A callback may have killed or restarted this tween.
        if (IsDone || place != time || time < length || before >= length) return;
        if (Sequence is null) End();
        Call(completed);
    }

    /// <summary>Back to the value from before the beginning.</summary>
    internal virtual void Rewind()
    {
        place = -1;
        if (hasBegun && !IsTargetGone) Show(0);
    }

    internal void JoinSequence(Sequence sequence)
    {
        if (Sequence is not null) throw new InvalidOperationException("This tween is already part of a sequence");
        Sequence = sequence;
    }

    internal bool IsTargetGone => Target is SceneObject { IsDestroyed: true } or Component { IsDestroyed: true };

    internal virtual void Start()
    {
        IsDone = !RunningTweens.Add(this);
        clock = 0;
        // One that comes after the tweens of this step makes up for it, so that it always ends before a wait of the same length.
        startedLate = RunningTweens.HaveStepped;
    }

    internal virtual void End()
    {
        IsDone = true;
        RunningTweens.Forget(this);
    }

    private protected abstract void ReadStart();

    /// <summary>Sets the value; 0 is the start and 1 the end, and some eases swing beyond.</summary>
    private protected abstract void Show(float progress);

    private protected virtual void Play(double time)
    {
        var pass = PassAt(time);
        var part = PassLength == 0 ? 1 : (float)(time / PassLength - pass);
        Show(Easing.At(ease, GoesBack && pass % 2 == 1 ? 1 - part : part));
    }

    private protected int PassAt(double time) => PassLength == 0 ? 0 : (int)Math.Min(time / PassLength, LastPass);

    private protected void Call(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, Target);
        }
    }

    private void Begin()
    {
        if (hasBegun) return;
        hasBegun = true;
        ReadStart();
    }
}

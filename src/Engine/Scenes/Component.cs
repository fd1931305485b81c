namespace Engine;

/// <summary>A piece of behaviour on a scene object. Override only the steps you need: the others cost nothing.</summary>
public abstract class Component
{
    private bool enabled = true;

    internal ComponentSteps Steps { get; }
    internal bool WasCreated { get; set; }
    internal bool WasStarted { get; set; }
    internal bool IsRunning { get; set; }
    internal int FrameSlot { get; set; } = -1;
    internal int LateSlot { get; set; } = -1;
    internal int FixedSlot { get; set; } = -1;
    internal List<Routine>? Routines { get; set; }

    protected Component() => Steps = ComponentSteps.Of(GetType());

    /// <summary>The object that carries this component. Set before any step runs.</summary>
    public SceneObject Object { get; internal set; } = null!;

    public bool IsDestroyed { get; internal set; }

    /// <summary>Off: no per-frame steps and no drawing, although the object stays shown.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Object is { IsActive: true } && WasCreated) Loop.SetRunning(this, value);
        }
    }

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Starts a routine that ends with this component. Its first step runs before this call returns.</summary>
    public Routine Run(Steps steps) => Routine.Start(this, steps);

    /// <summary>Ends every routine of this component, also the one that calls it.</summary>
    public void StopRoutines()
    {
        if (Routines is null) return;
        // Each takes itself off the list, and may stop others on its way out.
        for (var i = Routines.Count - 1; i >= 0; i--)
            if (i < Routines.Count) Routines[i].Stop();
    }

    /// <summary>Once, at once, when the object is first shown.</summary>
    protected internal virtual void Created() { }

    /// <summary>Once, before the first frame, after every object made in the same step was created.</summary>
    protected internal virtual void Started() { }

    /// <summary>Each time the object is shown or the component is switched on.</summary>
    protected internal virtual void Shown() { }

    protected internal virtual void Hidden() { }

    /// <summary>Every game step of 1/60 second.</summary>
    protected internal virtual void Frame() { }

    /// <summary>Every game step, after all <see cref="Frame"/>s, routines and tweens.</summary>
    protected internal virtual void LateFrame() { }

    /// <summary>Every 0.02 seconds of game time.</summary>
    protected internal virtual void FixedFrame() { }

    protected internal virtual void Destroyed() { }

    /// <summary>The window was minimised (true) or restored (false).</summary>
    protected internal virtual void AppPaused(bool paused) { }

    /// <summary>The window has got the keyboard (true), or another one has it now (false).</summary>
    protected internal virtual void AppFocused(bool focused) { }

    protected internal virtual void AppQuit() { }
}

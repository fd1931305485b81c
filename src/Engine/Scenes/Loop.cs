namespace Engine;

/// <summary>Runs everything that lives in the scenes, one step of 1/60 second at a time, always in the same order.</summary>
public static class Loop
{
    private const float FixedInterval = 0.02f;

    private static readonly List<Component?> Frames = [];
    private static readonly List<Component?> LateFrames = [];
    private static readonly List<Component?> FixedFrames = [];
    private static readonly List<Component> ToStart = [];
    private static readonly List<Component> Starting = [];
    private static readonly List<(SceneObject Object, double At)> ToDestroy = [];
    private static readonly List<Action> Closing = [];
    private static float fixedTime;

    static Loop()
    {
        // The scenes are emptied first, since what they destroy still leaves the lists here.
        _ = Scenes.Persistent;
        Statics.OnReset(static () =>
        {
            Frames.Clear();
            LateFrames.Clear();
            FixedFrames.Clear();
            ToStart.Clear();
            ToDestroy.Clear();
            Closing.Clear();
            fixedTime = 0;
        });
    }

    public static void Step()
    {
        Clock.Advance();
        Scenes.Step();
        Pointers.Step();
        StartNew();
        for (fixedTime += Clock.Delta; fixedTime >= FixedInterval; fixedTime -= FixedInterval)
            Call(FixedFrames, static c => c.FixedFrame());
        Call(Frames, static c => c.Frame());
        Routine.StepAll(endOfFrame: false);
        Tween.StepAll();
        Call(LateFrames, static c => c.LateFrame());
        Routine.StepAll(endOfFrame: true);
        DestroyMarked();
        Audio.Step(Clock.Delta, Clock.Interval);
        Close();
    }

    /// <summary>
    /// Does something once, as soon as everything of this step has happened. What happens between steps belongs to the next one.
    /// </summary>
    public static void AtEndOfStep(Action action) => Closing.Add(action);

    /// <summary>Does all that was asked to wait for the end of a step.</summary>
    internal static void Close()
    {
        var count = Closing.Count;
        for (var i = 0; i < count; i++)
        {
            try
            {
                Closing[i]();
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
        // Whatever asked again meanwhile waits for the next end.
        Closing.RemoveRange(0, count);
    }

    internal static void SetRunning(Component component, bool running)
    {
        if (component.IsRunning == running) return;
        component.IsRunning = running;
        var steps = component.Steps;
        if (running)
        {
            if (steps.HasFrame) component.FrameSlot = Register(Frames, component);
            if (steps.HasLateFrame) component.LateSlot = Register(LateFrames, component);
            if (steps.HasFixedFrame) component.FixedSlot = Register(FixedFrames, component);
            if (steps.HasStarted && !component.WasStarted) ToStart.Add(component);
            component.Shown();
            return;
        }
        if (component.FrameSlot >= 0) Frames[component.FrameSlot] = null;
        if (component.LateSlot >= 0) LateFrames[component.LateSlot] = null;
        if (component.FixedSlot >= 0) FixedFrames[component.FixedSlot] = null;
        component.FrameSlot = component.LateSlot = component.FixedSlot = -1;
        component.Hidden();
    }

    internal static void DestroyLater(SceneObject obj, float delay) => ToDestroy.Add((obj, Clock.Now + delay));

    /// <summary>Tells every shown component, for example that the window was minimised.</summary>
    internal static void Broadcast(Action<Component> message)
    {
        List<Component> all = [];
        foreach (var scene in Scenes.All) scene.Root.CollectInChildren(all);
        foreach (var component in all) Guard(component, message);
    }

    private static int Register(List<Component?> list, Component component)
    {
        list.Add(component);
        return list.Count - 1;
    }

    // A first update may make objects whose own first update belongs to the same step.
    private static void StartNew()
    {
        while (ToStart.Count > 0)
        {
            Starting.AddRange(ToStart);
            ToStart.Clear();
            foreach (var component in Starting)
            {
                if (component.WasStarted || !component.IsRunning) continue;
                component.WasStarted = true;
                Guard(component, static c => c.Started());
            }
            Starting.Clear();
        }
    }

    // Components that appear during the pass wait for the next step; those that vanish leave a gap, closed afterwards.
    private static void Call(List<Component?> list, Action<Component> step)
    {
        var count = list.Count;
        var gaps = false;
        for (var i = 0; i < count && i < list.Count; i++)
        {
            if (list[i] is { } component) Guard(component, step);
            else gaps = true;
        }
        if (gaps) CloseGaps(list);
    }

    private static void CloseGaps(List<Component?> list)
    {
        var to = 0;
        for (var from = 0; from < list.Count; from++)
        {
            if (list[from] is not { } component) continue;
            if (list == Frames) component.FrameSlot = to;
            else if (list == LateFrames) component.LateSlot = to;
            else component.FixedSlot = to;
            list[to++] = component;
        }
        list.RemoveRange(to, list.Count - to);
    }

    // One faulty component must not stop the others.
    private static void Guard(Component component, Action<Component> step)
    {
        try
        {
            step(component);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, component.Object);
        }
    }

    private static void DestroyMarked()
    {
        for (var i = 0; i < ToDestroy.Count; i++)
        {
            if (ToDestroy[i].At > Clock.Now + Clock.Tolerance) continue;
            ToDestroy[i].Object.DestroyNow();
            ToDestroy.RemoveAt(i--);
        }
    }
}

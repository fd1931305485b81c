/*
 * Runs steps that pause by yielding a Wait, and takes them up again when that wait is over. Start
 * runs the code to its first pause at once; after that StepAll asks each running routine whether
 * it is due and advances it. Nested steps lie on a stack, and only the top one moves. IsDone ends
 * everything: the owner's list is cleared of the routine directly, the shared list at the end of
 * StepAll.
 */
namespace Engine;

/// <summary>A running routine: code that reads top to bottom as a story, with pauses in it.</summary>
public sealed class Routine
{
    private static readonly List<Routine> Running = [];

    private readonly Stack<Steps> stack = new();
    private readonly Component owner;
    private Wait wait;
    /// <summary>
    /// Measured on Clock.Now or Clock.RealNow, depending on the kind of wait.
    /// </summary>
    private double resumeAt;
    private long yieldedAt;
    private bool isStepping;

    static Routine() => Statics.OnReset(static () => Running.Clear());

    private Routine(Component owner, Steps steps)
    {
        this.owner = owner;
        stack.Push(steps);
    }

    public bool IsDone { get; private set; }

    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        owner.Routines?.Remove(this);
        // The innermost steps may be the very caller, whose enumerator can't be disposed while it runs.
        if (!isStepping) DisposeSteps();
    }

    internal static Routine Start(Component owner, Steps steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.IsDestroyed)
        {
            routine.IsDone = true;
            return routine;
        }
        (owner.Routines ??= []).Add(routine);
        // The routine is already in the owner's list here, so its first steps can be stopped
        // through it. One that finishes now never enters Running.
        routine.Advance();
        if (!routine.IsDone) Running.Add(routine);
        return routine;
    }

    internal static void StepAll(bool endOfFrame)
    {
        // Routines started during this pass are added behind count and wait for the next one.
        // Finished ones stay until the loop is over, so that no index shifts.
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = Running[i];
            if (!routine.IsDone && routine.IsDue(endOfFrame)) routine.Advance();
        }
        Running.RemoveAll(static routine => routine.IsDone);
    }

    private bool IsDue(bool endOfFrame)
    {
        if (wait.What == Wait.Kind.EndOfFrame) return endOfFrame;
        // A routine moves on in a later frame than it paused in, even after a wait of 0 seconds.
        // Only a wait for the end of the frame can be over in the same one.
        if (endOfFrame || yieldedAt == Clock.FrameCount) return false;
        return wait.What switch
        {
            Wait.Kind.Seconds => Clock.Now + Clock.Tolerance >= resumeAt,
            Wait.Kind.RealSeconds => Clock.RealNow + Clock.Tolerance >= resumeAt,
            Wait.Kind.Until => ((Func<bool>)wait.Target!)(),
            Wait.Kind.Routine => ((Routine)wait.Target!).IsDone,
            Wait.Kind.Tween => ((Tween)wait.Target!).IsDone,
            _ => true,
        };
    }

    private void Advance()
    {
        isStepping = true;
        try
        {
            while (!IsDone && !MoveOn()) { }
        }
        catch (Exception error)
        {
            // An error ends this routine alone; the others go on.
            IsDone = true;
            EngineLog.Exception(error, owner.Object);
        }
        isStepping = false;
        if (!IsDone) return;
        DisposeSteps();
        owner.Routines?.Remove(this);
    }

    // True when the routine pauses; false when a nested one was entered or left and the story goes on at once.
    private bool MoveOn()
    {
        if (!stack.Peek().MoveNext())
        {
            // The outer steps go on at once, without losing a frame. When the last ones are over,
            // so is the routine.
            stack.Pop().Dispose();
            IsDone = stack.Count == 0;
            return IsDone;
        }
        // The steps may have stopped their own routine, and then what they yielded no longer
        // counts.
        if (IsDone) return true;
        wait = stack.Peek().Current;
        if (wait is { What: Wait.Kind.Routine, Target: Steps nested })
        {
            stack.Push(nested);
            return false;
        }
        yieldedAt = Clock.FrameCount;
        if (wait.What == Wait.Kind.Seconds) resumeAt = Clock.Now + wait.Time;
        if (wait.What == Wait.Kind.RealSeconds) resumeAt = Clock.RealNow + wait.Time;
        return true;
    }

    /// <summary>
    /// Innermost first, so nested steps clean up before those that entered them.
    /// </summary>
    private void DisposeSteps()
    {
        while (stack.TryPop(out var steps)) steps.Dispose();
    }
}

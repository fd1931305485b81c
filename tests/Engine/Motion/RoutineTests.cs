/*
 * Checks when routines run, wait, stop and are let go. A host component on its own object starts
 * them, and their steps write into a shared story while the test moves the clock in exact amounts.
 * Since each test gets a new instance, host and story begin fresh.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class RoutineTests : EngineTest
{
    private sealed class Host : Component;

    private readonly List<string> story = [];
    private readonly Host host = new();

    public RoutineTests() => new SceneObject("host").Add(host);

    [Fact]
    public void TheFirstStepRunsInsideTheStartCallAndWaitsKeepGameTime()
    {
        host.Run(Steps());
        Assert.Equal(["begin"], story);
        // Stops one step short of 0.1, so the next single step must be the one that ends the wait.
        Run(0.1f - Clock.Interval);
        Assert.Equal(["begin"], story);
        Loop.Step();
        Assert.Equal(["begin", "after 0.1"], story);
        Loop.Step();
        // Inner ends without waiting, so the outer routine goes on within the same step and costs
        // no extra frame.
        Assert.Equal(["begin", "after 0.1", "next frame", "inner", "outer"], story);

        IEnumerator<Wait> Steps()
        {
            story.Add("begin");
            yield return 0.1f;
            story.Add("after 0.1");
            yield return Wait.Frame;
            story.Add("next frame");
            yield return Wait.For(Inner());
            story.Add("outer");
        }

        IEnumerator<Wait> Inner()
        {
            story.Add("inner");
            yield break;
        }
    }

    [Fact]
    public void StoppingAllAlsoEndsTheRoutineThatAsks()
    {
        host.Run(Forever());
        host.Run(Stopper());
        Run(1);
        Assert.Equal(["forever"], story);

        IEnumerator<Wait> Forever()
        {
            story.Add("forever");
            yield return 0.5f;
            story.Add("never");
        }

        IEnumerator<Wait> Stopper()
        {
            yield return 0.2f;
            // Stops the running routine as well, but only takes hold at its next yield. Neither
            // "never" may appear, though the clock runs past both waits.
            host.StopRoutines();
            yield return Wait.Frame;
            story.Add("never");
        }
    }

    [Fact]
    public void WhatIsStoppedIsForgotten()
    {
        var stopped = StopOne();
        Loop.Step();
        GC.Collect();
        Assert.False(stopped.IsAlive);
        Assert.False(host.IsDestroyed);

        // Kept out of line so that no local in the test's own frame still holds the routine when
        // the collector runs.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference StopOne()
        {
            var routine = host.Run(Forever());
            routine.Stop();
            return new WeakReference(routine);
        }

        static IEnumerator<Wait> Forever()
        {
            while (true) yield return Wait.Frame;
        }
    }

    [Fact]
    public void HidingLetsARoutineGoOnAndDestroyingEndsIt()
    {
        host.Run(Counting());
        host.Object.SetActive(false);
        Run(0.5f);
        // Five ticks in half a second also show that a chain of waits loses no steps between one
        // and the next.
        Assert.Equal(5, story.Count);
        host.Object.DestroyNow();
        Run(0.5f);
        Assert.Equal(5, story.Count);

        IEnumerator<Wait> Counting()
        {
            while (true)
            {
                yield return 0.1f;
                story.Add("tick");
            }
        }
    }
}

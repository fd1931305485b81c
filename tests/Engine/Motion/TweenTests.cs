/*
 * Covers tweens: moving, turning, scaling, fading, counting, paths, shakes and pops. A test starts
 * tweens on the shared `piece`, lets simulated time pass with `Run`, and compares the object with
 * the place that the elapsed share of the duration predicts. Linear easing is chosen where a
 * halfway value has to be exact. Callbacks write into `story`, so its content shows which of them
 * ran, and in what order.
 */
namespace Engine.Tests;

public sealed class TweenTests : EngineTest
{
    private sealed class Host : Component;

    private readonly SceneObject piece;
    private readonly List<string> story = [];

    public TweenTests() => piece = new SceneObject("piece");

    [Fact]
    public void ATweenStartsFromWhereTheObjectIsAfterTheDelay()
    {
        piece.MoveLocalTo(new Vector2(10, 0), 0.5f).Ease(Ease.Linear).Delay(0.5f);
        Run(0.3f);
        piece.LocalPosition = new Vector2(0, 4);
        Run(0.2f);
        // Exactly 0.5 s have passed, so only the delay is over and Y is still the 4 set during it.
        // From here the tween runs from (0, 4), and 0.25 s of its 0.5 s bring X to 5.
        Assert.Equal(4, piece.LocalPosition.Y, 0.001f);
        Run(0.25f);
        Assert.Equal(5, piece.LocalPosition.X, 0.001f);
        Run(0.25f);
        Assert.Equal(new Vector2(10, 0), piece.LocalPosition);
    }

    [Fact]
    public void ItIsOverBeforeAWaitOfTheSameLengthWhereverItWasStarted()
    {
        List<bool> ended = [];
        var host = piece.Add<Host>();
        // The routine runs twice, once started here and once from inside a tween's completion
        // callback. Each run notes two results, one tween begun after a frame wait and one after
        // an end-of-frame wait, which makes the four values.
        host.Run(FromRoutine());
        piece.MoveXTo(0, 0).OnComplete(() => host.Run(FromRoutine()));
        Run(0.5f);
        Assert.Equal([true, true, true, true], ended);

        IEnumerator<Wait> FromRoutine()
        {
            yield return Wait.Frame;
            var tween = piece.TurnTo(90, 0.1f);
            yield return 0.1f;
            ended.Add(tween.IsDone);
            yield return Wait.EndOfFrame;
            tween = piece.TurnTo(0, 0.1f);
            yield return 0.1f;
            ended.Add(tween.IsDone);
        }
    }

    [Fact]
    public void EvenNoTimeAtAllCompletesLaterAndOnce()
    {
        piece.ScaleTo(2, 0).OnComplete(() => story.Add("done"));
        // A duration of zero still waits for a later step: neither the callback nor the new scale
        // may show up inside the call that starts the tween.
        Assert.Empty(story);
        Assert.Equal(Vector2.One, piece.LocalScale);
        Run(0.1f);
        Assert.Equal(["done"], story);
        Assert.Equal(new Vector2(2), piece.LocalScale);
    }

    [Fact]
    public void AKilledTweenStopsWhereItIsAndLetsWaitersGoOn()
    {
        var host = new SceneObject("host").Add<Host>();
        var move = piece.MoveTo(new Vector2(10, 0), 1).Ease(Ease.Linear).OnComplete(() => story.Add("never"));
        var colour = piece.Add<SpriteRenderer>().FadeTo(0, 1);
        host.Run(Waiting());
        Run(0.5f);
        Tween.Kill(piece);
        Run(1);
        // The kill comes after 0.5 s of a linear move of 1 s, so X stays at 5. The fade was
        // started on the renderer, not on the object, and is expected to reach its target 0 in
        // spite of the kill.
        Assert.Equal(5, piece.Position.X, 0.001f);
        Assert.Equal(["went on"], story);
        Assert.True(colour.IsDone);
        Assert.Equal(0, piece.Get<SpriteRenderer>()!.Alpha);

        IEnumerator<Wait> Waiting()
        {
            // Waiting for a killed tween has to end too, or a routine like this would hang
            // forever.
            yield return Wait.For(move);
            story.Add("went on");
        }
    }

    [Fact]
    public void HiddenObjectsMoveOnAndDestroyedOnesEndTheirTweensSilently()
    {
        var counter = piece.Add<Host>().CountTo(0, 100, 1, value => story.Add($"{value}")).OnComplete(() => story.Add("never"));
        var move = piece.AddRect().MoveTo(new Vector2(100, 0), 1).OnComplete(() => story.Add("never"));
        piece.SetActive(false);
        Run(0.1f);
        // The counter reports once a frame, and 0.1 s are six frames of 1/60 s. Neither hiding the
        // object nor destroying it adds an entry of its own.
        Assert.Equal(6, story.Count);
        piece.DestroyNow();
        Run(1);
        Assert.Equal(6, story.Count);
        Assert.True(counter.IsDone && move.IsDone);
        // A tween asked of a destroyed object is handed back already done, so callers need no null
        // check.
        Assert.True(piece.MoveTo(Vector2.One, 1).IsDone);
    }

    [Fact]
    public void CallbacksMayStartAndKillTweensAndFail()
    {
        ExpectTrouble();
        var other = new SceneObject("other");
        // The follow-up tween is started before the throw and must survive it, which is why X ends
        // at 2 and "second" is told.
        piece.MoveXTo(1, 0.1f).OnComplete(() =>
        {
            Tween.Kill(other);
            piece.MoveXTo(2, 0.1f).OnComplete(() => story.Add("second"));
            throw new InvalidOperationException("oops");
        });
        other.MoveXTo(5, 0.2f).OnComplete(() => story.Add("never"));
        other.MoveYTo(5, 0.2f).OnStep(() => throw new InvalidOperationException("oops")).OnComplete(() => story.Add("never"));
        Run(0.5f);
        Assert.Equal(["second"], story);
        Assert.Equal(2, piece.Position.X);
        // The kill at about 0.1 s catches this move of 0.2 s on its way, so X lies strictly
        // between its start and 5.
        Assert.InRange(other.Position.X, 1, 4);
        Assert.NotEmpty(TakeTrouble());
    }

    [Fact]
    public void LoopsRepeatAndBackAndForthReturns()
    {
        var again = new SceneObject("again");
        again.TurnTo(-360, 0.2f).Ease(Ease.Linear).Loops();
        piece.ScaleXTo(2, 0.1f).Ease(Ease.Linear).BackAndForth(2).OnComplete(() => story.Add("done"));
        Run(0.15f);
        // The first pass takes 0.1 s from 1 to 2, and half of the second leads back to 1.5. The 2
        // given to `BackAndForth` counts single passes, so the tween is over after 0.2 s.
        Assert.Equal(1.5f, piece.LocalScale.X, 0.001f);
        Run(0.1f);
        Assert.Equal(1, piece.LocalScale.X);
        Assert.Equal(["done"], story);
        // After 0.25 s one turn of 0.2 s is complete and a quarter of the next is done: -360 / 4 =
        // -90.
        Assert.Equal(-90, again.Turn, 0.1f);
    }

    [Fact]
    public void TimeScaleStretchesAllButUnscaledTweens()
    {
        Clock.Scale = 0.5f;
        piece.MoveXTo(10, 1).Ease(Ease.Linear);
        piece.MoveYTo(10, 1).Ease(Ease.Linear).Unscaled();
        // `Run` counts unscaled time. At scale 0.5 the X tween sees only 0.25 s and reaches 2.5,
        // while the unscaled one reaches 5.
        Run(0.5f);
        Assert.Equal(2.5f, piece.Position.X, 0.001f);
        Assert.Equal(5, piece.Position.Y, 0.001f);
    }

    [Theory]
    [InlineData(false, 0, 5, 5)]
    [InlineData(true, 0, 5, 5)]
    public void APathLeadsFromTheCurrentPlaceThroughItsPointsAtOnePace(bool smooth, float x, float y, float distanceToCorner)
    {
        piece.LocalPosition = new Vector2(-10, 5);
        // The way from (-10, 5) over (0, 5) to (10, 5) is 20 long, so a quarter of the time leaves
        // 5 to the middle point. The points lie on one line, where smoothing must not change the
        // pace.
        piece.MoveLocalAlong([new Vector2(x, y), new Vector2(10, 5)], 1, smooth).Ease(Ease.Linear);
        Run(0.25f);
        Assert.Equal(distanceToCorner, Vector2.Distance(piece.LocalPosition, new Vector2(x, y)), 0.05f);
        Run(0.25f);
        Assert.Equal(0, piece.LocalPosition.X, 0.05f);
        Run(0.5f);
        Assert.Equal(new Vector2(10, 5), piece.LocalPosition);
        // From (10, 5) the way is 10 up and 10 to the right; 20 at a speed of 10 takes 2 s.
        Assert.Equal(2, piece.MoveAlongAtSpeed([new Vector2(10, 15), new Vector2(20, 15)], 10).Duration, 0.001f);
    }

    /// <summary>
    /// At the middle of a quadratic curve the control point weighs 2 * 0.5 * 0.5 = 0.5, so its
    /// height of 4 lifts the arc to 2. Four steps give four points, since the start is omitted.
    /// </summary>
    [Fact]
    public void TheArcOfAThrowRisesHalfWayToItsControlPointAndLeavesOutItsStart() =>
        Assert.Equal([new(1, 1.5f), new(2, 2), new(3, 1.5f), new Vector2(4, 0)], Ways.Bezier(Vector2.Zero, new Vector2(2, 4), new Vector2(4, 0), 4));

    [Fact]
    public void AShakeStaysInItsStrengthAndEndsWhereItBegan()
    {
        piece.LocalPosition = new Vector2(3, 4);
        var furthest = 0f;
        piece.Shake(0.5f, 0.3f).OnStep(() => furthest = Math.Max(furthest, Vector2.Distance(piece.LocalPosition, new Vector2(3, 4))));
        Run(0.3f);
        // The lower bound makes sure that it shook at all; without it a shake that does nothing
        // would pass.
        Assert.InRange(furthest, 0.1f, 0.5f);
        Assert.Equal(new Vector2(3, 4), piece.LocalPosition);
    }

    [Fact]
    public void WhateverPopsUpHasItsOwnSizeInTheEndAlsoWhenItIsDisturbed()
    {
        piece.LocalScale = new Vector2(-2, 2);
        piece.PopFrom(0.1f, 0.2f);
        Assert.Equal(new Vector2(-0.2f, 0.2f), Size());
        Run(0.1f);
        // This pop begins while the first is still growing. It must take half of the true size 2,
        // not of the size reached so far, or repeated pops would shrink the object for good.
        piece.PopFrom(0.5f, 0.2f);
        Assert.Equal(new Vector2(-1, 1), Size());
        Run(0.3f);
        Assert.Equal(new Vector2(-2, 2), Size());
        piece.PopFrom(0.1f, 0.2f);
        Tween.Kill(piece);
        Assert.Equal(new Vector2(-2, 2), Size());

        piece.PopAway(0.2f);
        Run(0.15f);
        Assert.InRange(Size().Y, 0.5f, 1.9f);
        Run(0.1f);
        // Once shrunk away, the object is inactive but has its full size back, ready to be shown
        // again.
        Assert.Equal((false, new Vector2(-2, 2)), (piece.ActiveSelf, Size()));

        piece.PopFrom(0, 0.2f);
        piece.SetParent(new SceneObject("elsewhere"));
        Run(0.3f);
        Assert.Equal(2, Size().Y, 0.001f);

        // Measures the size in the world, mirroring included, so the checks also hold after the
        // change of parent.
        Vector2 Size() => piece.ToWorld(Vector2.One) - piece.Position;
    }

    [Fact]
    public void RunningTweensAllocateNothing()
    {
        piece.MoveTo(Vector2.One, 0.1f).BackAndForth();
        new Sequence().Append(new SceneObject("other").ScaleTo(2, 0.1f)).Interval(0.1f).Loops();
        // The first second lets one-time allocations happen before the measurement starts.
        Run(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(1);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void EveryEaseRunsFromStartToEndWithoutJumps()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, Easing.At(ease, 0));
            Assert.Equal(1, Easing.At(ease, 1));
            // Neighbouring samples lie 0.001 apart, so the limit of 0.05 allows steep curves but
            // no breaks.
            for (var i = 1; i <= 1000; i++)
                Assert.True(MathF.Abs(Easing.At(ease, i / 1000f) - Easing.At(ease, (i - 1) / 1000f)) < 0.05f, $"{ease} jumps at {i / 1000f}");
        }
    }
}

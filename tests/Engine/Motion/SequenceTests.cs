/*
 * Checks how a sequence places tweens, pauses and calls on one timeline and how it loops,
 * restarts, runs backwards and ends. Each test builds a sequence around one piece, runs the clock
 * to chosen moments and compares the piece and the recorded calls with the timeline.
 */
namespace Engine.Tests;

public sealed class SequenceTests : EngineTest
{
    private readonly SceneObject piece;
    private readonly List<string> story = [];

    public SequenceTests() => piece = new SceneObject("piece");

    [Fact]
    public void PartsFollowEachOtherOrRunTogether()
    {
        // The first scaling runs from 0 to 0.2 with the turn beside it until 0.1, the pause lasts
        // to 0.3, the call comes there and the second scaling ends at 0.5. Insert counts from the
        // start, so the move runs from 0.1 to 0.2.
        new Sequence()
            .Append(piece.ScaleTo(2, 0.2f).Ease(Ease.Linear))
            .Join(piece.TurnTo(90, 0.1f))
            .Interval(0.1f)
            .Append(() => story.Add("call"))
            .Append(piece.ScaleTo(1, 0.2f).Ease(Ease.Linear))
            .Insert(0.1f, piece.MoveXTo(1, 0.1f).Ease(Ease.Linear))
            .OnComplete(() => story.Add("done"));
        Run(0.15f);
        Assert.Equal(1.75f, piece.LocalScale.X, 0.001f);
        Assert.Equal(90, piece.Turn);
        Assert.Equal(0.5f, piece.Position.X, 0.001f);
        Run(0.1f);
        Assert.Empty(story);
        Run(0.15f);
        Assert.Equal(["call"], story);
        Assert.Equal(1.5f, piece.LocalScale.X, 0.001f);
        Run(0.1f);
        Assert.Equal(["call", "done"], story);
        Assert.Equal(1, piece.LocalScale.X);
    }

    [Fact]
    public void AnEndlessOneBeginsEachPassAsTheFirstAndCanPauseAndRestart()
    {
        var clock = new Sequence();
        for (var i = 1; i <= 4; i++) clock.Interval(0.1f).Append(piece.TurnTo(-90 * i, 0.1f).Ease(Ease.Linear));
        clock.Append(() => story.Add("round")).Loops();
        Run(0.8f + 0.15f);
        // A pass lasts 0.8, so this is 0.15 into the second: 0.1 of pause and half of the first
        // turn. It gives -45 only if the pass begins from 0 again and not from -360.
        Assert.Equal(-45, piece.Turn, 0.1f);
        Assert.Equal(["round"], story);
        clock.Pause();
        Run(1);
        Assert.Equal(-45, piece.Turn, 0.1f);
        clock.Restart();
        Run(0.05f);
        Assert.Equal(0, piece.Turn);
        Run(0.8f * 3);
        // The restart leaves the earlier "round" in the story, and 2.45 seconds after it three
        // more passes have ended.
        Assert.Equal(4, story.Count);
    }

    [Fact]
    public void ItServesAsATimerThatBeginsAnewFromItsOwnEnd()
    {
        // Declared before it is built because the callback restarts the same sequence it belongs
        // to.
        Sequence timer = null!;
        timer = new Sequence();
        timer.Interval(0.1f).OnComplete(() =>
        {
            story.Add("ring");
            if (story.Count < 3) timer.Restart();
        });
        Run(0.05f);
        timer.Restart();
        Run(0.06f);
        // 0.11 has passed since the beginning but only 0.06 since the restart, so the earlier
        // waiting may not count.
        Assert.Empty(story);
        Run(1);
        Assert.Equal(3, story.Count);
        Assert.True(timer.IsDone);
    }

    [Fact]
    public void BackwardsItPassesEveryPartAgain()
    {
        new Sequence()
            .Append(piece.MoveXTo(1, 0.1f).Ease(Ease.Linear))
            .Append(() => story.Add("middle"))
            .Append(piece.MoveXTo(5, 0.1f).Ease(Ease.Linear))
            .BackAndForth(2);
        Run(0.25f);
        // The way back began at 0.2, so half of the last move is undone: from 5 towards 1 gives 3.
        Assert.Equal(3, piece.Position.X, 0.001f);
        Run(0.15f);
        Assert.Equal(["middle", "middle"], story);
        Assert.Equal(0, piece.Position.X);
    }

    [Fact]
    public void KillingTheLastTweenEndsTheRest()
    {
        var other = new SceneObject("other");
        var sequence = new Sequence().Append(piece.MoveXTo(1, 0.2f)).Join(other.MoveXTo(1, 0.2f)).Append(() => story.Add("call"));
        sequence.OnComplete(() => story.Add("never"));
        Run(0.1f);
        Tween.Kill(piece);
        // The other object's tween still runs, so the sequence goes on. Once that is destroyed
        // too, the sequence ends without its remaining call and without reporting completion.
        Assert.False(sequence.IsDone);
        other.DestroyNow();
        Run(1);
        Assert.True(sequence.IsDone);
        Assert.Empty(story);
    }
}

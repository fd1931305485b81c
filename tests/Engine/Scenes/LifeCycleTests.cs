/*
 * Pins down the order in which components hear about their life. `Teller` writes each call with
 * its object's name into the shared `story`, and `Told` hands over and clears what has gathered
 * since it was last asked. `Loop.Step` advances one frame at a time, so each check covers exactly
 * the calls of one action or frame.
 */
namespace Engine.Tests;

public sealed class LifeCycleTests : EngineTest
{
    private sealed class Teller(List<string> story) : Component
    {
        protected override void Created() => story.Add($"{Object} created");
        protected override void Started() => story.Add($"{Object} started");
        protected override void Shown() => story.Add($"{Object} shown");
        protected override void Hidden() => story.Add($"{Object} hidden");
        protected override void Frame() => story.Add($"{Object} frame");
        protected override void Destroyed() => story.Add($"{Object} destroyed");
    }

    private readonly List<string> story = [];

    [Fact]
    public void ObjectsAreCreatedAtOnceAndStartedBeforeTheirFirstFrame()
    {
        var parent = new SceneObject("a");
        parent.Add(new Teller(story));
        new SceneObject("b", parent).Add(new Teller(story));
        Assert.Equal(["a created", "a shown", "b created", "b shown"], Told());

        Loop.Step();
        // Both are started before either has a frame, so a first frame can rely on its neighbours
        // having started.
        Assert.Equal(["a started", "b started", "a frame", "b frame"], Told());

        parent.SetActive(false);
        Loop.Step();
        Assert.Equal(["a hidden", "b hidden"], Told());

        parent.SetActive(true);
        Loop.Step();
        Assert.Equal(["a shown", "b shown", "a frame", "b frame"], Told());

        parent.Destroy();
        // Destruction waits for the next step, in which both still get their frame. Hiding then
        // goes from parent to child, destroying from child to parent.
        Assert.False(parent.IsDestroyed);
        Loop.Step();
        Assert.Equal(["a frame", "b frame", "a hidden", "b hidden", "b destroyed", "a destroyed"], Told());
    }

    [Fact]
    public void AHiddenChildIsNotCreatedUntilItIsShown()
    {
        var parent = new SceneObject("parent");
        parent.SetActive(false);
        new SceneObject("child", parent).Add(new Teller(story));
        Loop.Step();
        // Adding a component under a hidden parent tells it nothing, even over a whole frame;
        // creation is made up for at the moment of showing.
        Assert.Empty(Told());
        parent.SetActive(true);
        Assert.Equal(["child created", "child shown"], Told());
    }

    [Fact]
    public void AFaultInOneComponentLeavesTheOthersRunning()
    {
        new SceneObject("faulty").Add(new Faulty());
        new SceneObject("sound").Add(new Teller(story));
        ExpectTrouble();
        Loop.Step();
        Assert.Contains("sound frame", Told());
        Assert.Single(TakeTrouble());
    }

    private sealed class Faulty : Component
    {
        protected override void Frame() => throw new InvalidOperationException("broken");
    }

    private string[] Told()
    {
        var told = story.ToArray();
        story.Clear();
        return told;
    }
}

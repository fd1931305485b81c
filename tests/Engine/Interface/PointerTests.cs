/*
 * Checks how presses, moves and lifts of a finger become calls on the components under it. Each
 * test places touchable pictures, feeds input through Press, Move, Lift and Tap or queues raw
 * events on the Stage, and then compares what was told. The private components write their calls
 * into one shared story, in the order they arrive, and Told hands that story over and empties it,
 * so each comparison covers only what came since the last one.
 */
namespace Engine.Tests;

public sealed class PointerTests : InterfaceTest
{
    private sealed class Listener(List<string> story) : Component, IPointerDown, IPointerUp, IPointerClick, IPointerHover
    {
        public void PointerDown(Pointer pointer) => story.Add($"{Object} down");
        public void PointerUp(Pointer pointer) => story.Add($"{Object} up");
        public void PointerClick(Pointer pointer) => story.Add($"{Object} click");
        public void PointerExit(Pointer pointer) => story.Add($"{Object} exit");
    }

    private sealed class Dragged(List<string> story) : Component, IPointerDrag
    {
        public void DragBegin(Pointer pointer) => story.Add($"{Object} begin");
        public void Drag(Pointer pointer) => story.Add($"{Object} drag");
        public void DragEnd(Pointer pointer) => story.Add($"{Object} end");
    }

    /// <summary>
    /// Reads the polled state once a frame, so its lines show in which step WentDown and WentUp are
    /// set and how they fall relative to the listener calls.
    /// </summary>
    private sealed class Watcher(List<string> story) : Component
    {
        protected override void Frame()
        {
            if (Pointers.First.WentDown) story.Add("seen down");
            if (Pointers.First.WentUp) story.Add("seen up");
        }
    }

    private readonly List<string> story = [];

    [Fact]
    public void ThePictureOnTopAnswersAndPassesOnToTheNearestThatListens()
    {
        var lower = Touchable("lower", new(0, 0));
        lower.Add(new Listener(story));
        var upper = Touchable("upper", new(40, 0));
        upper.Add(new Listener(story));
        // The icon is made last and lies over its parent, but it has no listener, so the calls
        // must climb to upper. At x 0 both pictures lie under the finger: lower spans -100 to 100
        // and upper -60 to 140.
        Touchable("icon", Vector2.Zero, upper);

        Tap(0, 0);
        Assert.Equal(["upper down", "upper up", "upper click", "upper exit"], Told());

        lower.Parent!.Get<Canvas>()!.Order = 1;
        upper.SetActive(false);
        Tap(0, 0);
        Assert.Equal(["lower down", "lower up", "lower click", "lower exit"], Told());
    }

    [Fact]
    public void ADragBegunOnAButtonGoesToTheListAndCancelsTheClick()
    {
        var list = Touchable("list", Vector2.Zero);
        list.Add(new Dragged(story));
        Touchable("button", Vector2.Zero, list).Add(new Listener(story));

        Press(0, 0);
        Move(5, 0);
        Assert.Equal(["button down"], Told());
        // Moving 5 is still part of a press, while 30 makes it a drag. The button has no drag
        // handler, so the list above it takes over, and the button gets its up and exit but no
        // click.
        Move(30, 0);
        Assert.Equal(["button up", "button exit", "list begin", "list drag"], Told());
        // The lift happens at 5 while the last move was at 30, so the list gets one more drag
        // before the end.
        Lift(5, 0);
        Assert.Equal(["list drag", "list end"], Told());
    }

    [Fact]
    public void APressAndItsReleaseInOneStepAreSeenOneAfterTheOther()
    {
        Touchable("button", Vector2.Zero).Add(new Listener(story));
        Top.Add(new Watcher(story));
        // Both events are queued before a single step runs. The release has to wait for the second
        // step, otherwise code that polls WentDown would miss the tap.
        Stage.Handle(new InputEvent(InputKind.PointerDown) { Position = Pixel(0, 0) });
        Stage.Handle(new InputEvent(InputKind.PointerUp) { Position = Pixel(0, 0) });
        Loop.Step();
        Assert.Equal(["button down", "seen down"], Told());
        Loop.Step();
        Assert.Equal(["button up", "button click", "button exit", "seen up"], Told());
        Loop.Step();
        Assert.Empty(Told());
    }

    [Fact]
    public void AFlickWithinOneStepBeginsWhereItWasPressedAndEndsWhereItWasLifted()
    {
        // The first step shows the press at 0 although later moves are already queued. The second
        // jumps to the lift at 90, passing over 50, and the move to 140 appears only in the third.
        Stage.Handle(new InputEvent(InputKind.PointerDown) { Position = Pixel(0, 0) });
        Stage.Handle(new InputEvent(InputKind.PointerMove) { Position = Pixel(50, 0) });
        Stage.Handle(new InputEvent(InputKind.PointerUp) { Position = Pixel(90, 0) });
        Stage.Handle(new InputEvent(InputKind.PointerMove) { Position = Pixel(140, 0) });
        Loop.Step();
        Assert.Equal((true, Pixel(0, 0)), (Pointers.First.WentDown, Pointers.First.Position));
        Loop.Step();
        Assert.Equal((true, Pixel(90, 0)), (Pointers.First.WentUp, Pointers.First.Position));
        Loop.Step();
        Assert.Equal((false, Pixel(140, 0)), (Pointers.First.IsDown, Pointers.First.Position));
    }

    [Fact]
    public void TwoFingersPressTwoThings()
    {
        Touchable("a", new(-200, 0)).Add(new Listener(story));
        Touchable("b", new(200, 0)).Add(new Listener(story));
        Press(-200, 0);
        Press(200, 0, finger: 1);
        Lift(-200, 0);
        Lift(200, 0, finger: 1);
        Assert.Equal(["a down", "b down", "a up", "a click", "a exit", "b up", "b click", "b exit"], Told());
    }

    [Theory]
    [InlineData("hidden", "button up", "button exit")]
    [InlineData("destroyed")]
    [InlineData("covered", "button up", "button exit")]
    [InlineData("switched off", "button up", "button exit")]
    public void WhatVanishesUnderTheFingerIsLetGoWithoutAClick(string how, params string[] told)
    {
        var button = Touchable("button", Vector2.Zero);
        button.Add(new Listener(story));
        Press(0, 0);
        // Throws away the "button down" of the press, so that only what follows the change is
        // compared.
        Told();
        if (how == "hidden") button.SetActive(false);
        if (how == "destroyed") button.DestroyNow();
        if (how == "covered") Touchable("cover", Vector2.Zero);
        if (how == "switched off") Pointers.Enabled = false;
        Lift(0, 0);
        Assert.Equal(told, Told());
    }

    [Fact]
    public void TheWorldBehindLearnsWhetherAPlaceIsCovered()
    {
        Touchable("panel", Vector2.Zero);
        Assert.True(Pointers.IsCovered(Pixel(0, 0)));
        Assert.False(Pointers.IsCovered(Pixel(300, 0)));
        // 300 lies outside the panel, which ends at 100. The same spot is 3 in the world, a
        // hundred interface units to one.
        Press(300, 0);
        Assert.False(Pointers.First.BeganOnInterface);
        Assert.Equal(3, Pointers.First.World.X, 0.001f);
    }

    [Fact]
    public void AButtonThatShrinksUnderAFingerAtItsEdgeIsStillClicked()
    {
        var clicks = 0;
        var button = Touchable("button", Vector2.Zero).Add<Button>();
        button.Click += () => clicks++;
        // The button reaches to 100, so 98 is just inside its corner. The wait lets the shrinking
        // happen before the lift, which must still count as a click.
        Press(98, 98);
        Run(0.2f);
        Lift(98, 98);
        Assert.Equal(1, clicks);

        button.Disabled = true;
        Tap(0, 0);
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// Makes a picture of 200 by 200 centred on the given place, so it reaches 100 to each side.
    /// CatchesPointer is what lets it stop the finger.
    /// </summary>
    private SceneObject Touchable(string name, Vector2 at, SceneObject? parent = null)
    {
        var made = Make(name, at, new Vector2(200, 200), parent);
        made.Add<Image>().CatchesPointer = true;
        return made;
    }

    /// <summary>
    /// Copies before clearing, since the list itself is reused by the listeners.
    /// </summary>
    private string[] Told()
    {
        var told = story.ToArray();
        story.Clear();
        return told;
    }
}

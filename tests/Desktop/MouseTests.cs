/*
 * Feeds a Mouse with what a window reports and with answers to whether the button is held, and
 * checks which presses and lifts reach the show. DragOut sets the common start: a press inside the
 * picture, dragged outside. Check then hands over the answers one by one, and they may end a press
 * or begin one without any event.
 */
using SkiaSharp;

namespace Desktop.Tests;

/// <summary>The mouse of an X server that leaves out how a press ends, and how the next one begins.</summary>
public sealed class MouseTests
{
    private sealed class Listener : IShow
    {
        public List<string> Heard { get; } = [];
        public bool HasEnded => false;
        public SKRect? WritingPlace => null;

        /// <summary>
        /// Moves are left out, so that the lists hold just the beginnings and ends of presses.
        /// </summary>
        public void Handle(in InputEvent input)
        {
            if (input.Kind != InputKind.PointerMove) Heard.Add($"{input.Kind} {input.Position.X}");
        }

        public void Step() { }
        public void Draw(SKCanvas canvas, int width, int height) { }
    }

    /// <summary>
    /// This window has the shape of the picture and its size, so an x of 500 in the window is heard
    /// as 500.
    /// </summary>
    private static readonly Letterbox Box = Letterbox.Fit(1080, 1920);
    private static readonly Vector2 Inside = new(500, 900), Outside = new(-300, 900);

    private readonly Mouse mouse = new(new Fingers());
    private readonly Listener show = new();

    [Fact]
    public void ADragThatIsLetGoOutsideUntoldEndsThereAndTheNextPressCounts()
    {
        DragOut();
        // After the button was seen held, one false does not yet end the press. The next two do,
        // at the last place the mouse moved to.
        Check(true, true, false);
        Assert.Equal(["PointerDown 500"], show.Heard);
        Check(false, false);
        Assert.Equal(["PointerDown 500", "PointerUp -300"], show.Heard);

        // One in another window is none of the game's.
        mouse.Leave();
        Check(true, true, false, false);
        mouse.Move(Inside, Box, show);
        show.Heard.Clear();
        // Up and then held counts as a press at the place of the last move, though Press is not
        // called. The release ends it, and the further answers add no second end.
        Check(false, true, true);
        mouse.Release(Inside, Box, show);
        Check(false, false);
        Assert.Equal(["PointerDown 500", "PointerUp 500"], show.Heard);
    }

    [Fact]
    public void ATapThatIsOverBeforeTheNextPictureCountsAsWell()
    {
        DragOut();
        Check(true, false, false);
        mouse.Move(Inside, Box, show);
        show.Heard.Clear();
        // The release comes without a press before it, so both halves of the tap are made up here.
        mouse.Release(Inside, Box, show);
        Assert.Equal(["PointerDown 500", "PointerUp 500"], show.Heard);
    }

    /// <summary>A pen presses as well, though the button of the mouse is up.</summary>
    [Fact]
    public void APressThatTheServerNeverKnewOfLastsUntilItIsTold()
    {
        DragOut();
        // The button was not seen held during this press, so its being up says nothing about the
        // end. Only Release does.
        Check(false, false, false);
        Assert.Equal(["PointerDown 500"], show.Heard);
        mouse.Release(Outside, Box, show);
        Assert.Equal(["PointerDown 500", "PointerUp -300"], show.Heard);
    }

    private void DragOut()
    {
        mouse.Move(Inside, Box, show);
        mouse.Press(Inside, Box, show);
        mouse.Move(Outside, Box, show);
    }

    private void Check(params ReadOnlySpan<bool> answers)
    {
        foreach (var isHeld in answers) mouse.Check(isHeld, show);
    }
}

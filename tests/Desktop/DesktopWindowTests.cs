/*
 * Puts SDL events into the queue of a window on SDL's dummy video driver and checks what the show
 * is told, or what becomes of the screen saver. Each Run gets a Listener that ends after one step,
 * so it works off the waiting events and returns. The driver hint is set before the window is made
 * and reset after it is gone.
 */
using Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop.Tests;

/// <summary>What the desktop reports, all the way through a window, as the game hears of it.</summary>
public sealed unsafe class DesktopWindowTests : IDisposable
{
    /// <summary>
    /// Keeps the kinds in the order they come, and ends the run with its first step.
    /// </summary>
    private sealed class Listener : IShow
    {
        public List<InputKind> Heard { get; } = [];
        public bool HasEnded { get; private set; }
        public SKRect? WritingPlace => null;

        public void Handle(in InputEvent input) => Heard.Add(input.Kind);
        public void Step() => HasEnded = true;
        public void Draw(SKCanvas canvas, int width, int height) { }
    }

    private readonly DesktopWindow window;

    public DesktopWindowTests()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");
        window = new DesktopWindow("test", DrawnWith.Memory);
        // Only a picture can be touched.
        window.Run(new Listener());
    }

    public void Dispose()
    {
        window.Dispose();
        SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
    }

    /// <summary>The button may be lifted over another window, which the desktop tells nobody else.</summary>
    [Fact]
    public void AMouseThatIsTakenAwayInTheMiddleOfADragHoldsNothingAnyMore()
    {
        // No button-up event is pushed at all. The PointerUp expected before FocusLost has to come
        // from the window itself.
        Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN);
        Push(SDL_EventType.SDL_EVENT_MOUSE_MOTION);
        Push(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST);
        Push(SDL_EventType.SDL_EVENT_MOUSE_MOTION);
        var show = new Listener();
        window.Run(show);
        // From then on it only points.
        Assert.Equal([InputKind.PointerDown, InputKind.PointerMove, InputKind.PointerUp, InputKind.FocusLost, InputKind.PointerMove], show.Heard);
    }

    [Fact]
    public void TheScreenStaysLitOnlyWhileTheGameIsPlayed()
    {
        Assert.False(SDL_ScreenSaverEnabled());
        int count;
        var windows = SDL_GetWindows(&count);
        // Hiding takes effect for the window in the Run below. The list from SDL_GetWindows
        // belongs to the caller and has to be freed.
        SDL_HideWindow(windows[0]);
        SDL_free(windows);
        window.Run(new Listener());
        Assert.True(SDL_ScreenSaverEnabled());
    }

    /// <summary>
    /// Button 1 is the left one. SDL copies the event into its queue, so a local variable will do.
    /// </summary>
    private static void Push(SDL_EventType type)
    {
        var e = new SDL_Event { type = (uint)type };
        if (type == SDL_EventType.SDL_EVENT_MOUSE_MOTION) (e.motion.x, e.motion.y) = (120, 110);
        else if (type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN) (e.button.button, e.button.x, e.button.y) = (1, 100, 100);
        SDL_PushEvent(&e);
    }
}

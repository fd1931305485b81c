using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The game's window on the desktop: it keeps the time, passes on what the player does, and shows the picture.</summary>
public sealed unsafe class DesktopWindow : IDisposable
{
    /// <summary>Room for the title bar, whose height is unknown before the window stands.</summary>
    private const int TitleBar = 40;

    private const int SmallestWidth = 270;
    private const int SmallestHeight = 480;

    /// <summary>Milliseconds without a look around while minimised.</summary>
    private const double LongestRest = 60_000;

    /// <summary>Milliseconds after which a game that was told to end is ended.</summary>
    private const int LongestEnd = 10_000;

    private readonly string title;
    private readonly StepClock clock = new();
    private SDL_Window* window;
    private Presenter presenter;
    private DesktopInput input;

    /// <summary>Opens the window. Where OpenGL does not work, it draws in memory whatever was asked for.</summary>
    /// <exception cref="DesktopException">There is no desktop to open it on.</exception>
    public DesktopWindow(string title, DrawnWith drawnWith = DrawnWith.Fastest)
    {
        this.title = title;
        LargeMemory.GiveBack();
        XServer.SurviveRefusals();
        SDL_SetAppMetadata(title, (Utf8String)null, title.ToLowerInvariant());
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        // The click that brings the player back from another window counts like any other.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new DesktopException($"no display to open a window on ({SDL_GetError()})");
        if (drawnWith == DrawnWith.Memory || !TryOpenGpu(mayLackCard: drawnWith == DrawnWith.OpenGl))
            OpenInMemory();
    }

    /// <summary>Tells in a small window of the desktop's own why the game can't go on, and waits until the player has closed it.</summary>
    public static void ShowFault(string title, string reason) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, reason, null);

    /// <summary>Called for each picture on the screen, with the time that drawing and showing it took.</summary>
    public event Action<TimeSpan>? PictureShown;

    /// <summary>Runs the show until it ends, the player closes the window, or the time is up.</summary>
    public void Run(IShow show, double seconds = double.PositiveInfinity)
    {
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, CloseWindow);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, CloseWindow);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, CloseWindow);
        long start = Stopwatch.GetTimestamp();
        long lastTurn = start;
        bool isPaused = false;
        while (!show.HasEnded)
        {
            double left = seconds - Stopwatch.GetElapsedTime(start).TotalSeconds;
            if (left <= 0 || !Listen(show))
            {
                show.Handle(new InputEvent(InputKind.Quit));
                return;
            }
            if (IsMinimised != isPaused)
            {
                isPaused = !isPaused;
                input.LetGo(show);
                show.Handle(new InputEvent(isPaused ? InputKind.Paused : InputKind.Resumed));
            }
            KeepScreenLit(IsPlayed);

            long now = Stopwatch.GetTimestamp();
            double elapsed = Stopwatch.GetElapsedTime(lastTurn, now).TotalSeconds;
            lastTurn = now;
            if (isPaused)
                SDL_WaitEventTimeout(null, (int)Math.Min(left * 1000 + 1, LongestRest));
            else if (clock.Take(elapsed) is var steps and > 0)
                Advance(show, steps);
            else
                SDL_DelayNS((ulong)(clock.Wait * 1e9));
        }
    }

    /// <summary>True when a graphics card draws, or what stands in for it.</summary>
    public bool HasCard => presenter is GpuPresenter;

    /// <summary>What the window shows.</summary>
    public SKBitmap Picture(IShow show) => presenter.Read(show) ?? throw new DesktopException("the last picture could not be read back");

    /// <summary>Writes what the window shows as a PNG file.</summary>
    public void SavePicture(IShow show, string file)
    {
        using var picture = Picture(show);
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    public void Dispose()
    {
        presenter.Dispose();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private bool IsMinimised => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;

    private bool IsPlayed => !IsMinimised && (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0;

    /// <summary>Keeps the desktop from blanking and locking the screen, or lets it again.</summary>
    private static void KeepScreenLit(bool isLit)
    {
        if (isLit) SDL_DisableScreenSaver();
        else SDL_EnableScreenSaver();
    }

    /// <summary>Ctrl+C in the terminal, its closing and the end of the session close the window as the player would, so that nothing is lost.</summary>
    private static void CloseWindow(PosixSignalContext signal)
    {
        signal.Cancel = true;
        // A desktop that has crashed may never let go of the game. What the player did is saved after each step.
        Task.Delay(LongestEnd).ContinueWith(static _ => Process.GetCurrentProcess().Kill());
        var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&quit);
    }

    /// <summary>Passes on everything that happened since the last call; false once the player has closed the window.</summary>
    private bool Listen(IShow show)
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            if (e.Type == SDL_EventType.SDL_EVENT_QUIT)
                return false;
            input.Handle(e, presenter.Box, show);
        }
        return true;
    }

    private void Advance(IShow show, int steps)
    {
        input.CheckMouse(show);
        for (; steps > 0; steps--)
            show.Step();
        input.FollowFocus(show, presenter.Box);
        var start = Stopwatch.GetTimestamp();
        if (!presenter.Present(show))
        {
            // A driver may fail or be replaced while the game runs.
            if (presenter is MemoryPresenter)
                throw new DesktopException($"the window cannot be drawn ({SDL_GetError()})");
            input.LetGo(show);
            var (brokenPresenter, brokenWindow) = (presenter, (nint)window);
            OpenInMemory();
            brokenPresenter.Dispose();
            SDL_DestroyWindow((SDL_Window*)brokenWindow);
            return;
        }
        PictureShown?.Invoke(Stopwatch.GetElapsedTime(start));
    }

    [MemberNotNullWhen(true, nameof(presenter), nameof(input))]
    private bool TryOpenGpu(bool mayLackCard)
    {
        window = CreateWindow(SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null)
            return false;
        if (GpuPresenter.TryCreate(window, mayLackCard) is not { } gpu)
        {
            SDL_DestroyWindow(window);
            return false;
        }
        presenter = gpu;
        input = new DesktopInput(window);
        return true;
    }

    [MemberNotNull(nameof(presenter), nameof(input))]
    private void OpenInMemory()
    {
        // Without this the desktop may show the memory through the very driver that is to be avoided. macOS has no other way.
        if (!OperatingSystem.IsMacOS())
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        var plain = CreateWindow(0);
        if (plain == null)
            throw new DesktopException($"no window can be opened ({SDL_GetError()})");
        window = plain;
        presenter = new MemoryPresenter(window);
        input = new DesktopInput(window);
    }

    private SDL_Window* CreateWindow(SDL_WindowFlags kind)
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free))
            free = new SDL_Rect { w = SmallestWidth, h = SmallestHeight };
        int height = Math.Max(free.h - TitleBar, SmallestHeight);
        int width = Math.Min(height * 9 / 16, free.w);
        var window = SDL_CreateWindow(title, width, height,
            kind | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window != null)
            SDL_SetWindowMinimumSize(window, SmallestWidth, SmallestHeight);
        return window;
    }
}

using SkiaSharp;

namespace Engine;

/// <summary>The running engine as a window, a tool or a test drives it.</summary>
public sealed class Stage : IShow
{
    private readonly Painter painter = new();

    static Stage() => Statics.OnReset(static () => Ended = false);

    /// <summary>Starts afresh with baked content, the player's data folder, and the outside world as given.</summary>
    public Stage(string contentFolder, string dataFolder, Outside? outside = null)
    {
        // A game that ran before ends here, with nothing of it left undone.
        Loop.Close();
        Statics.Reset();
        Outside.Current = outside ?? new Outside();
        Dice.Seed(Outside.Current.Seed);
        Resources.Open(contentFolder);
        DataFolder.Open(dataFolder);
        Audio.Start(Outside.Current.Sound, Resources.Sound);
    }

    private static bool Ended { get; set; }

    /// <summary>Ends the game after this step.</summary>
    public static void Quit()
    {
        if (Ended) return;
        Ended = true;
        Loop.Broadcast(static component => component.AppQuit());
    }

    public bool HasEnded => Ended;
    public SKRect? WritingPlace => Pointers.Focus is Component focus ? focus.Object.Rect?.GetScreenRect() ?? SKRect.Empty : null;

    public void Handle(in InputEvent input)
    {
        switch (input.Kind)
        {
            case InputKind.Quit: Quit(); break;
            case InputKind.Paused: SetPaused(true); break;
            case InputKind.Resumed: SetPaused(false); break;
            case InputKind.FocusGained: Loop.Broadcast(static component => component.AppFocused(true)); break;
            case InputKind.FocusLost: Loop.Broadcast(static component => component.AppFocused(false)); break;
            default: Pointers.Handle(input); return;
        }
        // Maybe no step follows.
        Loop.Close();
    }

    public void Step() => Loop.Step();

    public void Draw(SKCanvas canvas, int width, int height) => Draw(canvas, null, width, height);

    void IShow.Draw(Recording recording, int width, int height) => Draw(recording.Canvas, recording, width, height);

    private void Draw(SKCanvas canvas, Recording? recording, int width, int height)
    {
        Screen.Size = new Vector2(width, height);
        Sprites.UnloadUnseen();
        painter.Begin(canvas, recording);
        Camera.DrawShown(painter);
        AfterImage.DrawAll(painter);
        painter.Canvas.ResetMatrix();
    }

    private static void SetPaused(bool paused)
    {
        Audio.Paused = paused;
        Loop.Broadcast(component => component.AppPaused(paused));
    }
}

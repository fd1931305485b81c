using SDL;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Shows pictures in a window. One that doesn't fill it is drawn on a surface of its own, then laid into the window's between
/// plain borders.
/// </summary>
internal abstract class Presenter : IDisposable
{
    private static readonly SKColor BorderColor = new(0xff1f2a33);
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private SKSurface? picture;

    public Letterbox Box { get; private set; }

    /// <summary>Draws and shows the present state; false when this way of drawing has stopped working.</summary>
    public bool Present(IShow show)
    {
        if (FitWindow() is not { } window || Draw(show, window) is not { } drawn)
            return false;
        if (drawn != window.Surface)
            LayInto(window.Surface.Canvas, drawn);
        return Show();
    }

    /// <summary>Draws the present state once more and reads it back: a window doesn't keep what it has shown.</summary>
    public SKBitmap? Read(IShow show)
    {
        if (FitWindow() is not { } window || Draw(show, window) is not { } drawn)
            return null;
        var bitmap = new SKBitmap(new SKImageInfo(Box.Width, Box.Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        return drawn.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0) ? bitmap : null;
    }

    public virtual void Dispose() => picture?.Dispose();

    /// <summary>The window's own surface at its present size, or null when it cannot be had.</summary>
    protected abstract WindowSurface? FitWindow();

    protected abstract SKSurface? CreatePicture(int width, int height);

    protected abstract bool Show();

    protected virtual void Draw(IShow show, SKSurface surface)
    {
        int state = surface.Canvas.Save();
        show.Draw(surface.Canvas, Box.Width, Box.Height);
        surface.Canvas.RestoreToCount(state);
    }

    /// <summary>Gives the surface that holds the drawing, or null.</summary>
    private SKSurface? Draw(IShow show, WindowSurface window)
    {
        if (FitPicture(window) is not { } surface)
            return null;
        Draw(show, surface);
        return surface;
    }

    private SKSurface? FitPicture(WindowSurface window)
    {
        var (old, box) = (Box, Letterbox.Fit(window.Width, window.Height));
        Box = box;
        bool fillsWindow = box.Width == window.Width && box.Height == window.Height;
        if (!fillsWindow && picture != null && box.Width == old.Width && box.Height == old.Height)
            return picture;
        picture?.Dispose();
        picture = fillsWindow ? null : CreatePicture(box.Width, box.Height);
        return fillsWindow ? window.Surface : picture;
    }

    private void LayInto(SKCanvas canvas, SKSurface picture)
    {
        canvas.Clear(BorderColor);
        int state = canvas.Save();
        canvas.Translate(Box.Area.Left, Box.Area.Top);
        canvas.Scale((float)Box.Area.Width / Box.Width, (float)Box.Area.Height / Box.Height);
        picture.Draw(canvas, 0, 0, Smooth, null);
        canvas.RestoreToCount(state);
    }

    protected readonly record struct WindowSurface(SKSurface Surface, int Width, int Height);
}

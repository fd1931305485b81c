using SDL;
using SkiaSharp;

namespace Engine;

/// <summary>Shows pictures in a window: each is drawn on a surface of its own, then laid into the window's between plain borders.</summary>
internal abstract class Presenter : IDisposable
{
    private static readonly SKColor BorderColor = new(0xff1f2a33);
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private SKSurface? picture;

    public Letterbox Box { get; private set; }

    /// <summary>Draws and shows the present state; false when this way of drawing has stopped working.</summary>
    public bool Present(IShow show)
    {
        if (FitWindow() is not { } window || !FitPicture(window.Width, window.Height))
            return false;

        var canvas = picture!.Canvas;
        int state = canvas.Save();
        show.Draw(canvas, Box.Width, Box.Height);
        canvas.RestoreToCount(state);

        canvas = window.Surface.Canvas;
        canvas.Clear(BorderColor);
        state = canvas.Save();
        canvas.Translate(Box.Area.Left, Box.Area.Top);
        canvas.Scale((float)Box.Area.Width / Box.Width, (float)Box.Area.Height / Box.Height);
        picture.Draw(canvas, 0, 0, Smooth, null);
        canvas.RestoreToCount(state);
        return Show();
    }

    /// <summary>Reads back the picture drawn last.</summary>
    public SKBitmap? Read()
    {
        if (picture == null)
            return null;
        var bitmap = new SKBitmap(new SKImageInfo(Box.Width, Box.Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        return picture.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0) ? bitmap : null;
    }

    public virtual void Dispose() => picture?.Dispose();

    /// <summary>The window's own surface at its present size, or null when it cannot be had.</summary>
    protected abstract WindowSurface? FitWindow();

    protected abstract SKSurface? CreatePicture(int width, int height);

    protected abstract bool Show();

    private bool FitPicture(int windowWidth, int windowHeight)
    {
        var box = Letterbox.Fit(windowWidth, windowHeight);
        if (picture == null || box.Width != Box.Width || box.Height != Box.Height)
        {
            picture?.Dispose();
            picture = CreatePicture(box.Width, box.Height);
        }
        Box = box;
        return picture != null;
    }

    protected readonly record struct WindowSurface(SKSurface Surface, int Width, int Height);
}

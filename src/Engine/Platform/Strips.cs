using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture in memory that all cores draw together. What the show draws is written down first; then each core takes the next strip
/// and draws on it whatever reaches there.
/// </summary>
internal sealed class Strips : IDisposable
{
    /// <summary>In pixels. Some parts of the screen are far busier than others, so there are many more strips than cores.</summary>
    private const int Height = 48;

    private readonly SKSurface surface;
    private readonly SKSurface[] strips;
    private readonly Recording recording = new();
    private readonly Action<int> drawStrip;
    private readonly bool fitsBrush;

    public Strips(SKSurface surface)
    {
        this.surface = surface;
        using var pixels = surface.PeekPixels();
        var target = new Brush.Pixels(pixels.GetPixels(), pixels.Width, pixels.Height, pixels.RowBytes / 4);
        fitsBrush = pixels.ColorType == AtlasFile.PageInfo(0, 0).ColorType;
        strips = new SKSurface[(pixels.Height + Height - 1) / Height];
        for (var i = 0; i < strips.Length; i++)
        {
            strips[i] = SKSurface.Create(pixels.Info, pixels.GetPixels(), pixels.RowBytes);
            strips[i].Canvas.ClipRect(SKRect.Create(0, i * Height, pixels.Width, Height));
        }
        drawStrip = i => recording.Draw(strips[i].Canvas, target, i * Height, Math.Min((i + 1) * Height, target.Height));
    }

    public bool IsOf(SKSurface other) => surface == other;

    public void Draw(IShow show, int width, int height)
    {
        var recording = Begin(width, height);
        if (fitsBrush) show.Draw(recording, width, height);
        else show.Draw(recording.Canvas, width, height);
        End();
    }

    /// <summary>Gives what to draw on until <see cref="End"/>.</summary>
    public Recording Begin(int width, int height)
    {
        recording.Begin(width, height);
        return recording;
    }

    public void End()
    {
        recording.End();
        Crew.Share(strips.Length, drawStrip);
        recording.Clear();
    }

    public void Dispose()
    {
        foreach (var strip in strips) strip.Dispose();
        recording.Dispose();
    }
}

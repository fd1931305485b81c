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
    private readonly SKPictureRecorder recorder = new();
    private readonly SKSurface[] strips;
    private readonly Action<int> drawStrip;
    private SKPicture? calls;

    public Strips(SKSurface surface)
    {
        this.surface = surface;
        using var pixels = surface.PeekPixels();
        strips = new SKSurface[(pixels.Height + Height - 1) / Height];
        for (var i = 0; i < strips.Length; i++)
        {
            strips[i] = SKSurface.Create(pixels.Info, pixels.GetPixels(), pixels.RowBytes);
            strips[i].Canvas.ClipRect(SKRect.Create(0, i * Height, pixels.Width, Height));
        }
        drawStrip = i => strips[i].Canvas.DrawPicture(calls);
    }

    public bool IsOf(SKSurface other) => surface == other;

    public void Draw(IShow show, int width, int height)
    {
        show.Draw(recorder.BeginRecording(SKRect.Create(width, height), useRTree: true), width, height);
        using (calls = recorder.EndRecording()) Crew.Share(strips.Length, drawStrip);
    }

    public void Dispose()
    {
        foreach (var strip in strips) strip.Dispose();
        recorder.Dispose();
    }
}

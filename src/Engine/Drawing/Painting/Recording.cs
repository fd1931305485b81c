using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture of the screen written down, so that several cores can draw it: calls to the canvas, and between them triangles for the
/// <see cref="Brush"/>.
/// </summary>
internal sealed class Recording : IDisposable
{
    /// <summary>Calls, or triangles filled with one picture: so many corners of the common list.</summary>
    private readonly record struct Part(SKPicture? Calls, Range Corners = default, Brush.Pixels Picture = default, bool Glows = false);

    private readonly SKPictureRecorder recorder = new();
    private readonly List<Part> parts = [];

    /// <summary>Three to a triangle.</summary>
    private readonly List<Brush.Corner> corners = [];

    private SKRect area;

    /// <summary>Where calls are written down. It is another one after triangles.</summary>
    public SKCanvas Canvas { get; private set; } = null!;

    public void Begin(int width, int height)
    {
        Clear();
        area = SKRect.Create(width, height);
        Canvas = recorder.BeginRecording(area, useRTree: true);
    }

    /// <summary>Goes above everything before it. The canvas may neither be cut nor hold a layer at this moment.</summary>
    public void Add(SKImage picture, ReadOnlySpan<SKPoint> at, ReadOnlySpan<SKPoint> places, ReadOnlySpan<SKColor> colours, ReadOnlySpan<ushort> triangles, bool glows)
    {
        var saved = Canvas.SaveCount;
        End();
        var first = corners.Count;
        foreach (var i in triangles)
            corners.Add(new Brush.Corner(new Vector2(at[i].X, at[i].Y), new Vector2(places[i].X, places[i].Y), Brush.Corner.ColourOf(colours[i])));
        using (var pixels = picture.PeekPixels())
            parts.Add(new Part(null, first..corners.Count, new Brush.Pixels(pixels.GetPixels(), pixels.Width, pixels.Height, pixels.RowBytes / 4), glows));

        Canvas = recorder.BeginRecording(area, useRTree: true);
        while (Canvas.SaveCount < saved) Canvas.Save();
    }

    /// <summary>Ends what was begun.</summary>
    public void End()
    {
        var calls = recorder.EndRecording();
        if (calls.ApproximateOperationCount > 0) parts.Add(new Part(calls));
        else calls.Dispose();
    }

    /// <summary>Draws some rows. Several cores may do so at once, each its own.</summary>
    public void Draw(SKCanvas canvas, Brush.Pixels pixels, int top, int bottom)
    {
        foreach (var part in CollectionsMarshal.AsSpan(parts))
        {
            if (part.Calls is { } calls)
            {
                canvas.DrawPicture(calls);
                continue;
            }
            var corners = CollectionsMarshal.AsSpan(this.corners)[part.Corners];
            for (var i = 0; i < corners.Length; i += 3)
                Brush.Fill(pixels, top, bottom, part.Picture, corners[i], corners[i + 1], corners[i + 2], part.Glows);
        }
    }

    /// <summary>Lets go of what was written down.</summary>
    public void Clear()
    {
        foreach (var part in parts) part.Calls?.Dispose();
        parts.Clear();
        corners.Clear();
    }

    public void Dispose()
    {
        Clear();
        recorder.Dispose();
    }
}

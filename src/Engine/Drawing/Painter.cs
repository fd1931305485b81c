using SkiaSharp;

namespace Engine;

/// <summary>What renderers draw with: a canvas, the camera's view, and one paint that is used again and again.</summary>
public sealed class Painter
{
    /// <summary>Pixels that may be kept from one picture of the screen.</summary>
    private const int MostKeptNow = 100_000;

    private readonly SKRoundRect round = new();
    private readonly QuadBatch quads = new();
    private readonly List<Imprint> imprints = [];
    private int keptNow;
    private bool hasCard;

    /// <summary>Whoever asks for it draws above all that came before, so what <see cref="Quads"/> still holds is drawn first.</summary>
    public SKCanvas Canvas
    {
        get
        {
            quads.Flush();
            return quads.Canvas;
        }
        internal set
        {
            quads.Canvas = value;
            hasCard = value.Context is not null;
        }
    }

    /// <summary>For many small pictures at a time, where the canvas belongs to a graphics card; null elsewhere.</summary>
    internal QuadBatch? Quads => hasCard ? quads : null;

    /// <summary>Counts the pictures of the screen.</summary>
    internal int PictureNumber { get; private set; }

    /// <summary>Few are made at a time, so that the map doesn't falter when it comes to rest. Besides the screen nothing is drawn often enough.</summary>
    internal bool MayKeepMore => PictureNumber > 0 && keptNow < MostKeptNow;

    /// <summary>Leads from the world to pixels.</summary>
    public Matrix3x2 View { get; internal set; } = Matrix3x2.Identity;

    /// <summary>Opacity of all groups around the renderer at work.</summary>
    public float Alpha { get; internal set; } = 1;

    /// <summary>Reused for every picture; see <see cref="Tinted"/>.</summary>
    private readonly SKPaint paint = new();

    /// <summary>
    /// Lets the following drawings use an object's own space. Pictures and letters have y pointing down, so it is turned over
    /// for them.
    /// </summary>
    public void SetSpace(in Matrix3x2 world, float scale = 1, bool flip = true)
    {
        var m = world * View;
        var y = flip ? -scale : scale;
        Canvas.SetMatrix(new SKMatrix(m.M11 * scale, m.M21 * y, m.M31, m.M12 * scale, m.M22 * y, m.M32, 0, 0, 1));
    }

    /// <summary>The paint for a picture: null when it is drawn as it is.</summary>
    public SKPaint? Tinted(float alpha, SKColorFilter? filter = null, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        alpha *= Alpha;
        if (alpha >= 1 && filter is null && blend == SKBlendMode.SrcOver) return null;
        paint.Color = SKColors.White.WithAlpha((byte)Math.Clamp(alpha * 255 + 0.5f, 0, 255));
        paint.ColorFilter = filter;
        paint.BlendMode = blend;
        return paint;
    }

    /// <summary>Draws a sprite for a renderer, whose imprint goes with it.</summary>
    internal void Draw(Sprite sprite, SKRect target, Imprint imprint, ref Tint tint, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        if (!hasCard && tint.Dyed(sprite) is { } dyed) Draw(dyed, target, imprint, tint.Alpha, null, blend);
        else Draw(sprite, target, imprint, tint.Alpha, tint.Filter, blend);
    }

    /// <inheritdoc cref="Draw(Sprite, SKRect, Imprint, ref Tint, SKBlendMode)"/>
    internal void Draw(Sprite sprite, SKRect target, Imprint imprint, float alpha, SKColorFilter? filter, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        if (hasCard || blend != SKBlendMode.SrcOver) sprite.Draw(Canvas, target, Tinted(alpha, filter, blend));
        else imprint.Draw(this, sprite, target, alpha, filter);
    }

    /// <summary>Begins a picture of the screen. What wasn't on the last one gives its memory back.</summary>
    internal void Begin(SKCanvas canvas)
    {
        Canvas = canvas;
        keptNow = 0;
        for (var i = imprints.Count - 1; i >= 0; i--)
        {
            if (imprints[i].SeenIn == PictureNumber) continue;
            imprints[i].Drop();
            imprints.RemoveAt(i);
        }
        PictureNumber++;
    }

    internal void Keep(Imprint imprint, int pixels)
    {
        keptNow += pixels;
        if (!imprints.Contains(imprint)) imprints.Add(imprint);
    }

    internal void ClipRound(SKRect area, float corner)
    {
        round.SetRect(area, corner, corner);
        Canvas.ClipRoundRect(round, SKClipOperation.Intersect, true);
    }
}

using SkiaSharp;

namespace Engine;

/// <summary>What renderers draw with: a canvas, the camera's view, and one paint that is used again and again.</summary>
public sealed class Painter
{
    private readonly SKRoundRect round = new();
    private readonly QuadBatch quads = new();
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

    internal void ClipRound(SKRect area, float corner)
    {
        round.SetRect(area, corner, corner);
        Canvas.ClipRoundRect(round, SKClipOperation.Intersect, true);
    }
}

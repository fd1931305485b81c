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
    private bool isCut;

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
            Card = value.Context;
        }
    }

    /// <summary>Null where the processor draws in memory.</summary>
    internal GRRecordingContext? Card { get; private set; }

    /// <summary>A graphics card draws, or what stands in for it.</summary>
    internal bool HasCard => Card is not null;

    /// <summary>For pictures that are turned, coloured or made of light, and for bands; null where the canvas has to draw them one by one.</summary>
    internal QuadBatch? Quads => HasCard || quads.Recording is not null && !isCut ? quads : null;

    /// <summary>What follows is cut, or drawn on a layer.</summary>
    internal bool IsCut
    {
        get => isCut;
        set
        {
            if (value == isCut) return;
            quads.Flush();
            isCut = value;
        }
    }

    /// <summary>What the canvas belongs to, where all cores draw.</summary>
    internal Recording? Recording { init => quads.Recording = value; }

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
    public void SetSpace(in Matrix3x2 world, float scale = 1, bool flip = true) =>
        SetSpace(flip ? ToPixels(world, scale) : Matrix3x2.CreateScale(scale) * world * View);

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

    /// <summary>Leads from an object's own space, with y pointing down, to pixels.</summary>
    internal Matrix3x2 ToPixels(in Matrix3x2 world, float scale = 1) => Matrix3x2.CreateScale(scale, -scale) * world * View;

    /// <summary>Draws a sprite for a renderer, whose imprint goes with it.</summary>
    /// <param name="space">Leads from the target to pixels.</param>
    internal void Draw(Sprite sprite, SKRect target, in Matrix3x2 space, Imprint imprint, in Tint tint, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        if (!HasCard && imprint.TryDraw(this, sprite, target, space, tint.Alpha, tint.Filter, blend)) return;
        if (Quads is { } quads && (tint.Filter is not null || !HasCard && (space.M12 != 0 || blend == SKBlendMode.Plus || !sprite.Border.IsEmpty)))
        {
            var opacity = (byte)(tint.Colour.Alpha * Alpha + 0.5f);
            quads.Add(sprite, target, space, tint.Colour.WithAlpha(opacity), blend);
            return;
        }
        SetSpace(space);
        sprite.Draw(Canvas, target, Tinted(tint.Alpha, tint.Filter, blend));
    }

    /// <summary>Draws a sprite for a renderer in colours that the filter makes.</summary>
    internal void Draw(Sprite sprite, SKRect target, in Matrix3x2 space, Imprint imprint, float alpha, SKColorFilter filter)
    {
        if (!HasCard && imprint.TryDraw(this, sprite, target, space, alpha, filter, SKBlendMode.SrcOver)) return;
        SetSpace(space);
        sprite.Draw(Canvas, target, Tinted(alpha, filter));
    }

    internal static SKMatrix MatrixOf(in Matrix3x2 space) => new(space.M11, space.M21, space.M31, space.M12, space.M22, space.M32, 0, 0, 1);

    private void SetSpace(in Matrix3x2 space) => Canvas.SetMatrix(MatrixOf(space));

    /// <summary>Begins a picture of the screen. What wasn't on the last one gives its memory back.</summary>
    internal void Begin(SKCanvas canvas, Recording? recording)
    {
        Canvas = canvas;
        quads.Recording = recording;
        keptNow = 0;
        for (var i = imprints.Count - 1; i >= 0; i--)
        {
            if (imprints[i].SeenIn == PictureNumber) continue;
            imprints[i].Drop();
            imprints.RemoveAt(i);
        }
        PictureNumber++;
    }

    /// <summary>Has something drawn that can be drawn again later, as if it were part of the picture of the screen before.</summary>
    internal SKPicture WriteDown(SKRect area, Action<Painter> draw)
    {
        using var recorder = new SKPictureRecorder();
        (quads.Canvas, quads.Recording) = (recorder.BeginRecording(area, useRTree: true), null);
        draw(this);
        quads.Flush();
        return recorder.EndRecording();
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

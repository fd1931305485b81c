using SkiaSharp;

namespace Game;

/// <summary>Darkens the whole screen but for soft holes, which run into each other where they touch.</summary>
public sealed class TutorialMask : Renderer, ITinted
{
    private const float Darkness = 0.705f, FadeTime = 0.2f;

    /// <summary>Pixels a unit: a picture of soft edges needs no more.</summary>
    private const int Grain = 24;

    /// <summary>In units: how far a hole reaches beyond what lies in it, how round its corners are, how soft its edge, and where that has certainly ended.</summary>
    private const float Rim = 0.05f, Corner = 0.3f, Softness = 0.05f, Margin = 0.4f;

    /// <summary>The tone of the veil behind windows.</summary>
    private static readonly SKColor Dark = new(0x14, 0x0a, 0x24);

    private readonly SKPaint plain = new(), shade = new();

    /// <summary>The part of the world in which the holes lie. Beyond it all is plain, which costs far less.</summary>
    private SKRect area;

    public SKColor Colour { get; set; } = SKColors.Transparent;

    /// <param name="holes">Areas of the world.</param>
    public void Show(IReadOnlyList<SKRect> holes)
    {
        area = holes.Count == 0 ? SKRect.Empty : SKRect.Inflate(holes.Aggregate(SKRect.Union), Margin, Margin);
        shade.Shader?.Dispose();
        shade.Shader = area.IsEmpty ? null : MakeShade(holes);
        Tween.Kill(this);
        this.FadeTo(Darkness, FadeTime);
    }

    public void Hide()
    {
        Tween.Kill(this);
        this.FadeTo(0, FadeTime);
    }

    protected override void Destroyed() => shade.Shader?.Dispose();

    protected override void Draw(Painter painter)
    {
        if (Colour.Alpha == 0) return;
        var alpha = (byte)(Colour.Alpha * painter.Alpha);
        (plain.Color, shade.Color) = (Dark.WithAlpha(alpha), SKColors.White.WithAlpha(alpha));
        painter.SetSpace(Matrix3x2.Identity, flip: false);
        var canvas = painter.Canvas;
        var toPixels = canvas.TotalMatrix;
        // The border runs along whole pixels. Elsewhere a graphics card rounds it one way for the inside and another way for the outside, which leaves bright and dark lines.
        var inside = SKRectI.Round(toPixels.MapRect(area));
        var all = new SKRectI(0, 0, (int)Screen.Size.X, (int)Screen.Size.Y);
        inside.Intersect(all);
        if (!inside.IsEmpty) Fill(canvas, inside, toPixels, shade);
        // A clip with a hole would cost twice as much as these four.
        Fill(canvas, all with { Bottom = inside.Top }, toPixels, plain);
        Fill(canvas, all with { Top = inside.Bottom }, toPixels, plain);
        Fill(canvas, inside with { Left = 0, Right = inside.Left }, toPixels, plain);
        Fill(canvas, inside with { Left = inside.Right, Right = all.Right }, toPixels, plain);
    }

    private static void Fill(SKCanvas canvas, SKRectI part, in SKMatrix toPixels, SKPaint paint)
    {
        if (part.Width <= 0 || part.Height <= 0) return;
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(part);
        canvas.SetMatrix(toPixels);
        canvas.DrawPaint(paint);
        canvas.Restore();
    }

    private SKShader MakeShade(IReadOnlyList<SKRect> holes)
    {
        using var surface = SKSurface.Create(AtlasFile.PageInfo((int)MathF.Ceiling(area.Width * Grain), (int)MathF.Ceiling(area.Height * Grain)));
        surface.Canvas.Clear(Dark);
        surface.Canvas.Scale(Grain);
        surface.Canvas.Translate(-area.Left, -area.Top);
        using var outline = Outline(holes);
        using var round = SKPathEffect.CreateCorner(Corner);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Softness);
        using var eraser = new SKPaint { BlendMode = SKBlendMode.DstOut, PathEffect = round, MaskFilter = blur };
        surface.Canvas.DrawPath(outline, eraser);
        using var picture = surface.Snapshot();
        var place = SKMatrix.CreateScale(1f / Grain, 1f / Grain).PostConcat(SKMatrix.CreateTranslation(area.Left, area.Top));
        return picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), place);
    }

    private static SKPath Outline(IReadOnlyList<SKRect> holes)
    {
        using var builder = new SKPathBuilder();
        foreach (var hole in holes) builder.AddRect(SKRect.Inflate(hole, Rim, Rim));
        using var all = builder.Detach();
        return all.Simplify();
    }
}

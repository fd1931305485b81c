/*
 * Paints a panel as a stack of rounded rectangles centred on the origin: shadow, rim, face, edge
 * light and gloss, each over the one before. Draw reads the attributes and works out the body and
 * the face within it, from which the helpers derive their own rectangles. A drop or gloss of zero
 * or less leaves that layer out.
 */
using SkiaSharp;

namespace ContentBuilder;

/// <summary>The house style of panels, buttons and badges: a thick rim, a soft face, a gloss on top, a shadow below.</summary>
internal static class PanelPainter
{
    private static readonly SKColor Shade = new(0x3a, 0x1c, 0x08);

    public static void Draw(SKCanvas canvas, Recipe recipe)
    {
        var size = recipe.Pair("size", 100, 100);
        var colour = recipe.Required("colour");
        // The colour is the stem of three palette names: "blue" needs blue-top, blue-bottom and
        // blue-rim. A value such as #fff fails here, as no palette name results from it.
        var top = recipe.Colour("colour", colour + "-top");
        var bottom = recipe.Colour("colour", colour + "-bottom");
        var rimColour = recipe.Colour("colour", colour + "-rim");
        var radius = recipe.Number("radius", 48);
        var rim = recipe.Number("rim", 9);
        var lip = recipe.Number("lip", 6); // how much thicker the rim is below, as seen from slightly above
        var gloss = recipe.Number("gloss", 0.36f);
        var drop = recipe.Number("drop", 12);

        var body = new SKRect(-size.X / 2, -size.Y / 2, size.X / 2, size.Y / 2);
        if (drop > 0)
            DrawShadow(canvas, body, radius, drop);
        // With the usual values the face runs from -41 to 41 across and from -41 to 35 down. Its
        // radius shrinks by the rim, 48 to 39, so that both curves run parallel.
        var face = new SKRect(body.Left + rim, body.Top + rim, body.Right - rim, body.Bottom - rim - lip);
        var faceRadius = Math.Max(radius - rim, 2);
        FillRound(canvas, body, radius, Mix(rimColour, SKColors.White, 0.12f), Mix(rimColour, SKColors.Black, 0.12f));
        FillRound(canvas, face, faceRadius, top, bottom);
        DrawEdgeLight(canvas, face, faceRadius, bottom);
        if (gloss > 0)
            DrawGloss(canvas, face, faceRadius, gloss);
    }

    private static void DrawShadow(SKCanvas canvas, SKRect body, float radius, float drop)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Shade.WithAlpha(84),
            ImageFilter = SKImageFilter.CreateBlur(drop * 0.75f, drop * 0.75f),
        };
        // SKRect is a struct, so these changes stay in this copy. A drop of 12 shrinks it by 2.4
        // on each side and moves it down by 12.
        body.Inflate(-drop * 0.2f, -drop * 0.2f);
        body.Offset(0, drop);
        canvas.DrawRoundRect(body, radius, radius, paint);
    }

    /// <summary>A bright line where the face catches the light, and a darker one where it turns away.</summary>
    private static void DrawEdgeLight(SKCanvas canvas, SKRect face, float radius, SKColor bottom)
    {
        using var line = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3 };
        line.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, face.Top), new SKPoint(0, face.Bottom),
            [SKColors.White.WithAlpha(190), SKColors.White.WithAlpha(0), Mix(bottom, Shade, 0.5f).WithAlpha(0), Mix(bottom, Shade, 0.5f).WithAlpha(110)],
            [0, 0.35f, 0.65f, 1], SKShaderTileMode.Clamp);
        // Half the stroke width, so that the line lies wholly within the face; change both
        // together.
        face.Inflate(-1.5f, -1.5f);
        canvas.DrawRoundRect(face, radius - 1.5f, radius - 1.5f, line);
    }

    private static void DrawGloss(SKCanvas canvas, SKRect face, float radius, float share)
    {
        // A face 76 high gives an inset of 6.08 and, at a share of 0.36, a gloss about 25 high.
        // Its radius is then held to 60 percent of that height, about 15.
        var inset = Math.Min(7, face.Height * 0.08f);
        var gloss = new SKRect(
            face.Left + inset, face.Top + inset, face.Right - inset, face.Top + inset + (face.Height - inset) * share);
        var round = Math.Min(Math.Max(radius - inset, 2), gloss.Height * 0.6f);
        FillRound(canvas, gloss, round, SKColors.White.WithAlpha(120), SKColors.White.WithAlpha(36));
    }

    private static void FillRound(SKCanvas canvas, SKRect rect, float radius, SKColor top, SKColor bottom)
    {
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, rect.Top), new SKPoint(0, rect.Bottom), [top, bottom], SKShaderTileMode.Clamp);
        canvas.DrawRoundRect(rect, radius, radius, paint);
    }

    /// <summary>
    /// The result is opaque, whatever the alpha of the two colours; callers add their own with
    /// WithAlpha.
    /// </summary>
    private static SKColor Mix(SKColor colour, SKColor other, float share) => new(
        Blend(colour.Red, other.Red, share), Blend(colour.Green, other.Green, share), Blend(colour.Blue, other.Blue, share));

    /// <summary>
    /// A share from 0 to 1 stays between the two bytes, so the cast cannot overflow: 200 towards
    /// 255 by 0.12 gives 207.
    /// </summary>
    private static byte Blend(byte one, byte other, float share) => (byte)MathF.Round(one + (other - one) * share);
}

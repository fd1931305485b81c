using SkiaSharp;

namespace Engine;

public sealed partial class Text
{
    private static readonly SKPaint Ink = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    private SKTextBlob? letters;
    private List<(SKColor Colour, SKTextBlob Letters)>? coloured;

    /// <summary>Colour at the foot of the letters, when they run from <see cref="Graphic.Colour"/> into another.</summary>
    public SKColor? LowerColour { get; set; }

    /// <summary>Width of the rim around the letters.</summary>
    public float Outline { get; set; }

    public SKColor OutlineColour { get; set; } = SKColors.Black;

    /// <summary>How much further the rim reaches below the letters, as if they were thick.</summary>
    public float Depth { get; set; }

    /// <summary>How far a soft shadow falls below.</summary>
    public float Shadow { get; set; }

    public SKColor ShadowColour { get; set; } = new(0, 0, 0, 90);

    protected internal override float? Reach
    {
        get
        {
            Refresh();
            var rect = Object.Rect?.Size ?? Vector2.Zero;
            return (rect.X + size.X + rect.Y + size.Y + Outline + Depth + Shadow) * 1.2f;
        }
    }

    protected internal override void Draw(Painter painter)
    {
        Refresh();
        if (letters is null || Alpha <= 0) return;
        painter.SetSpace(Object.World);
        var area = Area;
        painter.Canvas.Translate(
            area.Left + area.Width * ((int)align / 2f),
            area.Top + (area.Height - size.Y) * ((int)VerticalAlign / 2f) - Depth / 2);
        DrawLetters(painter.Canvas, Alpha * painter.Alpha);
    }

    private void KeepLetters(float scale)
    {
        letters?.Dispose();
        letters = Layout.Build((int)align / 2f, scale);
        if (coloured is not null)
            foreach (var part in coloured) part.Letters.Dispose();
        coloured = null;
        if (!Layout.HasColours) return;

        coloured = [];
        var colours = new HashSet<SKColor?>();
        foreach (ref readonly var letter in Layout.Letters)
            if (letter.Style.Colour is { } colour && colours.Add(colour) && Layout.Build((int)align / 2f, scale, true, colour) is { } part)
                coloured.Add((colour, part));
    }

    private void DrawLetters(SKCanvas canvas, float alpha)
    {
        if (Shadow > 0)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Shadow / 2);
            Ink.MaskFilter = blur;
            SetStroke(Outline);
            Draw(letters!, ShadowColour, Shadow + Depth);
            Ink.MaskFilter = null;
        }
        if (Outline > 0)
        {
            SetStroke(Outline);
            // Close enough to each other, the copies leave no gap between rim and lower edge.
            var steps = Math.Max(1, (int)MathF.Ceiling(Depth / MathF.Max(2, Outline)));
            for (var i = Depth > 0 ? steps : 0; i >= 0; i--) Draw(letters!, OutlineColour, Depth * i / steps);
        }
        Ink.Style = SKPaintStyle.Fill;
        Draw(letters!, Colour, 0);
        if (coloured is null) return;
        foreach (var (colour, part) in coloured) Draw(part, colour, 0);

        void Draw(SKTextBlob blob, SKColor colour, float y)
        {
            Ink.Color = colour.WithAlpha((byte)(colour.Alpha * alpha + 0.5f));
            canvas.DrawText(blob, 0, y, Ink);
        }
    }

    private static void SetStroke(float width)
    {
        Ink.Style = width > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        Ink.StrokeWidth = width * 2;
    }
}

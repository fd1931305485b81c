using SkiaSharp;

namespace Engine;

public sealed partial class Text
{
    private static readonly SKPaint Ink = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    private SKTextBlob? letters;
    private List<(SKColor Colour, SKTextBlob Letters)>? coloured;
    private TextLayout.Line line;
    private SKShader? gradient;
    private (SKColor, SKColor) gradientColours;
    private SKMaskFilter? blur;
    private float shadow;

    /// <summary>Colour at the foot of the letters, when they run from <see cref="Graphic.Colour"/> into another.</summary>
    public SKColor? LowerColour { get; set; }

    /// <summary>Width of the rim around the letters.</summary>
    public float Outline { get; set; }

    public SKColor OutlineColour { get; set; } = SKColors.Black;

    /// <summary>How much further the rim reaches below the letters, as if they were thick.</summary>
    public float Depth { get; set; }

    /// <summary>How far a soft shadow falls below.</summary>
    public float Shadow
    {
        get => shadow;
        set
        {
            if (shadow == value) return;
            shadow = value;
            blur?.Dispose();
            blur = null;
        }
    }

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
        var alpha = Alpha * painter.Alpha;
        if (letters is null || alpha <= 0) return;
        painter.SetSpace(Object.World);
        var canvas = painter.Canvas;
        var origin = Origin;
        canvas.Translate(origin.X, origin.Y);

        // The rim must not shine through fading letters, so they are put together before they fade.
        if (alpha < 1 && Outline > 0)
        {
            Ink.Color = SKColors.White.WithAlpha((byte)(alpha * 255 + 0.5f));
            var outside = canvas.SaveLayer(Bounds(), Ink);
            DrawLetters(canvas, 1);
            canvas.RestoreToCount(outside);
            return;
        }
        DrawLetters(canvas, alpha);
    }

    /// <summary>Top of the text at the side or middle that it is aligned to, y pointing down.</summary>
    private Vector2 Origin
    {
        get
        {
            var area = Area;
            return new Vector2(
                area.Left + area.Width * ((int)align / 2f),
                area.Top + (area.Height - size.Y) * ((int)VerticalAlign / 2f) - Depth / 2);
        }
    }

    private void KeepLetters()
    {
        letters?.Dispose();
        letters = Layout.Build(align, Area.Width, scale);
        if (coloured is not null)
            foreach (var part in coloured) part.Letters.Dispose();
        coloured = null;
        line = Layout.Lines[0];
        gradient?.Dispose();
        gradient = null;
        if (!Layout.HasColours) return;

        coloured = [];
        var colours = new HashSet<SKColor>();
        foreach (ref readonly var letter in Layout.Letters)
            if (letter.Style.Colour is { } colour && colours.Add(colour) && Layout.Build(align, Area.Width, scale, colour) is { } part)
                coloured.Add((colour, part));
    }

    private void DrawLetters(SKCanvas canvas, float alpha)
    {
        if (Shadow > 0)
        {
            Ink.MaskFilter = blur ??= SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Shadow / 2);
            SetStroke(Outline);
            Write(letters!, ShadowColour, Shadow + Depth);
            Ink.MaskFilter = null;
        }
        if (Outline > 0 || Depth > 0)
        {
            SetStroke(Outline);
            // Close enough to each other, the copies leave no gap between rim and lower edge.
            var steps = (int)MathF.Ceiling(Depth / MathF.Max(2, Outline));
            for (var i = steps; i >= 0; i--) Write(letters!, OutlineColour, steps == 0 ? 0 : Depth * i / steps);
        }
        Ink.Style = SKPaintStyle.Fill;
        Ink.Shader = LowerColour is null ? null : Gradient();
        Write(letters!, Colour.WithAlpha(255), 0);
        Ink.Shader = null;
        if (coloured is null) return;
        foreach (var (colour, part) in coloured) Write(part, colour, 0);

        void Write(SKTextBlob blob, SKColor colour, float y)
        {
            Ink.Color = colour.WithAlpha((byte)(colour.Alpha * alpha + 0.5f));
            canvas.DrawText(blob, 0, y, Ink);
        }
    }

    // Each line runs through the colours from the top of its capitals to its foot.
    private SKShader Gradient()
    {
        var colours = (Colour.WithAlpha(255), LowerColour!.Value);
        if (gradient is not null && gradientColours == colours) return gradient;
        gradient?.Dispose();
        gradientColours = colours;
        var foot = line.Baseline / line.Height;
        return gradient = SKShader.CreateLinearGradient(
            SKPoint.Empty, new SKPoint(0, line.Height), [colours.Item1, colours.Item2], [1 - foot, foot], SKShaderTileMode.Repeat);
    }

    private SKRect Bounds()
    {
        var width = hasAligns ? MathF.Max(size.X, Area.Width) : size.X;
        var left = -width * ((int)align / 2f);
        var reach = Outline + Shadow + fontSize / 4;
        return new SKRect(left - reach, -reach, left + width + reach, size.Y + reach + Depth + Shadow);
    }

    private static void SetStroke(float width)
    {
        Ink.Style = width > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        Ink.StrokeWidth = width * 2;
    }
}

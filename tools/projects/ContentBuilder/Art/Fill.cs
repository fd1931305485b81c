/*
 * Reads a fill from recipe text and turns it into a paint for given bounds. Parse takes an
 * optional direction, then the colours with their places; Paint makes a plain paint for one colour
 * and a gradient for more. The centre is a share of the bounds and matters only to a radial fill.
 */
using SkiaSharp;

namespace ContentBuilder;

/// <summary>What a shape is filled with: one colour, or a gradient across its bounds.</summary>
internal sealed record Fill(string Direction, SKPoint Centre, SKColor[] Colours, float[] Places)
{
    private static readonly string[] Directions = ["down", "right", "diagonal", "radial"];

    /// <summary>"red", "white red", "radial white red@0.4 black", "radial@0.3,0.2 white red".</summary>
    public static Fill Parse(Recipe recipe, string name, string text)
    {
        var words = Recipe.Words(text).ToList();
        var direction = "down";
        var centre = new SKPoint(0.5f, 0.5f);
        // Only the first word can be a direction; any other first word is read as a colour, and
        // the direction stays down.
        if (words.Count > 0 && Directions.Contains(words[0].Split('@')[0]))
        {
            var parts = words[0].Split('@', ',');
            direction = parts[0];
            if (parts.Length == 3)
                centre = new SKPoint(recipe.Number(name, parts[1]), recipe.Number(name, parts[2]));
            words.RemoveAt(0);
        }
        if (words.Count == 0)
            throw recipe.Error($"{name} names no colour");
        var colours = new SKColor[words.Count];
        var places = new float[words.Count];
        for (var i = 0; i < words.Count; i++)
        {
            var at = words[i].IndexOf('@');
            colours[i] = recipe.Colour(name, at < 0 ? words[i] : words[i][..at]);
            places[i] = at < 0 ? i / Math.Max(1f, words.Count - 1) : recipe.Number(name, words[i][(at + 1)..]);
        }
        return new Fill(direction, centre, colours, places);
    }

    public SKPaint Paint(SKRect bounds)
    {
        var paint = new SKPaint { IsAntialias = true, IsDither = true, Color = Colours[0] };
        if (Colours.Length == 1)
            return paint;
        // The alpha of the paint also applies to its shader, so a see-through first colour would
        // fade the whole gradient; black is opaque.
        paint.Color = SKColors.Black;
        var start = new SKPoint(bounds.Left, bounds.Top);
        var middle = new SKPoint(bounds.Left + bounds.Width * Centre.X, bounds.Top + bounds.Height * Centre.Y);
        // For bounds of 100 by 50 and a centre of 0.3,0.2 Reach gives 0.5 + 0.3 = 0.8, so the
        // radius is 80.
        paint.Shader = Direction switch
        {
            "radial" => SKShader.CreateRadialGradient(
                middle, Math.Max(bounds.Width, bounds.Height) * Reach(), Colours, Places, SKShaderTileMode.Clamp),
            "right" => Linear(new SKPoint(bounds.Right, bounds.Top)),
            "diagonal" => Linear(new SKPoint(bounds.Right, bounds.Bottom)),
            _ => Linear(new SKPoint(bounds.Left, bounds.Bottom)),
        };
        return paint;

        SKShader Linear(SKPoint end) =>
            SKShader.CreateLinearGradient(start, end, Colours, Places, SKShaderTileMode.Clamp);
    }

    /// <summary>A radial gradient ends at the far edge, wherever its centre lies.</summary>
    private float Reach() => 0.5f + Math.Max(Math.Abs(Centre.X - 0.5f), Math.Abs(Centre.Y - 0.5f));
}

using SkiaSharp;

namespace ContentBuilder;

/// <summary>The effects any element of a recipe may carry, as the layer it is drawn through.</summary>
internal static class Effects
{
    /// <summary>
    /// The layers an element is drawn through, innermost first; none when it can be drawn directly. Each effect has a layer of
    /// its own, so that it works on the finished picture of the one before instead of asking for it again and again.
    /// </summary>
    public static List<EffectLayer> Layers(Recipe recipe)
    {
        var layers = new List<EffectLayer>();
        Add(Adjust(recipe, null), 0);
        AddInner(recipe, Add);
        AddOutline(recipe, Add);
        if (recipe.Numbers("blur") is { Length: > 0 } blur)
            Add(SKImageFilter.CreateBlur(blur[0], blur[^1]), 3 * MathF.Max(blur[0], blur[^1]));
        AddShadow(recipe, Add);

        var opacity = recipe.Number("opacity", 1);
        var blend = Blend(recipe);
        if (opacity != 1 || blend != SKBlendMode.SrcOver)
        {
            if (layers.Count == 0)
                layers.Add(new EffectLayer(new SKPaint(), 0));
            layers[^1].Paint.BlendMode = blend;
            layers[^1].Paint.Color = SKColors.White.WithAlpha((byte)Math.Clamp(MathF.Round(opacity * 255), 0, 255));
        }
        return layers;

        void Add(SKImageFilter? filter, float reach)
        {
            if (filter != null)
                layers.Add(new EffectLayer(new SKPaint { ImageFilter = filter }, reach));
        }
    }

    private static SKBlendMode Blend(Recipe recipe) => recipe.Text("blend") switch
    {
        null => SKBlendMode.SrcOver,
        "atop" => SKBlendMode.SrcATop,
        "erase" => SKBlendMode.DstOut,
        "behind" => SKBlendMode.DstOver,
        "add" => SKBlendMode.Plus,
        "multiply" => SKBlendMode.Multiply,
        "screen" => SKBlendMode.Screen,
        "overlay" => SKBlendMode.Overlay,
        "softlight" => SKBlendMode.SoftLight,
        var text => throw recipe.Error($"blend=\"{text}\" is unknown"),
    };

    /// <summary>Hue, saturation, brightness, then a tint that keeps light and dark, or one flat colour.</summary>
    private static SKImageFilter? Adjust(Recipe recipe, SKImageFilter? filter)
    {
        if (recipe.Number("hue", 0) is not 0 and var hue)
            filter = Matrix(TurnHue(hue), filter);
        if (recipe.Number("saturation", 1) is not 1 and var saturation)
            filter = Matrix(Saturate(saturation), filter);
        if (recipe.Number("contrast", 1) is not 1 and var contrast)
            filter = Matrix(Scale(contrast, (1 - contrast) / 2), filter);
        if (recipe.Number("brightness", 1) is not 1 and var brightness)
            filter = Matrix(Scale(brightness, 0), filter);
        if (recipe.Colour("tint") is { } tint)
            filter = Matrix(Tint(tint), filter);
        if (recipe.Colour("flat") is { } flat)
            filter = Flat(flat, filter);
        return filter;
    }

    /// <summary>Light and shade along the inside of the edge: "x y blur colour", several parted by ";".</summary>
    private static void AddInner(Recipe recipe, Action<SKImageFilter, float> add)
    {
        foreach (var (x, y, blur, colour) in Casts(recipe, "inner"))
        {
            // The shape in this colour, without what its shifted and softened self covers.
            var shifted = SKImageFilter.CreateOffset(x, y, SKImageFilter.CreateBlur(blur, blur));
            var outside = SKImageFilter.CreateBlendMode(SKBlendMode.SrcOut, shifted, Flat(colour, null));
            add(SKImageFilter.CreateBlendMode(SKBlendMode.SrcATop, null, outside), 0);
        }
    }

    private static void AddOutline(Recipe recipe, Action<SKImageFilter, float> add)
    {
        foreach (var text in Parts(recipe, "outline"))
        {
            var words = Recipe.Words(text);
            if (words.Length != 2)
                throw recipe.Error("outline takes a width and a colour");
            var width = recipe.Number("outline", words[0]);
            // The shape moved around a circle; close enough together to leave no corners.
            var steps = Math.Clamp((int)(width * 6), 12, 64);
            var copies = new SKImageFilter[steps];
            for (var i = 0; i < steps; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / steps);
                copies[i] = SKImageFilter.CreateOffset(cos * width, sin * width);
            }
            var grown = Flat(recipe.Colour("outline", words[1]), SKImageFilter.CreateMerge(copies));
            add(SKImageFilter.CreateBlendMode(SKBlendMode.SrcOver, grown, null), width);
        }
    }

    private static void AddShadow(Recipe recipe, Action<SKImageFilter, float> add)
    {
        foreach (var (x, y, blur, colour) in Casts(recipe, "shadow"))
            add(SKImageFilter.CreateDropShadow(x, y, blur, blur, colour), MathF.Max(MathF.Abs(x), MathF.Abs(y)) + 3 * blur);
    }

    private static IEnumerable<(float X, float Y, float Blur, SKColor Colour)> Casts(Recipe recipe, string name)
    {
        foreach (var text in Parts(recipe, name))
        {
            var words = Recipe.Words(text);
            if (words.Length != 4)
                throw recipe.Error($"{name} takes x, y, blur and a colour");
            yield return (
                recipe.Number(name, words[0]), recipe.Number(name, words[1]), recipe.Number(name, words[2]),
                recipe.Colour(name, words[3]));
        }
    }

    private static string[] Parts(Recipe recipe, string name) =>
        recipe.Text(name)?.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) ?? [];

    private static SKImageFilter Flat(SKColor colour, SKImageFilter? filter) =>
        SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn), filter);

    private static SKImageFilter Matrix(float[] matrix, SKImageFilter? filter) =>
        SKImageFilter.CreateColorFilter(SKColorFilter.CreateColorMatrix(matrix), filter);

    private static float[] Scale(float factor, float offset) =>
    [
        factor, 0, 0, 0, offset,
        0, factor, 0, 0, offset,
        0, 0, factor, 0, offset,
        0, 0, 0, 1, 0,
    ];

    private const float Red = 0.213f, Green = 0.715f, Blue = 0.072f; // how bright each seems to the eye

    private static float[] Saturate(float s) =>
    [
        Red + (1 - Red) * s, Green * (1 - s), Blue * (1 - s), 0, 0,
        Red * (1 - s), Green + (1 - Green) * s, Blue * (1 - s), 0, 0,
        Red * (1 - s), Green * (1 - s), Blue + (1 - Blue) * s, 0, 0,
        0, 0, 0, 1, 0,
    ];

    private static float[] TurnHue(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return
        [
            Red + cos * (1 - Red) - sin * Red, Green - cos * Green - sin * Green, Blue - cos * Blue + sin * (1 - Blue), 0, 0,
            Red - cos * Red + sin * 0.143f, Green + cos * (1 - Green) + sin * 0.140f, Blue - cos * Blue - sin * 0.283f, 0, 0,
            Red - cos * Red - sin * (1 - Red), Green - cos * Green + sin * Green, Blue + cos * (1 - Blue) + sin * Blue, 0, 0,
            0, 0, 0, 1, 0,
        ];
    }

    /// <summary>Paints in shades of one colour, as strongly as the colour is opaque.</summary>
    private static float[] Tint(SKColor colour)
    {
        const float Lift = 1.35f; // makes up for the light that one colour alone swallows
        var share = colour.Alpha / 255f;
        float[] channels = [colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f];
        var matrix = new float[20];
        for (var row = 0; row < 3; row++)
        {
            matrix[row * 5] = share * Lift * channels[row] * Red;
            matrix[row * 5 + 1] = share * Lift * channels[row] * Green;
            matrix[row * 5 + 2] = share * Lift * channels[row] * Blue;
            matrix[row * 5 + row] += 1 - share;
        }
        matrix[18] = 1;
        return matrix;
    }
}

using SkiaSharp;

namespace ContentBuilder;

/// <summary>Draws the elements of a recipe; the origin is the middle of the sprite, y grows downwards.</summary>
internal sealed class Painter(SKCanvas canvas, Sources sources)
{
    private const int DeepestNesting = 32;

    private int _depth;

    /// <summary>Draws elements over each other; a "clip" among them keeps only what lies on its own shapes.</summary>
    public void DrawAll(IEnumerable<Recipe> elements)
    {
        var drawn = elements.ToList();
        var clips = drawn.Where(element => element.Kind == "clip").ToList();
        if (clips.Count > 0 || drawn.Any(element => element.Has("blend")))
            canvas.SaveLayer(null);
        else
            canvas.Save();
        foreach (var element in drawn)
            if (element.Kind != "clip")
                Draw(element);
        foreach (var clip in clips)
        {
            using var keep = new SKPaint { BlendMode = SKBlendMode.DstIn };
            canvas.SaveLayer(keep);
            clip.Finish();
            DrawAll(clip.Children);
            canvas.Restore();
        }
        canvas.Restore();
    }

    private void Draw(Recipe recipe)
    {
        if (++_depth > DeepestNesting)
            throw recipe.Error("nested too deeply; does a part use itself?");
        canvas.Save();
        canvas.Translate(recipe.Pair("at", 0, 0));
        // The effects come outside the turn, so that light and shadow keep their direction.
        using var layer = Effects.Layer(recipe);
        if (layer != null)
            canvas.SaveLayer(layer);
        Turn(recipe);
        DrawContent(recipe);
        recipe.Finish();
        if (layer != null)
            canvas.Restore();
        canvas.Restore();
        _depth--;
    }

    private void Turn(Recipe recipe)
    {
        canvas.RotateDegrees(recipe.Number("turn", 0));
        var scale = recipe.Pair("scale", 1, 1);
        var flip = recipe.Text("flip");
        if (flip is not (null or "" or "x" or "y" or "xy"))
            throw recipe.Error("flip is x, y or xy");
        canvas.Scale(
            scale.X * (flip?.Contains('x') == true ? -1 : 1), scale.Y * (flip?.Contains('y') == true ? -1 : 1));
        if (recipe.Numbers("skew") is { Length: 2 } skew)
            canvas.Skew(skew[0], skew[1]);
    }

    private void DrawContent(Recipe recipe)
    {
        switch (recipe.Kind)
        {
            case "group":
                DrawAll(recipe.Children);
                break;
            case "use":
                DrawPart(recipe);
                break;
            case "picture":
                DrawPicture(recipe);
                break;
            case "panel":
                PanelPainter.Draw(canvas, recipe);
                break;
            case "text":
                DrawText(recipe);
                break;
            case "noise":
                DrawNoise(recipe);
                break;
            case "repeat":
                Repeat(recipe);
                break;
            case "scatter":
                Scatter(recipe);
                break;
            default:
                using (var path = Shapes.Path(recipe))
                    DrawShape(recipe, path);
                break;
        }
    }

    private void DrawPart(Recipe recipe)
    {
        var name = recipe.Required("part");
        var part = recipe.Book.Find(name) ?? throw recipe.Error($"no part or sprite is named {name}");
        sources.Add(part.File);
        var values = new Dictionary<string, string>(part.Values);
        if (part.Kind == "part")
            foreach (var (key, usual) in part.With(part.Values).OtherAttributes("name"))
                values[key] = recipe.Text(key) ?? usual;
        DrawAll(part.With(values).Children);
    }

    private void DrawPicture(Recipe recipe)
    {
        var code = recipe.Required("code");
        var size = recipe.Number("size", 100);
        var image = recipe.Book.Pictures.Find(code, size * canvas.TotalMatrix.MapRadius(1))
            ?? throw recipe.Error($"no picture has the code {code}");
        sources.Add(recipe.Book.Pictures.PicturePath(code));
        canvas.DrawImage(
            image, new SKRect(-size / 2, -size / 2, size / 2, size / 2), new SKSamplingOptions(SKCubicResampler.Mitchell), null);
    }

    private void DrawText(Recipe recipe)
    {
        var name = recipe.Text("font") ?? "LilitaOne";
        var font = new SKFont(
            recipe.Book.Pictures.Font(name) ?? throw recipe.Error($"no font is named {name}"), recipe.Number("size", 40));
        using var path = font.GetTextPath(recipe.Required("text"), default(SKPoint));
        var bounds = path.Bounds;
        path.Transform(SKMatrix.CreateTranslation(-bounds.MidX, font.Metrics.CapHeight / 2));
        DrawShape(recipe, path);
    }

    private void DrawShape(Recipe recipe, SKPath path)
    {
        var fill = recipe.Fill("fill");
        var stroke = recipe.Fill("stroke");
        var width = recipe.Number("width", 4);
        var round = recipe.Number("round", 0);
        if (fill == null && stroke == null)
            throw recipe.Error($"<{recipe.Kind}> needs a fill or a stroke");
        using var corners = round > 0 ? SKPathEffect.CreateCorner(round) : null;
        if (fill != null)
        {
            using var paint = fill.Paint(path.Bounds);
            paint.PathEffect = corners;
            canvas.DrawPath(path, paint);
        }
        if (stroke != null)
        {
            using var paint = stroke.Paint(path.Bounds);
            paint.PathEffect = corners;
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = width;
            paint.StrokeCap = SKStrokeCap.Round;
            paint.StrokeJoin = SKStrokeJoin.Round;
            canvas.DrawPath(path, paint);
        }
    }

    /// <summary>Soft blotches: where the noise rises from "from" to "to", the fill goes from clear to full.</summary>
    private void DrawNoise(Recipe recipe)
    {
        var size = recipe.Pair("size", 100, 100);
        var grain = recipe.Pair("grain", 40, 40);
        var from = recipe.Number("from", 0.4f);
        var to = recipe.Number("to", 0.6f);
        var area = new SKRect(-size.X / 2, -size.Y / 2, size.X / 2, size.Y / 2);
        var alpha = new byte[256];
        for (var i = 0; i < alpha.Length; i++)
            alpha[i] = (byte)(255 * Math.Clamp((i / 255f - from) / Math.Max(to - from, 0.001f), 0, 1));
        float[] redToAlpha = [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0];
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(
            1 / grain.X, 1 / grain.Y, recipe.Whole("octaves", 2), recipe.Whole("seed", 1));
        using var mask = new SKPaint
        {
            // Noise comes with a noisy alpha of its own; made opaque first, its red is what it was meant to be.
            Shader = SKShader.CreateBlend(SKBlendMode.DstATop, noise, SKShader.CreateColor(SKColors.Black)),
            ColorFilter = SKColorFilter.CreateCompose(
                SKColorFilter.CreateTable(alpha, null, null, null), SKColorFilter.CreateColorMatrix(redToAlpha)),
        };
        using var paint = (recipe.Fill("fill") ?? throw recipe.Error("<noise> needs a fill")).Paint(area);
        paint.BlendMode = SKBlendMode.SrcIn;
        canvas.Save();
        canvas.ClipRect(area);
        canvas.SaveLayer(null);
        canvas.DrawRect(area, mask);
        canvas.DrawRect(area, paint);
        canvas.Restore();
        canvas.Restore();
    }

    /// <summary>Draws the same again and again, each time a step further than before.</summary>
    private void Repeat(Recipe recipe)
    {
        var count = recipe.Whole("count", 2);
        var step = recipe.Pair("step", 0, 0);
        var turn = recipe.Number("by", 0);
        canvas.Save();
        for (var i = 0; i < count; i++)
        {
            DrawAll(recipe.Children);
            canvas.RotateDegrees(turn);
            canvas.Translate(step);
        }
        canvas.Restore();
    }

    /// <summary>Strews its elements over an area; the far ones first, so that the near ones stand before them.</summary>
    private void Scatter(Recipe recipe)
    {
        var random = new Random(recipe.Whole("seed", 1));
        var area = recipe.Pair("area", 100, 100);
        var scales = Range(recipe, "scales", 1);
        var turns = Range(recipe, "turns", 0);
        var oval = recipe.Flag("oval");
        var places = new List<SKPoint>();
        for (var i = recipe.Whole("count", 10); i > 0; i--)
        {
            SKPoint place;
            do
                place = new SKPoint(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f);
            while (oval && place.Length > 0.5f);
            places.Add(new SKPoint(place.X * area.X, place.Y * area.Y));
        }
        var elements = recipe.Children.Count();
        foreach (var place in places.OrderBy(place => place.Y))
        {
            canvas.Save();
            canvas.Translate(place);
            canvas.RotateDegrees(Between(turns));
            canvas.Scale(Between(scales));
            DrawAll(recipe.Children.Skip(random.Next(elements)).Take(1));
            canvas.Restore();
        }

        float Between(SKPoint range) => range.X + (range.Y - range.X) * random.NextSingle();
    }

    private static SKPoint Range(Recipe recipe, string name, float usual) => recipe.Pair(name, usual, usual);
}

/*
 * Walks a tree of recipe elements and draws it on a Skia canvas. DrawAll takes a list of siblings,
 * Draw places one of them and adds its effects, and DrawContent picks the method for its kind;
 * groups, parts, repeats and strewn elements lead back to DrawAll, so the path is recursive. The
 * fields canvas, scale and depth are shared by all steps: DrawLayers swaps the canvas for a
 * recording one and puts it back. Files drawn from, those of parts and pictures, are handed to the
 * sources on the way.
 */
using SkiaSharp;

namespace ContentBuilder;

/// <summary>Draws the elements of a recipe; the origin is the middle of the sprite, y grows downwards.</summary>
internal sealed class Painter(SKCanvas target, Sources sources)
{
    /// <summary>
    /// Counts open calls of Draw: the 33rd inside one another throws, which ends a part that uses
    /// itself before the stack overflows.
    /// </summary>
    private const int DeepestNesting = 32;

    /// <summary>Larger than any sprite: what is recorded first has no edge of its own.</summary>
    private static readonly SKRect Anywhere = new(-8192, -8192, 8192, 8192);

    /// <summary>
    /// The canvas to draw on now, either the target or the recorder of the innermost DrawLayers;
    /// read the field anew after any call that may swap it.
    /// </summary>
    private SKCanvas canvas = target;
    /// <summary>
    /// The scale of the canvases outside the current one. A recording starts with an identity
    /// matrix, so its own matrix does not tell how large things end up.
    /// </summary>
    private float scale = 1;
    private int depth;

    /// <summary>Draws elements over each other; a "clip" among them keeps only what lies on its own shapes.</summary>
    public void DrawAll(IEnumerable<Recipe> elements)
    {
        // Children builds new recipes each time it is enumerated, so the list keeps one set for
        // the check and the passes below.
        var drawn = elements.ToList();
        if (drawn.Any(element => element.Kind == "clip" || element.Has("blend")))
            DrawLayers([new EffectLayer(new SKPaint(), 0)], () => DrawEach(drawn)); // without a paint the recorder would drop the layer
        else
            DrawEach(drawn);
    }

    /// <summary>
    /// Clips come after all other elements, wherever they stand in the list. Several clips leave
    /// only what lies on all of them.
    /// </summary>
    private void DrawEach(List<Recipe> elements)
    {
        foreach (var element in elements)
            if (element.Kind != "clip")
                Draw(element);
        foreach (var clip in elements.Where(element => element.Kind == "clip"))
        {
            // On Restore, DstIn multiplies what is already drawn by the alpha of this layer. That
            // is why DrawAll opens a layer around the group first: otherwise the clip would also
            // erase the picture beneath it.
            using var keep = new SKPaint { BlendMode = SKBlendMode.DstIn };
            canvas.SaveLayer(keep);
            // Nothing has been read from the clip, so any attribute on it is a mistake, even "at";
            // its children take their own.
            clip.Finish();
            DrawAll(clip.Children);
            canvas.Restore();
        }
    }

    /// <summary>Records first and then draws, so that a small thing on a large picture needs but a small layer.</summary>
    private void DrawLayers(List<EffectLayer> layers, Action draw)
    {
        var (outer, outerScale) = (canvas, scale);
        // Carries the outer scale into the recording: at an outer scale of 2, a picture of size
        // 100 under a recorded scale of 0.5 still counts as 100 pixels wide.
        scale *= canvas.TotalMatrix.MapRadius(1);
        using var recorder = new SKPictureRecorder();
        canvas = recorder.BeginRecording(Anywhere, useRTree: true);
        draw();
        (canvas, scale) = (outer, outerScale);
        using var picture = recorder.EndRecording();
        var outside = canvas.SaveCount;
        // The last layer is opened first and so lies outermost; the first is closed first and
        // works on the bare drawing.
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            // With the R-tree, the recorder trims this from Anywhere to the bounds of what was
            // drawn.
            var area = picture.CullRect;
            // A layer must hold what the layers inside it spill over the edge. With reaches of 4
            // and 10, the first gets the bare area and the second gets 4 more on each side.
            var reach = layers.Take(i).Sum(layer => layer.Reach);
            area.Inflate(reach, reach);
            canvas.SaveLayer(area, layers[i].Paint);
        }
        canvas.DrawPicture(picture);
        canvas.RestoreToCount(outside);
    }

    /// <summary>
    /// Applies "at", then the effects, then turn, scale and skew, and last the content. Finish must
    /// come after all of these, since it reports each attribute that none of them has read.
    /// </summary>
    private void Draw(Recipe recipe)
    {
        if (++depth > DeepestNesting)
            throw recipe.Error("nested too deeply; does a part use itself?");
        canvas.Save();
        canvas.Translate(recipe.Pair("at", 0, 0));
        // The effects come outside the turn, so that light and shadow keep their direction.
        var layers = Effects.Layers(recipe);
        if (layers.Count > 0)
            DrawLayers(layers, () => DrawTurned(recipe));
        else
            DrawTurned(recipe);
        recipe.Finish();
        canvas.Restore();
        depth--;
    }

    private void DrawTurned(Recipe recipe)
    {
        Turn(recipe);
        DrawContent(recipe);
    }

    /// <summary>
    /// Skia applies the latest call to the points first: they are skewed, then scaled and flipped,
    /// then turned. An empty flip counts as none.
    /// </summary>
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
            case "along":
                StrewAlong(recipe);
                break;
            default:
                // Kinds not listed above are taken for shapes; Shapes.Path throws for a name it
                // does not know either.
                using (var path = Shapes.Path(recipe))
                    DrawShape(recipe, path);
                break;
        }
    }

    private void DrawPart(Recipe recipe)
    {
        var part = recipe.Used();
        sources.Add(part.File);
        DrawAll(part.Children);
    }

    private void DrawPicture(Recipe recipe)
    {
        var code = recipe.Required("code");
        var size = recipe.Number("size", 100);
        // Asks for the size in real pixels, so that Find can choose a halved copy. Size 100 at a
        // total scale of 0.5 is 50 pixels, for which a picture 256 wide is halved to 64.
        var image = recipe.Book.Pictures.Find(code, size * scale * canvas.TotalMatrix.MapRadius(1))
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
        // Centres the width by the outline but the height by the capitals, so that words with and
        // without descenders share a baseline. A cap height of 28 puts the baseline at 14 and the
        // tops of the capitals at -14.
        path.Transform(SKMatrix.CreateTranslation(-bounds.MidX, font.Metrics.CapHeight / 2));
        DrawShape(recipe, path);
    }

    /// <summary>
    /// The stroke goes over the fill and is centred on the outline, so a width of 4 covers 2 of the
    /// fill. Width and round are read even where they have no effect, or Finish would report them.
    /// </summary>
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
        var same = new byte[256];
        for (var i = 0; i < alpha.Length; i++)
        {
            same[i] = (byte)i;
            // With 0.4 and 0.6, entries up to 102 are 0, entry 128 is about 130 and those from 153
            // are 255. If "to" is not above "from", the floor of 0.001 makes a hard edge at
            // "from".
            alpha[i] = (byte)(255 * Math.Clamp((i / 255f - from) / Math.Max(to - from, 0.001f), 0, 1));
        }
        // The last row makes the red of the noise its alpha, and the other rows clear the colours.
        // The composed filter runs this matrix first and the table after it.
        float[] redToAlpha = [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0];
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(
            1 / grain.X, 1 / grain.Y, recipe.Whole("octaves", 2), recipe.Whole("seed", 1));
        using var mask = new SKPaint
        {
            Shader = noise,
            ColorFilter = SKColorFilter.CreateCompose(
                SKColorFilter.CreateTable(alpha, same, same, same), SKColorFilter.CreateColorMatrix(redToAlpha)),
        };
        using var paint = (recipe.Fill("fill") ?? throw recipe.Error("<noise> needs a fill")).Paint(area);
        // SrcIn keeps the fill only as far as the mask is opaque; the layer opened below confines
        // this to the mask, away from the picture beneath.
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
        // The seed fixes the whole sequence of random numbers, here and in Strew. Adding, dropping
        // or reordering a draw changes the look of existing recipes.
        var random = new Random(recipe.Whole("seed", 1));
        var area = recipe.Pair("area", 100, 100);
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
        Strew(recipe, random, places.Select(place => (place, 0f)));
    }

    /// <summary>Strews its elements along a path: one "every" so far, moved to its "side" by something in that range.</summary>
    private void StrewAlong(Recipe recipe)
    {
        var random = new Random(recipe.Whole("seed", 1));
        using var path = SKPath.ParseSvgPathData(recipe.Required("d")) ?? throw recipe.Error("d is no path");
        // The floor of 1 keeps the loop below moving when "every" is zero or negative.
        var every = Math.Max(recipe.Number("every", 20), 1);
        var side = Range(recipe, "side", 0);
        var follow = recipe.Flag("follow");
        var places = new List<(SKPoint, float)>();
        using var measure = new SKPathMeasure(path);
        do
        {
            // Starts half a step in, anew on each contour: a length of 100 with every 20 gives 10,
            // 30, 50, 70 and 90.
            for (var at = every / 2; at < measure.Length; at += every)
            {
                measure.GetPositionAndTangent(at, out var place, out var ahead);
                var aside = Between(side, random);
                // Moves at right angles to the path; a path that runs to the right has its
                // positive side below.
                place.Offset(-ahead.Y * aside, ahead.X * aside);
                places.Add((place, follow ? MathF.Atan2(ahead.Y, ahead.X) * 180 / MathF.PI : 0));
            }
        }
        while (measure.NextContour());
        Strew(recipe, random, places);
    }

    private void Strew(Recipe recipe, Random random, IEnumerable<(SKPoint At, float Turn)> places)
    {
        var scales = Range(recipe, "scales", 1);
        var turns = Range(recipe, "turns", 0);
        var elements = recipe.Children.Count();
        foreach (var (at, turn) in places.OrderBy(place => place.At.Y))
        {
            canvas.Save();
            canvas.Translate(at);
            canvas.RotateDegrees(turn + Between(turns, random));
            canvas.Scale(Between(scales, random));
            // Picks one child at random, counted after each "each" is expanded. Without children,
            // Next(0) gives 0 and nothing is drawn.
            DrawAll(recipe.Children.Skip(random.Next(elements)).Take(1));
            canvas.Restore();
        }
    }

    /// <summary>
    /// Draws a random number even if both ends are equal, so giving a range in place of a single
    /// value leaves the later draws as they were.
    /// </summary>
    private static float Between(SKPoint range, Random random) => range.X + (range.Y - range.X) * random.NextSingle();

    private static SKPoint Range(Recipe recipe, string name, float usual) => recipe.Pair(name, usual, usual);
}

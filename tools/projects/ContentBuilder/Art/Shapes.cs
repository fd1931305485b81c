/*
 * Turns a shape element into a Skia path around the origin, with Path choosing the builder by the
 * element's kind. Rectangles, ellipses and stars are sized about the middle, while paths, polygons
 * and lines keep the coordinates they are given. The caller owns the path and must dispose of it.
 */
using SkiaSharp;

namespace ContentBuilder;

/// <summary>The outlines that recipes can draw.</summary>
internal static class Shapes
{
    public static SKPath Path(Recipe recipe) => recipe.Kind switch
    {
        "rect" => Rect(recipe),
        "ellipse" => Ellipse(recipe),
        "path" => SKPath.ParseSvgPathData(recipe.Required("d")) ?? throw recipe.Error("d is no path"),
        "polygon" => Polygon(recipe, closed: true),
        "line" => Polygon(recipe, closed: false),
        "star" => Star(recipe),
        _ => throw recipe.Error($"no element is called <{recipe.Kind}>"),
    };

    private static SKRect Area(Recipe recipe)
    {
        var size = recipe.Pair("size", 100, 100);
        return new SKRect(-size.X / 2, -size.Y / 2, size.X / 2, size.Y / 2);
    }

    private static SKPath Rect(Recipe recipe)
    {
        using var builder = new SKPathBuilder();
        var radii = recipe.Numbers("radius");
        using var rect = new SKRoundRect(Area(recipe));
        // No radius leaves the corners square, and one number rounds all four alike.
        switch (radii.Length)
        {
            case 0:
                break;
            case 1:
                rect.SetRect(rect.Rect, radii[0], radii[0]);
                break;
            case 4:
                rect.SetRectRadii(rect.Rect, [.. radii.Select(radius => new SKPoint(radius, radius))]);
                break;
            default:
                throw recipe.Error("radius takes one number, or four from the top left corner clockwise");
        }
        builder.AddRoundRect(rect);
        return builder.Detach();
    }

    private static SKPath Ellipse(Recipe recipe)
    {
        using var builder = new SKPathBuilder();
        builder.AddOval(Area(recipe));
        return builder.Detach();
    }

    private static SKPath Polygon(Recipe recipe, bool closed)
    {
        // Numbers gives an empty array for a missing attribute, so this call comes first to name
        // what is missing.
        recipe.Required("points");
        var numbers = recipe.Numbers("points");
        // Two points are the least. The numbers are parted by white space alone: "0 0 10 0 10 10"
        // makes three points.
        if (numbers.Length < 4 || numbers.Length % 2 != 0)
            throw recipe.Error("points takes pairs of numbers");
        return Join([.. numbers.Chunk(2).Select(pair => new SKPoint(pair[0], pair[1]))], closed);
    }

    /// <summary>A star of so many points; "depth" says how far the notches reach towards the middle.</summary>
    private static SKPath Star(Recipe recipe)
    {
        var count = recipe.Whole("points", 5);
        var outer = recipe.Number("size", 100) / 2;
        // Size 100 and depth 0.5 give radii of 50 and 25; at depth 0 the notches lie as far out as
        // the points, at 1 in the middle.
        var inner = outer * (1 - recipe.Number("depth", 0.5f));
        var points = new SKPoint[Math.Max(count, 2) * 2];
        for (var i = 0; i < points.Length; i++)
        {
            // Runs clockwise from the top, with points at even steps and notches at odd ones. Five
            // points make ten corners 36 degrees apart: the first at 0 -50, the next near 14.7
            // -20.2.
            var (sin, cos) = MathF.SinCos(MathF.PI * i / (points.Length / 2f));
            var radius = i % 2 == 0 ? outer : inner;
            points[i] = new SKPoint(sin * radius, -cos * radius);
        }
        return Join(points, closed: true);
    }

    private static SKPath Join(SKPoint[] points, bool closed)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(points, closed);
        return builder.Detach();
    }
}

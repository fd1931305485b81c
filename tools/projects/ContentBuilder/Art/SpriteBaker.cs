/*
 * Turns a recipe into a trimmed bitmap and the entry that tells where it belongs. Bake reads the
 * settings first, has Draw paint the children with spare room around the size, and cuts the
 * picture down to what Trim finds visible. Recipes are measured in units and bitmaps in pixels,
 * which are units times density; pixel 0, 0 lies at -overhang units.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>A sprite drawn and trimmed, not yet placed on a page; the entry's source still begins at 0, 0.</summary>
internal sealed record BakedSprite(SKBitmap Picture, SpriteEntry Entry, bool ExtendEdges);

/// <summary>Draws one sprite recipe at its final size.</summary>
internal static class SpriteBaker
{
    /// <summary>How far shadows and glows may reach beyond the size.</summary>
    private const float Overhang = 64;

    /// <summary>Larger pictures are drawn directly; smaller ones at twice their size, which gives finer edges.</summary>
    private const int FineUpTo = 1_500_000;

    public static BakedSprite Bake(Recipe recipe, Sources sources)
    {
        var name = recipe.Required("name");
        var size = recipe.Pair("size", 0, 0);
        if (size.X <= 0 || size.Y <= 0)
            throw recipe.Error($"{name} needs a size");
        var pivot = recipe.Pair("pivot", 0.5f, 0.5f);
        var border = Border(recipe);
        var density = recipe.Number("density", 1);
        var cropped = recipe.Flag("cropped");
        recipe.Finish();

        // A cropped sprite gets no spare room and skips Trim, so paint beyond its size is lost.
        var overhang = cropped ? 0 : Overhang;
        var drawn = new SKRect(-overhang, -overhang, size.X + overhang, size.Y + overhang);
        var picture = Draw(recipe, sources, drawn, density);
        var kept = cropped ? picture.Info.Rect : Trim(picture);
        // A sliced sprite keeps at least its full size, even where the edges are see-through. With
        // size 100 x 50 and density 2, Pixels gives 128, 128, 328, 228.
        if (!border.IsEmpty)
            kept.Union(Pixels(new SKRect(0, 0, size.X, size.Y), overhang, density));
        // Back to units: pixel 128 at density 2 is 128 / 2 - 64 = 0, the left edge of the size. A
        // shadow to the left of it gives a negative number.
        var bounds = new SKRect(
            kept.Left / density - overhang, kept.Top / density - overhang,
            kept.Right / density - overhang, kept.Bottom / density - overhang);
        var trimmed = new SKBitmap();
        // The subset shares the pixels of the larger picture, so its rows stay as far apart as
        // they were there.
        picture.ExtractSubset(trimmed, kept);
        return new BakedSprite(trimmed, new SpriteEntry(
            name, 0, new SKRectI(0, 0, kept.Width, kept.Height), bounds,
            new Vector2(size.X, size.Y), new Vector2(pivot.X, pivot.Y), border), cropped);
    }

    private static Border Border(Recipe recipe) => recipe.Numbers("slice") switch
    {
        [] => default,
        [var all] => new Border(all, all, all, all),
        [var x, var y] => new Border(x, y, x, y),
        [var left, var top, var right, var bottom] => new Border(left, top, right, bottom),
        _ => throw recipe.Error("slice takes one, two or four numbers"),
    };

    private static SKBitmap Draw(Recipe recipe, Sources sources, SKRect drawn, float density)
    {
        var info = AtlasFile.PageInfo(
            (int)MathF.Ceiling(drawn.Width * density), (int)MathF.Ceiling(drawn.Height * density));
        // The cast to long keeps the product from overflowing. A picture of 456 x 356 has 162,336
        // pixels, so it is drawn at 912 x 712.
        var fine = (long)info.Width * info.Height <= FineUpTo ? 2 : 1;
        using var surface = SKSurface.Create(info.WithSize(info.Width * fine, info.Height * fine));
        surface.Canvas.Scale(density * fine);
        // Puts 0, 0 in the middle of the size, so children are placed from the centre: for 100 x
        // 50 with an overhang of 64 the shift is 114, 89.
        surface.Canvas.Translate(
            (drawn.Left + drawn.Right) / 2 - drawn.Left, (drawn.Top + drawn.Bottom) / 2 - drawn.Top);
        new Painter(surface.Canvas, sources).DrawAll(recipe.Children);
        var picture = new SKBitmap(info);
        using var image = surface.Snapshot();
        using var target = new SKCanvas(picture);
        target.Clear();
        target.DrawImage(image, info.Rect, new SKSamplingOptions(SKFilterMode.Linear), null);
        return picture;
    }

    private static SKRectI Pixels(SKRect area, float overhang, float density)
    {
        area.Offset(overhang, overhang);
        return SKRectI.Round(new SKRect(
            area.Left * density, area.Top * density, area.Right * density, area.Bottom * density));
    }

    /// <summary>The smallest rectangle that holds every pixel one could see.</summary>
    private static SKRectI Trim(SKBitmap picture)
    {
        const int Visible = 2; // fainter pixels are the endless tails of soft shadows
        var pixels = picture.GetPixelSpan();
        // Starts inside out, so the first visible pixel sets all four sides. If there is none,
        // Width stays negative and a single pixel is returned instead of an empty rectangle.
        var kept = new SKRectI(picture.Width, picture.Height, 0, 0);
        for (var y = 0; y < picture.Height; y++)
            for (var x = 0; x < picture.Width; x++)
                if (pixels[y * picture.RowBytes + x * 4 + 3] >= Visible)
                    kept = new SKRectI(
                        Math.Min(kept.Left, x), Math.Min(kept.Top, y), Math.Max(kept.Right, x + 1), Math.Max(kept.Bottom, y + 1));
        return kept.Width <= 0 ? new SKRectI(0, 0, 1, 1) : kept;
    }
}

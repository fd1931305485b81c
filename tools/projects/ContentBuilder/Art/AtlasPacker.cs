using Engine;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>Lays the sprites of an atlas out on as few pages as it can, in rows of like height.</summary>
internal static class AtlasPacker
{
    private const int PageSize = 2048;

    /// <summary>Empty room around every sprite, so that smooth sampling never shows its neighbour.</summary>
    private const int Gutter = 2;

    /// <summary>A picture of this many pixels shares its page with none: it is unpacked only when it is shown.</summary>
    private const int OwnPageFrom = 500 * 500;

    public static (List<SKBitmap> Pages, List<SpriteEntry> Sprites) Pack(IEnumerable<BakedSprite> sprites)
    {
        var pages = new List<SKBitmap>();
        var entries = new List<SpriteEntry>();
        var open = new List<(BakedSprite Sprite, SKPointI Place)>();
        int x = Gutter, y = Gutter, rowHeight = 0, width = 0;
        foreach (var sprite in sprites.OrderByDescending(sprite => sprite.Picture.Height)
            .ThenBy(sprite => sprite.Entry.Name, StringComparer.Ordinal))
        {
            var size = sprite.Picture.Info.Size;
            if (size.Width * size.Height >= OwnPageFrom || size.Width > PageSize - 2 * Gutter || size.Height > PageSize - 2 * Gutter)
            {
                Close([(sprite, new SKPointI(Gutter, Gutter))], size.Width + 2 * Gutter, size.Height + 2 * Gutter);
                continue;
            }
            if (x + size.Width + Gutter > PageSize)
            {
                x = Gutter;
                y += rowHeight + Gutter;
                rowHeight = 0;
            }
            if (y + size.Height + Gutter > PageSize)
            {
                Close(open, width, PageSize);
                open.Clear();
                (x, y, rowHeight, width) = (Gutter, Gutter, 0, 0);
            }
            open.Add((sprite, new SKPointI(x, y)));
            x += size.Width + Gutter;
            width = Math.Max(width, x);
            rowHeight = Math.Max(rowHeight, size.Height);
        }
        if (open.Count > 0)
            Close(open, width, y + rowHeight + Gutter);
        return (pages, entries);

        void Close(List<(BakedSprite Sprite, SKPointI Place)> placed, int pageWidth, int pageHeight)
        {
            var page = new SKBitmap(AtlasFile.PageInfo(pageWidth, pageHeight));
            using var canvas = new SKCanvas(page);
            canvas.Clear();
            foreach (var (sprite, place) in placed)
            {
                Copy(canvas, sprite, place);
                var source = sprite.Entry.Source;
                source.Offset(place);
                entries.Add(sprite.Entry with { Page = pages.Count, Source = source });
            }
            pages.Add(page);
        }
    }

    private static void Copy(SKCanvas canvas, BakedSprite sprite, SKPointI place)
    {
        using var image = SKImage.FromBitmap(sprite.Picture);
        using var copy = new SKPaint { BlendMode = SKBlendMode.Src };
        if (sprite.ExtendEdges)
        {
            // A picture that fills its size to the edge goes on for a pixel, or its neighbours would show a seam.
            var grown = new SKRect(place.X - 1, place.Y - 1, place.X + image.Width + 1, place.Y + image.Height + 1);
            using var shader = SKShader.CreateImage(
                image, SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKMatrix.CreateTranslation(place.X, place.Y));
            copy.Shader = shader;
            canvas.DrawRect(grown, copy);
            return;
        }
        canvas.DrawImage(image, place.X, place.Y, SKSamplingOptions.Default, copy);
    }
}

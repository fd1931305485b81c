using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture as it came to lie on the pixels of the screen. Without a graphics card it costs several times less to copy those than to
/// stretch or turn the picture once more, so what has stood still for a while is copied.
/// </summary>
internal sealed class Imprint
{
    /// <summary>Frames for which a thing has to stand still. What began to move again has to for longer: it will do so once more.</summary>
    private const int Patience = 30, MorePatience = 300;

    /// <summary>In pixels: less isn't worth the memory.</summary>
    private const int LeastSize = 1000, LargeSize = 100_000;

    private (Sprite, SKRect, Matrix3x2, SKColorFilter?) madeFor;
    private int stillFor, patience = Patience;
    private SKImage? picture;
    private SKPointI corner;

    /// <summary>The picture that the painter drew last.</summary>
    public int SeenIn { get; private set; }

    public void Drop()
    {
        picture?.Dispose();
        picture = null;
        stillFor = 0;
    }

    /// <summary>False while there is nothing to copy.</summary>
    /// <param name="space">Leads from the target to pixels.</param>
    public bool TryDraw(Painter painter, Sprite sprite, SKRect target, in Matrix3x2 space, float alpha, SKColorFilter? filter, SKBlendMode blend)
    {
        SeenIn = painter.PictureNumber;
        var now = (sprite, target, space, filter);
        if (now != madeFor)
        {
            // Large things, such as a backdrop that was shaken, cost too much to wait for.
            if (picture is not null) patience = picture.Width * picture.Height < LargeSize ? MorePatience : Patience;
            Drop();
            madeFor = now;
        }
        else if (picture is null && ++stillFor > patience && painter.MayKeepMore) Make(painter, sprite, target, space, filter);

        if (picture is null) return false;
        sprite.StaysInUse();
        painter.Canvas.ResetMatrix();
        painter.Canvas.DrawImage(picture, corner.X, corner.Y, new SKSamplingOptions(SKFilterMode.Nearest), painter.Tinted(alpha, null, blend));
        return true;
    }

    private void Make(Painter painter, Sprite sprite, SKRect target, in Matrix3x2 space, SKColorFilter? filter)
    {
        stillFor = 0;
        var matrix = Painter.MatrixOf(space);
        var area = SKRectI.Ceiling(matrix.MapRect(sprite.Covered(target)), outwards: true);
        area.Intersect(new SKRectI(0, 0, (int)Screen.Size.X, (int)Screen.Size.Y));
        if (area.Width * area.Height < LeastSize) return;

        using var pixels = new SKBitmap(AtlasFile.PageInfo(area.Width, area.Height));
        using (var canvas = new SKCanvas(pixels))
        using (var paint = new SKPaint { ColorFilter = filter })
        {
            canvas.Clear();
            canvas.SetMatrix(matrix.PostConcat(SKMatrix.CreateTranslation(-area.Left, -area.Top)));
            sprite.Draw(canvas, target, paint);
        }
        pixels.SetImmutable();
        picture = SKImage.FromBitmap(pixels);
        corner = area.Location;
        painter.Keep(this, area.Width * area.Height);
    }
}

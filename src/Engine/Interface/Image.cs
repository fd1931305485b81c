using SkiaSharp;

namespace Engine;

public enum ImageMode { Stretched, Tiled, Horizontal, Vertical, Radial }

/// <summary>Shows a sprite in its rectangle, or one colour when it has none. Sprites with a border keep their edges.</summary>
public sealed class Image : Graphic, IPicture
{
    /// <summary>How far shadows and glows of a sprite may reach beyond its size.</summary>
    private const float Overhang = 64;

    /// <summary>Tiles reach below the next ones, or what lies behind would shine through where they meet between two pixels.</summary>
    private const float Overlap = 1;

    /// <summary>Baked pictures aren't exact, so what is nearly opaque counts as opaque.</summary>
    private const byte Opaque = 250;

    /// <summary>In the world: a tenth of a pixel at the edge of the screen can't be seen.</summary>
    private const float Gap = 0.001f;

    private static readonly SKColorFilter GreyFilter = SKColorFilter.CreateColorMatrix(
    [
        0.25f, 0.45f, 0.10f, 0, 0.10f,
        0.25f, 0.45f, 0.10f, 0, 0.10f,
        0.25f, 0.45f, 0.10f, 0, 0.10f,
        0, 0, 0, 1, 0,
    ]);

    private static readonly SKPaint Plain = new() { IsAntialias = true };

    private readonly Imprint imprint = new();
    private SKPath? wedge;
    private (float Amount, float Reach) wedgeFor;

    public Sprite? Sprite { get; set; }

    /// <summary>Horizontal, vertical and radial images show only their <see cref="Amount"/>.</summary>
    public ImageMode Mode { get; set; }

    /// <summary>The part shown, 0 to 1: from the left, from below, or clockwise from the top.</summary>
    public float Amount { get; set; } = 1;

    /// <summary>Shows the part from the other side: from the right, from above, or against the clock.</summary>
    public bool Backwards { get; set; }

    public bool KeepAspect { get; set; }
    public bool FlipX { get; set; }
    public bool FlipY { get; set; }

    /// <summary>Only opaque pixels answer the pointer.</summary>
    public bool Exact { get; set; }

    /// <summary>Drawn without its colours, as things are that can't be used.</summary>
    public bool Grey { get; set; }

    public void SetNativeSize()
    {
        if (Sprite is not null) Object.Rect?.SetSize(Sprite.Size);
    }

    internal override Vector2? OwnSize => Sprite?.Size;

    protected internal override float? Reach
    {
        get
        {
            if (Object.Rect is not { } rect) return 0;
            var far = Vector2.Max(Vector2.Abs(rect.Min), Vector2.Abs(rect.Max));
            return far.X + far.Y + Overhang;
        }
    }

    protected internal override bool Hits(Vector2 position)
    {
        if (!base.Hits(position)) return false;
        if (!Exact || Sprite is null) return true;
        var target = Target();
        var at = Object.ToLocal(position);
        var part = new Vector2((at.X - target.Left) / target.Width, (-at.Y - target.Top) / target.Height);
        if (FlipX) part.X = 1 - part.X;
        if (FlipY) part.Y = 1 - part.Y;
        return Sprite.AlphaAt(part * Sprite.Size) >= Opaque;
    }

    internal override bool Hides(SKRect view)
    {
        if (Colour.Alpha < 255 || Mode != ImageMode.Stretched || KeepAspect || Object.Rect is not { } rect) return false;
        var world = Object.World;
        if (world.M12 != 0 || world.M21 != 0) return false;
        var (min, max) = (Vector2.Transform(rect.Min, world), Vector2.Transform(rect.Max, world));
        return min.X <= view.Left + Gap && min.Y <= view.Top + Gap && max.X >= view.Right - Gap && max.Y >= view.Bottom - Gap && Sprite?.IsOpaque != false;
    }

    protected internal override void Draw(Painter painter)
    {
        if (Alpha <= 0 || Mode >= ImageMode.Horizontal && Amount <= 0) return;
        var target = Target();
        if (target.Width <= 0 || target.Height <= 0) return;
        if (Mode == ImageMode.Stretched || Mode != ImageMode.Tiled && Amount >= 1)
        {
            DrawWhole(painter, target);
            return;
        }
        var wasCut = painter.IsCut;
        painter.IsCut = true;
        painter.SetSpace(Object.World);
        var canvas = painter.Canvas;
        var outside = canvas.Save();
        if (Mode == ImageMode.Tiled) DrawTiles(painter, target);
        else
        {
            ClipToAmount(canvas, target);
            DrawWhole(painter, target);
        }
        canvas.RestoreToCount(outside);
        painter.IsCut = wasCut;
    }

    private SKRect Target()
    {
        var area = Area;
        if (!KeepAspect || Sprite is null) return area;
        var scale = MathF.Min(area.Width / Sprite.Size.X, area.Height / Sprite.Size.Y);
        var half = Sprite.Size * scale / 2;
        return new SKRect(area.MidX - half.X, area.MidY - half.Y, area.MidX + half.X, area.MidY + half.Y);
    }

    private void DrawWhole(Painter painter, SKRect target)
    {
        if (Sprite is null)
        {
            Plain.Color = Colour.WithAlpha((byte)(Colour.Alpha * painter.Alpha + 0.5f));
            painter.SetSpace(Object.World);
            painter.Canvas.DrawRect(target, Plain);
            return;
        }
        var space = painter.ToPixels(Object.World);
        if (FlipX || FlipY) space = Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1, new Vector2(target.MidX, target.MidY)) * space;
        if (Grey) painter.Draw(Sprite, target, space, imprint, Alpha, GreyFilter);
        else painter.Draw(Sprite, target, space, imprint, Tint);
    }

    private void DrawTiles(Painter painter, SKRect area)
    {
        if (Sprite is null)
        {
            DrawWhole(painter, area);
            return;
        }
        painter.Canvas.ClipRect(area);
        var paint = painter.Tinted(Alpha, Grey ? GreyFilter : Filter);
        for (var y = area.Top; y < area.Bottom; y += Sprite.Size.Y)
            for (var x = area.Left; x < area.Right; x += Sprite.Size.X)
                Sprite.Draw(painter.Canvas, new SKRect(x, y, x + Sprite.Size.X + Overlap, y + Sprite.Size.Y + Overlap), paint);
    }

    private void ClipToAmount(SKCanvas canvas, SKRect target)
    {
        // Shadows beyond the sides that are not cut stay whole.
        var shown = target;
        shown.Inflate(Overhang, Overhang);
        switch (Mode)
        {
            case ImageMode.Horizontal when Backwards: shown.Left = target.Right - target.Width * Amount; break;
            case ImageMode.Horizontal: shown.Right = target.Left + target.Width * Amount; break;
            case ImageMode.Vertical when Backwards: shown.Bottom = target.Top + target.Height * Amount; break;
            case ImageMode.Vertical: shown.Top = target.Bottom - target.Height * Amount; break;
            default:
                canvas.Translate(target.MidX, target.MidY);
                canvas.ClipPath(Wedge(target), SKClipOperation.Intersect, true);
                canvas.Translate(-target.MidX, -target.MidY);
                return;
        }
        canvas.ClipRect(shown, SKClipOperation.Intersect, true);
    }

    private SKPath Wedge(SKRect target)
    {
        var amount = Backwards ? -Amount : Amount;
        var reach = target.Width + target.Height;
        if (wedge is not null && wedgeFor == (amount, reach)) return wedge;
        wedge?.Dispose();
        wedgeFor = (amount, reach);
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, 0);
        builder.ArcTo(new SKRect(-reach, -reach, reach, reach), -90, amount * 360, false);
        builder.Close();
        return wedge = builder.Detach();
    }
}

using SkiaSharp;

namespace Engine;

/// <summary>Shows a sprite in the world, 100 design pixels to a unit.</summary>
public sealed class SpriteRenderer : Renderer, ITinted, IPicture
{
    private readonly Imprint imprint = new();
    private Tint tint = new();

    public Sprite? Sprite { get; set; }

    /// <summary>Multiplied with the picture, its opacity too.</summary>
    public SKColor Colour { get => tint.Colour; set => tint.Colour = value; }

    public float Alpha { get => tint.Alpha; set => tint.Alpha = value; }

    public bool FlipX { get; set; }
    public bool FlipY { get; set; }

    /// <summary>Size in units, for pictures that stretch between their borders; null is the picture's own size.</summary>
    public Vector2? Size { get; set; }

    /// <summary>Adds light instead of covering.</summary>
    public bool Glows { get; set; }

    protected internal override float? Reach
    {
        get
        {
            if (Sprite is null) return 0;
            var size = Size ?? Sprite.Size / Screen.PixelsPerUnit;
            return size.X + size.Y;
        }
    }

    internal override SKRect? Covers
    {
        get
        {
            if (Sprite is null) return SKRect.Empty;
            // The picture may be smaller than its size, or reach beyond it; stretched ones keep their overhang.
            var size = Size * Screen.PixelsPerUnit ?? Sprite.Size;
            var (bounds, corner) = (Sprite.Bounds, -Sprite.Pivot * size);
            var stretch = Sprite.Border.IsEmpty ? size / Sprite.Size : Vector2.One;
            var more = Sprite.Border.IsEmpty ? Vector2.Zero : size - Sprite.Size;
            var from = corner + new Vector2(bounds.Left, bounds.Top) * stretch;
            var to = corner + new Vector2(bounds.Right, bounds.Bottom) * stretch + more;
            var flip = new Vector2(FlipX ? -1 : 1, FlipY ? 1 : -1);
            return Bounds.Around(Object.World, (from + to) / 2 * flip / Screen.PixelsPerUnit, (to - from) / Screen.PixelsPerUnit).ToRect();
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (Sprite is null || Colour.Alpha == 0) return;
        var size = Size * Screen.PixelsPerUnit ?? Sprite.Size;
        var corner = -Sprite.Pivot * size;
        var space = painter.ToPixels(Object.World, 1 / Screen.PixelsPerUnit);
        if (FlipX || FlipY) space = Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1) * space;
        painter.Draw(Sprite, SKRect.Create(corner.X, corner.Y, size.X, size.Y), space, imprint, tint, Glows ? SKBlendMode.Plus : SKBlendMode.SrcOver);
    }
}

using SkiaSharp;

namespace Engine;

/// <summary>One named picture out of an atlas, with all that is needed to place, stretch and touch it.</summary>
public sealed class Sprite
{
    private readonly Atlas atlas;
    private readonly int page;
    private readonly SKLattice slices;
    private readonly SKImage? own;
    private Dictionary<SKColor, Sprite>? coloured;
    private bool? isOpaque;

    internal Sprite(Atlas atlas, SpriteEntry entry)
    {
        this.atlas = atlas;
        this.page = entry.Page;
        Name = entry.Name;
        Source = entry.Source;
        Bounds = entry.Bounds;
        Size = entry.Size;
        Pivot = entry.Pivot;
        Border = entry.Border;
        if (!Border.IsEmpty)
            slices = MakeSlices();
    }

    // A coloured copy; its page is its own.
    private Sprite(Sprite origin, SKColor colour)
    {
        this.atlas = origin.atlas;
        this.page = origin.page;
        Name = origin.Name;
        Source = new SKRectI(0, 0, origin.Source.Width, origin.Source.Height);
        Bounds = origin.Bounds;
        Size = origin.Size;
        Pivot = origin.Pivot;
        own = Multiply(origin, colour);
    }

    public string Name { get; }

    /// <summary>The atlas page that holds this picture; other sprites share it.</summary>
    public SKImage Image => own ?? this.atlas.Page(this.page);

    /// <summary>For one who shows a copy: the page will soon be needed again.</summary>
    internal void StaysInUse() => _ = Image;

    /// <summary>Where the picture lies on its page, in pixels.</summary>
    public SKRectI Source { get; }

    /// <summary>Size that layouts reckon with, in design pixels.</summary>
    public Vector2 Size { get; }

    /// <summary>
    /// What <see cref="Source"/> covers, measured from the top left corner of <see cref="Size"/>. Smaller than the size where
    /// empty edges were cut off, larger where a shadow or a glow reaches beyond it.
    /// </summary>
    public SKRect Bounds { get; }

    /// <summary>The point that sits at the sprite's position, as a part of <see cref="Size"/> from its top left corner.</summary>
    public Vector2 Pivot { get; }

    /// <summary>Edges that keep their width when the picture is stretched; measured from the edges of <see cref="Size"/>.</summary>
    public Border Border { get; }

    /// <summary>The part of <see cref="Source"/> between the borders.</summary>
    internal SKRect Inner => new(slices.XDivs[0], slices.YDivs[0], slices.XDivs[1], slices.YDivs[1]);

    /// <summary>Draws the picture so that its <see cref="Size"/> fills the target; shadows may reach beyond the target.</summary>
    public void Draw(SKCanvas canvas, SKRect target, SKPaint? paint = null)
    {
        if (Border.IsEmpty) canvas.DrawImage(Image, Source, Covered(target), new SKSamplingOptions(SKFilterMode.Linear), paint);
        else canvas.DrawImageLattice(Image, slices, Covered(target), SKFilterMode.Linear, paint);
    }

    /// <summary>What is drawn on when <see cref="Size"/> fills the target.</summary>
    internal SKRect Covered(SKRect target)
    {
        if (!Border.IsEmpty)
        {
            return new SKRect(
                target.Left + Bounds.Left, target.Top + Bounds.Top,
                target.Right + Bounds.Right - Size.X, target.Bottom + Bounds.Bottom - Size.Y);
        }
        var scaleX = target.Width / Size.X;
        var scaleY = target.Height / Size.Y;
        return new SKRect(
            target.Left + Bounds.Left * scaleX, target.Top + Bounds.Top * scaleY,
            target.Left + Bounds.Right * scaleX, target.Top + Bounds.Bottom * scaleY);
    }

    /// <summary>
    /// A copy multiplied with a colour, made once. Many small pictures drawn this way cost a fifth of what a filter costs
    /// without a graphics card; it is for colours out of a fixed set, since every copy is kept.
    /// </summary>
    internal Sprite Coloured(SKColor colour)
    {
        if (colour == SKColors.White) return this;
        coloured ??= [];
        if (!coloured.TryGetValue(colour, out var copy)) coloured.Add(colour, copy = new Sprite(this, colour));
        return copy;
    }

    /// <summary>Nothing can be seen through any part of its size.</summary>
    internal bool IsOpaque => isOpaque ??= Bounds.Contains(SKRect.Create(Size.X, Size.Y)) && HasOnlyOpaquePixels();

    /// <summary>How opaque the picture is at a point measured from the top left corner of <see cref="Size"/>: 0 to 255.</summary>
    public byte AlphaAt(Vector2 point)
    {
        var x = Source.Left + (int)MathF.Floor((point.X - Bounds.Left) * Source.Width / Bounds.Width);
        var y = Source.Top + (int)MathF.Floor((point.Y - Bounds.Top) * Source.Height / Bounds.Height);
        return Source.Contains(x, y) ? this.atlas.AlphaAt(this.page, x, y) : (byte)0;
    }

    private bool HasOnlyOpaquePixels()
    {
        using var pixels = Image.PeekPixels();
        for (var y = Source.Top; y < Source.Bottom; y++)
            foreach (var pixel in pixels.GetPixelSpan<uint>()[(y * pixels.Width + Source.Left)..][..Source.Width])
                if (pixel >> 24 != 255) return false;
        return true;
    }

    private static SKImage Multiply(Sprite origin, SKColor colour)
    {
        var source = origin.Source;
        var page = AtlasFile.PageInfo(source.Width, source.Height);
        using var bitmap = new SKBitmap(page);
        using var canvas = new SKCanvas(bitmap);
        using var filter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.Clear();
        canvas.DrawImage(origin.Image, source, page.Rect, new SKSamplingOptions(SKFilterMode.Nearest), paint);
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    private SKLattice MakeSlices()
    {
        // The cuts are counted in pixels of the page, the border in design pixels from the edge of the size.
        var scaleX = Source.Width / Bounds.Width;
        var scaleY = Source.Height / Bounds.Height;
        return new SKLattice
        {
            Bounds = Source,
            XDivs = [CutX(Border.Left), CutX(Size.X - Border.Right)],
            YDivs = [CutY(Border.Top), CutY(Size.Y - Border.Bottom)],
        };

        int CutX(float x) => Source.Left + (int)MathF.Round((x - Bounds.Left) * scaleX);
        int CutY(float y) => Source.Top + (int)MathF.Round((y - Bounds.Top) * scaleY);
    }
}

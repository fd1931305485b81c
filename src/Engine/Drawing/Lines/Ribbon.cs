using SkiaSharp;

namespace Engine;

/// <summary>A band through points, each with its own width and colour, painted with a sprite or softly by itself.</summary>
internal sealed class Ribbon
{
    private static SKImage? softDisc;

    private SKPoint[] corners = [];
    private SKPoint[] places = [];
    private SKColor[] colours = [];
    private (Vector2 At, float Width, SKColor Colour)[] points = new (Vector2, float, SKColor)[16];
    private int count;

    private readonly SKPaint paint = new();
    private SKRect source;

    public bool IsEmpty => count < 2;

    public void Clear() => count = 0;

    public void Add(Vector2 at, float width, SKColor colour)
    {
        // Two points in one place have no direction.
        if (count > 0 && Vector2.DistanceSquared(points[count - 1].At, at) < 1e-6f) return;
        if (count == points.Length) Array.Resize(ref points, count * 2);
        points[count++] = (at, width, colour);
    }

    /// <summary>
    /// With caps, the halves of the picture become the round ends and its middle is drawn out over the length; without, the
    /// whole picture is stretched, its left edge at the first point.
    /// </summary>
    /// <param name="world">Leads from the points to the world.</param>
    public void Draw(Painter painter, in Matrix3x2 world, Sprite? sprite, bool caps, bool glows)
    {
        if (IsEmpty) return;
        var picture = sprite?.Image ?? (softDisc ??= MakeSoftDisc());
        source = sprite?.Source ?? SKRect.Create(picture.Width, picture.Height);
        var blend = glows ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        var used = Build(caps || sprite is null, painter.Alpha);
        if (painter.Quads is { } quads)
        {
            quads.Add(picture, corners.AsSpan(0, used), places, colours, world * painter.View, blend);
            return;
        }
        paint.Shader?.Dispose();
        paint.Shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        // The arrays go to the canvas as a whole; what is left of them becomes nothing to see.
        Array.Fill(corners, corners[used - 1], used, corners.Length - used);
        paint.BlendMode = blend;
        painter.SetSpace(world, flip: false);
        painter.Canvas.DrawVertices(SKVertexMode.TriangleStrip, corners, places, colours, SKBlendMode.Modulate, null, paint);
    }

    /// <summary>Says how many corners the band has.</summary>
    private int Build(bool caps, float alpha)
    {
        var needed = (count + 2) * 2;
        if (corners.Length < needed)
        {
            var size = Math.Max(16, (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)needed));
            (corners, places, colours) = (new SKPoint[size], new SKPoint[size], new SKColor[size]);
        }
        var length = 0f;
        for (var i = 1; i < count; i++) length += Vector2.Distance(points[i - 1].At, points[i].At);

        var used = 0;
        var gone = 0f;
        for (var i = 0; i < count; i++)
        {
            var (at, width, colour) = points[i];
            colour = colour.WithAlpha((byte)(colour.Alpha * alpha));
            var forward = Vector2.Normalize(points[Math.Min(i + 1, count - 1)].At - points[Math.Max(i - 1, 0)].At);
            if (float.IsNaN(forward.X)) forward = Vector2.Normalize(at - points[i - 1].At);
            var side = new Vector2(-forward.Y, forward.X) * (width / 2);
            if (i > 0) gone += Vector2.Distance(points[i - 1].At, at);
            if (caps && i == 0) Put(at - forward * (width / 2), side, 0, colour);
            Put(at, side, caps ? 0.5f : gone / length, colour);
            if (caps && i == count - 1) Put(at + forward * (width / 2), side, 1, colour);
        }
        return used;

        void Put(Vector2 at, Vector2 side, float along, SKColor colour)
        {
            var x = source.Left + source.Width * along;
            corners[used] = new SKPoint(at.X + side.X, at.Y + side.Y);
            places[used] = new SKPoint(x, source.Top);
            colours[used++] = colour;
            corners[used] = new SKPoint(at.X - side.X, at.Y - side.Y);
            places[used] = new SKPoint(x, source.Bottom);
            colours[used++] = colour;
        }
    }

    // Its rim is soft enough to need no smoothing of edges, which triangles don't get.
    private static SKImage MakeSoftDisc()
    {
        const int Size = 64;
        using var bitmap = new SKBitmap(AtlasFile.PageInfo(Size, Size));
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var away = new Vector2(x + 0.5f - Size / 2, y + 0.5f - Size / 2).Length() / (Size / 2);
                var light = Math.Clamp((1 - away) / 0.2f, 0, 1);
                bitmap.SetPixel(x, y, SKColors.White.WithAlpha((byte)(255 * light * light * (3 - 2 * light))));
            }
        }
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }
}

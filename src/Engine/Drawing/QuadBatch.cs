using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws many small pictures with one call, each in its own colour. A graphics card, or what stands in for it, is several times
/// faster that way; in plain memory single pictures are.
/// </summary>
internal sealed class QuadBatch
{
    private const int Corners = 6;

    private sealed record Room(SKPoint[] Corners, SKPoint[] Places, SKColor[] Colours)
    {
        public static Room For(int count) => new(new SKPoint[count], new SKPoint[count], new SKColor[count]);
    }

    // Arrays go to the canvas as a whole, so there are some for each power of two.
    private readonly Room?[] rooms = new Room?[32];
    private readonly Dictionary<SKImage, SKShader> shaders = [];
    private readonly SKPaint paint = new();
    private Room room = Room.For(Corners * 64);
    private SKImage? page;
    private int used;

    /// <param name="space">Leads from the picture, with its pivot at 0 and y pointing down, to pixels.</param>
    public void Add(SKCanvas canvas, Sprite sprite, in Matrix3x2 space, SKColor colour, SKBlendMode blend)
    {
        if (page != sprite.Image || paint.BlendMode != blend) Flush(canvas);
        (page, paint.BlendMode) = (sprite.Image, blend);
        if (used + Corners > room.Corners.Length) Grow();
        var (bounds, source) = (sprite.Bounds, sprite.Source);
        bounds.Offset(-sprite.Pivot.X * sprite.Size.X, -sprite.Pivot.Y * sprite.Size.Y);
        var (rightTop, leftBottom) = (At(bounds.Right, bounds.Top, space), At(bounds.Left, bounds.Bottom, space));
        Put(At(bounds.Left, bounds.Top, space), source.Left, source.Top, colour);
        Put(rightTop, source.Right, source.Top, colour);
        Put(leftBottom, source.Left, source.Bottom, colour);
        Put(rightTop, source.Right, source.Top, colour);
        Put(At(bounds.Right, bounds.Bottom, space), source.Right, source.Bottom, colour);
        Put(leftBottom, source.Left, source.Bottom, colour);
    }

    /// <summary>Draws what was added, before anything else is drawn over it.</summary>
    public void Flush(SKCanvas canvas)
    {
        if (used == 0) return;
        var power = BitOperations.Log2(BitOperations.RoundUpToPowerOf2((uint)(used / Corners)));
        var exact = rooms[power] ??= Room.For(Corners << power);
        Array.Copy(room.Corners, exact.Corners, used);
        Array.Copy(room.Places, exact.Places, used);
        Array.Copy(room.Colours, exact.Colours, used);
        // What is left over becomes nothing to see.
        Array.Fill(exact.Corners, exact.Corners[used - 1], used, exact.Corners.Length - used);

        if (!shaders.TryGetValue(page!, out var shader))
            shaders.Add(page!, shader = page!.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear)));
        paint.Shader = shader;
        canvas.ResetMatrix();
        canvas.DrawVertices(SKVertexMode.Triangles, exact.Corners, exact.Places, exact.Colours, SKBlendMode.Modulate, null, paint);
        used = 0;
    }

    private void Grow()
    {
        var larger = Room.For(room.Corners.Length * 2);
        room.Corners.CopyTo(larger.Corners, 0);
        room.Places.CopyTo(larger.Places, 0);
        room.Colours.CopyTo(larger.Colours, 0);
        room = larger;
    }

    private void Put(SKPoint corner, int x, int y, SKColor colour)
    {
        (room.Corners[used], room.Places[used], room.Colours[used]) = (corner, new SKPoint(x, y), colour);
        used++;
    }

    private static SKPoint At(float x, float y, in Matrix3x2 space)
    {
        var at = Vector2.Transform(new Vector2(x, y), space);
        return new SKPoint(at.X, at.Y);
    }
}

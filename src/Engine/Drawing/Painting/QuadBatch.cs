using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws many small pictures and bands with one call, each in its own colour. A graphics card, or what stands in for it, is
/// several times faster that way; in plain memory single pictures are.
/// </summary>
internal sealed class QuadBatch
{
    /// <summary>Corners are counted in 16 bits.</summary>
    private const int MostCorners = ushort.MaxValue + 1;

    private sealed record Room(SKPoint[] Corners, SKPoint[] Places, SKColor[] Colours)
    {
        public static Room For(int count) => new(new SKPoint[count], new SKPoint[count], new SKColor[count]);

        public void CopyTo(Room other, int count)
        {
            Array.Copy(Corners, other.Corners, count);
            Array.Copy(Places, other.Places, count);
            Array.Copy(Colours, other.Colours, count);
        }
    }

    private readonly Dictionary<SKImage, SKShader> shaders = [];
    private readonly SKPaint paint = new();

    // Arrays go to the canvas as a whole, so there are some of many sizes.
    private readonly Dictionary<int, Room> rooms = [];
    private readonly Dictionary<int, ushort[]> triangleRooms = [];
    private Room room = Room.For(256);
    private ushort[] triangles = new ushort[384];
    private SKImage? page;
    private int cornerCount;
    private int triangleCount;

    public SKCanvas Canvas { get; set; } = null!;

    /// <summary>What the canvas belongs to, where several cores draw instead of a graphics card.</summary>
    public Recording? Recording { get; set; }

    /// <summary>Adds a sprite whose pivot lies at 0.</summary>
    /// <param name="space">Leads from the picture, with y pointing down, to pixels.</param>
    public void Add(Sprite sprite, in Matrix3x2 space, SKColor colour, SKBlendMode blend)
    {
        var corner = -sprite.Pivot * sprite.Size;
        Add(sprite, SKRect.Create(corner.X, corner.Y, sprite.Size.X, sprite.Size.Y), space, colour, blend);
    }

    /// <summary>Adds a sprite whose <see cref="Sprite.Size"/> fills the target.</summary>
    /// <param name="space">Leads from the target to pixels.</param>
    public void Add(Sprite sprite, SKRect target, in Matrix3x2 space, SKColor colour, SKBlendMode blend)
    {
        var (bounds, source) = (sprite.Covered(target), (SKRect)sprite.Source);
        if (sprite.Border.IsEmpty)
        {
            Add(sprite.Image, bounds, source, space, colour, blend);
            return;
        }
        // Corners keep their size, edges their width.
        var inner = sprite.Inner;
        var (x1, x2) = Cut(bounds.Left, bounds.Right, inner.Left - source.Left, source.Right - inner.Right);
        var (y1, y2) = Cut(bounds.Top, bounds.Bottom, inner.Top - source.Top, source.Bottom - inner.Bottom);
        ReadOnlySpan<float> xs = [bounds.Left, x1, x2, bounds.Right], ys = [bounds.Top, y1, y2, bounds.Bottom];
        ReadOnlySpan<float> fromXs = [source.Left, inner.Left, inner.Right, source.Right], fromYs = [source.Top, inner.Top, inner.Bottom, source.Bottom];
        for (var y = 0; y < 3; y++)
            for (var x = 0; x < 3; x++)
                Add(sprite.Image, new SKRect(xs[x], ys[y], xs[x + 1], ys[y + 1]), new SKRect(fromXs[x], fromYs[y], fromXs[x + 1], fromYs[y + 1]), space, colour, blend);
    }

    /// <summary>Adds a band: each corner makes a triangle with the two before it.</summary>
    public void Add(SKImage picture, ReadOnlySpan<SKPoint> corners, ReadOnlySpan<SKPoint> places, ReadOnlySpan<SKColor> colours, in Matrix3x2 space, SKBlendMode blend)
    {
        Prepare(picture, blend, corners.Length);
        for (var i = 0; i < corners.Length; i++) Put(corners[i], places[i], colours[i], space);
        Join(corners.Length);
    }

    /// <summary>Draws what was added, before anything else is drawn over it.</summary>
    public void Flush()
    {
        if (cornerCount == 0) return;
        if (Recording is not null) Write(Recording);
        else Draw();
        (cornerCount, triangleCount) = (0, 0);
    }

    private void Write(Recording recording)
    {
        recording.Add(page!, room.Corners, room.Places, room.Colours, triangles.AsSpan(0, triangleCount), paint.BlendMode == SKBlendMode.Plus);
        Canvas = recording.Canvas;
    }

    private void Draw()
    {
        paint.Shader = ShaderOf(page!);

        var exact = Fitting(rooms, cornerCount, Room.For);
        room.CopyTo(exact, cornerCount);
        var exactTriangles = Fitting(triangleRooms, triangleCount, static size => new ushort[size]);
        Array.Copy(triangles, exactTriangles, triangleCount);
        // What is left over becomes nothing to see.
        Array.Clear(exactTriangles, triangleCount, exactTriangles.Length - triangleCount);
        Canvas.ResetMatrix();
        Canvas.DrawVertices(SKVertexMode.Triangles, exact.Corners, exact.Places, exact.Colours, SKBlendMode.Modulate, exactTriangles, paint);
    }

    private SKShader ShaderOf(SKImage picture)
    {
        if (shaders.TryGetValue(picture, out var shader)) return shader;
        // Pages that were let go of come back as other pictures; their shaders would keep the old ones.
        foreach (var (other, old) in shaders)
        {
            if (other.Handle != 0) continue;
            old.Dispose();
            shaders.Remove(other);
        }
        shaders.Add(picture, shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear)));
        return shader;
    }

    private void Add(SKImage picture, SKRect bounds, SKRect source, in Matrix3x2 space, SKColor colour, SKBlendMode blend)
    {
        Prepare(picture, blend, 4);
        Put(new SKPoint(bounds.Left, bounds.Top), new SKPoint(source.Left, source.Top), colour, space);
        Put(new SKPoint(bounds.Right, bounds.Top), new SKPoint(source.Right, source.Top), colour, space);
        Put(new SKPoint(bounds.Left, bounds.Bottom), new SKPoint(source.Left, source.Bottom), colour, space);
        Put(new SKPoint(bounds.Right, bounds.Bottom), new SKPoint(source.Right, source.Bottom), colour, space);
        Join(4);
    }

    /// <summary>Where the stretched part begins and ends. Sides that have no room shrink alike.</summary>
    private static (float, float) Cut(float from, float to, float first, float last)
    {
        var room = MathF.Min(1, (to - from) / (first + last));
        return (from + first * room, to - last * room);
    }

    /// <summary>
    /// The smallest that there is for so many, at most an eighth too large. All are multiples of 3: a graphics card draws lists one
    /// after another as if they were one, and half a triangle at the end would tear those of the next list.
    /// </summary>
    private static T Fitting<T>(Dictionary<int, T> all, int count, Func<int, T> make)
    {
        var step = 48 * Math.Max(1, (int)BitOperations.RoundUpToPowerOf2((uint)count) / 768);
        var size = (count + step - 1) / step * step;
        if (!all.TryGetValue(size, out var fitting)) all.Add(size, fitting = make(size));
        return fitting;
    }

    private void Prepare(SKImage picture, SKBlendMode blend, int more)
    {
        if (page != picture || paint.BlendMode != blend || cornerCount + more > MostCorners) Flush();
        (page, paint.BlendMode) = (picture, blend);
        if (cornerCount + more > room.Corners.Length)
        {
            var larger = Room.For((cornerCount + more) * 2);
            room.CopyTo(larger, cornerCount);
            room = larger;
        }
        if (triangleCount + more * 3 > triangles.Length) Array.Resize(ref triangles, (triangleCount + more * 3) * 2);
    }

    private void Put(SKPoint corner, SKPoint place, SKColor colour, in Matrix3x2 space)
    {
        var at = Vector2.Transform(new Vector2(corner.X, corner.Y), space);
        (room.Corners[cornerCount], room.Places[cornerCount], room.Colours[cornerCount]) = (new SKPoint(at.X, at.Y), place, colour);
        cornerCount++;
    }

    /// <summary>Makes a band of the corners put last.</summary>
    private void Join(int count)
    {
        for (var i = cornerCount - count; i < cornerCount - 2; i++)
            for (var corner = 0; corner < 3; corner++) triangles[triangleCount++] = (ushort)(i + corner);
    }
}

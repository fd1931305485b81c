using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Fills triangles with parts of a picture, in memory. That costs a tenth of what the canvas needs for a picture that is turned,
/// coloured or made of light, so that a sky full of sparks doesn't falter without a graphics card.
/// </summary>
internal static unsafe class Brush
{
    /// <summary>Repeats a small number for each of four colours.</summary>
    private const ulong FourTimes = 0x0001_0001_0001_0001;

    /// <param name="Place">On the picture, in pixels.</param>
    /// <param name="Colour">Multiplied with the picture: blue, green, red and opacity, each 0 to 256 and the first three faded by the last.</param>
    public readonly record struct Corner(Vector2 At, Vector2 Place, Vector4 Colour)
    {
        public static Vector4 ColourOf(SKColor colour) =>
            new Vector4(colour.Blue, colour.Green, colour.Red, 255) * (colour.Alpha * 256f / (255 * 255));
    }

    public readonly record struct Pixels(nint First, int Width, int Height, int RowLength)
    {
        public uint* Row(int y) => (uint*)First + (nint)y * RowLength;
    }

    /// <summary>What changes along a row: the place on the picture in 65536ths of a pixel, and the colour in 65536ths.</summary>
    private struct Walk
    {
        public int X, Y, StepX, StepY;
        public Vector128<int> Colour, ColourStep;
    }

    /// <summary>Fills the rows of the target from the top up to the bottom, without the last.</summary>
    /// <param name="glows">Adds light instead of covering.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Fill(Pixels target, int top, int bottom, Pixels picture, in Corner a, in Corner b, in Corner c, bool glows)
    {
        var highest = MathF.Min(a.At.Y, MathF.Min(b.At.Y, c.At.Y));
        var lowest = MathF.Max(a.At.Y, MathF.Max(b.At.Y, c.At.Y));
        // Pixels count by their middle, so that neighbours neither overlap nor leave a gap.
        top = Math.Max(top, FirstFrom(highest));
        bottom = Math.Min(bottom, FirstFrom(lowest));
        if (top >= bottom) return;

        var (toB, toC) = (b.At - a.At, c.At - a.At);
        var area = toB.X * toC.Y - toC.X * toB.Y;
        if (MathF.Abs(area) < 1e-4f) return;
        var (placeX, placeY) = Slope(b.Place.AsVector4() - a.Place.AsVector4(), c.Place.AsVector4() - a.Place.AsVector4());
        var (colourX, colourY) = Slope(b.Colour - a.Colour, c.Colour - a.Colour);
        var walk = new Walk { StepX = Fixed(placeX.X), StepY = Fixed(placeX.Y) };

        for (var y = top; y < bottom; y++)
        {
            var (left, right) = (float.MaxValue, float.MinValue);
            Cross(a.At, b.At, y + 0.5f, ref left, ref right);
            Cross(b.At, c.At, y + 0.5f, ref left, ref right);
            Cross(c.At, a.At, y + 0.5f, ref left, ref right);
            var from = Math.Max(0, FirstFrom(left));
            var to = Math.Min(target.Width, FirstFrom(right));
            if (from >= to) continue;

            var way = new Vector2(from + 0.5f, y + 0.5f) - a.At;
            var place = a.Place.AsVector4() + placeX * way.X + placeY * way.Y;
            (walk.X, walk.Y) = (Fixed(place.X - 0.5f), Fixed(place.Y - 0.5f));
            var colour = InRange(a.Colour + colourX * way.X + colourY * way.Y);
            walk.Colour = Fixed(colour);
            if (colourX != Vector4.Zero && to - from > 1)
                walk.ColourStep = Fixed((InRange(colour + colourX * (to - from - 1)) - colour) / (to - from - 1));
            FillRow(target.Row(y) + from, to - from, picture, walk, glows);
        }

        (Vector4 X, Vector4 Y) Slope(Vector4 b, Vector4 c) => ((b * toC.Y - c * toB.Y) / area, (c * toB.X - b * toC.X) / area);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void FillRow(uint* row, int count, Pixels picture, Walk walk, bool glows)
    {
        var (x, stepX) = Inside(walk.X, walk.StepX, count, picture.Width);
        var (y, stepY) = Inside(walk.Y, walk.StepY, count, picture.Height);
        var isPlain = walk.ColourStep == Vector128<int>.Zero;
        var colour = ColourOfTwo(walk);
        // Two pixels at a time.
        for (; count > 0; count -= 2, row += 2)
        {
            if (count == 1) (stepX, stepY) = (0, 0);
            var first = Blend(picture, x, y, out var shareOfFirst);
            var second = Blend(picture, x + stepX, y + stepY, out var shareOfSecond);
            x += stepX * 2;
            y += stepY * 2;
            if (!isPlain)
            {
                colour = ColourOfTwo(walk);
                walk.Colour += walk.ColourStep * 2;
            }
            if ((first | second) == Vector128<ulong>.Zero) continue;

            var left = Vector128.Create(first.ToScalar(), second.ToScalar()).AsInt16();
            var right = Vector128.Create(first.GetElement(1), second.GetElement(1)).AsInt16();
            var share = Vector128.Create(shareOfFirst, shareOfSecond).AsInt16();
            var light = (left + ((right - left) * share >> 7)).AsUInt16() * colour >>> 8;

            var below = Vector128.WidenLower(Vector128.CreateScalarUnsafe(count > 1 ? *(ulong*)row : *row).AsByte());
            if (!glows)
            {
                var opacity = Vector128.Shuffle(light, Vector128.Create((ushort)3, 3, 3, 3, 7, 7, 7, 7));
                below = below * (Vector128.Create((ushort)256) - opacity - (opacity >>> 7)) >>> 8;
            }
            var sum = light + below;
            var pixels = Vector128.NarrowWithSaturation(sum, sum).AsUInt64().ToScalar();
            if (count > 1) *(ulong*)row = pixels;
            else *row = (uint)pixels;
        }
    }

    /// <summary>The way of a row over the picture, without what leads beyond its edge: there the last pixels go on.</summary>
    private static (int From, int Step) Inside(int from, int step, int count, int size)
    {
        var last = (size - 1 << 16) - 1;
        var to = Math.Clamp(from + (long)step * (count - 1), 0, last);
        from = Math.Clamp(from, 0, last);
        return (from, count > 1 ? (int)(to - from) / (count - 1) : 0);
    }

    /// <summary>Two pixels of the picture beside each other, each mixed with the one below it.</summary>
    /// <param name="share">Of the right one, in 128ths.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<ulong> Blend(Pixels picture, int x, int y, out ulong share)
    {
        share = (ulong)(x >> 9 & 127) * FourTimes;
        var row = picture.Row(y >> 16) + (x >> 16);
        var above = Vector128.WidenLower(Vector128.CreateScalarUnsafe(*(ulong*)row).AsByte()).AsInt16();
        var below = Vector128.WidenLower(Vector128.CreateScalarUnsafe(*(ulong*)(row + picture.RowLength)).AsByte()).AsInt16();
        return (above + ((below - above) * (short)(y >> 9 & 127) >> 7)).AsUInt64();
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<ushort> ColourOfTwo(in Walk walk) =>
        Vector128.Narrow(walk.Colour >> 16, walk.Colour + walk.ColourStep >> 16).AsUInt16();

    private static void Cross(Vector2 from, Vector2 to, float y, ref float left, ref float right)
    {
        // Always reckoned downwards, since the triangle on the other side has to come to the same place.
        if (from.Y > to.Y) (from, to) = (to, from);
        if (y < from.Y || y >= to.Y) return;
        var x = from.X + (y - from.Y) * (to.X - from.X) / (to.Y - from.Y);
        left = MathF.Min(left, x);
        right = MathF.Max(right, x);
    }

    /// <summary>The first pixel whose middle isn't before this.</summary>
    private static int FirstFrom(float edge) => (int)MathF.Ceiling(Math.Clamp(edge, -1e6f, 1e6f) - 0.5f);

    private static Vector4 InRange(Vector4 colour) => Vector4.Clamp(colour, Vector4.Zero, new Vector4(256));

    private static int Fixed(float value) => (int)(value * 65536);

    private static Vector128<int> Fixed(Vector4 value) => Vector128.ConvertToInt32(value.AsVector128() * 65536);
}

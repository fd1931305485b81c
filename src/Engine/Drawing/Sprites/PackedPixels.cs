/*
 * Turns a page's pixels into separately deflated strips for AtlasFile, and back. Both directions
 * cut the page by the same arithmetic on row size and total size, so the file needs to store only
 * packed lengths. No strip refers to another, so the parallel loops write to separate places.
 */
using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Packs pixels without loss: each row as its difference from the one above it, then deflated. That is done in strips, which all cores
/// can unpack side by side.
/// </summary>
internal static class PackedPixels
{
    /// <summary>
    /// Baked atlases are cut by this number, so changing it calls for a new AtlasFile.Version.
    /// </summary>
    private const int StripSize = 512 * 1024;

    /// <summary>
    /// Rounds up: rows of 4096 bytes go 128 to a strip, so 300 rows make 3 strips, the last with
    /// 44.
    /// </summary>
    public static int CountStrips(int rowSize, int rows) => (rows + RowsOf(rowSize) - 1) / RowsOf(rowSize);

    public static byte[][] Pack(byte[] pixels, int rowSize)
    {
        var strips = new byte[CountStrips(rowSize, pixels.Length / rowSize)][];
        Parallel.For(0, strips.Length, i =>
        {
            var strip = StripOf(i, rowSize, pixels.Length);
            var differences = pixels.AsSpan(strip).ToArray();
            // Runs backwards, so that the row above is still unchanged when it is subtracted; the
            // first row stays whole.
            for (var at = differences.Length - 1; at >= rowSize; at--) differences[at] -= differences[at - rowSize];
            var packed = new MemoryStream();
            using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal, leaveOpen: true)) deflate.Write(differences);
            strips[i] = packed.ToArray();
        });
        return strips;
    }

    /// <param name="ends">Where each strip ends in the packed bytes.</param>
    /// <param name="pixels">Room for all of them.</param>
    public static unsafe void Unpack(byte[] packed, int[] ends, byte* pixels, int size, int rowSize) => Parallel.For(0, ends.Length, i =>
    {
        var start = i == 0 ? 0 : ends[i - 1];
        var (offset, length) = StripOf(i, rowSize, size).GetOffsetAndLength(size);
        var strip = new Span<byte>(pixels + offset, length);
        using (var deflate = new DeflateStream(new MemoryStream(packed, start, ends[i] - start), CompressionMode.Decompress)) deflate.ReadExactly(strip);
        // Goes downwards, since each row needs the one above already restored.
        for (var row = rowSize; row < length; row += rowSize) Add(strip.Slice(row - rowSize, rowSize), strip.Slice(row, rowSize));
    });

    /// <summary>
    /// Sums wrap as the differences did: 3 - 5 is kept as 254, and 254 + 5 gives 3.
    /// </summary>
    private static void Add(ReadOnlySpan<byte> above, Span<byte> row)
    {
        var many = MemoryMarshal.Cast<byte, Vector<byte>>(row);
        var manyAbove = MemoryMarshal.Cast<byte, Vector<byte>>(above);
        for (var i = 0; i < many.Length; i++) many[i] += manyAbove[i];
        for (var i = many.Length * Vector<byte>.Count; i < row.Length; i++) row[i] += above[i];
    }

    /// <summary>
    /// A row longer than StripSize still gets its own strip.
    /// </summary>
    private static int RowsOf(int rowSize) => Math.Max(1, StripSize / rowSize);

    private static Range StripOf(int index, int rowSize, int size)
    {
        var length = RowsOf(rowSize) * rowSize;
        return (index * length)..Math.Min((index + 1) * length, size);
    }
}

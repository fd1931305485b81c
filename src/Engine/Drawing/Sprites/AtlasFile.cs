using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Reads and writes baked atlases: a small table of sprites, then the packed pixels of each page, which are unpacked when one of its
/// sprites is first shown.
/// </summary>
public sealed class AtlasFile
{
    public const string Extension = ".atlas";

    /// <summary>Raised whenever the layout of the file changes.</summary>
    public const int Version = 2;

    /// <summary>Stays open, so that a running game keeps its pictures when new ones are baked.</summary>
    private readonly FileStream file;
    private readonly PackedPage[] pages;

    private AtlasFile(FileStream file, PackedPage[] pages, IReadOnlyList<SpriteEntry> sprites)
    {
        this.file = file;
        this.pages = pages;
        Sprites = sprites;
    }

    public IReadOnlyList<SpriteEntry> Sprites { get; }

    public int PageCount => pages.Length;

    /// <summary>The layout of pixels that all pictures and the screen use, so that nothing is ever converted.</summary>
    public static SKImageInfo PageInfo(int width, int height) =>
        new(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);

    /// <summary>Writes beside the old file and then puts the new one in its place.</summary>
    public static void Write(string path, IReadOnlyList<SKBitmap> pages, IReadOnlyList<SpriteEntry> sprites)
    {
        var packed = pages.Select(static page => PackedPixels.Pack(page.GetPixelSpan().ToArray(), page.RowBytes)).ToArray();
        var unfinished = path + ".new";
        using (var writer = new BinaryWriter(File.Create(unfinished)))
        {
            writer.Write(Version);
            writer.Write(pages.Count);
            foreach (var (page, strips) in pages.Zip(packed))
            {
                writer.Write(page.Width);
                writer.Write(page.Height);
                foreach (var strip in strips)
                    writer.Write(strip.Length);
            }
            writer.Write(sprites.Count);
            foreach (var sprite in sprites)
                WriteSprite(writer, sprite);
            foreach (var page in packed)
                foreach (var strip in page)
                    writer.Write(strip);
        }
        File.Move(unfinished, path, overwrite: true);
    }

    public static AtlasFile Read(string path)
    {
        var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        using var reader = new BinaryReader(file, System.Text.Encoding.UTF8, leaveOpen: true);
        if (reader.ReadInt32() != Version)
            throw new InvalidDataException($"{path} is not an atlas of this version; bake the content again");
        var pages = new PackedPage[reader.ReadInt32()];
        for (var i = 0; i < pages.Length; i++)
            pages[i] = ReadPage(reader);
        var sprites = new SpriteEntry[reader.ReadInt32()];
        for (var i = 0; i < sprites.Length; i++)
            sprites[i] = ReadSprite(reader);
        var end = reader.BaseStream.Position;
        foreach (var page in pages)
        {
            page.Offset = end;
            end += page.Ends[^1];
        }
        if (end > reader.BaseStream.Length)
            throw new InvalidDataException($"{path} is cut short; bake the content again");
        return new AtlasFile(file, pages, sprites);
    }

    /// <summary>Unpacks a page. Its memory lives as long as Skia uses the picture.</summary>
    public unsafe SKImage LoadPage(int index)
    {
        var page = pages[index];
        var packed = new byte[page.Ends[^1]];
        RandomAccess.Read(file.SafeFileHandle, packed, page.Offset);
        var pixels = NativeMemory.Alloc((nuint)page.Info.BytesSize);
        PackedPixels.Unpack(packed, page.Ends, (byte*)pixels, page.Info.BytesSize, page.Info.RowBytes);
        using var map = new SKPixmap(page.Info, (nint)pixels);
        return SKImage.FromPixels(map, static (address, _) => NativeMemory.Free((void*)address));
    }

    private static PackedPage ReadPage(BinaryReader reader)
    {
        var info = PageInfo(reader.ReadInt32(), reader.ReadInt32());
        var ends = new int[PackedPixels.CountStrips(info.RowBytes, info.Height)];
        for (var i = 0; i < ends.Length; i++)
            ends[i] = reader.ReadInt32() + (i == 0 ? 0 : ends[i - 1]);
        return new PackedPage(info, ends);
    }

    private static void WriteSprite(BinaryWriter writer, SpriteEntry sprite)
    {
        writer.Write(sprite.Name);
        writer.Write(sprite.Page);
        foreach (var value in (ReadOnlySpan<int>)
            [sprite.Source.Left, sprite.Source.Top, sprite.Source.Right, sprite.Source.Bottom])
            writer.Write(value);
        foreach (var value in (ReadOnlySpan<float>)
        [
            sprite.Bounds.Left, sprite.Bounds.Top, sprite.Bounds.Right, sprite.Bounds.Bottom,
            sprite.Size.X, sprite.Size.Y, sprite.Pivot.X, sprite.Pivot.Y,
            sprite.Border.Left, sprite.Border.Top, sprite.Border.Right, sprite.Border.Bottom,
        ])
            writer.Write(value);
    }

    private static SpriteEntry ReadSprite(BinaryReader reader)
    {
        return new SpriteEntry(
            reader.ReadString(), reader.ReadInt32(),
            new SKRectI(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32()),
            new SKRect(Next(), Next(), Next(), Next()),
            new Vector2(Next(), Next()), new Vector2(Next(), Next()), new Border(Next(), Next(), Next(), Next()));

        float Next() => reader.ReadSingle();
    }

    /// <param name="Ends">Where each of its strips ends, from the page's own offset.</param>
    private sealed record PackedPage(SKImageInfo Info, int[] Ends)
    {
        public long Offset { get; set; }
    }
}

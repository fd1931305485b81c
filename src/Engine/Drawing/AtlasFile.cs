using System.IO.MemoryMappedFiles;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Reads and writes baked atlases: a small table of sprites, then the raw pixels of each page, which are mapped into
/// memory and shown as they are.
/// </summary>
public sealed class AtlasFile
{
    public const string Extension = ".atlas";

    /// <summary>Raised whenever the layout of the file changes.</summary>
    public const int Version = 1;

    /// <summary>Pages begin where memory pages do, on every system.</summary>
    private const int Alignment = 65536;

    private readonly string path;
    private readonly (SKImageInfo Info, long Offset)[] pages;

    private AtlasFile(string path, (SKImageInfo, long)[] pages, IReadOnlyList<SpriteEntry> sprites)
    {
        this.path = path;
        this.pages = pages;
        Sprites = sprites;
    }

    public IReadOnlyList<SpriteEntry> Sprites { get; }

    public int PageCount => pages.Length;

    /// <summary>The layout of pixels that both the file and the screen use, so that nothing is ever converted.</summary>
    public static SKImageInfo PageInfo(int width, int height) =>
        new(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);

    /// <summary>Writes beside the old file and then puts the new one in its place: a running game keeps what it has mapped.</summary>
    public static void Write(string path, IReadOnlyList<SKBitmap> pages, IReadOnlyList<SpriteEntry> sprites)
    {
        var unfinished = path + ".new";
        using (var writer = new BinaryWriter(File.Create(unfinished)))
        {
            writer.Write(Version);
            writer.Write(pages.Count);
            foreach (var page in pages)
            {
                writer.Write(page.Width);
                writer.Write(page.Height);
            }
            writer.Write(sprites.Count);
            foreach (var sprite in sprites)
                WriteSprite(writer, sprite);
            foreach (var page in pages)
            {
                writer.Flush();
                writer.BaseStream.Position = Align(writer.BaseStream.Position);
                writer.Write(page.GetPixelSpan());
            }
        }
        File.Move(unfinished, path, overwrite: true);
    }

    public static AtlasFile Read(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(path));
        if (reader.ReadInt32() != Version)
            throw new InvalidDataException($"{path} is not an atlas of this version; bake the content again");
        var pages = new (SKImageInfo Info, long Offset)[reader.ReadInt32()];
        for (var i = 0; i < pages.Length; i++)
            pages[i].Info = PageInfo(reader.ReadInt32(), reader.ReadInt32());
        var sprites = new SpriteEntry[reader.ReadInt32()];
        for (var i = 0; i < sprites.Length; i++)
            sprites[i] = ReadSprite(reader);
        var end = reader.BaseStream.Position;
        for (var i = 0; i < pages.Length; i++)
        {
            pages[i].Offset = Align(end);
            end = pages[i].Offset + pages[i].Info.BytesSize64;
        }
        if (end > reader.BaseStream.Length)
            throw new InvalidDataException($"{path} is cut short; bake the content again");
        return new AtlasFile(path, pages, sprites);
    }

    /// <summary>Maps one page into memory; the mapping lives as long as Skia uses the picture.</summary>
    public unsafe SKImage MapPage(int index)
    {
        var (info, offset) = pages[index];
        using var file = MemoryMappedFile.CreateFromFile(
            File.OpenRead(this.path), null, 0, MemoryMappedFileAccess.Read, HandleInheritability.None, leaveOpen: false);
        var view = file.CreateViewAccessor(offset, info.BytesSize64, MemoryMappedFileAccess.Read);
        byte* pixels = null;
        view.SafeMemoryMappedViewHandle.AcquirePointer(ref pixels);
        using var map = new SKPixmap(info, (nint)(pixels + view.PointerOffset));
        return SKImage.FromPixels(map, (_, _) =>
        {
            view.SafeMemoryMappedViewHandle.ReleasePointer();
            view.Dispose();
        });
    }

    private static long Align(long position) => (position + Alignment - 1) / Alignment * Alignment;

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
}

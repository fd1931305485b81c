using SkiaSharp;

namespace Engine;

/// <summary>A set of sprites baked into common pages, each of which is unpacked when first drawn.</summary>
public sealed class Atlas
{
    private readonly AtlasFile file;
    private readonly SKImage?[] pages;
    private readonly SKPixmap?[] pixels;

    /// <summary>When each page was last asked for.</summary>
    private readonly long[] seen;

    private readonly Dictionary<string, Sprite> sprites;

    private Atlas(AtlasFile file)
    {
        this.file = file;
        pages = new SKImage?[file.PageCount];
        pixels = new SKPixmap?[file.PageCount];
        seen = new long[file.PageCount];
        sprites = file.Sprites.ToDictionary(entry => entry.Name, entry => new Sprite(this, entry));
    }

    public IReadOnlyCollection<Sprite> Sprites => sprites.Values;

    public static Atlas Load(string path) => new(AtlasFile.Read(path));

    public Sprite? Find(string name) => sprites.GetValueOrDefault(name);

    internal SKImage Page(int index)
    {
        seen[index] = Environment.TickCount64;
        return pages[index] ?? Unpack(index);
    }

    /// <summary>May run beside the game.</summary>
    internal void UnpackAll()
    {
        for (var i = 0; i < pages.Length; i++) Page(i);
    }

    /// <summary>Gives back the memory of pages that nobody has asked for since then.</summary>
    internal void Unload(long unseenSince = long.MaxValue)
    {
        for (var i = 0; i < pages.Length; i++)
        {
            if (pages[i] is not { } page || seen[i] > unseenSince) continue;
            page.Dispose();
            (pages[i], pixels[i]) = (null, null);
        }
    }

    private SKImage Unpack(int index)
    {
        var page = file.LoadPage(index);
        if (Interlocked.CompareExchange(ref pages[index], page, null) is not { } other) return page;
        // The game needed it at the same moment.
        page.Dispose();
        return other;
    }

    internal byte AlphaAt(int page, int x, int y) =>
        (pixels[page] ??= Page(page).PeekPixels()).GetPixelColor(x, y).Alpha;
}

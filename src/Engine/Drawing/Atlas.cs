/*
 * Loading reads the table and makes a Sprite of every entry at once, while a page is mapped only
 * when Page or AlphaAt first asks for it, and is then kept in the atlas.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A set of sprites baked into common pages, each of which is mapped when first drawn.</summary>
public sealed class Atlas
{
    private readonly AtlasFile _file;
    private readonly SKImage?[] _pages;
    private readonly SKPixmap?[] _pixels;
    private readonly Dictionary<string, Sprite> _sprites;

    private Atlas(AtlasFile file)
    {
        _file = file;
        _pages = new SKImage?[file.PageCount];
        _pixels = new SKPixmap?[file.PageCount];
        // Names must be unique within an atlas, since ToDictionary throws on a second one.
        _sprites = file.Sprites.ToDictionary(entry => entry.Name, entry => new Sprite(this, entry));
    }

    public IReadOnlyCollection<Sprite> Sprites => _sprites.Values;

    public static Atlas Load(string path) => new(AtlasFile.Read(path));

    public Sprite? Find(string name) => _sprites.GetValueOrDefault(name);

    internal SKImage Page(int index) => _pages[index] ??= _file.MapPage(index);

    /// <summary>
    /// The pixmap looks into the memory of the page's image, which _pages keeps alive. The
    /// coordinates count pixels of the page, not of a sprite.
    /// </summary>
    internal byte AlphaAt(int page, int x, int y) =>
        (_pixels[page] ??= Page(page).PeekPixels()).GetPixelColor(x, y).Alpha;
}

using SkiaSharp;

namespace Engine;

/// <summary>The letters that texts are written in. Each is a file of its name in the baked content.</summary>
public enum FontName
{
    /// <summary>Titles, buttons and numbers.</summary>
    LilitaOne,

    /// <summary>Running text.</summary>
    Fredoka,

    /// <summary>Chinese, and every sign that the others lack.</summary>
    NotoSansSC,
}

/// <summary>One font with the measures of its signs, as parts of the letter size.</summary>
internal sealed class FontFace
{
    private static readonly FontFace?[] Loaded = new FontFace?[Enum.GetValues<FontName>().Length];
    private static string folder = "";

    private readonly Dictionary<int, (ushort Glyph, float Advance)> signs = [];
    private readonly SKFont measure;

    private FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        measure = new SKFont(typeface, 1000) { Subpixel = true, Hinting = SKFontHinting.None, LinearMetrics = true };
        CapHeight = measure.Metrics.CapHeight / 1000;
    }

    public SKTypeface Typeface { get; }

    /// <summary>Height of capital letters and digits.</summary>
    public float CapHeight { get; }

    /// <summary>Takes the fonts from now on from this folder.</summary>
    public static void Open(string fontFolder)
    {
        if (folder == fontFolder) return;
        folder = fontFolder;
        Array.Clear(Loaded);
    }

    public static FontFace Get(FontName name) => Loaded[(int)name] ??= Load(name);

    /// <summary>The font to write a sign with: the wanted one, or the one that has everything.</summary>
    public static FontFace For(int sign, FontName wanted)
    {
        var face = Get(wanted);
        return wanted == FontName.NotoSansSC || face.Find(sign).Glyph != 0 ? face : Get(FontName.NotoSansSC);
    }

    public (ushort Glyph, float Advance) Find(int sign)
    {
        if (signs.TryGetValue(sign, out var found)) return found;
        var glyph = measure.GetGlyph(sign);
        Span<float> width = stackalloc float[1];
        measure.GetGlyphWidths([glyph], width, []);
        return signs[sign] = (glyph, width[0] / 1000);
    }

    private static FontFace Load(FontName name)
    {
        var file = Path.Combine(folder, name + ".ttf");
        return new FontFace(File.Exists(file) ? SKTypeface.FromFile(file) : SKTypeface.Default);
    }
}

using System.Globalization;
using System.Text;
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
    /// <summary>
    /// Bytes for letters that were drawn once. Those of a window and of the page behind it don't fit into what is usual, 2 MB: drawn anew, they made
    /// the game falter when one faded into the other.
    /// </summary>
    private const int MostDrawn = 16 << 20;

    /// <summary>Latin and Chinese share these, but Chinese ones are as wide as its letters.</summary>
    private const string SharedMarks = "“”…—·";

    private static readonly FontFace?[] Loaded = new FontFace?[Enum.GetValues<FontName>().Length];

    /// <summary>What this computer's own fonts have to help out with.</summary>
    private static readonly Dictionary<int, FontFace?> Foreign = [];

    private static string folder = "";

    private readonly Dictionary<int, (ushort Glyph, float Advance)> signs = [];
    private readonly SKFont measure;

    static FontFace()
    {
        SKGraphics.SetFontCacheLimit(MostDrawn);
        Statics.OnReset(Foreign.Clear);
    }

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

    /// <summary>The font to write a sign with: the wanted one, the one that has most, or one of this computer's. Null when nobody can show it.</summary>
    public static FontFace? For(int sign, FontName wanted)
    {
        if (Texts.Language == Language.Chinese && SharedMarks.Contains((char)sign)) wanted = FontName.NotoSansSC;
        if (Get(wanted) is var face && face.Has(sign)) return face;
        if (Get(FontName.NotoSansSC) is var all && all.Has(sign)) return all;
        if (!Foreign.TryGetValue(sign, out var foreign)) Foreign[sign] = foreign = FindForeign(new Rune(sign));
        return foreign;
    }

    /// <summary>Leaves out of a text what nobody can show.</summary>
    public static string Showable(string text)
    {
        var shown = new StringBuilder(text.Length);
        foreach (var rune in text.EnumerateRunes())
            if (Rune.IsWhiteSpace(rune) || For(rune.Value, FontName.NotoSansSC) is not null) shown.Append(rune);
        return shown.ToString();
    }

    public (ushort Glyph, float Advance) Find(int sign)
    {
        if (signs.TryGetValue(sign, out var found)) return found;
        var glyph = measure.GetGlyph(sign);
        Span<float> width = stackalloc float[1];
        measure.GetGlyphWidths([glyph], width, []);
        return signs[sign] = (glyph, width[0] / 1000);
    }

    private bool Has(int sign) => Find(sign).Glyph != 0;

    /// <summary>Only letters: whatever pictures and symbols a computer has would stand out among the game's own.</summary>
    private static FontFace? FindForeign(Rune sign)
    {
        if (Rune.GetUnicodeCategory(sign) > UnicodeCategory.DecimalDigitNumber || Outside.Current.FindFont(sign.Value) is not { } typeface) return null;
        foreach (var known in Foreign.Values)
            if (known?.Typeface.FamilyName == typeface.FamilyName && known.Has(sign.Value)) return known;
        var face = new FontFace(typeface);
        return face.Has(sign.Value) ? face : null;
    }

    private static FontFace Load(FontName name)
    {
        var file = Path.Combine(folder, name + ".ttf");
        return new FontFace(File.Exists(file) ? SKTypeface.FromFile(file) : SKTypeface.Default);
    }
}

using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

public enum Align { Left, Center, Right }
public enum VerticalAlign { Top, Middle, Bottom }

/// <summary>Writes words or numbers, as plain text or as a title with outline, gradient and shadow.</summary>
public sealed partial class Text : Graphic
{
    private const int Thousand = 1000;

    /// <summary>A text that has to fit gets this small to keep its words whole. Longer ones go on in the next line.</summary>
    private const float WholeWordsScale = 0.7f;

    private static readonly TextLayout Layout = new();

    /// <summary>Lists write the same numbers again and again while they are scrolled.</summary>
    private static readonly string?[] Numbers = new string?[Thousand];

    private string value = "";
    private string? key;
    private object?[] keyValues = [];
    private Func<string>? words;
    private Language language;
    private FontName font = FontName.LilitaOne;
    private float fontSize = 40;
    private float lineSpacing = 1;
    private Align align = Align.Center;
    private bool wrap;
    private bool fit;
    private bool tags = true;

    private bool isStale = true;
    private bool hasAligns;
    private Vector2 laidOutFor;
    private Vector2 size;
    private float scale = 1;
    private float breakWidth;
    private Vector2? wholeSize;
    private (float Width, Vector2 Size)? brokenSize;

    /// <summary>The words shown. Setting them lets go of a <see cref="Key"/>.</summary>
    public string Value
    {
        get
        {
            FollowLanguage();
            return value;
        }
        set
        {
            (key, words) = (null, null);
            Write(value);
        }
    }

    /// <summary>A key of the game's texts; what is shown follows the language. It has to exist.</summary>
    public string? Key
    {
        get => key;
        set
        {
            if (value is null || !Texts.Has(value)) throw new ArgumentException($"there is no text \"{value}\"");
            SetKey(value);
        }
    }

    public FontName Font { get => font; set => Change(ref font, value); }

    /// <summary>Size of the letters in design pixels.</summary>
    public float FontSize { get => fontSize; set => Change(ref fontSize, value); }

    /// <summary>1 is the usual distance of lines.</summary>
    public float LineSpacing { get => lineSpacing; set => Change(ref lineSpacing, value); }

    public Align Align { get => align; set => Change(ref align, value); }
    public VerticalAlign VerticalAlign { get; set; } = VerticalAlign.Middle;

    /// <summary>Breaks lines at the width of the rectangle.</summary>
    public bool Wrap { get => wrap; set => Change(ref wrap, value); }

    /// <summary>Writes smaller where the rectangle is too small, down to <see cref="MinSize"/>.</summary>
    public bool Fit { get => fit; set => Change(ref fit, value); }

    public float MinSize { get; set; } = 12;

    /// <summary>Off: angle brackets are shown as they are, as in what players write.</summary>
    public bool Tags { get => tags; set => Change(ref tags, value); }

    /// <summary>Width of the text when no line is broken by the rectangle.</summary>
    public float PreferredWidth => Measure(float.PositiveInfinity).X;

    /// <summary>Height of the text in its present width.</summary>
    public float PreferredHeight => Measure(wrap && Object.Rect is { Size.X: > 0 } rect ? rect.Size.X : float.PositiveInfinity).Y;

    /// <summary>Shows a key's text with values in its places {0}, {1} and so on.</summary>
    public void SetKey(string textKey, params object?[] values)
    {
        if (key == textKey && language == Texts.Language && keyValues.AsSpan().SequenceEqual(values)) return;
        (key, keyValues, words) = (textKey, values, null);
        language = Texts.Language;
        Write(values.Length == 0 ? Texts.Get(textKey) : Texts.Get(textKey, values));
    }

    /// <summary>Shows words that are put together, and asks for them again when the language changes.</summary>
    public void Follow(Func<string> write)
    {
        Value = write();
        words = write;
        language = Texts.Language;
    }

    /// <summary>Shows $"{minutes:00}:{seconds:00}" or the like. Nothing is made anew while the letters stay the same.</summary>
    public void Set(ref DefaultInterpolatedStringHandler text)
    {
        if (key is not null || words is not null || !text.Text.SequenceEqual(value)) Value = text.Text.ToString();
        text.Clear();
    }

    /// <summary>Shows a number, with its thousands set apart.</summary>
    public void Set(int number)
    {
        if (number is < 0 or >= Thousand) Set($"{number:N0}");
        else Value = Numbers[number] ??= $"{number}";
    }

    /// <summary>The size of the text if its lines may be this wide.</summary>
    public Vector2 Measure(float width)
    {
        FollowLanguage();
        if (float.IsPositiveInfinity(width)) return wholeSize ??= MeasureAfresh(width);
        if (brokenSize is { } known && known.Width == width) return known.Size;
        brokenSize = (width, MeasureAfresh(width));
        return brokenSize.Value.Size;
    }

    private Vector2 MeasureAfresh(float width)
    {
        Layout.Read(value, font, fontSize, tags);
        Layout.Break(width, lineSpacing);
        if (align == Align.Center) Layout.Balance(width, lineSpacing);
        return Layout.Size;
    }

    // Without a size a text is a point that the letters are aligned to.
    internal override Vector2? OwnSize => Vector2.Zero;

    private void Write(string text)
    {
        if (value == text) return;
        value = text;
        MarkStale();
    }

    private void Change<T>(ref T setting, T to)
    {
        if (EqualityComparer<T>.Default.Equals(setting, to)) return;
        setting = to;
        MarkStale();
    }

    private void MarkStale()
    {
        isStale = true;
        wholeSize = null;
        brokenSize = null;
    }

    private void FollowLanguage()
    {
        if (language == Texts.Language) return;
        if (key is not null) SetKey(key, keyValues);
        else if (words is not null) Follow(words);
    }

    /// <summary>Lays the text out again if anything changed that moves its letters.</summary>
    private void Refresh()
    {
        FollowLanguage();
        var room = wrap || fit || hasAligns ? Object.Rect?.Size ?? Vector2.Zero : Vector2.Zero;
        if (!isStale && room == laidOutFor) return;
        isStale = false;
        laidOutFor = room;

        Layout.Read(value, font, fontSize, tags);
        breakWidth = wrap && room.X > 0 ? room.X : float.PositiveInfinity;
        Layout.Break(breakWidth, lineSpacing);
        scale = fit && room is { X: > 0, Y: > 0 } ? FindScale(room, breakWidth) : 1;
        if (wrap && align == Align.Center) breakWidth = Layout.Balance(breakWidth, lineSpacing, scale);
        size = Layout.Size;
        hasAligns = Layout.HasAligns;
        KeepLetters();
    }

    private float FindScale(Vector2 room, float width)
    {
        if (Fits(room, mayCut: false)) return 1;
        var (low, high) = (Math.Min(1, MinSize / fontSize), 1f);
        Layout.Break(width, lineSpacing, Math.Max(low, WholeWordsScale));
        var mayCut = Layout.CutWords > 0;
        for (var i = 0; i < 7; i++)
        {
            var middle = (low + high) / 2;
            Layout.Break(width, lineSpacing, middle);
            if (Fits(room, mayCut)) low = middle;
            else high = middle;
        }
        Layout.Break(width, lineSpacing, low);
        return low;

        // The space between lines may reach out of the rectangle.
        static bool Fits(Vector2 room, bool mayCut) =>
            (mayCut || Layout.CutWords == 0) && Layout.Size.X <= room.X + TextLayout.Leeway && Layout.Size.Y - Layout.Lines[^1].Height / 6 <= room.Y;
    }
}

using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>Breaks a text into lines and puts its letters in place. One is used for all texts, one after the other.</summary>
internal sealed class TextLayout
{
    /// <summary>Distance of two lines, as a part of the letter size.</summary>
    public const float LineHeight = 1.2f;

    /// <summary>Pixels by which a word may be too wide and stay whole: a rectangle that was made for it can be off by a hair.</summary>
    public const float Leeway = 0.01f;

    private const float BoldAdvance = 0.02f;

    /// <summary>Chinese marks stand in one half of their place. The other one is empty.</summary>
    private const string ClosingMarks = "，。、！？：；）》」』”’", OpeningMarks = "（《「『“‘";

    internal struct Letter
    {
        public int Sign;
        public ushort Glyph;
        public FontFace Face;
        public TextStyle Style;

        /// <summary>Place in the text, which counts tags as well.</summary>
        public int Index;

        /// <summary>How its line is aligned, when a tag before it says so.</summary>
        public Align? Align;
        public float X;
        public float Advance;
    }

    internal struct Line
    {
        public int From;
        public int To;
        public float Width;
        public float Height;

        /// <summary>Measured down from the top of the text.</summary>
        public float Baseline;

        /// <summary>Null for lines that are aligned as the whole text is.</summary>
        public Align? Align;
    }

    private readonly List<Letter> letters = [];
    private readonly List<Line> lines = [];
    private readonly List<(char, TextStyle)> openTags = [];
    private readonly SKTextBlobBuilder builder = new();
    private readonly SKFont font = new() { Subpixel = true, Hinting = SKFontHinting.None, LinearMetrics = true, Edging = SKFontEdging.Antialias };
    private ushort[] glyphs = new ushort[64];
    private float[] places = new float[64];
    private FontFace main = null!;

    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);
    public ReadOnlySpan<Line> Lines => CollectionsMarshal.AsSpan(lines);
    public Vector2 Size { get; private set; }
    public bool HasColours { get; private set; }

    /// <summary>Lines that end within a word, since that is wider than a line.</summary>
    public int CutWords { get; private set; }

    // Lines that end within a phrase, which only Chinese does.
    private int torn;

    /// <summary>Some line has an alignment of its own.</summary>
    public bool HasAligns { get; private set; }

    public void Read(ReadOnlySpan<char> text, FontName fontName, float size, bool tags)
    {
        letters.Clear();
        HasColours = HasAligns = false;
        main = FontFace.Get(fontName);
        var reader = new TextTags(openTags, new TextStyle(size, null, false, false));
        for (var at = 0; at < text.Length;)
        {
            if (tags && text[at] == '<' && reader.Read(text[at..]) is > 0 and var length)
            {
                at += length;
                continue;
            }
            Rune.DecodeFromUtf16(text[at..], out var rune, out var used);
            Add(rune.Value, at, fontName, reader.Style, reader.Align);
            reader.Align = null;
            at += used;
        }
    }

    /// <summary>Places the letters that were read. No line gets wider than the width, unless one letter already is.</summary>
    public void Break(float width, float spacing, float scale = 1)
    {
        BreakLines(width, spacing, scale, atPauses: false);
        if (torn == 0) return;
        // Chinese reads better when lines end with a phrase, as long as that takes no more of them.
        var (count, before) = (lines.Count, torn);
        BreakLines(width, spacing, scale, atPauses: true);
        if (lines.Count > count || torn >= before) BreakLines(width, spacing, scale, atPauses: false);
    }

    private void BreakLines(float width, float spacing, float scale, bool atPauses)
    {
        lines.Clear();
        torn = CutWords = 0;
        var all = CollectionsMarshal.AsSpan(letters);
        var from = 0;
        var breakAt = -1;
        var x = 0f;
        for (var i = 0; i < all.Length; i++)
        {
            ref var letter = ref all[i];
            if (letter.Sign == '\n')
            {
                EndLine(from, i, spacing, scale);
                letter.X = x;
                from = i + 1;
                (x, breakAt) = (0, -1);
                continue;
            }
            if (i > from && CanBreak(all[i - 1].Sign, letter.Sign))
            {
                var hasPause = breakAt > from && IsPause(all[breakAt - 1].Sign);
                if (!atPauses || !hasPause || IsPause(all[i - 1].Sign)) breakAt = i;
            }
            letter.X = x;
            x += letter.Advance * scale;
            var isOneWord = breakAt <= from;
            if (WidthOf(from, i + 1, scale) <= (isOneWord ? width + Leeway : width) || letter.Sign == ' ' || i == from) continue;
            if (isOneWord) (breakAt, CutWords) = (i, CutWords + 1);
            else if (!IsPause(all[breakAt - 1].Sign)) torn++;
            EndLine(from, breakAt, spacing, scale);
            from = breakAt;
            (x, breakAt) = (0, -1);
            i = from - 1;
        }
        EndLine(from, all.Length, spacing, scale);

        var widest = 0f;
        var height = 0f;
        foreach (ref var line in CollectionsMarshal.AsSpan(lines))
        {
            // Capitals and digits sit in the middle of their line, so that a number is centred in its badge.
            line.Baseline = height + (line.Height + main.CapHeight * line.Height / (LineHeight * spacing)) / 2;
            height += line.Height;
            widest = MathF.Max(widest, line.Width);
        }
        Size = new Vector2(widest, height);
    }

    /// <summary>Breaks the lines again to about the same length, so that no last word or sign stands alone. There are as many as before.</summary>
    /// <returns>The width that does it.</returns>
    public float Balance(float width, float spacing, float scale = 1)
    {
        var (count, most, cut) = (lines.Count, torn, CutWords);
        if (count < 2) return width;
        var (low, high) = (Size.X / count, Size.X);
        for (var i = 0; i < 6; i++)
        {
            var middle = (low + high) / 2;
            Break(middle, spacing, scale);
            if (lines.Count > count || torn > most || CutWords > cut || Size.X > middle) low = middle;
            else high = middle;
        }
        // What was measured has to fit when it is measured again.
        high += Leeway;
        Break(high, spacing, scale);
        return high;
    }

    /// <summary>
    /// The placed letters as one drawing, or only those of one colour. X begins at the aligned side or middle of the room, y at
    /// its top.
    /// </summary>
    public SKTextBlob? Build(Align align, float room, float scale, SKColor? only = null)
    {
        var all = Letters;
        foreach (ref readonly var line in Lines)
        {
            var shift = StartOf(line, align, room);
            for (var i = line.From; i < line.To;)
            {
                var run = i;
                while (i < line.To && all[i].Face == all[run].Face && all[i].Style == all[run].Style) i++;
                if (only is null || all[run].Style.Colour == only) AddRun(all[run..i], shift, line.Baseline, scale);
            }
        }
        return builder.Build();
    }

    /// <summary>Where a line begins, seen from the side or middle to which the whole text is aligned.</summary>
    public static float StartOf(in Line line, Align align, float room)
    {
        var own = (int)(line.Align ?? align) / 2f;
        return room * (own - (int)align / 2f) - line.Width * own;
    }

    private void AddRun(ReadOnlySpan<Letter> run, float shift, float baseline, float scale)
    {
        if (glyphs.Length < run.Length)
        {
            glyphs = new ushort[run.Length * 2];
            places = new float[run.Length * 2];
        }
        var count = 0;
        foreach (ref readonly var letter in run)
        {
            if (letter.Sign == ' ') continue;
            glyphs[count] = letter.Glyph;
            places[count++] = letter.X + shift;
        }
        if (count == 0) return;
        font.Typeface = run[0].Face.Typeface;
        font.Size = run[0].Style.Size * scale;
        font.Embolden = run[0].Style.Bold;
        font.SkewX = run[0].Style.Italic ? -0.2f : 0;
        builder.AddHorizontalRun(glyphs.AsSpan(0, count), font, places.AsSpan(0, count), baseline);
    }

    private void Add(int sign, int index, FontName fontName, in TextStyle style, Align? align)
    {
        if (sign == '\r') return;
        if (sign is '\t' or 0xa0) sign = ' ';
        if ((sign == '\n' ? main : FontFace.For(sign, fontName)) is not { } face) return;
        var (glyph, advance) = face.Find(sign);
        if (style.Bold) advance += BoldAdvance;
        HasColours |= style.Colour is not null;
        HasAligns |= align is not null;
        letters.Add(new Letter
        {
            Sign = sign, Glyph = glyph, Face = face, Style = style, Index = index, Align = align,
            Advance = sign == '\n' ? 0 : advance * style.Size,
        });
    }

    private void EndLine(int from, int to, float spacing, float scale)
    {
        var all = Letters;
        var size = 0f;
        Align? align = null;
        for (var i = from; i < to; i++)
        {
            size = MathF.Max(size, all[i].Style.Size);
            align ??= all[i].Align;
        }
        // A tag may stand behind the last letter.
        if (to < all.Length && all[to].Sign == '\n') align ??= all[to].Align;
        // An empty line is as high as the letters around it.
        if (size == 0 && all.Length > 0) size = all[Math.Min(from, all.Length - 1)].Style.Size;
        var end = to;
        while (end > from && all[end - 1].Sign == ' ') end--;
        lines.Add(new Line { From = from, To = to, Width = WidthOf(from, end, scale), Height = size * scale * LineHeight * spacing, Align = align });
    }

    // The empty half of a mark at the end doesn't count, or the words would stand left of their middle. That of one at the start makes up for it.
    private float WidthOf(int from, int to, float scale)
    {
        if (to == from) return 0;
        var (first, last) = (letters[from], letters[to - 1]);
        var isHalfEmpty = IsWideMark(last, ClosingMarks) && !IsWideMark(first, OpeningMarks);
        return last.X + last.Advance * scale * (isHalfEmpty ? 0.5f : 1);
    }

    // Quotation marks are narrow in other letters.
    private static bool IsWideMark(in Letter letter, string marks) =>
        marks.Contains((char)letter.Sign) && letter.Face == FontFace.Get(FontName.NotoSansSC);

    // Words break at spaces and hyphens; Chinese breaks anywhere but before closing and after opening marks.
    private static bool CanBreak(int before, int after)
    {
        if (after == ' ') return false;
        if (before is ' ' or '-') return true;
        if (IsWide(before) || IsWide(after))
            return !(ClosingMarks + "…,.!?:;)%").Contains((char)after) && !(OpeningMarks + "(").Contains((char)before);
        return false;
    }

    private static bool IsPause(int sign) => " -，。！？；：、…".Contains((char)sign);

    private static bool IsWide(int sign) => sign is >= 0x2e80 and <= 0x9fff or >= 0xac00 and <= 0xd7a3 or >= 0xf900 and <= 0xfaff or >= 0xff00 and <= 0xff60 or >= 0x20000;
}

using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Reads the tags inside of texts: color=#RRGGBB or #RRGGBBAA, size=30, b and i, and align="left" for the line in which it stands. Anything else in
/// angle brackets is text.
/// </summary>
internal struct TextTags
{
    private readonly List<(char Tag, TextStyle Before)> open;

    public TextTags(List<(char Tag, TextStyle Before)> open, TextStyle style)
    {
        this.open = open;
        open.Clear();
        Style = style;
    }

    public TextStyle Style { get; private set; }

    /// <summary>Set by an align tag, until the next letter has it.</summary>
    public Align? Align { get; set; }

    /// <summary>The length of the tag that begins here, or 0 when none does.</summary>
    public int Read(ReadOnlySpan<char> text)
    {
        if (text is not ['<', ..] || text.IndexOf('>') is var end && end < 2) return 0;
        var tag = text[1..end];
        if (tag[0] == '/')
        {
            if (tag[1..] is not ("color" or "size" or "b" or "i")) return 0;
            // A tag closes the last one of its kind; one that was never opened closes nothing.
            for (var i = open.Count - 1; i >= 0; i--)
            {
                if (open[i].Tag != tag[1]) continue;
                Style = open[i].Before;
                open.RemoveRange(i, open.Count - i);
                break;
            }
            return end + 1;
        }
        if (tag.StartsWith("align="))
        {
            if (!Enum.TryParse<Align>(tag[6..].Trim('"'), ignoreCase: true, out var align)) return 0;
            Align ??= align;
            return end + 1;
        }
        var before = Style;
        if (tag is "b") Style = Style with { Bold = true };
        else if (tag is "i") Style = Style with { Italic = true };
        else if (tag.StartsWith("size=") && float.TryParse(tag[5..], CultureInfo.InvariantCulture, out var size) && size > 0) Style = Style with { Size = size };
        else if (tag.StartsWith("color=") && TryRead(tag[6..], out var colour)) Style = Style with { Colour = colour };
        else return 0;
        open.Add((tag[0], before));
        return end + 1;
    }

    // Here the opacity comes last, as in templates. Skia expects it first.
    private static bool TryRead(ReadOnlySpan<char> text, out SKColor colour)
    {
        if (!SKColor.TryParse(text, out colour)) return false;
        if (text.TrimStart('#').Length == 8) colour = new SKColor(uint.RotateRight((uint)colour, 8));
        return true;
    }
}

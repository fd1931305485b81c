using SkiaSharp;

namespace Game;

/// <summary>How a number is written that isn't enough: in a red light enough to be read on green buttons, too.</summary>
public static class Lacking
{
    public static readonly SKColor Colour = new(0xff, 0x9a, 0x88);

    /// <summary>For numbers that stand beside others in one text.</summary>
    public static string Mark(string number) => RichText.Color(number, Colour.ToHtmlColor());
}

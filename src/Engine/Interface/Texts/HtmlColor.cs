/*
 * Holds named colours as "#rrggbbaa" strings and turns Skia colours and packed integers into the
 * same form. The overloads of ToHtmlColor feed one another and end in the one for SKColor, which
 * alone writes the string. Packed numbers carry their opacity in front, the string has it at the
 * end.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Colours as the tags in texts have them: red, green, blue and opacity.</summary>
public static class HtmlColor
{
    public const string Aqua = "#00ffffff";
    public const string Black = "#000000ff";
    public const string Blue = "#0000ffff";
    public const string Brown = "#a52a2aff";
    public const string Cyan = "#00ffffff";
    public const string DarkBlue = "#0000a0ff";
    public const string Green = "#008000ff";
    /// <summary>
    /// Upper-case digits, where ToHtmlColor writes lower-case ones: compare such strings without
    /// regard to case.
    /// </summary>
    public const string LightGrey = "#A0A0A0ff";
    public const string Grey = "#808080ff";
    public const string DarkGrey = "#404040ff";
    public const string LightBlue = "#add8e6ff";
    public const string Lime = "#00ff00ff";
    public const string Magenta = "#ff00ffff";
    public const string Maroon = "#800000ff";
    public const string Navy = "#000080ff";
    public const string Olive = "#808000ff";
    public const string Orange = "#ffa500ff";
    public const string Purple = "#800080ff";
    public const string Red = "#ff0000ff";
    public const string Silver = "#c0c0c0ff";
    public const string Teal = "#008080ff";
    public const string White = "#ffffffff";
    public const string Yellow = "#ffff00ff";

    /// <summary>
    /// Two digits per channel, padded with a zero, keep the length at nine: 10 becomes "0a".
    /// </summary>
    public static string ToHtmlColor(this SKColor colour) => $"#{colour.Red:x2}{colour.Green:x2}{colour.Blue:x2}{colour.Alpha:x2}";

    public static string ToHtmlColor(this SKColorF colour) => new SKColor(Byte(colour.Red), Byte(colour.Green), Byte(colour.Blue), Byte(colour.Alpha)).ToHtmlColor();

    /// <summary>From 0xRRGGBB.</summary>
    public static string ToHtmlColor(this int colour) => ((uint)colour | 0xff000000).ToHtmlColor();

    /// <summary>From 0xAARRGGBB.</summary>
    public static string ToHtmlColor(this uint colour) => new SKColor(colour).ToHtmlColor();

    /// <summary>
    /// Clamping comes first, since a channel beyond 0 to 1 would not fit a byte: 1.2 gives 255, 0.5
    /// gives 127.5 and rounds to 128.
    /// </summary>
    private static byte Byte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}

using System.Globalization;
using SkiaSharp;

namespace Game;

/// <summary>Reads lists, vectors and colours that are kept as text. What can't be read is a <see cref="FormatException"/>.</summary>
public static class ParseTool
{
    /// <summary>Parts a text at each "|". Texts that mean "nothing" give an empty array.</summary>
    public static string[] String2StringArray(string? text) => text is null or "" or "null" or "Null" or "NULL" or "None" ? [] : text.Split('|');

    public static int[] String2IntArray(string? text) => Each(text, String2Int);
    public static float[] String2FloatArray(string? text) => Each(text, String2Float);
    public static bool[] String2BoolArray(string? text) => Each(text, bool.Parse);
    public static Vector2[] String2Vector2Array(string? text) => Each(text, String2Vector2);
    public static Vector3[] String2Vector3Array(string? text) => Each(text, String2Vector3);

    public static int String2Int(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"\"{text}\" is no whole number");

    public static float String2Float(string text) => Values.Number(text);

    /// <summary>"1.5,2", or "1.5|2" as it is saved.</summary>
    public static Vector2 String2Vector2(string text) => Read(text, "Vector2", 2, static parts => new Vector2(String2Float(parts[0]), String2Float(parts[1])));

    public static Vector3 String2Vector3(string text) => Read(text, "Vector3", 3, Three);

    /// <summary>Red, green and blue from 0 to 1, and the opacity unless that is 1.</summary>
    public static SKColorF String2Color(string text) => Read(text, "Color", 3, static parts =>
    {
        var (colour, alpha) = (Three(parts), parts.Length > 3 ? String2Float(parts[3]) : 1);
        return new SKColorF(colour.X, colour.Y, colour.Z, alpha);
    });

    private static T[] Each<T>(string? text, Converter<string, T> read) => Array.ConvertAll(String2StringArray(text), read);

    private static Vector3 Three(string[] parts) => new(String2Float(parts[0]), String2Float(parts[1]), String2Float(parts[2]));

    private static T Read<T>(string text, string kind, int count, Func<string[], T> read)
    {
        try
        {
            var parts = text.Split(',', '|');
            return parts.Length >= count ? read(parts) : throw new FormatException($"needs {count} numbers");
        }
        catch (FormatException mistake)
        {
            throw new FormatException($"Parse{kind}: Don't convert value to {kind} value:{text}\n{mistake.Message}", mistake);
        }
    }
}

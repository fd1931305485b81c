/*
 * Turns the texts of content files into typed values. Read picks a reader by type, and the typed
 * helpers below also serve callers such as Placement directly. Texts that don't fit throw, mostly
 * a FormatException without a place, which TemplateNode and TemplateBuilder turn into a mistake
 * with file and line. Numbers are read in the invariant culture, so a file means the same on every
 * machine.
 */
using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>Reads the values that stand in content files.</summary>
public static class Values
{
    /// <summary>
    /// Keys are never Nullable types, because CanRead and Read strip that first. Enums need no
    /// entry.
    /// </summary>
    private static readonly Dictionary<Type, Func<string, object?>> Readers = new()
    {
        [typeof(string)] = text => text,
        [typeof(float)] = text => Number(text),
        [typeof(double)] = text => (double)Number(text),
        [typeof(int)] = text => int.Parse(text, CultureInfo.InvariantCulture),
        [typeof(long)] = text => long.Parse(text, CultureInfo.InvariantCulture),
        [typeof(decimal)] = text => decimal.Parse(text, CultureInfo.InvariantCulture),
        [typeof(bool)] = text => text switch { "true" => true, "false" => false, _ => throw new FormatException("must be true or false") },
        [typeof(Vector2)] = text => PairOrOne(text),
        [typeof(SKColor)] = text => Colour(text),
        [typeof(Border)] = text => Edges(text),
        [typeof(Sprite)] = FindSprite,
        [typeof(Sprite[])] = text => Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), FindSprite),
        [typeof(SpriteSet)] = text => Sprites.FindSet(text) ?? throw new FormatException("there is no sprite whose name begins so"),
        [typeof(Curve)] = Curve.Read,
    };

    public static bool CanRead(Type type) => (Nullable.GetUnderlyingType(type) ?? type) is var plain && (plain.IsEnum || Readers.ContainsKey(plain));

    /// <summary>Teaches templates a further type of value.</summary>
    public static void Add<T>(Func<string, T> read) => Readers[typeof(T)] = text => read(text);

    /// <summary>
    /// Ask CanRead first: a type that is neither an enum nor in Readers throws a
    /// KeyNotFoundException, not a FormatException.
    /// </summary>
    public static object? Read(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (!type.IsEnum) return Readers[type](text);
        // Case doesn't matter. TryParse would also take "1" as an enum's number, so texts that
        // begin with a digit are refused.
        return Enum.TryParse(type, text, true, out var value) && !char.IsAsciiDigit(text[0])
            ? value
            : throw new FormatException($"must be one of {string.Join(", ", Enum.GetNames(type))}");
    }

    /// <summary>
    /// The finite check refuses "NaN" and numbers too large for a float, such as "1e39", which
    /// parse without failing.
    /// </summary>
    public static float Number(ReadOnlySpan<char> text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
            ? number
            : throw new FormatException($"\"{text}\" is no number");

    public static float[] Numbers(string text, int count)
    {
        // Several spaces in a row count as one, but the count of numbers must match exactly.
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length != count) throw new FormatException($"needs {count} numbers");
        return Array.ConvertAll(parts, static part => Number(part));
    }

    public static Vector2 Pair(string text)
    {
        var numbers = Numbers(text, 2);
        return new Vector2(numbers[0], numbers[1]);
    }

    /// <summary>Two numbers, or one that stands for both.</summary>
    public static Vector2 PairOrOne(string text) => text.Trim().Contains(' ') ? Pair(text) : new Vector2(Number(text));

    /// <summary>Left, top, right and bottom; or one number for all four.</summary>
    public static Border Edges(string text)
    {
        // Trimmed first, so "8 " is still one number. The pattern always matches and only gives
        // the number a name.
        if (!text.Trim().Contains(' ')) return Number(text) is var all ? new Border(all, all, all, all) : default;
        var numbers = Numbers(text, 4);
        return new Border(numbers[0], numbers[1], numbers[2], numbers[3]);
    }

    /// <summary>A colour as "fff3d6", with two more digits for its opacity.</summary>
    public static SKColor Colour(string text)
    {
        var digits = text.AsSpan().TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var number))
            throw new FormatException("must be a colour such as fff3d6 or fff3d680");
        // SKColor wants the opacity in the top byte. Six digits get ff there; with eight it moves
        // from the end to the front: fff3d680 gives 00fff3d6 and 80000000, together 80fff3d6.
        return digits.Length == 6
            ? new SKColor(0xff000000 | number)
            : new SKColor(number >> 8 | number << 24);
    }

    /// <summary>
    /// Throws instead of giving null, so a misspelt name is reported where it stands.
    /// </summary>
    private static Sprite FindSprite(string name) => Sprites.Find(name) ?? throw new FormatException("there is no such sprite");
}

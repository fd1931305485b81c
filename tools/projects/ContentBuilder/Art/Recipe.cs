using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>One element of an art recipe, read strictly: what it does not ask for is reported as a mistake.</summary>
internal sealed partial class Recipe
{
    private readonly XElement element;
    private readonly HashSet<string> read = [];

    public Recipe(RecipeBook book, string file, XElement element, IReadOnlyDictionary<string, string> values)
    {
        Book = book;
        File = file;
        Values = values;
        this.element = element;
    }

    public string Kind => element.Name.LocalName;
    public RecipeBook Book { get; }
    public string File { get; }
    public int Line => ((IXmlLineInfo)element).LineNumber;

    /// <summary>What "{name}" stands for in the attributes of this element.</summary>
    public IReadOnlyDictionary<string, string> Values { get; }

    /// <summary>The elements inside, those of an "each" repeated for every value it lists.</summary>
    public IEnumerable<Recipe> Children => Expand(element.Elements(), Values);

    public bool Has(string name) => element.Attribute(name) != null;

    public string? Text(string name)
    {
        read.Add(name);
        var text = element.Attribute(name)?.Value;
        return text == null || !text.Contains('{') ? text : Placeholder().Replace(text, match =>
            Values.TryGetValue(match.Groups[1].Value, out var value)
                ? value
                : throw Error($"nothing gives {match.Value} a value"));
    }

    public string Required(string name) => Text(name) ?? throw Error($"<{Kind}> needs the attribute {name}");

    public float Number(string name, float usual) => Text(name) is { } text ? Number(name, text) : usual;

    public int Whole(string name, int usual)
    {
        var value = Number(name, usual);
        return value == (int)value ? (int)value : throw Error($"{name} is not a whole number");
    }

    public bool Flag(string name, bool usual = false) => Text(name) switch
    {
        null => usual,
        "true" => true,
        "false" => false,
        var text => throw Error($"{name}=\"{text}\" is neither true nor false"),
    };

    /// <summary>Two numbers; one alone stands for both.</summary>
    public SKPoint Pair(string name, float x, float y)
    {
        var numbers = Numbers(name);
        return numbers.Length switch
        {
            0 => new SKPoint(x, y),
            1 => new SKPoint(numbers[0], numbers[0]),
            2 => new SKPoint(numbers[0], numbers[1]),
            _ => throw Error($"{name} takes one or two numbers"),
        };
    }

    public float[] Numbers(string name) =>
        Text(name) is { } text ? [.. Words(text).Select(word => Number(name, word))] : [];

    public SKColor? Colour(string name) => Text(name) is { } text ? Colour(name, text) : null;

    public Fill? Fill(string name) => Text(name) is { } text ? ContentBuilder.Fill.Parse(this, name, text) : null;

    public float Number(string name, string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value)
            ? value
            : throw Error($"{name}: \"{text}\" is not a number");

    /// <summary>A colour as #rgb, #rrggbb or a palette name; "/40" behind it makes it 40 percent opaque.</summary>
    public SKColor Colour(string name, string text)
    {
        var slash = text.IndexOf('/');
        if (slash >= 0)
        {
            var share = Number(name, text[(slash + 1)..]) / 100;
            return Colour(name, text[..slash]).WithAlpha((byte)Math.Clamp(MathF.Round(share * 255), 0, 255));
        }
        if (text.StartsWith('#') && text.Length is 4 or 7 && SKColor.TryParse(text, out var colour))
            return colour;
        return Book.Colour(text) ?? throw Error($"{name}: no colour \"{text}\" in the palette");
    }

    /// <summary>Called when an element has been read in full.</summary>
    public void Finish()
    {
        foreach (var attribute in element.Attributes())
            if (!read.Contains(attribute.Name.LocalName))
                throw Error($"<{Kind}> has no attribute {attribute.Name.LocalName}");
    }

    public ContentException Error(string text) => new(File, Line, text);

    /// <summary>The same element, to be read anew and with these values for its placeholders.</summary>
    public Recipe With(IReadOnlyDictionary<string, string> values) => new(Book, File, element, values);

    /// <summary>The part or sprite that this element puts in, with the values that it gives it.</summary>
    public Recipe Used()
    {
        var name = Required("part");
        var part = Book.Find(name) ?? throw Error($"no part or sprite is named {name}");
        var values = new Dictionary<string, string>(part.Values);
        if (part.Kind == "part")
            foreach (var (key, usual) in part.With(part.Values).OtherAttributes("name"))
                values[key] = Text(key) ?? usual;
        return part.With(values);
    }

    /// <summary>All attributes but those named, for elements that take names of their own choice.</summary>
    public Dictionary<string, string> OtherAttributes(params ReadOnlySpan<string> known)
    {
        var others = new Dictionary<string, string>();
        foreach (var attribute in element.Attributes())
            if (!known.Contains(attribute.Name.LocalName))
                others.Add(attribute.Name.LocalName, Text(attribute.Name.LocalName)!);
        return others;
    }

    public static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    private IEnumerable<Recipe> Expand(IEnumerable<XElement> elements, IReadOnlyDictionary<string, string> values)
    {
        foreach (var element in elements)
        {
            var recipe = new Recipe(Book, File, element, values);
            if (recipe.Kind != "each")
            {
                yield return recipe;
                continue;
            }
            foreach (var row in recipe.Rows())
                foreach (var child in Expand(element.Elements(), row))
                    yield return child;
        }
    }

    /// <summary>The lists of an "each" side by side: its first values, its second values, and so on.</summary>
    private IEnumerable<Dictionary<string, string>> Rows()
    {
        var lists = OtherAttributes().ToDictionary(
            pair => pair.Key,
            pair => pair.Value.Contains('|') ? pair.Value.Split('|', StringSplitOptions.TrimEntries) : Words(pair.Value));
        var count = lists.Count == 0 ? 0 : lists.Values.First().Length;
        if (count == 0 || lists.Values.Any(list => list.Length != count))
            throw Error("<each> needs lists of the same length");
        for (var i = 0; i < count; i++)
        {
            var row = new Dictionary<string, string>(Values);
            foreach (var (name, list) in lists)
                row[name] = list[i];
            yield return row;
        }
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Placeholder();
}

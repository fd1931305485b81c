/*
 * Loads every XML file under a folder when constructed and sorts its content by the root element:
 * colours from palettes, sprites and parts from atlases, parts alone from parts files. Names are
 * only collected here; a part is looked up when an element that uses it is drawn, so it may stand
 * in a later file. Mistakes in a file are thrown as ContentException.
 */
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>All art recipes together: atlases, sprites and parts by name, and the palette they share.</summary>
internal sealed class RecipeBook
{
    /// <summary>
    /// Shared by all roots, so it must stay empty; recipes that add values copy the dictionary
    /// first.
    /// </summary>
    private static readonly Dictionary<string, string> NoValues = [];

    private readonly Dictionary<string, SKColor> colours = [];
    /// <summary>
    /// Parts and sprites share these names across all files, so a part cannot be named like a
    /// sprite.
    /// </summary>
    private readonly Dictionary<string, Recipe> named = [];
    private readonly List<Recipe> atlases = [];

    public RecipeBook(string folder, Pictures pictures)
    {
        Pictures = pictures;
        // The ordinal order gives the same order of atlases, and the same report for a name used
        // twice, on each machine.
        foreach (var file in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            Add(file);
    }

    public Pictures Pictures { get; }

    public IReadOnlyList<Recipe> Atlases => atlases;

    /// <summary>The palette files; every atlas depends on them.</summary>
    public List<string> Palettes { get; } = [];

    public SKColor? Colour(string name) => colours.TryGetValue(name, out var colour) ? colour : null;

    /// <summary>A part or a sprite, for use inside another.</summary>
    public Recipe? Find(string name) => named.GetValueOrDefault(name);

    private void Add(string file)
    {
        var root = new Recipe(this, file, Load(file), NoValues);
        switch (root.Kind)
        {
            case "palette":
                AddPalette(root);
                break;
            case "atlas":
                var name = root.Required("name");
                if (atlases.Any(other => other.Required("name") == name))
                    throw root.Error($"a second atlas is named {name}");
                root.Finish();
                atlases.Add(root);
                AddNamed(root);
                break;
            case "parts":
                root.Finish();
                AddNamed(root);
                break;
            default:
                throw root.Error($"a file begins with <atlas>, <parts> or <palette>, not <{root.Kind}>");
        }
    }

    private void AddPalette(Recipe palette)
    {
        palette.Finish();
        Palettes.Add(palette.File);
        foreach (var colour in palette.Children)
        {
            if (colour.Kind != "colour")
                throw colour.Error($"<palette> holds no <{colour.Kind}>");
            // The value is resolved against the colours added so far, so it may name an earlier
            // one, such as "gold/40".
            if (!colours.TryAdd(colour.Required("name"), colour.Colour("value", colour.Required("value"))))
                throw colour.Error($"a second colour is named {colour.Text("name")}");
            colour.Finish();
        }
    }

    private void AddNamed(Recipe root)
    {
        // An "each" is already expanded here: one part named "coin{n}" under the values 1 and 2
        // adds coin1 and coin2.
        foreach (var recipe in root.Children)
        {
            if (recipe.Kind != "part" && (recipe.Kind != "sprite" || root.Kind != "atlas"))
                throw recipe.Error($"<{root.Kind}> holds no <{recipe.Kind}>");
            if (!named.TryAdd(recipe.Required("name"), recipe))
                throw recipe.Error($"a second {recipe.Kind} is named {recipe.Text("name")}");
        }
    }

    private static XElement Load(string file)
    {
        try
        {
            return XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException mistake)
        {
            throw new ContentException(file, mistake.LineNumber, mistake.Message);
        }
    }
}

namespace Engine;

/// <summary>A named look: settings that any element of a template can take over.</summary>
public sealed class Style
{
    public required List<(string Name, string Value)> Settings { get; init; }

    /// <summary>Reads the style sheet. A style may build on one above it with "base".</summary>
    public static Dictionary<string, Style> ReadSheet(string file, string shownAs)
    {
        var styles = new Dictionary<string, Style>();
        foreach (var node in TemplateNode.Read(file, shownAs).Children)
        {
            var name = node["name"] ?? throw node.Mistake("a style needs a name");
            var settings = new List<(string Name, string Value)>();
            if (node["base"] is { } ground)
                settings.AddRange(styles.TryGetValue(ground, out var style) ? style.Settings : throw node.Mistake($"there is no style \"{ground}\" above"));
            foreach (var (key, value) in node.Settings)
            {
                if (key is "name" or "base") continue;
                settings.RemoveAll(setting => setting.Name == key);
                settings.Add((key, value));
            }
            if (!styles.TryAdd(name, new Style { Settings = settings })) throw node.Mistake($"the style \"{name}\" stands twice");
        }
        return styles;
    }
}

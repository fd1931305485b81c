using System.Collections.Concurrent;
using System.Collections.Immutable;
using System.Reflection;

namespace Engine;

/// <summary>Makes scene objects from the files of the templates folder, each at the path by which the code asks for it.</summary>
public static class Templates
{
    private const string FrameEnding = ".frame";

    private static readonly ConcurrentDictionary<string, TemplateNode?> Read = new();
    private static readonly Dictionary<string, Type> Classes = [];
    private static Dictionary<string, Style> styles = [];
    private static string folder = "";

    static Templates()
    {
        Statics.OnReset(Close);
        AddClasses(typeof(Templates).Assembly);
    }

    /// <summary>Lets templates name the components of an assembly in their "class".</summary>
    public static void AddClasses(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (type is { IsAbstract: false, IsGenericType: false } && type.IsSubclassOf(typeof(Component))) Classes[type.Name] = type;
    }

    public static void Open(string templatesFolder)
    {
        Close();
        folder = templatesFolder;
        var sheet = Path.Combine(folder, "styles.xml");
        if (File.Exists(sheet)) styles = Style.ReadSheet(sheet, "styles.xml");
    }

    /// <summary>Reads a template without making anything. False when there is none.</summary>
    public static bool Preload(string path) => Find(path) is not null;

    /// <summary>
    /// Reads a template with all that it is made of, and looks up what its settings lead to. Done beside the game before a scene opens, it saves
    /// most of the time for which the picture would stand still.
    /// </summary>
    public static void Prepare(string path) => Prepare(path, []);

    /// <summary>A new object from a template, named like it. Null when there is no such template.</summary>
    public static SceneObject? Create(string path, SceneObject? parent = null, bool active = true)
    {
        if (Find(path) is not { } node) return null;
        var made = new TemplateBuilder(path).Build(node, path[(path.LastIndexOf('/') + 1)..], parent ?? Scenes.Active.Root);
        if (active && node["active"] != "false") made.SetActive(true);
        return made;
    }

    /// <summary>Makes the children of a template directly under an object, as scenes need it.</summary>
    internal static void Fill(SceneObject root, string path)
    {
        if (Find(path) is not { } node) throw new InvalidOperationException($"There is no template {path}");
        var shown = new TemplateBuilder(path).BuildChildren(node, root);
        foreach (var child in shown) child.SetActive(true);
    }

    /// <summary>The paths of all templates, for tools that draw or check them.</summary>
    public static IEnumerable<string> AllPaths() => Directory
        .EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories)
        .Select(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'))
        .Where(path => path != "styles" && !path.EndsWith(AnimationPlayer.SharedEnding) && !path.EndsWith(FrameEnding))
        .Order(StringComparer.Ordinal);

    /// <summary>The top element of a template, such as "panel".</summary>
    public static string KindOf(string path) => Find(path)?.Kind ?? throw new ArgumentException($"there is no template {path}");

    internal static TemplateNode? Find(string path) => Read.GetOrAdd(path, static path =>
    {
        var file = Path.Combine(folder, path + ".xml");
        return File.Exists(file) ? TemplateNode.Read(file, path + ".xml", styles) : null;
    });

    /// <summary>Reads a frame around its content. Null when there is none at that path.</summary>
    internal static TemplateNode? ReadFrame(string path, FrameContent content)
    {
        var name = path + FrameEnding + ".xml";
        var file = Path.Combine(folder, name);
        return File.Exists(file) ? TemplateNode.Read(file, new TemplateReader(name, styles, content)) : null;
    }

    internal static Type? FindClass(string name) => Classes.GetValueOrDefault(name);

    /// <param name="above">The components that named objects may be bound to.</param>
    private static void Prepare(string path, ImmutableList<Type> above)
    {
        if (Find(path) is { } node) Prepare(node, above);
    }

    private static void Prepare(TemplateNode node, ImmutableList<Type> above)
    {
        if (node.Kind == "template" && node["path"] is { } path) Prepare(path, above);
        if (node["name"] is { } name)
            foreach (var type in above) Member.Find(type, name);
        foreach (var className in node["class"]?.Split(' ') ?? [])
        {
            if (FindClass(className) is not { } type) continue;
            above = above.Add(type);
            foreach (var (key, _) in node.Settings) Member.Find(type, key);
        }
        foreach (var child in node.Children) Prepare(child, above);
    }

    private static void Close()
    {
        Read.Clear();
        styles = [];
        folder = "";
    }
}

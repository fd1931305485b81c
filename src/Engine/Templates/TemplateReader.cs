/*
 * Reads an XML element and its children recursively into nodes. Settings are laid in layers,
 * styles first and the element's own attributes over them. When the reader works on a frame file,
 * attributes pass through the given content and slots are replaced by it. A <frame> element is
 * read completely first, and its node then becomes the content around which the frame file is
 * read.
 */
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Turns the elements of one file into nodes. In a frame it also puts in what the frame was given.</summary>
internal sealed class TemplateReader(string file, IReadOnlyDictionary<string, Style>? styles, FrameContent? given = null)
{
    public string File => file;

    public TemplateNode Read(XElement element)
    {
        var node = new TemplateNode(element.Name.LocalName, file, ((IXmlLineInfo)element).LineNumber);
        // Without styles, as when the style sheet itself is read, "style" is an ordinary setting.
        if (styles is not null && Value(element.Attribute("style")) is { } wanted) AddStyles(node, wanted);
        foreach (var attribute in element.Attributes())
            if ((styles is null || attribute.Name.LocalName != "style") && Value(attribute) is { } value) node.Set(attribute.Name.LocalName, value);
        foreach (var child in element.Elements())
        {
            // A slot leaves no node of its own. If nothing was given for it, its own children
            // stand in.
            if (given is not null && child.Name.LocalName == "slot") node.Children.AddRange(given.Take((string?)child.Attribute("name")) ?? child.Elements().Select(Read));
            else node.Children.Add(Read(child));
        }
        return node.Kind == "frame" ? PutIntoFrame(node) : node;
    }

    /// <summary>
    /// A null from Complete leaves the setting out altogether.
    /// </summary>
    private string? Value(XAttribute? attribute) => given is null || attribute is null ? attribute?.Value : given.Complete(attribute.Value);

    private void AddStyles(TemplateNode node, string names)
    {
        foreach (var name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!styles!.TryGetValue(name, out var style)) throw node.Mistake($"there is no style \"{name}\"");
            // Set replaces, so with "a b" the values of b win over those of a.
            foreach (var (key, value) in style.Settings) node.Set(key, value);
        }
    }

    private static TemplateNode PutIntoFrame(TemplateNode source)
    {
        var path = source["path"] ?? throw source.Mistake("<frame> needs a path");
        var content = new FrameContent(source);
        var frame = Templates.ReadFrame(path, content) ?? throw source.Mistake($"there is no frame {path}");
        // Settings that the frame leaves are its top's, so mistakes in them are told where they were written.
        var top = new TemplateNode(frame.Kind, source.File, source.Line) { Frame = source["class"] is null ? frame.Frame ?? frame : null };
        top.Settings.AddRange(frame.Settings);
        top.Children.AddRange(frame.Children);
        content.GiveRest(top);
        return top;
    }
}

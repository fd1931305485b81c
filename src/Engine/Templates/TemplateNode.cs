using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>One element of a template, with its styles already laid under its own settings.</summary>
public sealed class TemplateNode
{
    internal TemplateNode(string kind, string file, int line)
    {
        Kind = kind;
        File = file;
        Line = line;
    }

    public string Kind { get; }
    public string File { get; }
    public int Line { get; }

    /// <summary>The top of the frame from which this element has its class, when whoever uses the frame names none.</summary>
    internal TemplateNode? Frame { get; init; }

    public List<(string Name, string Value)> Settings { get; } = [];
    public List<TemplateNode> Children { get; } = [];

    public string? this[string name]
    {
        get
        {
            foreach (var (key, value) in Settings)
                if (key == name) return value;
            return null;
        }
    }

    /// <summary>A setting as a value, or the other one when it isn't there.</summary>
    public T Get<T>(string name, T otherwise) =>
        this[name] is { } text ? Parse(name, text, static text => (T)Values.Read(typeof(T), text)!) : otherwise;

    /// <summary>Reads a text of this element, and tells where it stands when it can't be read.</summary>
    public T Parse<T>(string name, string text, Func<string, T> read)
    {
        try
        {
            return read(text);
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
        {
            throw Mistake($"{name}=\"{text}\": {error.Message}");
        }
    }

    public ContentException Mistake(string text) => new(File, Line, text);

    /// <summary>Reads an XML file, any mistake of form included, with the place it stands at.</summary>
    public static TemplateNode Read(string file, string shownAs, IReadOnlyDictionary<string, Style>? styles = null) =>
        Read(file, new TemplateReader(shownAs, styles));

    internal static TemplateNode Read(string file, TemplateReader reader)
    {
        try
        {
            return reader.Read(XDocument.Load(file, LoadOptions.SetLineInfo).Root!);
        }
        catch (XmlException error)
        {
            throw new ContentException(reader.File, error.LineNumber, error.Message);
        }
    }

    internal void Set(string name, string value)
    {
        Settings.RemoveAll(setting => setting.Name == name);
        Settings.Add((name, value));
    }
}

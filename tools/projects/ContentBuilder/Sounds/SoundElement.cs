/*
 * Wraps an XML element so that reading it also checks it. Text, Number and Flag go through Find,
 * which notes the name asked for; CheckAllRead then refuses attributes whose names were not noted.
 * A reader must therefore ask for whatever it allows, even if it does not need the value, and call
 * CheckAllRead last.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace ContentBuilder;

/// <summary>An element of a sound source, read strictly: what nobody asked for is a mistake.</summary>
internal sealed class SoundElement(XElement element, string file)
{
    private readonly HashSet<string> read = [];

    public string Name => element.Name.LocalName;
    public string File => file;
    /// <summary>
    /// Zero unless the XML was loaded with line information.
    /// </summary>
    public int Line => ((IXmlLineInfo)element).LineNumber;

    /// <summary>The source text, by which a baker sees whether anything changed.</summary>
    public string Source => element.ToString();

    /// <summary>
    /// Makes new wrappers on each enumeration, with nothing noted as read; keep the instance if it
    /// is to be checked later.
    /// </summary>
    public IEnumerable<SoundElement> Children => element.Elements().Select(child => new SoundElement(child, file));

    /// <summary>The text inside, with the line on which it begins.</summary>
    public (string Text, int Line) Content
    {
        get
        {
            // The line comes from the first text directly inside, or from the element if there is
            // none, while Value also joins the text of nested elements.
            var first = element.Nodes().OfType<XText>().FirstOrDefault();
            return (element.Value, first == null ? Line : ((IXmlLineInfo)first).LineNumber);
        }
    }

    /// <summary>
    /// Does not count as reading, so the value must still be fetched before CheckAllRead.
    /// </summary>
    public bool Has(string attribute) => element.Attribute(attribute) != null;

    public string Text(string attribute) =>
        Find(attribute) ?? throw Mistake($"<{Name}> needs {attribute}=\"…\"");

    public string Text(string attribute, string otherwise) => Find(attribute) ?? otherwise;

    public float Number(string attribute, float otherwise, float least, float most)
    {
        if (Find(attribute) is not { } text)
            return otherwise;
        if (!float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            throw Mistake($"{attribute}=\"{text}\" is not a number");
        // Written as a negation so that NaN, which TryParse accepts, is refused too. The default
        // is returned above without this check.
        if (!(number >= least && number <= most))
            throw Mistake(FormattableString.Invariant($"{attribute}=\"{text}\" must lie between {least} and {most}"));
        return number;
    }

    public bool Flag(string attribute) => Text(attribute, "false") switch
    {
        "true" => true,
        "false" => false,
        var other => throw Mistake($"{attribute}=\"{other}\" must be true or false"),
    };

    /// <summary>Call after reading: an attribute that was not read does not exist.</summary>
    public void CheckAllRead()
    {
        foreach (var attribute in element.Attributes())
            if (!read.Contains(attribute.Name.LocalName))
                throw new ContentException(file, ((IXmlLineInfo)attribute).LineNumber, $"<{Name}> has no attribute \"{attribute.Name.LocalName}\"");
    }

    /// <summary>
    /// Returned, not thrown, so that callers can throw it inside an expression.
    /// </summary>
    public ContentException Mistake(string text) => new(file, Line, text);

    private string? Find(string attribute)
    {
        read.Add(attribute);
        return element.Attribute(attribute)?.Value;
    }
}

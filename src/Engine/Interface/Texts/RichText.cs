/*
 * Wraps words in opening and closing tags and returns a new string, without keeping any state. The
 * named colours go through Color, and everything ends in Tag, which writes the markup. Tags
 * already in the words stay as they are, so calls can be nested. A Text with its Tags switched off
 * shows the result with its angle brackets.
 */
namespace Engine;

/// <summary>Puts the tags that a <see cref="Text"/> knows around words or numbers.</summary>
public static class RichText
{
    public static string Bold(object words) => Tag(words, "b");
    public static string Italic(object words) => Tag(words, "i");
    public static string Size(object words, int size) => Tag(words, "size", $"{size}");

    /// <param name="colour">As <see cref="HtmlColor"/> has them; the opacity may be left out.</param>
    public static string Color(object words, string colour) => Tag(words, "color", colour);

    /// <summary>
    /// LightGrey and DarkGrey of HtmlColor have no method of their own here; they go through Color.
    /// </summary>
    public static string Aqua(object words) => Color(words, HtmlColor.Aqua);
    public static string Black(object words) => Color(words, HtmlColor.Black);
    public static string Blue(object words) => Color(words, HtmlColor.Blue);
    public static string Brown(object words) => Color(words, HtmlColor.Brown);
    public static string Cyan(object words) => Color(words, HtmlColor.Cyan);
    public static string DarkBlue(object words) => Color(words, HtmlColor.DarkBlue);
    public static string Green(object words) => Color(words, HtmlColor.Green);
    public static string Grey(object words) => Color(words, HtmlColor.Grey);
    public static string LightBlue(object words) => Color(words, HtmlColor.LightBlue);
    public static string Lime(object words) => Color(words, HtmlColor.Lime);
    public static string Magenta(object words) => Color(words, HtmlColor.Magenta);
    public static string Maroon(object words) => Color(words, HtmlColor.Maroon);
    public static string Navy(object words) => Color(words, HtmlColor.Navy);
    public static string Olive(object words) => Color(words, HtmlColor.Olive);
    public static string Orange(object words) => Color(words, HtmlColor.Orange);
    public static string Purple(object words) => Color(words, HtmlColor.Purple);
    public static string Red(object words) => Color(words, HtmlColor.Red);
    public static string Silver(object words) => Color(words, HtmlColor.Silver);
    public static string Teal(object words) => Color(words, HtmlColor.Teal);
    public static string White(object words) => Color(words, HtmlColor.White);
    public static string Yellow(object words) => Color(words, HtmlColor.Yellow);

    /// <summary>Each line gets tags of its own, so that it keeps its look when it is shown alone.</summary>
    public static string Tag(object words, string token, string? attribute = null)
    {
        // Only the opening tag carries the attribute: "size" with "30" gives "<size=30>" and
        // "</size>".
        var (open, close) = (attribute is null ? $"<{token}>" : $"<{token}={attribute}>", $"</{token}>");
        // Bold of "a\nb" gives "<b>a</b>\n<b>b</b>". Nested calls stay well paired, because the
        // outer tag closes after the inner one at the same line break. Null words count as empty
        // and leave just the pair of tags.
        return open + $"{words}".Replace("\n", $"{close}\n{open}") + close;
    }
}

using System.Text.RegularExpressions;

namespace Game;

/// <summary>
/// Finds blocked words anywhere in what players write to each other, however they are spelled. Where innocent words hold one, or run
/// into one by chance, it doesn't count. The server has this file as well, and those that it needs.
/// </summary>
public sealed partial class WordFilter
{
    private readonly ListedWord[] blocked, innocent;

    /// <param name="entries">Words, with the marks that the game's list explains or without.</param>
    public WordFilter(IEnumerable<string> entries)
    {
        var words = entries.Distinct().Select(static entry => new ListedWord(entry)).ToLookup(static word => word.IsInnocent);
        (blocked, innocent) = ([.. words[false]], [.. words[true]]);
    }

    /// <param name="list">Lines of entries between commas. Headings are passed over, and so is a remark after two slashes.</param>
    public static WordFilter Read(string list) => new(list.Split('\r', '\n')
        .Select(static line => line.Split("//")[0].Trim()).Where(static line => !Heading().IsMatch(line))
        .SelectMany(static line => line.Split([',', '，', '、'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)));

    public bool Finds(string? text) => FindAll(text ?? "").Any();

    /// <summary>The blocked words that are in a text, in the order of the list.</summary>
    public List<string> FindWords(string text) => [.. FindAll(text).Select(static found => found.Word).Distinct()];

    /// <summary>Writes over the blocked words in the order of the list. One that has lost a letter to an earlier one is left as it is.</summary>
    public string Mask(string text, char mask)
    {
        var isMasked = new bool[text.Length];
        foreach (var (_, place) in FindAll(text))
            if (!isMasked.AsSpan(place).Contains(true)) isMasked.AsSpan(place).Fill(true);
        return string.Concat(text.Select((sign, at) => isMasked[at] ? mask : sign));
    }

    private IEnumerable<(string Word, Range Place)> FindAll(string written)
    {
        var text = new Spelling(written);
        foreach (var word in blocked)
            foreach (var (from, to) in word.FindIn(text))
                if (!innocent.Any(around => around.Covers(text, from, to, word.IsUnmistakable ? Spelling.Gap.Soft : Spelling.Gap.Seam)))
                    yield return (word.Word, text[from].Index..(text[to - 1].Index + 1));
    }

    /// <summary>As Chinese lists have them: numbered, ending in a colon, or with the word for such a list.</summary>
    [GeneratedRegex(@"^(\d+、|（[一二三四五六七八九十]+）)|：$|词库")] private static partial Regex Heading();
}

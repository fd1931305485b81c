using static Game.Spelling;

namespace Game;

/// <summary>An entry of the list of blocked words, and where it stands in a text. The list itself explains its marks.</summary>
internal sealed class ListedWord(string entry)
{
    /// <summary>Fewer letters meet by chance wherever two words do.</summary>
    private const int FewestToSpread = 3;

    /// <summary>Digits, and below them the letters for which they can pass.</summary>
    private const string Digits = "01345", DigitsAsLetters = "oieas";

    /// <summary>A star in the middle of a word hides one of these.</summary>
    private const string Vowels = "aeiou";

    /// <summary>With these a word is the same one still.</summary>
    private static readonly string[] Endings = ["", "s", "z", "es", "ed", "er", "ers", "ing", "y"];

    private readonly Spelling letters = new(entry);
    private readonly bool beginsWord = entry.TrimStart('~').StartsWith('|'), endsWord = entry.TrimEnd('!').EndsWith('|');

    /// <summary>Without its marks.</summary>
    public string Word { get; } = entry.Trim('~', '|', '!');

    /// <summary>It isn't blocked, but spares the blocked words that lie within it.</summary>
    public bool IsInnocent { get; } = entry.StartsWith('~');

    /// <summary>No two words come to it by chance, so capitals in it excuse nothing.</summary>
    public bool IsUnmistakable { get; } = entry.EndsWith('!');

    /// <summary>Where it is written, be it in disguise: from a letter of the text to before another.</summary>
    public IEnumerable<(int From, int To)> FindIn(Spelling text)
    {
        for (var from = 0; from < text.Count && letters.Count > 0; from++)
            if (text[from].Sign == letters[0].Sign && FindEnd(text, from) is { } to && HasEdges(text, from, to) && IsMeant(text, from, to)) yield return (from, to);
    }

    /// <summary>It is written around these letters just as it is listed, with gaps where it has them and nowhere else.</summary>
    /// <param name="leastGap">What a blank of the entry must be in the text.</param>
    public bool Covers(Spelling text, int from, int to, Gap leastGap)
    {
        for (var start = Math.Max(0, to - letters.Count); start <= from && start + letters.Count <= text.Count; start++)
            if (IsAt(start) && HasEdges(text, start, start + letters.Count)) return true;
        return false;

        bool IsAt(int start) => Enumerable.Range(0, letters.Count).All(at => text[start + at].Sign == letters[at].Sign
            && (at == 0 || (letters[at].Before == Gap.None ? text[start + at].Before == Gap.None : text[start + at].Before >= leastGap)));
    }

    private int? FindEnd(Spelling text, int from)
    {
        var at = from + 1;
        for (var next = 1; next < letters.Count; next++, at++)
        {
            var wanted = letters[next].Sign;
            while (at < text.Count && text[at].Sign != wanted && IsDrawnOut(text, at)) at++;
            if (at == text.Count || text[at].Before == Gap.Hard || !PassesFor(text[at], wanted)) return null;
        }
        return at;
    }

    private bool HasEdges(Spelling text, int from, int to) => (!beginsWord || text.IsEdge(from)) && (!endsWord || text.IsEdge(to));

    /// <summary>Within one word it always is. Over several it may be chance, as in "fresh items", unless it takes all of them.</summary>
    private bool IsMeant(Spelling text, int from, int to)
    {
        Gap[] gaps = [.. Enumerable.Range(from + 1, to - from - 1).Select(at => text[at].Before).Where(static gap => gap != Gap.None)];
        // Only a disguise changes its case again and again.
        if (!gaps.Contains(Gap.Soft) && (gaps.Length != 1 || IsUnmistakable)) return true;
        if (letters.Count < FewestToSpread && !letters[0].IsWide) return false;
        // The end of "let's" or "90s" begins no word.
        var isLeftOver = from > 0 && text[from].Before < Gap.Soft && text[from + 1].Before == Gap.Soft && !text[from].IsWide;
        return text.IsEdge(from) && !isLeftOver && Endings.Contains(text.RestOfWord(to));
    }

    // Words have double letters, but only who shouts writes one three times.
    private static bool IsDrawnOut(Spelling text, int at) => Repeats(text, at) && (Repeats(text, at - 1) || Repeats(text, at + 1));

    private static bool Repeats(Spelling text, int at) => at > 0 && at < text.Count && text[at].Sign == text[at - 1].Sign && text[at].Before < Gap.Soft;

    // A number that stands by itself is just a number.
    private static bool PassesFor(Letter letter, char wanted) =>
        letter.Sign == wanted || letter.Sign == '*' && Vowels.Contains(wanted)
        || letter.Before == Gap.None && Digits.IndexOf(letter.Sign) is >= 0 and var digit && DigitsAsLetters[digit] == wanted;
}

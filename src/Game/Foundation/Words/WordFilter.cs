using System.Globalization;

namespace Game;

/// <summary>
/// Finds blocked words in what players write to each other, however they are spelled: case, width, accents, invisible signs and gaps
/// between the letters make no difference. Words that only hold a blocked one are spared. The server has this file as well.
/// </summary>
public sealed class WordFilter
{
    /// <summary>What parts a letter from the one before: a blank or dot may stand inside a disguised word, but no word goes on after a comma.</summary>
    private enum Gap : byte { None, Soft, Hard }

    private readonly record struct Letter(char Sign, Gap Before);

    /// <param name="IsOpenStart">Longer words with this ending are blocked too.</param>
    /// <param name="IsOpenEnd">And those with this beginning.</param>
    private readonly record struct Entry(string Letters, bool IsOpenStart, bool IsOpenEnd);

    /// <summary>A star in the middle of a word hides one of these.</summary>
    private const string Vowels = "aeiou";

    private const string HardMarks = ",!?;:，。！？；：、\n";

    /// <summary>The letters from À to ſ without their marks.</summary>
    private const string Unmarked =
        "aaaaaaaceeeeiiiidnooooo ouuuuytsaaaaaaaceeeeiiiidnooooo ouuuuyty" +
        "aaaaaaccccccccddddeeeeeeeeeegggggggghhhhiiiiiiiiiiiijjkkkllllllllllnnnnnnnnnoooooooorrrrrrssssssssttttttuuuuuuuuuuuuwwyyyzzzzzzs";

    private readonly List<Entry> entries = [];

    /// <param name="list">Entries between commas; two slashes begin a remark, a star before or after an entry stands for more letters.</param>
    public WordFilter(string list)
    {
        foreach (var line in list.Split('\n'))
            foreach (var entry in line.Split("//")[0].Split([',', '，', '、'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
                if (Fold(entry) is { Count: > 0 } letters)
                    entries.Add(new Entry(string.Concat(letters.Select(static letter => letter.Sign)), entry[0] == '*', entry[^1] == '*'));
    }

    public bool Finds(string? text)
    {
        if (string.IsNullOrEmpty(text)) return false;
        var letters = Fold(text);
        foreach (var entry in entries)
            for (var at = 0; at + entry.Letters.Length <= letters.Count; at++)
                if (StandsAt(letters, at, entry)) return true;
        return false;
    }

    private static bool StandsAt(List<Letter> letters, int at, Entry entry)
    {
        var (end, isSpread) = (at + entry.Letters.Length, false);
        for (var i = at; i < end; i++)
        {
            var (sign, wanted) = (letters[i].Sign, entry.Letters[i - at]);
            if (sign != wanted && !(sign == '*' && Vowels.Contains(wanted))) return false;
            if (i == at) continue;
            if (letters[i].Before == Gap.Hard) return false;
            isSpread |= letters[i].Before == Gap.Soft;
        }
        var (begins, ends) = (IsEdge(letters, at), IsEdge(letters, end));
        // "Mother feeds" holds the beginning of a bad word, but only over a gap.
        return begins && ends || !isSpread && (begins || entry.IsOpenStart) && (ends || entry.IsOpenEnd);
    }

    /// <summary>A word begins or ends here. Chinese signs are words of their own.</summary>
    private static bool IsEdge(List<Letter> letters, int at) =>
        at == 0 || at == letters.Count || letters[at].Before != Gap.None || IsWide(letters[at].Sign) || IsWide(letters[at - 1].Sign);

    private static bool IsWide(char sign) => sign >= '\u2e80';

    private static List<Letter> Fold(string text)
    {
        List<Letter> letters = [];
        var gap = Gap.None;
        for (var i = 0; i < text.Length; i++)
        {
            var sign = Plain(text[i]);
            if (InvisibleSigns.Contains(sign) || char.GetUnicodeCategory(sign) == UnicodeCategory.NonSpacingMark) continue;
            if (char.IsLetterOrDigit(sign) || sign == '*' && IsBetweenLetters(text, i))
            {
                letters.Add(new Letter(sign, gap));
                gap = Gap.None;
            }
            // "Who're" is no bad word with a letter missing.
            else if (HardMarks.Contains(sign) || sign is '\'' or '’' && text.AsSpan(i + 1).StartsWith("re", StringComparison.OrdinalIgnoreCase)) gap = Gap.Hard;
            else if (gap == Gap.None) gap = Gap.Soft;
        }
        return letters;
    }

    private static char Plain(char sign)
    {
        // Wide letters, as Chinese keyboards write them
        if (sign is >= '\uff10' and <= '\uff5a') sign = (char)(sign - 0xfee0);
        sign = char.ToLowerInvariant(sign);
        return sign is >= 'À' and <= 'ſ' ? Unmarked[sign - 'À'] : sign;
    }

    private static bool IsBetweenLetters(string text, int at) =>
        at > 0 && at < text.Length - 1 && char.IsLetter(text[at - 1]) && char.IsLetter(text[at + 1]);
}

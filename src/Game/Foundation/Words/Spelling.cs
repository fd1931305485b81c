using System.Globalization;

namespace Game;

/// <summary>The letters of a text, without what only disguises them: case, width, accents, invisible signs and all that stands between them.</summary>
internal sealed class Spelling
{
    private const string HardMarks = ",!?;:，。！？；：、\n";

    /// <summary>The letters from À to ſ without their marks.</summary>
    private const string Unmarked =
        "aaaaaaaceeeeiiiidnooooo ouuuuytsaaaaaaaceeeeiiiidnooooo ouuuuyty" +
        "aaaaaaccccccccddddeeeeeeeeeegggggggghhhhiiiiiiiiiiiijjkkkllllllllllnnnnnnnnnoooooooorrrrrrssssssssttttttuuuuuuuuuuuuwwyyyzzzzzzs";

    private readonly List<Letter> letters = [];

    public Spelling(string text)
    {
        var (gap, wasSmall) = (Gap.None, false);
        for (var at = 0; at < text.Length; at++)
        {
            var sign = Plain(text[at]);
            if (InvisibleSigns.Contains(sign) || char.GetUnicodeCategory(sign) == UnicodeCategory.NonSpacingMark) continue;
            if (char.IsLetterOrDigit(sign) || sign == '*' && IsBetweenLetters(text, at))
            {
                var isCapital = char.IsUpper(text[at]);
                if (gap == Gap.None && wasSmall && isCapital) gap = Gap.Seam;
                letters.Add(new Letter(sign, gap, at, IsInitial: isCapital && at + 1 < text.Length && char.IsLower(text[at + 1])));
                gap = Gap.None;
                if (char.IsLetter(text[at])) wasSmall = char.IsLower(text[at]);
            }
            else if (GapOf(text, at) is var wider && wider > gap) gap = wider;
        }
    }

    /// <summary>What parts a letter from the one before.</summary>
    public enum Gap : byte
    {
        None,

        /// <summary>Two words that are written as one: "FreshItems", "let's".</summary>
        Seam,

        /// <summary>A blank or a dot, which may also stand inside a disguised word.</summary>
        Soft,

        /// <summary>No word goes on after a comma.</summary>
        Hard
    }

    public int Count => letters.Count;

    public Letter this[int at] => letters[at];

    /// <summary>A word begins or ends before this letter. Numbers and Chinese signs are words of their own.</summary>
    public bool IsEdge(int at) =>
        at == 0 || at == Count || letters[at].Before != Gap.None || letters[at].IsInitial || letters[at].IsWide || letters[at - 1].IsWide
        || char.IsDigit(letters[at].Sign) != char.IsDigit(letters[at - 1].Sign);

    /// <summary>The letters from here to the end of their word.</summary>
    public string RestOfWord(int at) => string.Concat(letters.Skip(at).TakeWhile((_, further) => !IsEdge(at + further)).Select(static letter => letter.Sign));

    private static char Plain(char sign)
    {
        // Wide letters, as Chinese keyboards write them
        if (sign is >= '\uff10' and <= '\uff5a') sign = (char)(sign - 0xfee0);
        sign = char.ToLowerInvariant(sign);
        return sign switch { '@' => 'a', '$' => 's', >= 'À' and <= 'ſ' => Unmarked[sign - 'À'], _ => sign };
    }

    private static Gap GapOf(string text, int at) =>
        HardMarks.Contains(text[at]) ? Gap.Hard : text[at] is '\'' or '’' or '`' or '´' ? Gap.Seam : Gap.Soft;

    private static bool IsBetweenLetters(string text, int at) =>
        at > 0 && at < text.Length - 1 && char.IsLetter(text[at - 1]) && char.IsLetter(text[at + 1]);

    /// <param name="Index">Its place in the text.</param>
    /// <param name="IsInitial">A capital that small letters follow.</param>
    public readonly record struct Letter(char Sign, Gap Before, int Index, bool IsInitial)
    {
        public bool IsWide => Sign >= '\u2e80';
    }
}

using Game;

namespace LocalServer;

/// <summary>What players write to each other, whatever game they write with.</summary>
internal static class Writing
{
    public static bool IsFit(string text, int longest) => text.Length <= longest && !BlockedWords.Finds(text);

    /// <summary>The text on one line, without anything invisible.</summary>
    public static string Clean(string text) => string.Concat(text.ReplaceLineEndings(" ").Where(static sign => !InvisibleSigns.Contains(sign))).Trim();

    /// <summary>The clean text, unless it has to be refused.</summary>
    public static string Check(string text, int longest)
    {
        text = Clean(text);
        if (text.Length > longest) throw new RefusalException(Refusal.TooLong);
        return BlockedWords.Finds(text) ? throw new RefusalException(Refusal.BlockedWord) : text;
    }
}

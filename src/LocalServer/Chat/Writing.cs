using Game;

namespace LocalServer;

/// <summary>What players write to each other, whatever game they write with.</summary>
internal static class Writing
{
    public static bool IsFit(string text, int longest) => text.Length <= longest && !BlockedWords.Finds(text);

    /// <summary>The text without anything invisible.</summary>
    public static string Check(string text, int longest)
    {
        text = string.Concat(text.Where(static sign => !InvisibleSigns.Contains(sign))).Trim();
        if (text.Length > longest) throw new RefusalException(Refusal.TooLong);
        return BlockedWords.Finds(text) ? throw new RefusalException(Refusal.BlockedWord) : text;
    }
}

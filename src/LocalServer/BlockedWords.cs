using Game;

namespace LocalServer;

/// <summary>What nobody may write to others, whatever game they write with.</summary>
internal static class BlockedWords
{
    private static readonly WordFilter Filter = WordFilter.Read(new StreamReader(DataFile.Open("FilterWords.txt")).ReadToEnd());

    public static bool Finds(string text) => Filter.Finds(text);
}

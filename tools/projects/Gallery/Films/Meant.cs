/*
 * Reads the rules once, on first use; SnapCheck drops each suspect that one of them allows.
 */
using System.IO.Enumeration;

namespace Gallery;

/// <summary>What may change from one picture to the next. All of it stands in Meant.txt.</summary>
internal static class Meant
{
    private static readonly (string What, string Name)[] Allowed =
    [
        .. File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Meant.txt"))
            .Select(static line => line.Split('#')[0].Split((char[]?)null, 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            .Where(static words => words.Length == 2)
            .Select(static words => (words[0], words[1]))
    ];

    public static bool Allows(string what, string name)
    {
        foreach (var (kind, pattern) in Allowed)
            if (kind is "any" || kind == what)
                if (FileSystemName.MatchesSimpleExpression(pattern, name)) return true;
        return false;
    }
}

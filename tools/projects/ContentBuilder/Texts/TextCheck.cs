/*
 * Compares the English and the Chinese part of each text line in a folder and its subfolders, and
 * throws at the first line whose marks differ. Marks are whatever stands in {} or <>.
 */
using System.Text.RegularExpressions;

namespace ContentBuilder;

/// <summary>Finds texts that lack in one language what the other one has: the place of a value, or a colour.</summary>
internal static partial class TextCheck
{
    public static void Check(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories))
            foreach (var (index, line) in File.ReadLines(file).Index())
            {
                // Only lines of exactly three parts are compared; others are passed over without a
                // mistake.
                if (line.StartsWith('#') || line.Split('|') is not [_, var english, var chinese]) continue;
                var (here, there) = (Marks(english), Marks(chinese));
                if (here != there) throw new ContentException(file, index + 1, $"English has {Show(here)}, but Chinese {Show(there)}");
            }
    }

    /// <summary>
    /// Sorted and without repeats, so word order is free: "{0} of {1}" and "{1}: {0}, {0}" both
    /// give "{0} {1}".
    /// </summary>
    private static string Marks(string text) => string.Join(' ', Mark().Matches(text).Select(static mark => mark.Value).Distinct().Order(StringComparer.Ordinal));

    private static string Show(string marks) => marks == "" ? "nothing to fill in" : marks;

    [GeneratedRegex(@"\{[^}]*\}|<[^>]*>")] private static partial Regex Mark();
}

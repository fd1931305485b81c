/*
 * Holds the values in memory and mirrors them to a text file of one escaped key=value line each.
 * Open has to come first: it replaces whatever is in memory with what the file holds. After that,
 * each Set that changes something rewrites the whole file at once, and a failed write is only
 * logged, so the new value still holds for this run.
 */
namespace Engine;

/// <summary>A few named values kept between runs, apart from the player's progress.</summary>
public static class Preferences
{
    private static readonly SortedDictionary<string, string> Values = new(StringComparer.Ordinal);
    private static string file = "";

    static Preferences() => Statics.OnReset(static () =>
    {
        Values.Clear();
        file = "";
    });

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string Get(string key, string fallback = "") => Values.GetValueOrDefault(key, fallback);

    public static void Set(string key, string value)
    {
        if (Values.TryGetValue(key, out var old) && old == value) return;
        Values[key] = value;
        Save();
    }

    internal static void Open(string path)
    {
        Values.Clear();
        file = path;
        if (!File.Exists(path)) return;
        try
        {
            // Escaping turns a key's own "=" into %3D, so the first "=" is the divider: "a%3Db=c"
            // gives key "a=b", value "c".
            foreach (var line in File.ReadLines(path))
                if (line.IndexOf('=') is > 0 and var split) Values[Uri.UnescapeDataString(line[..split])] = Uri.UnescapeDataString(line[(split + 1)..]);
        }
        catch (IOException error)
        {
            EngineLog.Error($"The preferences can't be read: {error.Message}");
        }
    }

    private static void Save()
    {
        // Before Open and after a reset, values live in memory only.
        if (file == "") return;
        try
        {
            SafeFile.Write(file, string.Concat(Values.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}\n")));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The preferences can't be saved: {error.Message}");
        }
    }
}

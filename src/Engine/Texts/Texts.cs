using System.Globalization;

namespace Engine;

/// <summary>The game's visible texts by key, in the language of the moment.</summary>
public static class Texts
{
    private static readonly Dictionary<string, (string Module, string[] Words)> ByKey = [];
    private static Language language;

    static Texts() => Statics.OnReset(static () =>
    {
        ByKey.Clear();
        LanguageChanged = null;
        language = Language.English;
    });

    public static event Action? LanguageChanged;

    public static Language Language
    {
        get => language;
        set
        {
            if (language == value) return;
            language = value;
            LanguageChanged?.Invoke();
        }
    }

    public static bool Has(string key) => ByKey.ContainsKey(key);

    /// <summary>The file in which a key stands, "farm_pens" for farm/pens.txt; null when there is no such key.</summary>
    public static string? ModuleOf(string key) => ByKey.GetValueOrDefault(key).Module;

    /// <summary>The text of a key, or the key itself when there is none.</summary>
    public static string Get(string key) => ByKey.TryGetValue(key, out var text) ? text.Words[(int)language] : key;

    /// <summary>The text of a key with values in the places of {0}, {1} and so on.</summary>
    public static string Get(string key, params ReadOnlySpan<object?> values)
    {
        var text = Get(key);
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, values);
        }
        catch (FormatException)
        {
            EngineLog.Error($"The text {key} has other places than it is given values: {text}");
            return text;
        }
    }

    /// <summary>Reads text files: a line each, "key | English | 中文", where \n breaks the line. "#" begins a remark.</summary>
    public static void Open(string folder)
    {
        ByKey.Clear();
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            Read(file, Path.GetRelativePath(folder, file));
    }

    private static void Read(string file, string shownAs)
    {
        var module = Path.ChangeExtension(shownAs, null).Replace(Path.DirectorySeparatorChar, '_');
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            if (line.AsSpan().Trim() is [] or ['#', ..]) continue;
            var parts = line.Split('|', StringSplitOptions.TrimEntries);
            if (parts.Length != 3 || parts.Contains("")) throw new ContentException(file, number, "needs a key, an English and a Chinese text, parted by |");
            if (!ByKey.TryAdd(parts[0], (module, [parts[1].Replace("\\n", "\n"), parts[2].Replace("\\n", "\n")])))
                throw new ContentException(file, number, $"the text {parts[0]} stands twice");
        }
    }
}

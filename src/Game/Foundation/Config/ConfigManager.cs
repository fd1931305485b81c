using System.Text;
using System.Text.Json;

namespace Game;

/// <summary>Reads settings that come with the game. They are written as records are.</summary>
public static class ConfigManager
{
    private static readonly Dictionary<string, RecordTable> Cache = [];

    static ConfigManager() => Statics.OnReset(CleanCache);

    /// <summary>A file that is missing, empty or damaged is an error.</summary>
    public static RecordTable GetData(string configName)
    {
        if (Cache.TryGetValue(configName, out var known)) return known;
        var text = DeveloperFolder.Text(configName + ".json") ?? Resources.ReadTextFile(configName);
        if (text == "") throw new FormatException("ConfigManager GetData not find " + configName);
        var config = Read(text);
        foreach (var (key, fault) in config.Faults) throw new FormatException($"{configName} {key}: {fault}");
        return Cache[configName] = config;
    }

    public static void CleanCache() => Cache.Clear();

    private static RecordTable Read(string text)
    {
        try
        {
            return RecordTable.Analysis(Encoding.UTF8.GetBytes(text));
        }
        catch (JsonException mistake)
        {
            return RecordTable.Unreadable(mistake.Message);
        }
    }
}

namespace Game;

/// <summary>Reads the <see cref="DataTable"/>s that come with the game, each once.</summary>
public static class DataManager
{
    private static readonly Dictionary<string, DataTable> Cache = [];

    static DataManager() => Statics.OnReset(CleanCache);

    /// <summary>Whatever is wrong with the table is a <see cref="FormatException"/>, also that there is none.</summary>
    public static DataTable GetData(string dataName)
    {
        if (Cache.TryGetValue(dataName, out var known)) return known;
        try
        {
            var text = DeveloperFolder.Text(dataName + ".tsv") ?? Resources.ReadTextFile(dataName);
            if (text == "") throw new FormatException($"Dont Find ->{dataName}<-");
            return Cache[dataName] = DataTable.Analysis(text, dataName);
        }
        catch (Exception error) when (error is FormatException or IOException)
        {
            throw new FormatException($"GetData Exception ->{dataName}<- : {error.Message}", error);
        }
    }

    public static void CleanCache() => Cache.Clear();
}

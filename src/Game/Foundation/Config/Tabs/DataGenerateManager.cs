namespace Game;

/// <summary>Keeps an object for each row of a table, until memory is freed. The table of a class "StallGenerate" is "Stall".</summary>
public static class DataGenerateManager<T> where T : DataGenerateBase, new()
{
    private static readonly Dictionary<string, T> Cache = [];

    static DataGenerateManager() => Statics.OnReset(Cache.Clear);

    public static DataTable GetDataTable() => DataManager.GetData(typeof(T).Name.Replace("Generate", ""));

    public static T GetData(string key)
    {
        // Each time, since a change of scene makes the bus forget.
        GlobalEvent.RemoveEvent(MemoryEvent.FreeHeapMemory, CleanCache);
        GlobalEvent.AddEvent(MemoryEvent.FreeHeapMemory, CleanCache);
        if (Cache.TryGetValue(key, out var known)) return known;
        var made = new T();
        made.LoadData(key);
        return Cache[key] = made;
    }

    public static void PreLoad()
    {
        foreach (var id in GetDataTable().TableIDs) GetData(id);
    }

    /// <summary>All rows, made anew.</summary>
    public static IReadOnlyDictionary<string, T> GetAllData()
    {
        CleanCache();
        PreLoad();
        return Cache;
    }

    public static void CleanCache(params object?[] args) => Cache.Clear();
}

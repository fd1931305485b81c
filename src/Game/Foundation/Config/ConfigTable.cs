namespace Game;

/// <summary>
/// A read-only table of the game's numbers and names. One enumeration names its rows, another its columns; cells are text.
/// Its rows are written in content/tables, in a file named like the class without "Data".
/// </summary>
public abstract class ConfigTable<TTable, TKey, TColumn> : Singleton<TTable>
    where TTable : ConfigTable<TTable, TKey, TColumn>, new()
    where TKey : struct, Enum
    where TColumn : struct, Enum
{
    private const string LoadPath = "Config/CSV/";
    private const int HeaderLines = 2;

    private static readonly Dictionary<string, TKey> Keys = Enum.GetValues<TKey>().ToDictionary(key => key.ToString(), StringComparer.Ordinal);
    private static readonly TColumn[] Columns = Enum.GetValues<TColumn>();
    private static readonly string Name = typeof(TTable).Name["Data".Length..];

    /// <summary>All rows in the order of their keys.</summary>
    public Dictionary<TKey, Dictionary<TColumn, string>> dDataObj { get; private set; } = null!;

    public override void Init() => dDataObj ??= Read(Text());

    public Dictionary<TColumn, string> GetContentByKey(TKey key) => dDataObj[key];
    public Dictionary<TColumn, string> GetContentByKey(string key) => dDataObj[KeyOf(key)];

    public string GetContentByKeyAndType(TKey key, TColumn column) => dDataObj[key][column];
    public string GetContentByKeyAndType(string key, TColumn column) => dDataObj[KeyOf(key)][column];

    /// <summary>For texts that may name no row of this table: then null.</summary>
    public string? Find(string key, TColumn column) => Keys.TryGetValue(key, out var found) ? dDataObj[found][column] : null;

    public string[] GetContentArr(TKey key, TColumn column, char separator) => dDataObj[key][column].Split(separator);

    private static TKey KeyOf(string key) =>
        Keys.TryGetValue(key, out var found) ? found : throw new ArgumentException($"The table {Name} has no row \"{key}\".");

    private static string Text() =>
        DeveloperFolder.Text($"CSV/{Name}.csv") ?? Resources.Text(LoadPath + Name) ?? throw new FileNotFoundException($"The table {LoadPath}{Name} is missing.");

    /// <summary>Rows are found by their place alone; nothing is quoted, so no cell holds a comma.</summary>
    private static Dictionary<TKey, Dictionary<TColumn, string>> Read(string text)
    {
        var lines = text.Split('\n');
        var rows = new Dictionary<TKey, Dictionary<TColumn, string>>(Keys.Count);
        foreach (var key in Keys.Values)
        {
            var line = rows.Count + HeaderLines;
            var cells = line < lines.Length ? lines[line].Split(',') : [];
            if (cells.Length < Columns.Length)
                throw new ContentException(LoadPath + Name, line + 1, $"the row {key} has {cells.Length} of {Columns.Length} cells");
            var row = new Dictionary<TColumn, string>(Columns.Length);
            foreach (var column in Columns) row.Add(column, cells[row.Count]);
            rows.Add(key, row);
        }
        return rows;
    }
}

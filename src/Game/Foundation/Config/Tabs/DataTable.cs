namespace Game;

/// <summary>
/// A table that describes itself, as a spreadsheet saves it with tabs: the names of its fields, their types, notes and default values, then
/// its rows. A table whose columns the code knows is better a <see cref="TableRow{TRow}"/>.
/// </summary>
public sealed partial class DataTable
{
    private readonly OrderedDictionary<string, SingleData> rows = [];
    private readonly Dictionary<string, FieldType> types = [];
    private readonly Dictionary<string, string> enumTypes = [];
    private readonly Dictionary<string, DataFieldAssetType> assetTypes = [];
    private readonly Dictionary<string, string> defaults = [];
    private readonly Dictionary<string, string> notes = [];

    public string TableName { get; init; } = "";

    /// <summary>The names of the fields. The first holds the id of each row.</summary>
    public List<string> TableKeys { get; } = [];

    /// <summary>The ids of the rows, in the order in which they came.</summary>
    public IReadOnlyList<string> TableIDs => rows.Keys;

    public SingleData? GetLineFromKey(string id) => rows.GetValueOrDefault(id);

    public string? GetDefault(string field) => defaults.GetValueOrDefault(field);

    public string? GetNote(string field) => notes.GetValueOrDefault(field);

    public string? GetEnumType(string field) => enumTypes.GetValueOrDefault(field);

    public FieldType GetFieldType(string field) => types.GetValueOrDefault(field, FieldType.String);

    public DataFieldAssetType GetAssetType(string field) => assetTypes.GetValueOrDefault(field, DataFieldAssetType.Data);

    public void SetDefault(string field, string value) => defaults[field] = value;

    public void SetNote(string field, string value) => notes[field] = value;

    /// <summary>Ids are texts, whatever is said here.</summary>
    public void SetFieldType(string field, FieldType type, string? enumType = null)
    {
        if (field == TableKeys[0]) return;
        types[field] = type;
        if (enumType is not null) enumTypes[field] = enumType;
    }

    /// <summary>Adds a row whose id is new.</summary>
    public void AddData(SingleData row)
    {
        if (rows.ContainsKey(IDOf(row))) throw new ArgumentException($"{IDOf(row)} stands here twice");
        SetData(row);
    }

    /// <summary>Adds a row, or puts it in the place of the one with its id.</summary>
    public void SetData(SingleData row)
    {
        (row.SingleDataKey, row.Table) = (IDOf(row), this);
        rows[row.SingleDataKey] = row;
    }

    public void RemoveData(string id)
    {
        if (!rows.Remove(id)) throw new ArgumentException($"{TableName} has no row {id}");
    }

    private string IDOf(SingleData row) =>
        row.GetValueOrDefault(TableKeys[0]) ?? throw new ArgumentException("Add SingleData fail! The dataTable dont have MainKey!");
}

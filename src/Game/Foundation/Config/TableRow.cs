namespace Game;

/// <summary>
/// A row of a table. Derive a record named like the table's file in content/tables with "Row" at its end; its parameters are the columns.
/// </summary>
public abstract record TableRow<TRow> where TRow : TableRow<TRow>
{
    private static OrderedDictionary<string, TRow>? table;

    static TableRow() => Statics.OnReset(static () => table = null);

    /// <summary>All rows as they stand in the file.</summary>
    public static IReadOnlyList<TRow> Rows => Table.Values;

    private static OrderedDictionary<string, TRow> Table => table ??= TableFile.Read<TRow>();

    /// <summary>The row whose first cell is this, or null.</summary>
    public static TRow? Find(string id) => Table.GetValueOrDefault(id);

    /// <summary>For rows that have to be there.</summary>
    public static TRow Get(string id) => Find(id) ?? throw new KeyNotFoundException($"{typeof(TRow).Name}: there is no row \"{id}\".");
}

namespace Game;

/// <summary>Reads the tables that the content builder made, or those that a developer tries out in their place.</summary>
internal static class TableFile
{
    private const string LoadPath = "Config/CSV/";
    private const int HeaderLines = 2;

    public static OrderedDictionary<string, TRow> Read<TRow>() where TRow : TableRow<TRow>
    {
        var columns = new TableColumns(typeof(TRow));
        var file = LoadPath + columns.Table;
        var text = DeveloperFolder.Text($"CSV/{columns.Table}.csv") ?? Resources.ReadTextFile(file);
        var rows = new OrderedDictionary<string, TRow>(StringComparer.Ordinal);
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            if (++number <= HeaderLines || line.Trim() == "") continue;
            // Nothing is quoted, so no cell holds a comma.
            var cells = line.TrimEnd('\r').Split(',');
            try
            {
                if (!rows.TryAdd(cells[0], (TRow)columns.Read(cells))) throw new FormatException($"{cells[0]} stands here twice");
            }
            catch (FormatException mistake)
            {
                throw new ContentException(file, number, mistake.Message);
            }
        }
        return rows;
    }
}

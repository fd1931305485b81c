using Game;

namespace ContentBuilder;

/// <summary>Turns the tables into the plain form that the game reads, and checks them with the records of the game.</summary>
internal static class TableBaker
{
    /// <summary>No table: the game reads it as people wrote it.</summary>
    private const string Words = "FilterWords";

    /// <summary>Returns how many tables have changed.</summary>
    public static int Bake(string content, string output)
    {
        var folder = Directory.CreateDirectory(Path.Combine(output, "files", "Config", "CSV")).FullName;
        var sources = Directory.Exists(Path.Combine(content, "tables")) ? Directory.GetFiles(Path.Combine(content, "tables"), "*.txt") : [];
        var names = new FarmNames(sources);
        var changed = sources.Count(source =>
            Write(Path.Combine(folder, Path.GetFileName(source)), Path.GetFileNameWithoutExtension(source) == Words ? File.ReadAllText(source) : Bake(source, names)));
        foreach (var old in Directory.GetFiles(folder).Where(file => !sources.Any(source => Path.GetFileName(source) == Path.GetFileName(file))))
            File.Delete(old);
        return changed;
    }

    private static string Bake(string source, FarmNames names)
    {
        var name = Path.GetFileNameWithoutExtension(source);
        var columns = new TableColumns(TableColumns.RowOf(name) ?? throw new ContentException(source, 1, $"the game knows no table {name}"));
        var rows = new TableReader(source, columns.Names).Read();
        var keys = new HashSet<string>(StringComparer.Ordinal);
        foreach (var (line, cells) in rows)
        {
            if ((Mistake(cells, columns) ?? names.Mistake(cells)) is { } mistake) throw new ContentException(source, line, mistake);
            if (!keys.Add(cells[0])) throw new ContentException(source, line, $"{cells[0]} stands here twice");
        }
        // The game skips two lines.
        return string.Concat(rows.Select(row => string.Join(',', row.Cells) + '\n').Prepend($"{string.Join(',', columns.Names)}\nBaked from content/tables/{name}.txt\n"));
    }

    private static string? Mistake(string[] cells, TableColumns columns)
    {
        if (cells.FirstOrDefault(static cell => cell.Contains(',')) is { } cell) return $"\"{cell}\": a cell can't hold a comma";
        try
        {
            return RewardCheck.Mistake(columns.Read(cells));
        }
        catch (FormatException mistake)
        {
            return mistake.Message;
        }
    }

    private static bool Write(string file, string text)
    {
        if (File.Exists(file) && File.ReadAllText(file) == text) return false;
        File.WriteAllText(file, text);
        return true;
    }
}

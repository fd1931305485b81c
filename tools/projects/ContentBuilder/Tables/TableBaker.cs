using System.Reflection;
using Game;

namespace ContentBuilder;

/// <summary>Turns the tables into the plain form that the game reads, and checks them against the enumerations of the game.</summary>
internal static class TableBaker
{
    private const string Words = "FilterWords";

    /// <summary>Returns how many tables have changed.</summary>
    public static int Bake(string content, string output)
    {
        var folder = Directory.CreateDirectory(Path.Combine(output, "files", "Config", "CSV")).FullName;
        var sources = Directory.Exists(Path.Combine(content, "tables")) ? Directory.GetFiles(Path.Combine(content, "tables"), "*.txt") : [];
        var changed = sources.Count(source =>
            Write(Path.Combine(folder, Path.GetFileName(source)), Path.GetFileNameWithoutExtension(source) == Words ? WordList.Bake(source) : Bake(source)));
        foreach (var old in Directory.GetFiles(folder).Where(file => !sources.Any(source => Path.GetFileName(source) == Path.GetFileName(file))))
            File.Delete(old);
        return changed;
    }

    private static string Bake(string source)
    {
        var name = Path.GetFileNameWithoutExtension(source);
        if (typeof(CellAttribute).Assembly.GetType($"Game.Data{name}") is not { } table) throw new ContentException(source, 1, $"the game knows no table {name}");
        if (table.BaseType!.GetGenericArguments() is not [_, var keyType, var columnType]) throw new ContentException(source, 1, $"Data{name} is no table");
        var keys = Enum.GetNames(keyType);
        var columns = Enum.GetNames(columnType);
        var forms = columns.Select(column => columnType.GetField(column)!.GetCustomAttribute<CellAttribute>()).ToArray();

        var rows = new TableReader(source, columns, keys).Read();
        for (var i = 0; i < rows.Count; i++)
        {
            var (line, cells) = rows[i];
            if (i == keys.Length) throw new ContentException(source, line, $"{cells[0]} is one row too many: the last is {keys[^1]}");
            if (cells[0] != keys[i]) throw new ContentException(source, line, $"{cells[0]} stands in the place of {keys[i]}");
            for (var column = 0; column < columns.Length; column++)
                if (CellCheck.Mistake(cells[column], forms[column]) is { } mistake)
                    throw new ContentException(source, line, $"{columns[column]} of {keys[i]}: \"{cells[column]}\" {mistake}");
        }
        if (rows.Count < keys.Length) throw new ContentException(source, File.ReadLines(source).Count(), $"the rows from {keys[rows.Count]} on are missing");
        // The game skips two lines.
        return string.Concat(rows.Select(row => string.Join(',', row.Cells) + '\n').Prepend($"{string.Join(',', columns)}\nBaked from content/tables/{name}.txt\n"));
    }

    private static bool Write(string file, string text)
    {
        if (File.Exists(file) && File.ReadAllText(file) == text) return false;
        File.WriteAllText(file, text);
        return true;
    }
}

/*
 * Bakes the .txt tables into Config/CSV and copies .json and .tsv files, renamed to .txt, into the
 * folder "files" above it. The order in the public Bake matters: outputs are written and stale
 * ones deleted before the game's data is opened from there, since the name checks and Check look
 * things up in it. Rows are collected while baking and checked for names at the end. A mistake
 * ends the bake with a ContentException that tells source and line.
 */
using Game;

namespace ContentBuilder;

/// <summary>Turns the tables into the plain form that the game reads, and checks them with the records of the game.</summary>
internal static class TableBaker
{
    /// <summary>No tables: the game reads them as people wrote them.</summary>
    private static readonly string[] Words = ["FilterWords", "maleNames", "femaleNames"];

    /// <summary>Returns how many tables have changed.</summary>
    public static int Bake(string content, string output)
    {
        var folder = Directory.CreateDirectory(Path.Combine(output, "files", "Config", "CSV")).FullName;
        var all = Directory.Exists(Path.Combine(content, "tables")) ? Directory.GetFiles(Path.Combine(content, "tables")) : [];
        var (sources, plain) = (Array.FindAll(all, static file => Path.GetExtension(file) == ".txt"), Array.FindAll(all, IsPlain));
        var read = new List<(string Source, int Line, object Row)>();
        // Count does the work here: its condition bakes and writes each source, and fills the list
        // of rows on the way. Word lists go over as they are and add no rows, so they skip the
        // name check.
        var changed = sources.Count(source =>
            Write(Path.Combine(folder, Path.GetFileName(source)), Words.Contains(Path.GetFileNameWithoutExtension(source)) ? File.ReadAllText(source) : Bake(source, read)));
        // Outputs are matched to sources by file name, so a table that was removed or renamed
        // loses its old output. Deleted files don't add to the number returned.
        foreach (var old in Directory.GetFiles(folder).Where(file => !sources.Any(source => Path.GetFileName(source) == Path.GetFileName(file))))
            File.Delete(old);
        changed += Copy(plain, Path.Combine(output, "files"));

        // Rows name each other across tables, so all have to be there.
        Statics.Reset();
        Resources.Open(output);
        foreach (var (source, line, row) in read)
            if (NameCheck.Mistake(row) is { } mistake) throw new ContentException(source, line, mistake);
        foreach (var source in plain) Check(source);
        return changed;
    }

    /// <summary>Settings, and tables with tabs: they describe themselves.</summary>
    private static bool IsPlain(string source) => Path.GetExtension(source) is ".json" or ".tsv";

    private static int Copy(string[] sources, string folder)
    {
        // The new extension makes x.json and x.tsv the same target, x.txt; ToDictionary throws
        // then. The keys are built on the same folder that GetFiles gets below, so that the paths
        // compare as equal.
        var files = sources.ToDictionary(source => Path.Combine(folder, Path.GetFileNameWithoutExtension(source) + ".txt"));
        // Deletes whatever else lies directly in this folder, so nothing but these copies can be
        // kept there. GetFiles doesn't go into subfolders, which spares the tables in Config/CSV.
        foreach (var old in Directory.GetFiles(folder).Except(files.Keys)) File.Delete(old);
        return files.Count(file => Write(file.Key, File.ReadAllText(file.Value)));
    }

    private static void Check(string source)
    {
        try
        {
            if (Path.GetExtension(source) == ".json") ConfigManager.GetData(Path.GetFileNameWithoutExtension(source));
            else DataManager.GetData(Path.GetFileNameWithoutExtension(source));
        }
        catch (FormatException mistake)
        {
            throw new ContentException(source, 1, mistake.Message);
        }
    }

    private static string Bake(string source, List<(string, int, object)> read)
    {
        var name = Path.GetFileNameWithoutExtension(source);
        // The file name chooses the row type, and the row type gives the columns, so renaming a
        // table file changes how it is read.
        var columns = new TableColumns(TableColumns.RowOf(name) ?? throw new ContentException(source, 1, $"the game knows no table {name}"));
        var rows = new TableReader(source, columns.Names).Read();
        var keys = new HashSet<string>(StringComparer.Ordinal);
        foreach (var (line, cells) in rows)
        {
            read.Add((source, line, Read(source, line, cells, columns)));
            // The first cell is the key of a row. The comparison is ordinal, so keys that differ
            // only in case are two keys.
            if (!keys.Add(cells[0])) throw new ContentException(source, line, $"{cells[0]} stands here twice");
        }
        // The game skips two lines.
        return string.Concat(rows.Select(row => string.Join(',', row.Cells) + '\n').Prepend($"{string.Join(',', columns.Names)}\nBaked from content/tables/{name}.txt\n"));
    }

    private static object Read(string source, int line, string[] cells, TableColumns columns)
    {
        // Rows are written with commas between cells and without quotes, so a cell "a,b" would
        // turn into two and shift those after it.
        if (cells.FirstOrDefault(static cell => cell.Contains(',')) is { } cell) throw new ContentException(source, line, $"\"{cell}\": a cell can't hold a comma");
        try
        {
            var row = columns.Read(cells);
            return RewardCheck.Mistake(row) is { } mistake ? throw new ContentException(source, line, mistake) : row;
        }
        catch (FormatException mistake)
        {
            throw new ContentException(source, line, mistake.Message);
        }
    }

    private static bool Write(string file, string text)
    {
        // An unchanged file isn't touched and returns false, which keeps it out of the count of
        // changed tables.
        if (File.Exists(file) && File.ReadAllText(file) == text) return false;
        File.WriteAllText(file, text);
        return true;
    }
}

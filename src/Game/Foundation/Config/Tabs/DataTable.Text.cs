/*
 * Turns the tab-separated text of a table into a DataTable and back. Analysis takes the field
 * names from the first line and sends each further line to ReadTypes, ReadCells or ReadRow by its
 * first cell; CellsOf does the cutting. They fill the dictionaries that the getters of the class
 * read, and Serialize writes these out with the title lines ahead of the rows, as Analysis needs
 * them.
 */
using System.Text;

namespace Game;

/// <summary>The table as its file has it.</summary>
public sealed partial class DataTable
{
    private const char Split = '\t';
    private const string NewLine = "\r\n";

    /// <summary>The first cells of the lines that may stand between the names and the rows.</summary>
    private const string TypeTitle = "type", NoteTitle = "note", DefaultTitle = "default";

    /// <summary>A mistake is a <see cref="FormatException"/> that tells its line and column, counted from 0.</summary>
    public static DataTable Analysis(string text, string tableName = "")
    {
        var table = new DataTable { TableName = tableName };
        // The pair has to become one break first. Split as two, it would put an empty line after
        // each line and throw off the line numbers in mistakes.
        var lines = text.Replace(NewLine, "\n").Split('\r', '\n');
        table.TableKeys.AddRange(CellsOf(lines[0]).Where(static name => name != ""));
        if (table.TableKeys.Count == 0) throw Mistake("解析Key", 0, 0, "", "", "the first line names no field");
        for (var line = 1; line < lines.Length; line++)
        {
            if (lines[line] == "") continue;
            var cells = CellsOf(lines[line]);
            // Titles count only until the first row is in. From then on null leads to the default
            // case, so a later row may have the id "note".
            switch (table.rows.Count == 0 ? cells[0] : null)
            {
                case TypeTitle: table.ReadTypes(cells, line); break;
                case NoteTitle: table.ReadCells(cells, table.notes); break;
                case DefaultTitle: table.ReadCells(cells, table.defaults); break;
                default: table.ReadRow(cells, line); break;
            }
        }
        return table;
    }

    /// <summary>The text that <see cref="Analysis"/> reads. A cell that only repeats its field's default stays empty.</summary>
    public string Serialize()
    {
        var text = new StringBuilder();
        AddLine(TableKeys[0], static field => field);
        if (types.Count > 0) AddLine(TypeTitle, TypeCellOf);
        if (notes.Count > 0) AddLine(NoteTitle, GetNote);
        if (defaults.Count > 0) AddLine(DefaultTitle, GetDefault);
        // With a default of 5, a cell of 5 is written empty, and GetInt finds the 5 in the
        // defaults again. A cell that the row lacks is null, which AppendJoin writes as nothing.
        foreach (var (id, row) in rows) AddLine(id, field => row.GetValueOrDefault(field) is var cell && cell != GetDefault(field) ? cell : "");
        return text.ToString();

        void AddLine(string first, Func<string, string?> cellOf) => text.AppendJoin(Split, TableKeys.Skip(1).Select(cellOf).Prepend(first)).Append(NewLine);
    }

    // Between quotes a tab parts nothing. The quotes stay in the cell.
    private static List<string> CellsOf(string line)
    {
        List<string> cells = [];
        var (from, isQuoted) = (0, false);
        for (var at = 0; at < line.Length; at++)
        {
            // With | for a tab, a|"b|c"|d gives the three cells a, "b|c" and d.
            isQuoted ^= line[at] == '"';
            if (line[at] != Split || isQuoted) continue;
            cells.Add(line[from..at]);
            from = at + 1;
        }
        // The rest after the last tab, even if empty, so that each line has a first cell.
        cells.Add(line[from..]);
        return cells;
    }

    /// <summary>
    /// Pairs cells and fields by position until either runs out. Clearing first lets a second note
    /// or default line replace the one before.
    /// </summary>
    private void ReadCells(List<string> cells, Dictionary<string, string> into)
    {
        into.Clear();
        foreach (var (field, cell) in TableKeys.Zip(cells))
            if (cell != "") into[field] = cell;
    }

    /// <summary>
    /// An ArgumentException comes from a name that Enum.Parse doesn't know, or from types.Add when
    /// the field already has a type.
    /// </summary>
    private void ReadTypes(List<string> cells, int line)
    {
        for (var column = 1; column < Math.Min(cells.Count, TableKeys.Count); column++)
        {
            try
            {
                if (cells[column] != "") ReadType(TableKeys[column], cells[column]);
            }
            catch (ArgumentException mistake)
            {
                throw Mistake("解析类型", line, column, "", TableKeys[column], $"AnalysisFieldType Exception: {cells[column]}\n{mistake.Message}");
            }
        }
    }

    // "Enum|Season&Prefab": all but the first may be missing.
    private void ReadType(string field, string cell)
    {
        var parts = cell.Split('&');
        var names = parts[0].Split('|');
        types.Add(field, Enum.Parse<FieldType>(names[0]));
        if (names.Length > 1) enumTypes[field] = names[1];
        if (parts.Length > 1) assetTypes[field] = Enum.Parse<DataFieldAssetType>(parts[1]);
    }

    /// <summary>
    /// Reverses ReadType. A field without a type is written as String, and Data is left out because
    /// GetAssetType falls back to it.
    /// </summary>
    private string TypeCellOf(string field) =>
        GetFieldType(field) + (GetEnumType(field) is { } name ? $"|{name}" : "") + (GetAssetType(field) is not DataFieldAssetType.Data and var asset ? $"&{asset}" : "");

    private void ReadRow(List<string> cells, int line)
    {
        const string Stage = "解析正文";
        // With 4 fields and 3 cells, 3 is both the missing column and the index of its field.
        if (cells.Count < TableKeys.Count) throw Mistake(Stage, line, cells.Count, cells[0], TableKeys[cells.Count], "the row ends too early");
        var row = new SingleData();
        ReadCells(cells, row);
        try
        {
            // Refuses a row whose id is empty or already taken.
            AddData(row);
        }
        catch (ArgumentException mistake)
        {
            throw Mistake(Stage, line, 0, cells[0], TableKeys[0], mistake.Message);
        }
    }

    private static FormatException Mistake(string stage, int line, int column, string id, string field, string what) =>
        new($"DataTable Analysis Error: 错误位置：{stage} 行:{line} 列：{column} key:->{id}<- PropertyName：->{field}<-\n{what}");
}

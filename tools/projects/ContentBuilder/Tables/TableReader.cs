/*
 * Parses a table in the form that designers write, and gives rows with one cell for each column of
 * the game, in the game's order. Read takes the lines from top to bottom: rules are stored, the
 * first other line is the header, and later ones are spread by InStep and filled up by Complete.
 * Rules and header stay in the fields, so a reader serves one call of Read. A rule reaches only
 * the rows below it.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace ContentBuilder;

/// <summary>Reads a table as designers write it: see content/tables/README.md.</summary>
internal sealed partial class TableReader(string file, string[] columns)
{
    /// <summary>
    /// In a row this counts as a cell not written, so the column's rule still applies; as the text
    /// of a rule it means an empty cell.
    /// </summary>
    private const string Empty = "-";

    private readonly Dictionary<string, string> rules = [];
    private string[]? written;

    public List<WrittenRow> Read()
    {
        var rows = new List<WrittenRow>();
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            // A comment needs a space or the start of the line before it, so "a//b" stays whole.
            // Trim also removes leading tabs, so an empty first cell can't be written as a gap.
            var text = Comment().Replace(line, "").Trim();
            if (text == "") continue;
            if (Rule().Match(text) is { Success: true } rule)
                rules[Known(rule.Groups[1].Value, number)] = rule.Groups[2].Value == Empty ? "" : rule.Groups[2].Value;
            else if (written is null)
                written = Header(Gap().Split(text), number);
            else
                foreach (var cells in InStep(Gap().Split(text), number))
                    rows.Add(new WrittenRow(number, Complete(cells, number)));
        }
        return rows;
    }

    private string[] Header(string[] names, int line)
    {
        foreach (var name in names) Known(name, line);
        // The header may leave columns out and reorder the others, but the first one has to stand
        // first.
        if (names[0] != columns[0]) throw Mistake(line, $"the first column must be {columns[0]}");
        if (names.Distinct().Count() < names.Length) throw Mistake(line, "a column stands here twice");
        return names;
    }

    private string Known(string column, int line) =>
        columns.Contains(column) ? column : throw Mistake(line, $"there is no column {column}, only {string.Join(", ", columns)}");

    /// <summary>A line with lists in brackets makes one row for each of their values, all lists side by side.</summary>
    private IEnumerable<string[]> InStep(string[] cells, int line)
    {
        // Fewer cells than columns are fine: Zip in Complete stops at the shorter side, and the
        // columns left over count as not written.
        if (cells.Length > written!.Length) throw Mistake(line, $"{cells.Length} cells are too many for {written.Length} columns");
        // Lists are gathered over the whole line from left to right. "Lv[1 2]" beside "[10 20]"
        // gives two rows, Lv1 with 10 and Lv2 with 20, and not four.
        var lists = cells.SelectMany(cell => List().Matches(cell)).Select(list => Values(list.Groups[1].Value, line)).ToArray();
        if (lists.Length == 0) return [cells];
        if (lists.Any(list => list.Length != lists[0].Length))
            throw Mistake(line, $"the lists hold {string.Join(" and ", lists.Select(list => list.Length).Distinct())} values");
        return Enumerable.Range(0, lists[0].Length).Select(step =>
        {
            // Counts the lists within one row, in the order in which they were gathered, so it
            // must begin at 0 for each step. ToArray runs the replacements at once and in that
            // order.
            var next = 0;
            return cells.Select(cell => List().Replace(cell, _ => lists[next++][step])).ToArray();
        });
    }

    /// <summary>"a b c" or "10..50 by 20".</summary>
    private string[] Values(string list, int line)
    {
        if (Range().Match(list) is not { Success: true } range) return list.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        int from = Number(1), to = Number(2), by = range.Groups[3].Success ? Number(3) : 1;
        if (by < 1 || to < from) throw Mistake(line, $"[{list}] holds nothing");
        // "10..50 by 20" gives 40 / 20 + 1 = 3 values: 10, 30 and 50. With "10..45 by 20" the
        // division rounds down, 35 / 20 + 1 = 2, and the list ends at 30.
        return [.. Enumerable.Range(0, (to - from) / by + 1).Select(step => (from + step * by).ToString(CultureInfo.InvariantCulture))];

        int Number(int group) => int.Parse(range.Groups[group].Value, CultureInfo.InvariantCulture);
    }

    private string[] Complete(string[] cells, int line)
    {
        var values = written!.Zip(cells).Where(cell => cell.Second != Empty).ToDictionary(cell => cell.First, cell => cell.Second);
        return [.. columns.Select(column => values.TryGetValue(column, out var value) ? value : ByRule(column))];

        string ByRule(string column)
        {
            // A rule "Good_{Id}" makes Good_7 in a row whose Id is 7. References see only cells
            // written in the row, not those filled by other rules, and if one of them is missing
            // the whole cell stays empty.
            if (!rules.TryGetValue(column, out var rule)) return "";
            var names = Reference().Matches(rule).Select(reference => Known(reference.Groups[1].Value, line));
            return names.All(values.ContainsKey) ? Reference().Replace(rule, reference => values[reference.Groups[1].Value]) : "";
        }
    }

    private ContentException Mistake(int line, string text) => new(file, line, text);

    [GeneratedRegex(@"(^|\s)//.*")] private static partial Regex Comment();
    [GeneratedRegex(@"^(\w+) = (.+)$")] private static partial Regex Rule();
    /// <summary>
    /// A single space belongs to the cell. Several tabs in a row are one gap, so they don't make an
    /// empty cell.
    /// </summary>
    [GeneratedRegex(@"\s{2,}|\t")] private static partial Regex Gap();
    [GeneratedRegex(@"\[([^\]]*)\]")] private static partial Regex List();
    [GeneratedRegex(@"^(\d+)\.\.(\d+)(?: by (\d+))?$")] private static partial Regex Range();
    [GeneratedRegex(@"\{(\w+)\}")] private static partial Regex Reference();
}

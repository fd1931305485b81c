using System.Text.RegularExpressions;
using Game;

namespace ContentBuilder;

/// <summary>Finds goods and buildings that a table speaks of, but that the farm doesn't have.</summary>
internal sealed partial class FarmNames(string[] tables)
{
    private readonly Lazy<HashSet<string>> known = new(() =>
    [
        .. from row in (Type[])[typeof(GoodListsRow), typeof(BuildingListsRow)]
           let columns = new TableColumns(row)
           from file in tables
           where Path.GetFileNameWithoutExtension(file) == columns.Table
           from written in new TableReader(file, columns.Names).Read()
           select written.Cells[0]
    ]);

    /// <summary>What is wrong with them, or null.</summary>
    public string? Mistake(string[] cells) =>
        cells.SelectMany(static cell => Name().Matches(cell)).Select(static name => name.Value).FirstOrDefault(name => !known.Value.Contains(name)) is { } name
            ? $"the farm has no {name}"
            : null;

    [GeneratedRegex(@"\b(Good|Building)_\d+\b")] private static partial Regex Name();
}

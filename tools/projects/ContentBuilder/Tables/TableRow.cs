namespace ContentBuilder;

/// <summary>One row of a table, with the line that made it.</summary>
internal readonly record struct TableRow(int Line, string[] Cells);

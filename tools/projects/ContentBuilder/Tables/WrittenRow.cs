namespace ContentBuilder;

/// <summary>One row of a table, with the line that made it.</summary>
internal readonly record struct WrittenRow(int Line, string[] Cells);

namespace ContentBuilder;

/// <summary>A map as written, the upper row first.</summary>
/// <param name="Line">Where its first row stands in the file.</param>
internal sealed record LevelMap(string Name, int Line, string[] Rows)
{
    public char this[int row, int col] => Rows[row][col];
}

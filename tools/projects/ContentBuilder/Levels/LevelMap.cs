namespace ContentBuilder;

/// <summary>A map of the board, its upper row first.</summary>
/// <param name="Line">Where its first row stands in the file.</param>
internal sealed record LevelMap(string Name, int Line, string[] Rows)
{
    /// <summary>Above 0: the file has so many rows, and has them the other way round.</summary>
    public int Turned { get; init; }

    public char this[int row, int col] => Rows[row][col];

    /// <summary>Where a row stands in the file, counted from 0.</summary>
    public int Written(int row) => Turned > 0 ? Turned - 1 - row : row;
}

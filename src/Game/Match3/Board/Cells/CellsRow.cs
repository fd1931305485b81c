namespace Game;

/// <summary>A kind of board cell.</summary>
/// <param name="IsNull">Nothing lies here: the board has a hole.</param>
/// <param name="IsPenetrate">Pieces pass through to the cell below.</param>
public sealed record CellsRow(string Key, bool IsNull, bool IsPenetrate) : TableRow<CellsRow>;

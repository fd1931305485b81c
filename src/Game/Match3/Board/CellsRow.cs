namespace Game;

/// <summary>A kind of board cell.</summary>
/// <param name="isNull">Nothing lies here: the board has a hole.</param>
/// <param name="isPenetrate">Pieces pass through to the cell below.</param>
public sealed record CellsRow(string key, bool isNull, bool isPenetrate) : TableRow<CellsRow>;

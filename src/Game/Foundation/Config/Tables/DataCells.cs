using static Game.CellForm;

namespace Game;

/// <summary>The kinds of board cell.</summary>
public sealed class DataCells : ConfigTable<DataCells, CellsKey, CellsType>;

public enum CellsKey { X, E, N }

public enum CellsType
{
    key,
    /// <summary>Nothing lies here: the board has a hole.</summary>
    [Cell(Flag)] isNull,
    /// <summary>Pieces pass through to the cell below.</summary>
    [Cell(Flag)] isPenetrate
}

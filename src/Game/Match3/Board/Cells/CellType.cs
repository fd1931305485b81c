namespace Game;

public enum CellType
{
    Normal,

    /// <summary>A hole in the board.</summary>
    Blank
}

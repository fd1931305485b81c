namespace Game;

/// <summary>How far a piece is in its fall.</summary>
public enum FallState
{
    Steady,

    /// <summary>On its way onto the board, where nothing hits it yet.</summary>
    NewItemFalling,

    /// <summary>Still the piece of the cell it leaves.</summary>
    FirstFalling,
    Falling
}

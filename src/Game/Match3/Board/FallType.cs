namespace Game;

/// <summary>The way in which a piece falls into a cell.</summary>
public enum FallType
{
    FALL_LEFT = -1,
    FALL_NORMAL = 0,
    FALL_RIGHT = 1,
    FLY_END = 2
}

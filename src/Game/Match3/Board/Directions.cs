/*
 * Turns a direction into a neighbouring cell or a unit vector; rows count upwards, so up is row +
 * 1 in one and +Y in the other.
 */
namespace Game;

/// <summary>Steps from one cell to another.</summary>
public static class Directions
{
    /// <summary>
    /// The result may lie off the board: LEFT from column 0 gives column -1, for which
    /// CheckPointIsNull is true. RIGHT_DOWN has no arm of its own and falls to the default.
    /// </summary>
    public static Point Step(this Point point, FIND_DIR dir) => dir switch
    {
        FIND_DIR.UP => new(point.row + 1, point.col),
        FIND_DIR.DOWN => new(point.row - 1, point.col),
        FIND_DIR.RIGHT => new(point.row, point.col + 1),
        FIND_DIR.LEFT => new(point.row, point.col - 1),
        FIND_DIR.LEFT_UP => new(point.row + 1, point.col - 1),
        FIND_DIR.LEFT_DOWN => new(point.row - 1, point.col - 1),
        FIND_DIR.RIGHT_UP => new(point.row + 1, point.col + 1),
        _ => new(point.row - 1, point.col + 1)
    };

    /// <summary>The way of a swap as a vector of length 1.</summary>
    public static Vector2 Way(this SwapType type) => type switch
    {
        SwapType.BottomToTop => Vector2.UnitY,
        SwapType.TopToBottom => -Vector2.UnitY,
        SwapType.RightToLeft => -Vector2.UnitX,
        SwapType.LeftToRight => Vector2.UnitX,
        _ => Vector2.Zero
    };
}

/*
 * Turns a direction into a neighbouring cell or a unit vector by pure switches that never look at
 * the board, so a resulting point may lie outside it.
 */
namespace Game;

/// <summary>Steps from one cell to another.</summary>
public static class Directions
{
    /// <summary>
    /// RightDown has no arm of its own and falls to the last one, as would any value added to
    /// FindDir later. From row 0, column 2 it gives row -1, column 3, which needs a bounds check
    /// before indexing a layer.
    /// </summary>
    public static Point Step(this Point point, FindDir dir) => dir switch
    {
        FindDir.Up => new(point.Row + 1, point.Col),
        FindDir.Down => new(point.Row - 1, point.Col),
        FindDir.Right => new(point.Row, point.Col + 1),
        FindDir.Left => new(point.Row, point.Col - 1),
        FindDir.LeftUp => new(point.Row + 1, point.Col - 1),
        FindDir.LeftDown => new(point.Row - 1, point.Col - 1),
        FindDir.RightUp => new(point.Row + 1, point.Col + 1),
        _ => new(point.Row - 1, point.Col + 1)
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

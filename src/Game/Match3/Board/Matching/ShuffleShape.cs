namespace Game;

/// <summary>
/// Three alike that one swap brings in line, as steps from the piece that is swapped: to the two others, and to the cell where it
/// joins them.
/// </summary>
public sealed record ShuffleShape((int Row, int Col) Second, (int Row, int Col) Third, (int Row, int Col) Swap)
{
    public static ShuffleShape[] All()
    {
        List<ShuffleShape> shapes = [];
        for (var side = 1; side >= -1; side -= 2)
        {
            // One row away from a line in which it is the left, the middle or the right one.
            shapes.Add(new((side, 1), (side, 2), (side, 0)));
            shapes.Add(new((side, -1), (side, 1), (side, 0)));
            shapes.Add(new((side, -2), (side, -1), (side, 0)));
            // In the line itself, with a gap.
            shapes.Add(new((0, 2 * side), (0, 3 * side), (0, side)));
        }
        return [.. shapes, .. shapes.Select(static shape => new ShuffleShape(Upright(shape.Second), Upright(shape.Third), Upright(shape.Swap)))];
    }

    /// <summary>The cells of the three when the first lies here, or null where the board has no room for them.</summary>
    public Point[]? At(Point first)
    {
        Point[] points = [first, Add(first, Second), Add(first, Third)];
        return Array.TrueForAll(points, static point => GameManager.Instance.GetItem(point)?.IsMatchItem(false) == true) &&
            IsCanSwap(first) && IsCanSwap(Add(first, Swap)) ? points : null;
    }

    private static bool IsCanSwap(Point point) => GameManager.Instance.GetItem(point)?.IsCanSwap(false) == true;

    private static (int, int) Upright((int Row, int Col) step) => (step.Col, step.Row);

    private static Point Add(Point point, (int Row, int Col) step) => new(point.Row + step.Row, point.Col + step.Col);
}

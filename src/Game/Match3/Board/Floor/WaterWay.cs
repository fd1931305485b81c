namespace Game;

/// <summary>The ways that water takes across the board.</summary>
public static class WaterWay
{
    /// <summary>How far beside a row or column a place may lie to count as in line with it: half a cell, however it was rounded.</summary>
    private const float LineReach = DataManage.GridVectorSize / 2 + 0.01f;

    /// <summary>A blast reaches a cell. A wet one brings water there; a dry one drives on what it finds.</summary>
    /// <param name="within">The cells into which water may be driven; null for all.</param>
    /// <param name="isLine">As in <see cref="FindWaterListByVec"/>.</param>
    public static void Hit(CellObj cell, ExplodeType type, Vector2 from, int explodeIndex, bool isWater, List<Point>? within = null, bool isLine = false)
    {
        var to = cell.Object.LocalPosition;
        var isHit = cell.TryExplode(type, explodeIndex, 0, isWater, GetDirTypeByVec(from, to));
        if (!isHit || isWater || !GameManager.Instance.CheckHaveWaterByPoint(cell.Point)) return;
        foreach (var next in FindWaterListByVec(from, to, cell.Point, isLine))
            if (next is not null && (within is null || within.Contains(next.Point))) GameManager.Instance.AddGridWaterByPoint(next.Point, 0, DirType.None);
    }

    public static DirType GetDirTypeByVec(Vector2 from, Vector2 to) => GetAngleByVec(from, to) switch
    {
        < 0 => DirType.None,
        45 => DirType.RightToUp,
        135 => DirType.LeftToUp,
        225 => DirType.LeftToDown,
        315 => DirType.RightToDown,
        < 45 or > 315 => DirType.LeftToRight,
        < 135 => DirType.BottomToTop,
        < 225 => DirType.RightToLeft,
        _ => DirType.TopToBottom
    };

    /// <summary>The cells into which water goes on that has come to a place. Null stands for those off the board.</summary>
    /// <param name="isLine">It comes from between the cells of a block, and goes straight on in the rows and columns of that.</param>
    public static List<CellObj?> FindWaterListByVec(Vector2 from, Vector2 to, Point point, bool isLine = false)
    {
        return GetAngleByVec(from, isLine ? Straightened(from, to) : to) switch
        {
            < 0 => [],
            0 => At((0, 1)),
            90 => At((1, 0)),
            180 => At((0, -1)),
            270 => At((-1, 0)),
            45 => At((1, 0), (0, 1), (1, 1)),
            135 => At((1, 0), (0, -1), (1, -1)),
            225 => At((-1, 0), (0, -1), (-1, -1)),
            315 => At((-1, 0), (0, 1), (-1, 1)),
            < 45 or > 315 => At((1, 1), (0, 1)),
            < 135 => At((1, 0), (1, -1)),
            < 225 => At((0, -1), (-1, -1)),
            _ => At((-1, 0), (-1, 1))
        };

        List<CellObj?> At(params ReadOnlySpan<(int Up, int Right)> steps)
        {
            List<CellObj?> cells = [];
            foreach (var (up, right) in steps) cells.Add(GameManager.Instance.GetCellObj(new Point(point.Row + up, point.Col + right)));
            return cells;
        }
    }

    /// <summary>The direction in whole degrees: 0 to the right, 90 up. Below 0 when both are the same place.</summary>
    private static int GetAngleByVec(Vector2 from, Vector2 to)
    {
        if (from == to) return -1;
        var angle = (int)Math.Round(Math.Atan2(to.Y - from.Y, to.X - from.X) * 180 / Math.PI);
        return (angle + 360) % 360;
    }

    /// <summary>Puts a place exactly in line with another, when it nearly is.</summary>
    private static Vector2 Straightened(Vector2 from, Vector2 to) =>
        Math.Abs(to.X - from.X) <= LineReach ? to with { X = from.X } : Math.Abs(to.Y - from.Y) <= LineReach ? to with { Y = from.Y } : to;
}

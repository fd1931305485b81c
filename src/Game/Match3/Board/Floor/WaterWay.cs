namespace Game;

/// <summary>The ways that water takes across the board.</summary>
public static class WaterWay
{
    /// <summary>The direction in whole degrees: 0 to the right, 90 up. Below 0 when both are the same place.</summary>
    private static int GetAngleByVec(Vector2 from, Vector2 to)
    {
        if (from == to) return -1;
        var angle = (int)Math.Round(Math.Atan2(to.Y - from.Y, to.X - from.X) * 180 / Math.PI);
        return (angle + 360) % 360;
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
    public static List<CellObj?> FindWaterListByVec(Vector2 from, Vector2 to, Point point)
    {
        return GetAngleByVec(from, to) switch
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
}

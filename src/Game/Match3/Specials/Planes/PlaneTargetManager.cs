namespace Game;

/// <summary>
/// Tells paper planes where to fly: to the cell that helps the goals of the level most. A plane that carries a special piece
/// counts all cells that the blast will reach.
/// </summary>
public sealed partial class PlaneTargetManager : Singleton<PlaneTargetManager>
{
    private const int AreaReach = 2;

    /// <summary>A large piece is hit in each of its cells, but a blast counts no more of them than this.</summary>
    private const int MostPartsInArea = 4, MostPartsInLine = 2;

    private readonly List<TargetItem> best = [];
    private readonly List<Point> reached = [];
    private readonly Dictionary<ItemObj, int> partsCounted = [];

    /// <summary>Blasts overlap, so each cell is asked for many times during one search.</summary>
    private readonly Dictionary<(GoalObj, Point), PlaneTargetObj> known = [];

    /// <summary>The plane that asks spreads water.</summary>
    private bool isWater;

    /// <summary>The blast that is being rated begins in water.</summary>
    private bool isPointHaveWater;

    /// <summary>The best target, one with as few planes on their way as possible. Null when there is nothing to hit.</summary>
    public TargetItem? FindGoalItem(PlaneTargetType planeTargetType, bool isWater)
    {
        if (GameStateManager.Instance.IsWin()) return FindPlainItem();
        this.isWater = isWater;
        known.Clear();
        best.Clear();
        var bestScore = 1;
        for (var row = 0; row < DataManage.GridHeight; row++)
        {
            for (var col = 0; col < DataManage.GridWidth; col++)
            {
                var point = new Point(row, col);
                if (GameManager.Instance.IsNullCell(point) && !ItemManager.CheckIsMonsterPoint(point)) continue;
                var (type, score) = FindPlaneTargetScore(planeTargetType, point);
                if (score < bestScore || CreateTarget(type, point) is not { } target || !target.IsTargetValid()) continue;
                if (score > bestScore) best.Clear();
                bestScore = score;
                best.Add(target);
            }
        }
        if (best.Count == 0) return null;
        var fewest = best.Min(static target => target.GetPlanCount());
        best.RemoveAll(target => target.GetPlanCount() > fewest);
        return Dice.Pick(best);
    }

    /// <summary>When the level is won no goal counts any more, and each plane takes a plain piece of its own.</summary>
    private static TargetItem? FindPlainItem()
    {
        if (GameManager.Instance.GetRandomMatchItem(MatchType.None) is not { } item) return null;
        if (item.IsCanLockByPlane() && item.IsCanExplodeBySkill(ExplodeType.FlyPlane)) return new TargetItem(item);
        // The next plane may have it.
        item.SetRemainingMovesLock(false);
        return null;
    }

    private PlaneTargetObj FindPlaneTargetScore(PlaneTargetType planeTargetType, Point point)
    {
        isPointHaveWater = planeTargetType != PlaneTargetType.Single && GameManager.Instance.CheckHaveWaterByPoint(point);
        FindReachedPoints(planeTargetType, point);
        var (type, total) = (TargetType.None, 0);
        foreach (var goal in GameGoalManager.Instance.GetGoalObjs(true))
        {
            var target = FindSingleTargetScore(goal, point);
            total += target.Score + GetBlastScore(planeTargetType, goal);
            if (target.TargetType > type) type = target.TargetType;
        }
        // Where nothing helps, any piece will do.
        return type != TargetType.None && total == 0 && CheckItemValid(point) ? new(type, 1) : new(type, total);
    }

    private static TargetItem? CreateTarget(TargetType type, Point point) => type switch
    {
        TargetType.Top when GameManager.Instance.GetTopObj(point) is { } top && top.IsNeedExplode() => new(top),
        TargetType.Grid when GameManager.Instance.GetGridObj(point) is { } grid && !grid.IsNullGrid() => new(grid),
        TargetType.Item when GameManager.Instance.GetItem(point) is { } item => new(item),
        _ => null
    };

    /// <summary>The cells that the carried piece will hit from a place.</summary>
    private void FindReachedPoints(PlaneTargetType planeTargetType, Point point)
    {
        reached.Clear();
        var (up, right) = planeTargetType switch
        {
            PlaneTargetType.Area => (AreaReach, AreaReach),
            PlaneTargetType.Row => (0, DataManage.GridWidth),
            PlaneTargetType.Column => (DataManage.GridHeight, 0),
            _ => (-1, -1)
        };
        for (var row = Math.Max(point.Row - up, 0); row <= Math.Min(point.Row + up, DataManage.GridHeight - 1); row++)
            for (var col = Math.Max(point.Col - right, 0); col <= Math.Min(point.Col + right, DataManage.GridWidth - 1); col++)
                reached.Add(new Point(row, col));
    }

    private int GetBlastScore(PlaneTargetType planeTargetType, GoalObj goal)
    {
        var mostParts = planeTargetType == PlaneTargetType.Area ? MostPartsInArea : MostPartsInLine;
        var score = 0;
        partsCounted.Clear();
        foreach (var point in reached)
        {
            if (GameManager.Instance.GetItem(point)?.GetMainItem() is { } main)
            {
                var count = partsCounted.GetValueOrDefault(main);
                if (count >= mostParts || count > main.Level) continue;
                partsCounted[main] = count + 1;
            }
            else if (isPointHaveWater && goal.GoalType == GoalType.Water)
            {
                if (GameManager.Instance.CheckWaterSpreadByPoint(point)) score += UsualScore;
                continue;
            }
            score += FindKnownScore(goal, point).Score;
        }
        return score;
    }

    private PlaneTargetObj FindKnownScore(GoalObj goal, Point point)
    {
        // What water is worth depends on where the blast begins.
        if (goal.GoalType == GoalType.Water) return FindSingleTargetScore(goal, point);
        if (!known.TryGetValue((goal, point), out var target)) known[(goal, point)] = target = FindSingleTargetScore(goal, point);
        return target;
    }
}

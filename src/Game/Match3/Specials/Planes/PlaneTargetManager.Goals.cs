using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>What a hit on a single cell is worth to each kind of goal.</summary>
public sealed partial class PlaneTargetManager
{
    private const int UsualScore = 100, PreferredScore = 1000;

    private static readonly PlaneTargetObj Worthless = new(TargetType.Item, 0);

    private readonly Dictionary<GoalType, (int Score, int LvScore)> weights = Enum.GetValues<GoalType>().ToDictionary(static goal => goal, ReadWeight);

    private PlaneTargetObj FindSingleTargetScore(GoalObj goal, Point point)
    {
        if (goal.IsGoalCompleted() || TopManager.CheckPointIsIceCake(point)) return Worthless;
        var item = GameManager.Instance.GetItem(point);
        var target = goal.GoalType switch
        {
            GoalType.Grass or GoalType.GrassY when FindGrass(point) => Floor(true, goal.GoalType),
            GoalType.Water => Floor(FindWaterScore(point), goal.GoalType),
            GoalType.Honey or GoalType.Tile => new(TargetType.Top, FindTop(point, goal.GoalType) ? weights[goal.GoalType].Score : 0),
            _ => Piece(item is null ? 0 : GetItemScore(goal, item))
        };
        if (target.Score == 0) return Worthless;
        return target.TargetType == TargetType.Item ? WithCover(item!, target.Score) : target;
    }

    private int GetItemScore(GoalObj goal, ItemObj item)
    {
        var type = goal.GoalType;
        var (score, lvScore) = weights[item.Item.GetPlaneRow(goal)];
        if (type is GoalType.Bird or GoalType.JumpOwl) return FindUpGoal(item, type) ? weights[type].Score : 0;
        return item.IsCanLockByPlane() && item.Item.GetPlaneHits(goal) is { } hits ? score + lvScore * hits : 0;
    }

    /// <summary>A cover that holds the piece has to go first. What the level names as its planes' own targets comes before all else.</summary>
    private static PlaneTargetObj WithCover(ItemObj item, int score)
    {
        if (CheckPlaneTarget(item.GoalType) && item.IsCanLockByPlane()) score += PreferredScore;
        return new(item.IsHaveTopLock() && !item.GetTopObj().IsMaxPlan() ? TargetType.Top : TargetType.Item, score);
    }

    private static bool CheckPlaneTarget(GoalType goalType)
    {
        foreach (var key in LevelDataManage.Instance.PlaneTarget)
            if (DataManage.GetGoalNameByKey(key) == goalType.ToString()) return !GameGoalManager.Instance.CheckGoalCompletedByType(goalType);
        return false;
    }

    private static bool CheckItemValid(Point point) => GameManager.Instance.GetItem(point) is { } item && item.IsCanLockByPlane();

    private static bool FindTop(Point point, GoalType goalType) =>
        GameManager.Instance.GetTopObj(point) is { } top && top.GoalType == goalType && top.IsCanLockByPlane();

    /// <summary>Grass that a plane can cut, with no piece above it that would take the hit.</summary>
    private static bool FindGrass(Point point)
    {
        var grid = GameManager.Instance.GetGridObj(point)!;
        if (grid.GoalType is not (GoalType.Grass or GoalType.GrassY) || !grid.IsCanLockByPlane()) return false;
        if (grid.GetItemObj() is not { } item) return true;
        // A piece that is a goal itself is worth a plane of its own.
        return item.Item.IsCanResistPlaneExplodeGrass() && !(item.Item.IsCanExplodeGrass() && GameGoalManager.Instance.GetGoalObj(item.GoalType) is { } goal && !goal.IsGoalCounter());
    }

    private bool FindWaterScore(Point point)
    {
        if (!isWater && isPointHaveWater) return true;
        return isWater && GameManager.Instance.GetGridObj(point)!.IsCanLockByPlane() && GameManager.Instance.CheckWaterSpreadByPoint(point);
    }

    /// <summary>For pieces that have to get down: a chain that holds one of them, or whatever is in the way below it.</summary>
    private static bool FindUpGoal(ItemObj item, GoalType goalType)
    {
        if (item.GoalType == goalType) return item.GetTopObj().TopsKey == TopItemType.Chain;
        return item.IsCanLockByPlane() && FindUpByGoalType(item, goalType);
    }

    private static bool FindUpByGoalType(ItemObj item, GoalType goalType)
    {
        if (item.GetTopObj().TopsKey == TopItemType.Honey || item.Item is BombItem bomb && !bomb.IsShortest()) return false;
        var (row, col) = item.Point;
        var above = row + 1;
        while (above < DataManage.GridHeight && !(At(above) is { } found && found.GoalType == goalType && !found.IsHaveTopLock())) above++;
        if (above == DataManage.GridHeight) return false;
        // Whatever lies below its way out, or below something that is held, doesn't matter to it.
        for (var below = above - 1; below > row; below--)
            if (At(below) is { } held && (held.GetGridObj().IsBirdEndPoint || held.IsHaveTopLock())) return false;
        return item.GetGridObj().IsBirdEndPoint || !item.IsHaveTopLock();

        ItemObj? At(int at) => GameManager.Instance.GetItem(new Point(at, col));
    }

    private static PlaneTargetObj Piece(int score) => new(TargetType.Item, score);

    private PlaneTargetObj Floor(bool isTarget, GoalType goalType) => new(TargetType.Grid, isTarget ? weights[goalType].Score : 0);

    private static (int Score, int LvScore) ReadWeight(GoalType goalType) =>
        PlaneTargetScoreRow.Find($"{goalType}") is { } row ? (row.Score, row.LvScore) : (UsualScore, 0);
}

namespace Game;

public sealed partial class MatchPattern
{
    /// <summary>Pieces of a swapped match stay where they are until the swap has been shown.</summary>
    private const float SwapLockTime = 0.26f;

    /// <summary>Water climbs or sinks this long for each row.</summary>
    private const float WaterTimePerRow = 0.1f;

    private readonly List<ItemObj> waterList = [];

    /// <summary>The match spreads water over its cells.</summary>
    public bool isHaveWater { get; private set; }

    public void SetIsHaveWater(bool isWet) => isHaveWater |= isWet;

    public void LockItems()
    {
        foreach (var item in ShapItemsList) GameManager.Instance.SetLockGridObj(item.GetPoint(), SwapLockTime);
    }

    /// <summary>Keeps whatever changes pieces from choosing one that is about to leave.</summary>
    public void LockItemChange()
    {
        foreach (var item in ShapItemsList) item.itemObj.SetIsCanChange(false);
    }

    /// <summary>Lets the match happen: three in a line are hit, anything bigger gathers into a special piece.</summary>
    public void Explode()
    {
        var center = ShapItemsList.FindLast(static item => item.isCenter) ?? ShapItemsList[0];
        FindWater(center);
        ShapItemsList.Sort(static (a, b) => (a.GetPoint().row, a.GetPoint().col).CompareTo((b.GetPoint().row, b.GetPoint().col)));
        CountForTask(center.itemObj);
        LockItemChange();

        var first = ShapItemsList[0].itemObj;
        var direction = ShapItemsList.Count > 1 && ShapItemsList[1].GetPoint().row != ShapItemsList[0].GetPoint().row ? GoalDirection.Vertical : GoalDirection.Horizontal;
        var isFlyTo = GameGoalManager.Instance.GetIsCanFlyTo(first);
        var (explodeIndex, matchIndex) = (DataManage.Instance.GetExplodeIndex(), DataManage.Instance.GetMatchIndex());
        var endPoint = center.GetPoint();
        for (var i = 0; i < ShapItemsList.Count; i++)
        {
            var item = ShapItemsList[i];
            var point = item.GetPoint();
            if (patternType == PatternType.Simple)
            {
                var goal = new GoalInfoObj(isFlyTo, first, i, item.itemObj, direction);
                item.itemObj.TryExplode(new ExplodeData(ExplodeType.Simple, point, goal, 0, matchType, 0) { matchIndex = matchIndex, isHaveWater = isHaveWater });
            }
            else
            {
                var goal = new GoalInfoObj(isFlyTo, item.itemObj, i, center.itemObj, direction);
                item.itemObj.CreateSpecialItem(new SpecialItemData(patternType, endPoint, explodeIndex, item.isCenter, goal)
                {
                    matchIndex = matchIndex,
                    itemCount = ShapItemsList.Count,
                });
            }
            SpreadWater(item.itemObj, point);
        }
        GameStateManager.Instance.CheckSaveBoardData();
    }

    private void CountForTask(ItemObj center)
    {
        if (center.GetMatchType() == MatchType.Red) GameTaskManager.Instance.AddTaskBookCount(center, ShapItemsList.Count);
        if (patternType == PatternType.Plane) GameTaskManager.Instance.AddTaskPlaneCount(center);
    }

    /// <summary>A match that touches water carries it to all its cells. When only the other swapped cell is wet, it starts at the centre.</summary>
    private void FindWater(MatchTempItem center)
    {
        waterList.Clear();
        foreach (var item in ShapItemsList)
            if (GameManager.Instance.CheckHaveWaterByPoint(item.GetPoint())) waterList.Add(item.itemObj);
        isHaveWater |= waterList.Count > 0;
        if (isHaveWater && waterList.Count == 0 && center.isCenter) waterList.Add(center.itemObj);
    }

    private void SpreadWater(ItemObj item, Point point)
    {
        if (waterList.Count == 0 || GameManager.Instance.CheckHaveWaterByPoint(point)) return;
        var from = waterList.MinBy(source => Vector2.DistanceSquared(source.GetViewPosition(), item.GetViewPosition()))!.point;
        GameManager.Instance.AddGridWaterByPoint(point, Math.Abs(from.row - point.row) * WaterTimePerRow, from == point ? DirType.None : DataManage.GetDirByPoint(from, point));
    }
}

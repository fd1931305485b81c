/*
 * Carries out a match whose shape is already known. Explode picks the centre, looks for water,
 * sorts the pieces by cell, then hits or gathers them one by one and wets each cell in turn. The
 * water sources in waterList are collected once before that loop, and SpreadWater reads them for
 * each piece. The shape list must not be empty, which holds after Find returns true and for a
 * pattern from OfSpecial.
 */
namespace Game;

public sealed partial class MatchPattern
{
    /// <summary>Water climbs or sinks this long for each row.</summary>
    private const float WaterTimePerRow = 0.1f;

    private readonly List<ItemObj> waterList = [];

    /// <summary>The match spreads water over its cells.</summary>
    public bool IsHaveWater { get; private set; }

    /// <summary>
    /// False leaves an earlier true standing; only Find clears it, before a new group.
    /// </summary>
    public void SetIsHaveWater(bool isWet) => IsHaveWater |= isWet;

    public void LockItems()
    {
        foreach (var item in ShapeItemsList) GameManager.Instance.SetLockGridObj(item.GetPoint(), DataManage.TimeSwapLock);
    }

    /// <summary>Keeps whatever changes pieces from choosing one that is about to leave.</summary>
    public void LockItemChange()
    {
        foreach (var item in ShapeItemsList) item.ItemObj.SetIsCanChange(false);
    }

    /// <summary>Lets the match happen: three in a line are hit, anything bigger gathers into a special piece.</summary>
    public void Explode()
    {
        // With no piece marked as centre, as OfSpecial may leave it, the first in the list serves.
        // The sort below changes which one is first, so this comes before it.
        var center = ShapeItemsList.FindLast(static item => item.IsCenter) ?? ShapeItemsList[0];
        FindWater(center);
        ShapeItemsList.Sort(static (a, b) => (a.GetPoint().Row, a.GetPoint().Col).CompareTo((b.GetPoint().Row, b.GetPoint().Col)));
        CountForTask(center.ItemObj);
        LockItemChange();

        var first = ShapeItemsList[0].ItemObj;
        // After the sort two pieces tell the direction: (2,3) and (3,3) differ in row, so
        // vertical; (2,3) and (2,4) do not, so horizontal. A single piece counts as horizontal.
        var direction = ShapeItemsList.Count > 1 && ShapeItemsList[1].GetPoint().Row != ShapeItemsList[0].GetPoint().Row ? GoalDirection.Vertical : GoalDirection.Horizontal;
        var isFlyTo = GameGoalManager.Instance.GetIsCanFlyTo(first);
        // Taken once, so that the whole match shares the same numbers.
        var (explodeIndex, matchIndex) = (DataManage.Instance.GetExplodeIndex(), DataManage.Instance.GetMatchIndex());
        var endPoint = center.GetPoint();
        for (var i = 0; i < ShapeItemsList.Count; i++)
        {
            var item = ShapeItemsList[i];
            var point = item.GetPoint();
            if (PatternType == PatternType.Simple)
            {
                var goal = new GoalInfoObj(isFlyTo, first, i, item.ItemObj, direction);
                item.ItemObj.TryExplode(new ExplodeData(ExplodeType.Simple, point, goal, 0, MatchType, 0) { MatchIndex = matchIndex, IsHaveWater = IsHaveWater });
            }
            else
            {
                var goal = new GoalInfoObj(isFlyTo, item.ItemObj, i, center.ItemObj, direction);
                item.ItemObj.CreateSpecialItem(new SpecialItemData(PatternType, endPoint, explodeIndex, item.IsCenter, goal)
                {
                    MatchIndex = matchIndex,
                    ItemCount = ShapeItemsList.Count,
                });
            }
            SpreadWater(item.ItemObj, point);
        }
        GameStateManager.Instance.CheckSaveBoardData();
    }

    private void CountForTask(ItemObj center)
    {
        if (center.GetMatchType() == MatchType.Red) GameTaskManager.Instance.AddTaskBookCount(center, ShapeItemsList.Count);
        if (PatternType == PatternType.Plane) GameTaskManager.Instance.AddTaskPlaneCount(center);
    }

    /// <summary>A match that touches water carries it to all its cells. When only the other swapped cell is wet, it starts at the centre.</summary>
    private void FindWater(MatchTempItem center)
    {
        waterList.Clear();
        foreach (var item in ShapeItemsList)
            if (GameManager.Instance.CheckHaveWaterByPoint(item.GetPoint())) waterList.Add(item.ItemObj);
        IsHaveWater |= waterList.Count > 0;
        if (IsHaveWater && waterList.Count == 0 && center.IsCenter) waterList.Add(center.ItemObj);
    }

    private void SpreadWater(ItemObj item, Point point)
    {
        if (waterList.Count == 0 || GameManager.Instance.CheckHaveWaterByPoint(point)) return;
        var from = waterList.MinBy(source => Vector2.DistanceSquared(source.GetViewPosition(), item.GetViewPosition()))!.Point;
        // From row 2 to row 5 the water takes 0.3 seconds, within a row none. A dry centre that is
        // its own source gets no direction.
        GameManager.Instance.AddGridWaterByPoint(point, Math.Abs(from.Row - point.Row) * WaterTimePerRow, from == point ? DirType.None : DataManage.GetDirByPoint(from, point));
    }
}

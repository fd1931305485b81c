namespace Soak;

/// <summary>Plays as many people do: looks at the goals, likes large matches, and sees no further than the next move.</summary>
/// <param name="isCareless">Takes any move there is every other time, and shows by that how much of a win is luck.</param>
internal class SimplePlayer(Random dice, bool isCareless = false)
{
    private readonly SwapFinder finder = new();

    /// <summary>False when there is nothing to do but wait until the board has mixed itself.</summary>
    /// <param name="idle">Moves of which nothing came, such as the tap on a light ball without a colour to take: the more, the readier for others.</param>
    public bool Move(int idle)
    {
        finder.CheckSwapData();
        var isLooking = !isCareless || dice.Next(2) == 0;
        var best = finder.Found.Select(swap => (Value: ValueOf(swap), Play: (Action)(() => Swap(swap))))
            .Concat(Specials().Select(special => (Value: ValueOf(special), Play: (Action)(() => Tap(special)))))
            .Select(move => ((isLooking ? move.Value : 0) + dice.NextDouble() * (1 + idle), move.Play))
            .OrderByDescending(static move => move.Item1)
            .FirstOrDefault();
        best.Play?.Invoke();
        return best.Play is not null;
    }

    protected virtual void Swap(ItemObj item, SwapType way) => LevelTouchManager.Instance.TriggerOnItemSwapped(item, way);

    protected virtual void Tap(ItemObj special) => LevelTouchManager.Instance.TriggerOnItemTap(special);

    private void Swap(SwapHintObj swap)
    {
        var (from, to) = (swap.InPoint ?? swap.ShapePoints[0], swap.OutPoint ?? swap.ShapePoints[1]);
        var way = to.Row > from.Row ? SwapType.BottomToTop : to.Row < from.Row ? SwapType.TopToBottom : to.Col > from.Col ? SwapType.LeftToRight : SwapType.RightToLeft;
        Swap(GameManager.Instance.GetItem(from)!, way);
    }

    private static IEnumerable<ItemObj> Specials()
    {
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item is not null && item.IsSpecialItem()) yield return item;
    }

    protected virtual double ValueOf(SwapHintObj swap)
    {
        var value = swap.PatternType switch
        {
            PatternType.Combo => 14,
            PatternType.Lightball => 12,
            PatternType.LShaped or PatternType.TShaped => 8,
            PatternType.Horizontal or PatternType.Vertical => 6,
            PatternType.Plane => 5,
            _ => 0
        };
        return value + swap.ShapePoints.Distinct().Sum(point => ValueAt(point) + Enum.GetValues<FindDir>().Take(4).Sum(dir => ObstacleAt(point.Step(dir))));
    }

    protected virtual double ValueOf(ItemObj special) => Reach(special).Sum(static point => ValueAt(point) + ObstacleAt(point));

    protected static IEnumerable<Point> Reach(ItemObj special)
    {
        var at = special.Point;
        for (var row = 0; row < DataManage.GridHeight; row++)
            for (var col = 0; col < DataManage.GridWidth; col++)
            {
                var isHit = special.GetItemType() switch
                {
                    ItemType.RocketH => row == at.Row,
                    ItemType.RocketV => col == at.Col,
                    ItemType.Tnt => Math.Abs(row - at.Row) <= 2 && Math.Abs(col - at.Col) <= 2,
                    _ => Math.Abs(row - at.Row) + Math.Abs(col - at.Col) <= 1
                };
                if (isHit) yield return new Point(row, col);
            }
    }

    /// <summary>A piece of a wanted colour, or floor that has to go.</summary>
    private static double ValueAt(Point point) =>
        (GameManager.Instance.GetItem(point) is { } item && item.GetItemType() == ItemType.Match && IsWanted(item.GoalType) ? 2 : 0) +
        (GameManager.Instance.GetGridObj(point) is { } grid && IsWanted(grid.GoalType) ? 3 : 0);

    private static double ObstacleAt(Point point) =>
        (GameManager.Instance.GetItem(point) is { } item && item.GetItemType() != ItemType.Match && (IsWanted(item.GoalType) || Brings(item)) ? 3 : 0) +
        (GameManager.Instance.GetTopObj(point) is { } top && top.IsNeedExplode() ? 1 : 0);

    /// <summary>Hats and pots throw what a goal wants.</summary>
    protected static bool Brings(ItemObj item) => GameGoalManager.Instance.GetGoalObjs(true).Exists(goal => goal.CurrCount > 0 && item.Item.GetPlaneHits(goal) is not null);

    protected static bool IsWanted(GoalType goal) => goal != GoalType.None && GameGoalManager.Instance.GetGoalObj(goal) is { CurrCount: > 0 };
}

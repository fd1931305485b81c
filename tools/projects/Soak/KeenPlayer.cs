using MatchType = Game.MatchType;

namespace Soak;

/// <summary>Knows what each piece answers to, clears the way below animals, and keeps special pieces until they do something.</summary>
internal sealed class KeenPlayer(Random dice) : SimplePlayer(dice)
{
    /// <summary>What a special piece is worth that waits for a better moment.</summary>
    private const double Keeping = 1.5;

    /// <summary>A plane finds something useful by itself.</summary>
    private const double Target = 4;

    protected override double ValueOf(SwapHintObj swap)
    {
        var cells = swap.ShapePoints.Distinct().ToArray();
        if (swap.PatternType == PatternType.Combo) return ValueOfPair(cells);
        var colour = GameManager.Instance.GetItem(swap.OutPoint ?? cells[0])?.GetMatchType() ?? MatchType.None;
        if (swap.InPoint is { } from && GameManager.Instance.GetItem(from) is { } moved) colour = moved.GetMatchType();
        var touched = cells.SelectMany(static cell => Enum.GetValues<FindDir>().Take(4).Select(dir => cell.Step(dir))).Distinct().Except(cells);
        return Worth(swap.PatternType) + cells.Sum(Plain) + Below(cells) + Once(touched, point => Hit(point, colour));
    }

    protected override double ValueOf(ItemObj special) => Blast([.. Reach(special)]) + (special.GetItemType() switch
    {
        ItemType.Plane => Target,
        ItemType.Lightball => 8,
        _ => 0
    }) - Keeping;

    private static double Worth(PatternType pattern) => pattern switch
    {
        PatternType.Lightball => 12,
        PatternType.LShaped or PatternType.TShaped => 7,
        PatternType.Horizontal or PatternType.Vertical or PatternType.Plane => 5,
        _ => 0
    };

    private static double ValueOfPair(Point[] cells)
    {
        var kinds = cells.Select(static cell => GameManager.Instance.GetItem(cell)!.GetItemType()).ToArray();
        if (kinds.Contains(ItemType.Lightball)) return kinds.All(static kind => kind == ItemType.Lightball) ? 60 : 40;
        var at = cells[0];
        var (wide, far) = kinds.Count(static kind => kind == ItemType.Tnt) switch { 2 => (0, 4), 1 => (1, 2), _ => (0, 0) };
        var isCross = kinds.Any(static kind => kind is ItemType.RocketH or ItemType.RocketV);
        var reach = Board().Where(point => far > 0 && Math.Abs(point.Row - at.Row) <= far && Math.Abs(point.Col - at.Col) <= far ||
                                           isCross && (Math.Abs(point.Row - at.Row) <= wide || Math.Abs(point.Col - at.Col) <= wide));
        return Blast([.. reach]) + (kinds.Contains(ItemType.Plane) ? 2 * Target : 0) - Keeping;
    }

    private static double Blast(Point[] cells) => cells.Sum(Plain) + Below(cells) + Once(cells, static point => Hit(point));

    /// <summary>A large piece counts once, however many of its cells are hit.</summary>
    private static double Once(IEnumerable<Point> points, Func<Point, double> value) =>
        points.Select(point => (Piece: GameManager.Instance.GetItem(point)?.Item, Point: point))
            .GroupBy(static at => (object?)at.Piece?.MainItem ?? at.Point).Sum(group => group.Max(at => value(at.Point)));

    /// <summary>A cover, or the piece that lies open.</summary>
    /// <param name="colour">Of the match beside it; null for a blast.</param>
    private static double Hit(Point point, MatchType? colour = null)
    {
        if (GameManager.Instance.GetItem(point) is not { } item) return 0;
        var isUseful = item.GetItemType() != ItemType.Match && item.Item is not HomeboundItem && (IsWanted(item.GoalType) || Brings(item));
        if (GameManager.Instance.GetTopObj(point) is { } top && top.IsNeedExplode() && !item.Item.IsHitThroughCover())
            return colour is null || top.IsCanExplodeWithSideExplode() ? IsWanted(top.GoalType) || isUseful ? 4 : 1 : 0;
        return isUseful ? Needs.Of(item, colour) : item.IsStaticItem() && (colour is null || item.IsCanExplodeWithSideExplode()) ? 0.5 : 0;
    }

    /// <summary>The colour of a piece and the floor below it; in a fight, that it flies up to the monster.</summary>
    private static double Plain(Point point) =>
        (GameManager.Instance.GetItem(point) is { } item && item.GetItemType() == ItemType.Match && IsWanted(item.GoalType) ? 2 : 0) +
        (GameManager.Instance.GetGridObj(point) is { } grid && IsWanted(grid.GoalType) ? 3 : 0) +
        (ItemManager.CheckIsMonsterCol(point.Col) ? 1 : 0);

    /// <summary>Animals sink when what lies below them goes.</summary>
    private static double Below(Point[] cells) =>
        3 * cells.Count(static cell => Board().Any(point => point.Col == cell.Col && point.Row > cell.Row && GameManager.Instance.GetItem(point)?.Item is HomeboundItem));

    private static IEnumerable<Point> Board() =>
        from row in Enumerable.Range(0, DataManage.GridHeight) from col in Enumerable.Range(0, DataManage.GridWidth) select new Point(row, col);
}

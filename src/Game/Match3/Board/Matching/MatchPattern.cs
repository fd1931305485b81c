namespace Game;

/// <summary>
/// A group of pieces of one colour and the shape they form. Every piece is tried as the middle of every shape, and the worthiest
/// shape wins.
/// </summary>
public sealed partial class MatchPattern
{
    private static readonly (int Row, int Col) Up = (1, 0), Down = (-1, 0), Left = (0, -1), Right = (0, 1);

    private readonly List<MatchTempItem> tested = [];
    private MatchTempItem?[,] grid = new MatchTempItem?[0, 0];

    /// <summary>None when the group is no match.</summary>
    public PatternType PatternType { get; private set; }

    /// <summary>The pieces that the match uses up. A plane's middle may be listed once for each of its squares.</summary>
    public List<MatchTempItem> ShapeItemsList { get; } = [];

    public MatchType MatchType { get; set; }

    public int GetShapeItemsCount() => ShapeItemsList.Count;

    /// <summary>A special piece that goes off by being swapped.</summary>
    public static MatchPattern OfSpecial(MatchTempItem special, MatchType colour)
    {
        var pattern = new MatchPattern { PatternType = PatternType.Simple, MatchType = colour };
        pattern.ShapeItemsList.Add(special);
        return pattern;
    }

    /// <summary>Finds the shape of a group, forgetting any group before.</summary>
    /// <param name="isSwap">The group is the one piece that was swapped, and a special piece is made under the finger.</param>
    /// <param name="isDeadCheck">Only the shape matters, not which other pieces would join it.</param>
    /// <returns>False when the group is no match.</returns>
    public bool Find(MatchTempItem?[,] among, List<MatchTempItem> group, bool isSwap, bool isDeadCheck = false)
    {
        grid = among;
        PatternType = PatternType.None;
        MatchType = MatchType.None;
        IsHaveWater = false;
        ShapeItemsList.Clear();
        if (!isSwap && group.Count < 3) return false;
        foreach (var item in group) Try(item, isDeadCheck);
        if (PatternType == PatternType.None) return false;
        if (!isSwap)
        {
            MoveCenterToMiddle();
            MoveCenterFromCover();
        }
        if (!isDeadCheck) FindMoreMathItem();
        return true;
    }

    public bool IsFallingItem()
    {
        foreach (var item in ShapeItemsList)
            if (item.IsFalling()) return true;
        return false;
    }

    public override string ToString() =>
        $"{PatternType} {MatchType}: {string.Join(' ', ShapeItemsList.Select(static item => item.GetPoint() + (item.IsCenter ? "*" : "")))}";

    private void Try(MatchTempItem item, bool isDeadCheck)
    {
        tested.Clear();
        var found = CheckPattern(item, isDeadCheck);
        if (found <= PatternType) return;
        PatternType = found;
        MatchType = item.MatchType;
        ShapeItemsList.Clear();
        foreach (var member in tested)
        {
            member.IsCenter = member == item;
            ShapeItemsList.Add(member);
        }
    }

    private PatternType CheckPattern(MatchTempItem item, bool isDeadCheck)
    {
        if (!item.CanMatch) return PatternType.None;
        var (left, right, up, down) = (Run(item, Left), Run(item, Right), Run(item, Up), Run(item, Down));
        var (across, along) = (left + right + 1, up + down + 1);
        if (Math.Max(across, along) >= 5)
        {
            AddLine(item, isAcross: across >= 5);
            return PatternType.Lightball;
        }
        if (IsArm(left, right) && IsArm(down, up))
        {
            AddCross(item);
            return PatternType.LShaped;
        }
        if (across >= 3 && along >= 3)
        {
            AddCross(item);
            return PatternType.TShaped;
        }
        if (Math.Max(across, along) >= 4)
        {
            AddLine(item, isAcross: along < 4);
            return along >= 4 ? PatternType.Horizontal : PatternType.Vertical;
        }
        if (AddSquares(item))
        {
            if (!isDeadCheck) WidenSquares();
            return PatternType.Plane;
        }
        if (Math.Max(across, along) < 3) return PatternType.None;
        AddLine(item, isAcross: across >= 3);
        return PatternType.Simple;
    }

    /// <summary>The corner of an L has pieces on one side only.</summary>
    private static bool IsArm(int one, int other) => Math.Min(one, other) == 0 && Math.Max(one, other) >= 2;

    private void AddCross(MatchTempItem item)
    {
        AddLine(item, isAcross: true);
        AddRun(item, Up);
        AddRun(item, Down);
    }

    private void AddLine(MatchTempItem item, bool isAcross)
    {
        tested.Add(item);
        AddRun(item, isAcross ? Left : Up);
        AddRun(item, isAcross ? Right : Down);
    }

    private void AddRun(MatchTempItem from, (int Row, int Col) step)
    {
        var (count, at) = (Run(from, step), from.GetPoint());
        for (var i = 1; i <= count; i++) tested.Add(grid[at.Row + step.Row * i, at.Col + step.Col * i]!);
    }

    /// <summary>All squares of four in which the piece is a corner.</summary>
    private bool AddSquares(MatchTempItem item)
    {
        for (var up = 1; up >= -1; up -= 2)
        {
            for (var right = -1; right <= 1; right += 2)
            {
                if (Same(item, 0, right) is not { } beside || Same(item, up, 0) is not { } above || Same(item, up, right) is not { } across) continue;
                tested.Add(item);
                tested.Add(beside);
                tested.Add(above);
                tested.Add(across);
            }
        }
        return tested.Count > 0;
    }

    /// <summary>Lines of three or more through two opposite corners join the square.</summary>
    private void WidenSquares()
    {
        var (first, last) = (tested[0], tested[^1]);
        Widen(first);
        Widen(last);

        void Widen(MatchTempItem corner)
        {
            foreach (var item in LinesThrough(corner))
                if (!tested.Contains(item)) tested.Add(item);
        }
    }

    /// <summary>What falls into place by itself makes its special piece in the middle of the line, not where the search began.</summary>
    private void MoveCenterToMiddle()
    {
        if (PatternType is not (PatternType.Vertical or PatternType.Lightball)) return;
        var (first, last) = (int.MaxValue, int.MinValue);
        foreach (var item in ShapeItemsList)
        {
            first = Math.Min(first, item.GetPoint().Col);
            last = Math.Max(last, item.GetPoint().Col);
        }
        if (last - first < 3) return;
        foreach (var item in ShapeItemsList) item.IsCenter = item.GetPoint().Col == first + (last - first) / 2;
    }

    /// <summary>Nothing is made under a cover, so the last piece without one takes over.</summary>
    private void MoveCenterFromCover()
    {
        var next = ShapeItemsList[0];
        var isMoved = false;
        foreach (var item in ShapeItemsList)
        {
            if (!item.ItemObj.IsHaveTopLock()) next = item;
            else if (item.IsCenter)
            {
                item.IsCenter = false;
                isMoved = true;
            }
        }
        if (isMoved) next.IsCenter = true;
    }

    /// <summary>Other lines that cross the centre go with the match.</summary>
    private void FindMoreMathItem()
    {
        if (ShapeItemsList.Find(static item => item.IsCenter) is not { } center) return;
        foreach (var item in LinesThrough(center))
        {
            if (item != center) item.IsCenter = false;
            if (!ShapeItemsList.Contains(item)) ShapeItemsList.Add(item);
        }
    }

    private List<MatchTempItem> LinesThrough(MatchTempItem item)
    {
        List<MatchTempItem> found = [];
        Add(Left, Right);
        Add(Up, Down);
        return found;

        void Add((int Row, int Col) one, (int Row, int Col) other)
        {
            var (before, after) = (Run(item, one), Run(item, other));
            if (before + after < 2) return;
            var at = item.GetPoint();
            found.Add(item);
            for (var i = 1; i <= before; i++) found.Add(grid[at.Row + one.Row * i, at.Col + one.Col * i]!);
            for (var i = 1; i <= after; i++) found.Add(grid[at.Row + other.Row * i, at.Col + other.Col * i]!);
        }
    }

    /// <summary>How many pieces of the same colour follow in a direction without a gap.</summary>
    private int Run(MatchTempItem from, (int Row, int Col) step)
    {
        var count = 0;
        while (Same(from, step.Row * (count + 1), step.Col * (count + 1)) is not null) count++;
        return count;
    }

    private MatchTempItem? Same(MatchTempItem item, int up, int right)
    {
        var (row, col) = (item.GetPoint().Row + up, item.GetPoint().Col + right);
        if (row < 0 || col < 0 || row >= grid.GetLength(0) || col >= grid.GetLength(1)) return null;
        return grid[row, col] is { CanMatch: true } other && other.MatchType == item.MatchType ? other : null;
    }
}

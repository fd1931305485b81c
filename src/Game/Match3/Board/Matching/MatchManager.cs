namespace Game;

/// <summary>Finds pieces of one colour that lie together: at once where two were swapped, and all over the board a few times a second.</summary>
public sealed class MatchManager : LevelComponent<MatchManager>
{
    /// <summary>Sounds of one cascade, each higher than the last.</summary>
    private const int SoundCount = 6;

    private readonly List<MatchPattern> matchPatternList = [];
    private readonly List<MatchType> ignoreMatchList = [];
    private readonly List<MatchTempItem> group = [];
    private MatchPattern candidate = new();
    private MatchTempItem?[,] matchTempItem = null!;
    private MatchTempItem?[,] entries = null!;

    /// <summary>Which sound the present match has, from 1 to 6.</summary>
    public int ExplodeIndex { get; private set; } = 1;

    public void InitManager()
    {
        ExplodeIndex = 1;
        matchTempItem = new MatchTempItem[DataManage.GridHeight, DataManage.GridWidth];
        entries = new MatchTempItem[DataManage.GridHeight, DataManage.GridWidth];
    }

    public void OnUpdate()
    {
        if (!GameManager.Instance.DebugMove) CheckMatch();
    }

    /// <summary>Resolves every match that lies on the board now.</summary>
    public void CheckMatch()
    {
        foreach (var pattern in CheckCurrMatch())
        {
            AddExplodeIndex();
            pattern.Explode();
        }
    }

    /// <summary>The matches that came about by themselves. Those with a piece that still falls have to wait for it.</summary>
    public List<MatchPattern> CheckCurrMatch()
    {
        matchPatternList.Clear();
        UpTempData(isSwap: false);
        foreach (var item in matchTempItem)
        {
            if (item is not { CanMatch: true, IsCheck: false } || ignoreMatchList.Contains(item.MatchType)) continue;
            FindSameItem(item);
            if (!candidate.Find(matchTempItem, group, isSwap: false) || candidate.IsFallingItem()) continue;
            candidate.LockItemChange();
            matchPatternList.Add(candidate);
            candidate = new MatchPattern();
        }
        return matchPatternList;
    }

    /// <summary>The matches that a swap made, in the order in which they go off.</summary>
    /// <param name="from">Where the moved piece was, and where the other one is now.</param>
    /// <param name="to">Where the moved piece is now.</param>
    public List<MatchPattern> FindMatchByPoints(Point from, Point to)
    {
        UpTempData(isSwap: true);
        var isWet = GameManager.Instance.CheckGridHaveWaterByPoint(from) || GameManager.Instance.CheckGridHaveWaterByPoint(to);
        var (other, moved) = (GetMatchByPoint(from, to), GetMatchByPoint(to, from));
        List<MatchPattern> found = [];
        if (moved is not null && !IsTakenBy(other, moved)) found.Add(moved);
        if (other is not null && !IsTakenBy(moved, other)) found.Insert(other.GetShapeItemsCount() > moved?.GetShapeItemsCount() ? 0 : found.Count, other);
        foreach (var pattern in found) pattern.SetIsHaveWater(isWet);
        // The matches are resolved when the pieces have moved; until then they need the snapshot for themselves.
        if (found.Count > 0) ReleaseEntries();
        return found;
    }

    /// <summary>What would match at a place of a board that is only imagined. The answer holds until the next question.</summary>
    public MatchPattern? CheckMatchByPoint(Point point, MatchTempItem?[,] board)
    {
        group.Clear();
        group.Add(board[point.Row, point.Col]!);
        return candidate.Find(board, group, isSwap: true, isDeadCheck: true) ? candidate : null;
    }

    /// <summary>Keeps a colour out of matches that come about by themselves, while a light ball gathers it.</summary>
    public void AddIgnoreMatch(MatchType colour) => ignoreMatchList.Add(colour);

    public void DelIgnoreMatch(MatchType colour) => ignoreMatchList.Remove(colour);

    public void AddExplodeIndex() => ExplodeIndex = ExplodeIndex % SoundCount + 1;

    public void ResetExplodeIndexBySwap() => ExplodeIndex = 1;

    private void ReleaseEntries() => entries = new MatchTempItem[DataManage.GridHeight, DataManage.GridWidth];

    private void UpTempData(bool isSwap)
    {
        for (var row = 0; row < DataManage.GridHeight; row++)
        {
            for (var col = 0; col < DataManage.GridWidth; col++)
            {
                matchTempItem[row, col] = null;
                if (GameManager.Instance.GetItemObj(row, col) is not { } item || !(item.IsMatchItem(isSwap) || item.IsSpecialItem())) continue;
                var entry = entries[row, col] ??= new MatchTempItem();
                entry.SetItemObj(item, isSwap);
                matchTempItem[row, col] = entry;
            }
        }
    }

    /// <summary>Two plain matches stand side by side, but a light ball that takes the whole colour leaves no plain one over.</summary>
    private static bool IsTakenBy(MatchPattern? ball, MatchPattern match) =>
        match.PatternType == PatternType.Simple && ball is { ShapeItemsList: [{ ItemType: ItemType.Lightball }] };

    private MatchPattern? GetMatchByPoint(Point point, Point other)
    {
        if (matchTempItem[point.Row, point.Col] is not { } item) return null;
        if (item.IsSpecial)
        {
            if (item.ItemType != ItemType.Lightball) return MatchPattern.OfSpecial(item, MatchType.None);
            // A light ball needs a colour to look for.
            return matchTempItem[other.Row, other.Col] is { } partner ? MatchPattern.OfSpecial(item, partner.MatchType) : null;
        }
        group.Clear();
        group.Add(item);
        var pattern = new MatchPattern();
        return pattern.Find(matchTempItem, group, isSwap: true) ? pattern : null;
    }

    /// <summary>Fills <see cref="group"/> with all pieces of one colour that touch, the nearest first.</summary>
    private void FindSameItem(MatchTempItem first)
    {
        group.Clear();
        Offer(first.GetPoint());
        for (var i = 0; i < group.Count; i++)
        {
            var (row, col) = group[i].GetPoint();
            Offer(new Point(row - 1, col));
            Offer(new Point(row + 1, col));
            Offer(new Point(row, col - 1));
            Offer(new Point(row, col + 1));
        }

        void Offer(Point point)
        {
            if (DataManage.CheckPointIsNull(point.Row, point.Col)) return;
            if (matchTempItem[point.Row, point.Col] is not { CanMatch: true, IsCheck: false } item || item.MatchType != first.MatchType) return;
            item.IsCheck = true;
            group.Add(item);
        }
    }
}

/*
 * Tries swaps of neighbouring pieces on a grid of MatchTempItem entries and collects those that
 * match, or that join two special pieces, in Found. CheckSwapData builds the grid afresh and walks
 * it; CheckSwapByPoint makes a trial swap, AddMatch records its result, and the swap is undone.
 * The answers hold for the board as it was at that call.
 */
namespace Game;

/// <summary>Looks for the moves that a resting board offers, by trying every swap on a picture of it.</summary>
public sealed class SwapFinder
{
    private MatchTempItem?[,] board = null!;

    public List<SwapHintObj> Found { get; } = [];

    /// <summary>A special piece that a tap sets off lies on the board, so there is always something to do.</summary>
    public bool isHaveSpecialItem { get; private set; }

    public void CheckSwapData()
    {
        Found.Clear();
        isHaveSpecialItem = false;
        board = new MatchTempItem[DataManage.iGridHeight, DataManage.iGridWidth];
        foreach (var item in GameManager.Instance.itemObjs)
        {
            if (item is null) continue;
            isHaveSpecialItem |= item.IsSpecialItem() && item.GetItemType() != ItemType.Lightball;
            if (!item.IsCheckMatch()) continue;
            // Pieces that fail IsCheckMatch leave a null here, and Entry then rules their cell out
            // of any swap.
            board[item.point.row, item.point.col] = new MatchTempItem();
            board[item.point.row, item.point.col]!.SetItemObj(item, isSwap: true);
        }
        for (var row = 0; row < DataManage.iGridHeight; row++)
        {
            for (var col = 0; col < DataManage.iGridWidth; col++)
            {
                CheckSwapByPoint(new Point(row, col), new Point(row + 1, col));
                CheckSwapByPoint(new Point(row, col), new Point(row, col + 1));
            }
        }
    }

    private void CheckSwapByPoint(Point one, Point other)
    {
        if (Entry(one) is not { } a || Entry(other) is not { } b) return;
        // Two special pieces need no shape, so the pair is recorded without a trial and without an
        // out or in point.
        if (a.itemObj.IsSpecialItem() && b.itemObj.IsSpecialItem())
        {
            Found.Add(new SwapHintObj(PatternType.Combo, [one, other], null, null));
            return;
        }
        // One piece that can match is enough, because the other may merely make way for it.
        if (!a.canMatch && !b.canMatch) return;
        Place(a, other);
        Place(b, one);
        AddMatch(one, other);
        AddMatch(other, one);
        Place(a, one);
        Place(b, other);
    }

    /// <summary>
    /// Reads the points while the trial swap stands, so the shape is given as it would lie after
    /// the move.
    /// </summary>
    private void AddMatch(Point to, Point from)
    {
        if (MatchManager.Instance.CheckMatchByPoint(to, board) is not { } match) return;
        Found.Add(new SwapHintObj(match.patternType, [.. match.ShapItemsList.Select(static item => item.GetPoint())], to, from));
    }

    private MatchTempItem? Entry(Point point) =>
        !DataManage.CheckPointIsNull(point.row, point.col) && board[point.row, point.col] is { } item &&
        GameManager.Instance.GetTopObj(point)!.IsCanSwap(false) && item.itemObj.item.IsCanSwap() ? item : null;

    /// <summary>
    /// Leaves the cell it came from untouched, so calls come in pairs; between them one entry
    /// stands in two cells.
    /// </summary>
    private void Place(MatchTempItem item, Point point)
    {
        item.SetPoint(point);
        board[point.row, point.col] = item;
    }
}

/*
 * Copies the pieces into a grid of MatchTempItem entries, swaps neighbours there and asks
 * MatchManager what would match, so the real pieces stay where they are. CheckSwapData has to run
 * before Found and IsHaveSpecialItem mean anything, and a new run replaces both. The private
 * methods share the grid, and a trial has to leave it as it was for the next one.
 */
namespace Game;

/// <summary>Looks for the moves that a resting board offers, by trying every swap on a picture of it.</summary>
public sealed class SwapFinder
{
    private MatchTempItem?[,] board = null!;

    public List<SwapHintObj> Found { get; } = [];

    /// <summary>A special piece that a tap sets off lies on the board, so there is always something to do.</summary>
    public bool IsHaveSpecialItem { get; private set; }

    public void CheckSwapData()
    {
        Found.Clear();
        IsHaveSpecialItem = false;
        board = new MatchTempItem[DataManage.GridHeight, DataManage.GridWidth];
        foreach (var item in GameManager.Instance.ItemObjs)
        {
            if (item is null) continue;
            // Asked before the filter below, so a special piece counts even when it gets no entry
            // in the grid.
            IsHaveSpecialItem |= item.IsSpecialItem() && item.GetItemType() != ItemType.Lightball;
            if (!item.IsCheckMatch()) continue;
            board[item.Point.Row, item.Point.Col] = new MatchTempItem();
            board[item.Point.Row, item.Point.Col]!.SetItemObj(item, isSwap: true);
        }
        for (var row = 0; row < DataManage.GridHeight; row++)
        {
            for (var col = 0; col < DataManage.GridWidth; col++)
            {
                // Looking only down and right tries a pair once: (0,0) with (1,0) is not tried
                // again from (1,0).
                CheckSwapByPoint(new Point(row, col), new Point(row + 1, col));
                CheckSwapByPoint(new Point(row, col), new Point(row, col + 1));
            }
        }
    }

    private void CheckSwapByPoint(Point one, Point other)
    {
        if (Entry(one) is not { } a || Entry(other) is not { } b) return;
        if (a.ItemObj.IsSpecialItem() && b.ItemObj.IsSpecialItem())
        {
            Found.Add(new SwapHintObj(PatternType.Combo, [one, other], null, null));
            return;
        }
        if (!a.CanMatch && !b.CanMatch) return;
        Place(a, other);
        Place(b, one);
        // Either piece may complete a shape in its new cell, so one swap can add two hints.
        AddMatch(one, other);
        AddMatch(other, one);
        // Without this way back, later trials would run on a changed board.
        Place(a, one);
        Place(b, other);
    }

    private void AddMatch(Point to, Point from)
    {
        if (MatchManager.Instance.CheckMatchByPoint(to, board) is not { } match) return;
        Found.Add(new SwapHintObj(match.PatternType, [.. match.ShapeItemsList.Select(static item => item.GetPoint())], to, from));
    }

    /// <summary>
    /// The range check comes before the index, since on the last row the caller asks for row
    /// GridHeight.
    /// </summary>
    private MatchTempItem? Entry(Point point) =>
        !DataManage.CheckPointIsNull(point.Row, point.Col) && board[point.Row, point.Col] is { } item &&
        GameManager.Instance.GetTopObj(point)!.IsCanSwap(false) && item.ItemObj.Item.IsCanSwap() ? item : null;

    private void Place(MatchTempItem item, Point point)
    {
        item.SetPoint(point);
        board[point.Row, point.Col] = item;
    }
}

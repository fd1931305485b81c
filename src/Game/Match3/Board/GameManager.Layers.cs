namespace Game;

/// <summary>The four layers of the board, by row and column. Row 0 is the bottom.</summary>
public sealed partial class GameManager
{
    public CellObj?[,] cellObjs = new CellObj?[0, 0];
    public GridObj?[,] gridObjs = new GridObj?[0, 0];

    /// <summary>The pieces. A place may be empty.</summary>
    public ItemObj?[,] itemObjs = new ItemObj?[0, 0];

    public TopItemObj?[,] topObjs = new TopItemObj?[0, 0];

    /// <summary>The middle of a cell, in the space of the board.</summary>
    public static Vector2 GetPositionByRowCol(int row, int col) =>
        new((col + 0.5f - DataManage.iGridWidth * 0.5f) * DataManage.GridVectorSize, (row + 1) * DataManage.GridVectorSize);

    public static Vector2 GetPositionByRowCol(Point point) => GetPositionByRowCol(point.row, point.col);

    // Asked by point they answer null outside of the board; asked by row and column the place must be on it.
    public ItemObj? GetItem(Point point) => At(itemObjs, point);
    public ItemObj? GetItemObj(int row, int col) => itemObjs[row, col];
    public GridObj? GetGridObj(Point point) => At(gridObjs, point);
    public GridObj GetGridObj(int row, int col) => gridObjs[row, col]!;
    public CellObj? GetCellObj(Point point) => At(cellObjs, point);
    public TopItemObj? GetTopObj(Point point) => At(topObjs, point);
    public TopItemObj GetTopObj(int row, int col) => topObjs[row, col]!;
    public bool IsNullCell(Point point) => cellObjs[point.row, point.col]!.IsNull();

    /// <summary>Puts a piece to a place, and takes it away from where it was, unless another one is there already.</summary>
    public void SetItemObj(Point point, ItemObj? item)
    {
        if (item is not null && GetItem(item.point) == item) SetItemNullByPoint(item.point);
        itemObjs[point.row, point.col] = item;
        if (item is not null) item.point = point;
    }

    public void SetItemNullByPoint(Point point) => itemObjs[point.row, point.col] = null;

    public void SetCellObj(Point point, CellObj? cell)
    {
        cellObjs[point.row, point.col] = cell;
        if (cell is not null) cell.point = point;
    }

    public void SetGridObj(Point point, GridObj? grid)
    {
        gridObjs[point.row, point.col] = grid;
        if (grid is not null) grid.point = point;
    }

    public void SetTopObj(Point point, TopItemObj? top)
    {
        topObjs[point.row, point.col] = top;
        if (top is not null) top.point = point;
    }

    /// <summary>Lets two pieces change places.</summary>
    public void ChangeItemsPoint(ItemObj a, ItemObj b)
    {
        var (from, to) = (a.point, b.point);
        a.SwapPoint(to);
        b.SwapPoint(from);
    }

    /// <summary>The place may lie outside of the board.</summary>
    public static Point GetNextPointByDir(Point point, SwapType type) => type switch
    {
        SwapType.BottomToTop => point.Step(FIND_DIR.UP),
        SwapType.TopToBottom => point.Step(FIND_DIR.DOWN),
        SwapType.RightToLeft => point.Step(FIND_DIR.LEFT),
        SwapType.LeftToRight => point.Step(FIND_DIR.RIGHT),
        _ => point
    };

    public static SwapType GetReverseDir(SwapType type) => type switch
    {
        SwapType.BottomToTop => SwapType.TopToBottom,
        SwapType.TopToBottom => SwapType.BottomToTop,
        SwapType.RightToLeft => SwapType.LeftToRight,
        SwapType.LeftToRight => SwapType.RightToLeft,
        _ => SwapType.None
    };

    private static T? At<T>(T?[,] layer, Point point) where T : class =>
        DataManage.CheckPointIsNull(point.row, point.col) ? null : layer[point.row, point.col];

    private void CreateLayers()
    {
        var (rows, cols) = (DataManage.iGridHeight, DataManage.iGridWidth);
        cellObjs = new CellObj?[rows, cols];
        gridObjs = new GridObj?[rows, cols];
        itemObjs = new ItemObj?[rows, cols];
        topObjs = new TopItemObj?[rows, cols];
    }
}

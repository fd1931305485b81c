namespace Game;

/// <summary>The four layers of the board, by row and column. Row 0 is the bottom.</summary>
public sealed partial class GameManager
{
    public CellObj?[,] CellObjs = new CellObj?[0, 0];
    public GridObj?[,] GridObjs = new GridObj?[0, 0];

    /// <summary>The pieces. A place may be empty.</summary>
    public ItemObj?[,] ItemObjs = new ItemObj?[0, 0];

    public TopItemObj?[,] TopObjs = new TopItemObj?[0, 0];

    /// <summary>The middle of a cell, in the space of the board.</summary>
    public static Vector2 GetPositionByRowCol(int row, int col) =>
        new((col + 0.5f - DataManage.GridWidth * 0.5f) * DataManage.GridVectorSize, (row + 1) * DataManage.GridVectorSize);

    public static Vector2 GetPositionByRowCol(Point point) => GetPositionByRowCol(point.Row, point.Col);

    // Asked by point they answer null outside of the board; asked by row and column the place must be on it.
    public ItemObj? GetItem(Point point) => At(ItemObjs, point);
    public ItemObj? GetItemObj(int row, int col) => ItemObjs[row, col];
    public GridObj? GetGridObj(Point point) => At(GridObjs, point);
    public GridObj GetGridObj(int row, int col) => GridObjs[row, col]!;
    public CellObj? GetCellObj(Point point) => At(CellObjs, point);
    public TopItemObj? GetTopObj(Point point) => At(TopObjs, point);
    public TopItemObj GetTopObj(int row, int col) => TopObjs[row, col]!;
    public bool IsNullCell(Point point) => CellObjs[point.Row, point.Col]!.IsNull();

    /// <summary>Puts a piece to a place, and takes it away from where it was, unless another one is there already.</summary>
    public void SetItemObj(Point point, ItemObj? item)
    {
        if (item is not null && GetItem(item.Point) == item) SetItemNullByPoint(item.Point);
        ItemObjs[point.Row, point.Col] = item;
        if (item is not null) item.Point = point;
    }

    public void SetItemNullByPoint(Point point) => ItemObjs[point.Row, point.Col] = null;

    public void SetCellObj(Point point, CellObj? cell)
    {
        CellObjs[point.Row, point.Col] = cell;
        if (cell is not null) cell.Point = point;
    }

    public void SetGridObj(Point point, GridObj? grid)
    {
        GridObjs[point.Row, point.Col] = grid;
        if (grid is not null) grid.Point = point;
    }

    public void SetTopObj(Point point, TopItemObj? top)
    {
        TopObjs[point.Row, point.Col] = top;
        if (top is not null) top.Point = point;
    }

    /// <summary>Lets two pieces change places.</summary>
    public void ChangeItemsPoint(ItemObj a, ItemObj b)
    {
        var (from, to) = (a.Point, b.Point);
        a.SwapPoint(to);
        b.SwapPoint(from);
    }

    /// <summary>The place may lie outside of the board.</summary>
    public static Point GetNextPointByDir(Point point, SwapType type) => type switch
    {
        SwapType.BottomToTop => point.Step(FindDir.Up),
        SwapType.TopToBottom => point.Step(FindDir.Down),
        SwapType.RightToLeft => point.Step(FindDir.Left),
        SwapType.LeftToRight => point.Step(FindDir.Right),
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
        DataManage.CheckPointIsNull(point.Row, point.Col) ? null : layer[point.Row, point.Col];

    private void CreateLayers()
    {
        var (rows, cols) = (DataManage.GridHeight, DataManage.GridWidth);
        CellObjs = new CellObj?[rows, cols];
        GridObjs = new GridObj?[rows, cols];
        ItemObjs = new ItemObj?[rows, cols];
        TopObjs = new TopItemObj?[rows, cols];
    }
}

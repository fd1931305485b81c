namespace Game;

/// <summary>The marks of a place, fixed for the whole level.</summary>
public sealed partial class GridObj
{
    public void InitGridObj(int row, int col)
    {
        point = new Point(row, col);
        InitGrid();
        InitGrass();
    }

    public void InitGrid()
    {
        var cell = LevelDataManage.Instance.cell[point.row, point.col];
        isStartPoint = LevelCell.GetGridStartPoint(cell);
        isTransferInPoint = LevelCell.GetGridTransferInPoint(cell);
        isTransferOutPoint = LevelCell.GetGridTransferOutPoint(cell);
        transferIndex = LevelCell.GetGridTransferIndex(cell);
    }

    /// <summary>Pieces that have to get down are collected where nothing below lets them through.</summary>
    public void CheckBirdEndPoint() =>
        isBirdEndPoint = !IsNullGrid() && (GetDownGrid() is not { } below || !below.IsCanPenetrate() || CheckIsLastGird());

    /// <summary>No cell follows below.</summary>
    public bool CheckIsLastGird()
    {
        for (var row = point.row - 1; row >= 0; row--)
            if (!GameManager.Instance.IsNullCell(new Point(row, point.col))) return false;
        return true;
    }

    /// <summary>Finds the other end of a portal.</summary>
    public void InitTransfer()
    {
        if (isTransferInPoint) transferOutGrid = FindPortal(static grid => grid.isTransferOutPoint);
        if (isTransferOutPoint) transferInGrid = FindPortal(static grid => grid.isTransferInPoint);
    }

    private GridObj? FindPortal(Func<GridObj, bool> isOtherEnd)
    {
        foreach (var grid in GameManager.Instance.gridObjs)
            if (grid!.transferIndex == transferIndex && isOtherEnd(grid)) return grid;
        return null;
    }
}

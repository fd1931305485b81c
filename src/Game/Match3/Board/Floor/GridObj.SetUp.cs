namespace Game;

/// <summary>The marks of a place, fixed for the whole level.</summary>
public sealed partial class GridObj
{
    private SceneObject? wayHome;

    public void InitGridObj(int row, int col)
    {
        Point = new Point(row, col);
        InitGrid();
        InitGrass();
    }

    public void InitGrid()
    {
        var cell = LevelDataManage.Instance.Cell[Point.Row, Point.Col];
        IsStartPoint = LevelCell.GetGridStartPoint(cell);
        IsTransferInPoint = LevelCell.GetGridTransferInPoint(cell);
        IsTransferOutPoint = LevelCell.GetGridTransferOutPoint(cell);
        TransferIndex = LevelCell.GetGridTransferIndex(cell);
    }

    /// <summary>Pieces that have to get down are collected where nothing below lets them through.</summary>
    public void CheckBirdEndPoint() =>
        IsBirdEndPoint = !IsNullGrid() && (GetDownGrid() is not { } below || !below.IsCanPenetrate() || CheckIsLastGrid());

    /// <summary>Marks the place, when pieces are collected here.</summary>
    public void ShowWayHome()
    {
        if (IsBirdEndPoint) wayHome ??= SceneObjectPool.CreateObject(Folder + "WayHome", Object);
    }

    /// <summary>No cell follows below.</summary>
    public bool CheckIsLastGrid()
    {
        for (var row = Point.Row - 1; row >= 0; row--)
            if (!GameManager.Instance.IsNullCell(new Point(row, Point.Col))) return false;
        return true;
    }

    /// <summary>Marks the end of a portal, and finds the other one.</summary>
    public void InitTransfer()
    {
        if (IsTransferInPoint) ShowPortal("PortalIn");
        if (IsTransferOutPoint) ShowPortal("PortalOut");
        if (IsTransferInPoint) TransferOutGrid = FindPortal(static grid => grid.IsTransferOutPoint);
        if (IsTransferOutPoint) TransferInGrid = FindPortal(static grid => grid.IsTransferInPoint);
    }

    private void ShowPortal(string mark) => SceneObjectPool.CreateObject(Folder + mark, Object).Get<PortalMark>()!.InitData(TransferIndex);

    private GridObj? FindPortal(Func<GridObj, bool> isOtherEnd)
    {
        foreach (var grid in GameManager.Instance.GridObjs)
            if (grid!.TransferIndex == TransferIndex && isOtherEnd(grid)) return grid;
        return null;
    }
}

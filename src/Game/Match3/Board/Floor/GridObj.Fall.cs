namespace Game;

/// <summary>What falling pieces ask of a place.</summary>
public sealed partial class GridObj
{
    /// <summary>The piece here may start to fall.</summary>
    public bool IsAvailableItemForFall() => !IsNullGrid() && GetItemObj() is { } item && item.IsCanFall();

    public bool IsCanCross() => GetItemObj()?.IsCanCross() ?? true;
    public bool IsStaticItem() => GetItemObj()?.IsStaticItem() ?? false;

    /// <summary>The place can take a falling piece.</summary>
    public bool IsPossibleFall() => IsCanFly() && (GetTopObj()?.IsCanFall() ?? true);

    /// <summary>Something that flies may land here.</summary>
    public bool IsCanFly() => FallingItem is null && !IsNullGrid() && GetItemObj() is null && !IsLockGridFall();

    /// <summary>A falling piece passes through.</summary>
    public bool IsSkipGrid() => FallingItem is null && !IsLockGridFall() && IsNullGrid() && IsCanPenetrate();

    /// <summary>A piece will come straight down this column.</summary>
    public bool IsStraightFill()
    {
        for (var row = Point.Row; row < DataManage.GridHeight; row++)
        {
            var grid = GameManager.Instance.GetGridObj(row, Point.Col);
            var item = grid.GetItemObj();
            if (item is not null && item.IsStaticItem()) return false;
            if (grid.IsStartPoint) return true;
            if (grid.IsBarrier()) return false;
            if (item is not null) return true;
            if (grid is { IsTransferOutPoint: true, TransferInGrid: { } entrance })
                return entrance.IsAvailableItemForFall() || entrance.IsStraightFillWithTransferIn();
        }
        return false;
    }

    /// <summary>Will something come through the portal that begins here?</summary>
    public bool IsStraightFillWithTransferIn()
    {
        for (var row = Point.Row; row < DataManage.GridHeight; row++)
        {
            var grid = GameManager.Instance.GetGridObj(row, Point.Col);
            if (grid.IsStartPoint) return true;
            if (grid.IsBarrier() || grid.IsStaticItem()) return false;
            if (grid.GetItemObj() is not null) return true;
        }
        return true;
    }

    /// <summary>A piece may arrive here after slipping in from the side somewhere above.</summary>
    public bool IsUpCross()
    {
        for (var row = Point.Row + 1; row < DataManage.GridHeight; row++)
        {
            var grid = GameManager.Instance.GetGridObj(row, Point.Col);
            if (grid.IsBarrier()) return false;
            if (grid.FallingItem is not null) return true;
            if (grid.IsStaticItem()) return false;
            if (grid.IsNullGrid()) continue;
            if (CanSlip(grid.GetLeftUpItem()) || CanSlip(grid.GetRightUpItem())) return true;
            if (WillBeFilled(grid.GetLeftUpGrid()) || WillBeFilled(grid.GetRightUpGrid())) return true;
        }
        return IsStraightFill();

        static bool CanSlip(ItemObj? item) => item is not null && !item.IsStaticItem() && item.IsCanCross();
        static bool WillBeFilled(GridObj? grid) => grid is not null && !grid.IsNullGrid() && grid.IsStraightFill() && grid.IsCanCross();
    }

    private bool IsBarrier() => IsNullGrid() && !IsCanPenetrate();
}

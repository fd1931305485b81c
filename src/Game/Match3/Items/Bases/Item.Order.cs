namespace Game;

/// <summary>Which piece is drawn above which: the lower rows in front, and what moves above what rests.</summary>
public abstract partial class Item
{
    private const int PlainOrder = 100, SpecialOrder = 110, SwapOrder = 150, ChangeOrder = 200, LiftedOrder = 780;

    private const int FlatOrder = 85;

    private const float ChangeTime = 0.8f;

    public int GetSortNumByPoint(Point? point = null)
    {
        var (row, col) = point ?? ItemObj.Point;
        return (DataManage.GridHeight - 1 - row) * 10 + col;
    }

    /// <summary>The order for the cell of the piece, or for the one that it is about to enter.</summary>
    public void RefreshOrderLayer(Point? next = null) => SetSortingGroupOrder(GetSortNumByPoint(next) + (IsSpecialItem() ? SpecialOrder : PlainOrder));

    public void ResetItemOrder() => RefreshOrderLayer();

    /// <summary>Above the whole board.</summary>
    public void SetUpItemOrder() => SetSortingGroupOrder(GetSortNumByPoint() + LiftedOrder);

    public void PlaySwapOrderLayer(bool isUp)
    {
        if (isUp) SetSortingGroupOrder(GetSortNumByPoint() + SwapOrder);
        else RefreshOrderLayer();
    }

    /// <summary>A piece that has just become a special one stands out for a moment.</summary>
    public void RefreshOrderLayerByChangeToSpecial()
    {
        SetSortingGroupOrder(GetSortNumByPoint() + ChangeOrder);
        if (ItemObj.Object.IsActive) ItemObj.Run(ChangeToSpecialEnd());
    }

    public virtual void SetSortingGroupOrder(int order)
    {
        if (IsFlat()) order = FlatOrder;
        if (SortingGroup is not null) SortingGroup.Order = order;
        else ItemObj.SetOrder(order);
    }

    private Steps ChangeToSpecialEnd()
    {
        yield return ChangeTime;
        // The piece may be another one by now.
        if (ItemObj.Item == this) RefreshOrderLayer();
    }
}

namespace Game;

/// <summary>The orders on the board: each can be delivered, or taken down for another.</summary>
public sealed class OrderListWindow : UIWindowBase
{
    public ScrollView ScrollRect = null!;
    public OrderListCell NeedCell = null!;

    public override void OnOpen()
    {
        OrderManager.InitAllOrder(isSubmit: true);
        RefreshOrderList();
        ScrollRect.Place = new Vector2(0, 1);
        AddEventListener(GameEventEnum.StoreRefresh);
        GlobalEvent.DispatchEvent(DoEventsKey.OpenOrders);
    }

    public override void OnRefresh() => RefreshOrderList();

    public void OnClickRewardBtn(OrderListCell cell)
    {
        var order = cell.OrderObj;
        var (coins, tickets) = (order.Coins, order.Tickets);
        if (IsClosed) return;
        if (!OrderManager.Deliver(order))
        {
            // It may have been for members, and the player none any more.
            RefreshOrderList();
            return;
        }
        OnClickClose();
        RewardManager.Instance?.OnlyShowGetRewardAni([new RewardCellData(RewardType.Coin, coins)]);
        CarView.DriveOff(order.IsVIP, tickets);
        GlobalEvent.DispatchEvent(DoEventsKey.Deliver);
    }

    public void OnClickDelBtn(OrderListCell cell)
    {
        // The row may show another order by the time the player has answered.
        var order = cell.OrderObj;
        UIManager.OpenUIWindow<AlertWindow>()?.InitData("txt_Order_del_title", "txt_Order_del_desc", () =>
        {
            OrderManager.DelOrderCell(order, isSubmit: false);
            RefreshOrderList();
        });
    }

    public void OnClickBuyVipBtn() => UIManager.OpenUIWindow<FarmVipBuyWindow>();

    private void RefreshOrderList() => NeedCell.Fill(OrderManager.GetOrderList(), static (cell, order) => cell.InitData(order));
}

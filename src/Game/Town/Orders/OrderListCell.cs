/*
 * Shows one order and keeps it in OrderObj for the window's click handlers. IsLocked is decided
 * before IsOk, so a members' order offers membership even when its goods are in store, and only
 * one of the three choices shows.
 */
namespace Game;

/// <summary>An order with what it needs and pays, and the one button that fits its state.</summary>
public sealed class OrderListCell : Component
{
    public Text TxtTitle = null!, TxtPrice = null!, TxtTicket = null!, TxtCoinAdd = null!, TxtTicketAdd = null!;
    public IconGood GoodCell = null!;
    public SceneObject TicketView = null!, BgVIP = null!, BuyVipView = null!, BtnReward = null!, BtnLack = null!;

    public OrderConfigObj OrderObj { get; private set; } = null!;

    public void InitData(OrderConfigObj order)
    {
        OrderObj = order;
        TxtTitle.Key = order.Row.Title;
        // Appends to the text that the key has just set, so it has to come after that line.
        if (GameEntry.IsOpenDebug) TxtTitle.Value += $" ({order.Row.ID})";
        TxtPrice.Set(order.Coins);
        TxtTicket.Set($"x{order.Tickets}");
        TxtCoinAdd.Value = order.IsVIP ? Memberships.WriteBonus(OrderManager.FarmOrderVipCoinSacle.Value) : "";
        TxtTicketAdd.Value = order.IsVIP ? Memberships.WriteBonus(OrderManager.FarmOrderVipTicketSacle.Value) : "";
        // Tickets is 0 until the hatchery is built, which hides the whole view.
        TicketView.SetActive(order.Tickets > 0);
        BgVIP.SetActive(order.IsVIP);
        BuyVipView.SetActive(order.IsLocked);
        BtnReward.SetActive(order is { IsLocked: false, IsOk: true });
        BtnLack.SetActive(order is { IsLocked: false, IsOk: false });
        GoodCell.Fill(order.Row.Need, static (icon, need) => icon.ShowNeed(need));
    }
}

namespace Game;

/// <summary>The orders that hang on the board, and how new ones come.</summary>
public static class OrderManager
{
    private const string BuildingID = "Building_103";

    /// <summary>More orders for members don't come by themselves.</summary>
    private const int MostVIP = 2;

    /// <summary>How many orders were delivered.</summary>
    public static readonly Saved<int> OrdersCompleted = new("UserData", "OrdersCompleted") { Wire = "OrdersCompleted" };

    public static readonly Saved<float> FarmOrderVipCoinSacle = new("FarmData", "FarmOrderVipCoinSacle", 1.5f) { Setting = "farmConfig.FarmOrderVipCoinSacle" };
    public static readonly Saved<float> FarmOrderVipTicketSacle = new("FarmData", "FarmOrderVipTicketSacle", 2) { Setting = "farmConfig.FarmOrderVipTicketSacle" };

    private static readonly Saved<string> FarmOrderData = new("FarmData", "FarmOrderData") { Wire = "FarmData.OrderDataStr" };

    /// <summary>Of a hundred new orders so many are for members, while the player is one and while not.</summary>
    private static readonly Saved<int> FarmOrderVipChanceVIP = new("FarmData", "FarmOrderVipChanceVIP", 10) { Setting = "farmConfig.FarmOrderVipChanceVIP" };
    private static readonly Saved<int> FarmOrderVipChanceNormal = new("FarmData", "FarmOrderVipChanceNormal", 30) { Setting = "farmConfig.FarmOrderVipChanceNormal" };

    /// <summary>For developers: orders are delivered without their goods.</summary>
    public static bool IsOpenOrderDebug;

    private static readonly Parsed<List<OrderConfigObj>> Orders = new(FarmOrderData, Read, static orders => string.Join(',', orders));

    static OrderManager() => Statics.OnReset(static () => IsOpenOrderDebug = false);

    /// <summary>How many can be delivered now. Leaves no garbage.</summary>
    public static int CountOk()
    {
        var count = 0;
        foreach (var order in Orders.Value)
            if (order is { IsLocked: false, IsOk: true }) count++;
        return count;
    }

    /// <summary>What can be delivered comes first, then what only members can, then what pays best.</summary>
    public static List<OrderConfigObj> GetOrderList() =>
        [.. Orders.Value.OrderByDescending(static order => order.IsOk).ThenByDescending(static order => order.IsVIP).ThenByDescending(static order => order.BaseCoin)];

    public static int GetOrderMaxCount(int userLV) => BuildingListsRow.Get(BuildingID).Slots!.Count(level => userLV >= level);

    /// <summary>Hangs out new orders until the board is full.</summary>
    /// <param name="isSubmit">They may be some for members.</param>
    public static void InitAllOrder(bool isSubmit)
    {
        var level = Progress.SelectLevel.Value;
        var free = GetOrderMaxCount(level) - Orders.Value.Count;
        if (free <= 0) return;
        var rows = OrdersRow.Rows.Where(row => level >= row.Level && (row.MaxLV == 0 || level <= row.MaxLV) && !Orders.Value.Exists(order => order.Row == row)).ToList();
        for (; free > 0 && Dice.Pick(rows, static row => row.Feed) is { } row; free--)
        {
            rows.Remove(row);
            Orders.Value.Add(new OrderConfigObj(row, isSubmit && GetRandomVIP()));
        }
        Save();
    }

    /// <summary>
    /// Takes the goods, pays for them and hangs out the next order, all in one go. False when goods are missing, which are shown, or when
    /// the order can't be delivered.
    /// </summary>
    public static bool Deliver(OrderConfigObj order)
    {
        if (order.IsLocked || !Orders.Value.Contains(order)) return false;
        if (!IsOpenOrderDebug && !StoreManager.Instance.ReduceGoodByList(order.Row.Need)) return false;
        Wallet.AddCoin(order.Coins, notify: false);
        if (order.Tickets > 0) StoreManager.Instance.AddGood(StoreManager.HatcheryTicket, order.Tickets);
        OrdersCompleted.Value++;
        DelOrderCell(order, isSubmit: true);
        return true;
    }

    /// <summary>Takes an order off the board. The next one takes its place.</summary>
    public static void DelOrderCell(OrderConfigObj order, bool isSubmit)
    {
        if (!Orders.Value.Remove(order)) return;
        Save();
        InitAllOrder(isSubmit);
    }

    private static bool GetRandomVIP() =>
        Memberships.GetIsUnlockFarmVIP() && Orders.Value.Count(static order => order.IsVIP) < MostVIP &&
        Dice.Range(0, 100) <= (Memberships.GetFarmIsVIP() ? FarmOrderVipChanceVIP : FarmOrderVipChanceNormal).Value;

    private static void Save()
    {
        Orders.Save();
        UserService.UpdateFarmData();
    }

    private static List<OrderConfigObj> Read(string text) => [.. text.Split(',').Select(OrderConfigObj.Read).OfType<OrderConfigObj>().DistinctBy(static order => order.Row)];
}

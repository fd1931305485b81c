/*
 * Plays the order board of the town, partly by taps of the robot and partly by calls to
 * OrderManager. Most tests begin in Prepare, which writes one order as a saved record, stocks its
 * goods and calls Open. Open sets the level, starts the home scene and shows the board. The record
 * has to be written before that start, because Prepare then looks for the order among those the
 * game has read.
 */
using System.Globalization;

namespace Game.Tests;

public sealed class OrderTests : GameTest
{
    [Fact]
    public void ADeliveryTakesTheGoodsPaysOnceAndMakesRoomForTheNextOrder()
    {
        var (order, coins) = Prepare("a_51#False", level: 30);
        // The place is kept as a point, because the second tap has to land there after the first
        // has already delivered the order.
        var button = Robot.PlaceOf(Cell(order).BtnReward);
        Robot.Tap(button);
        Robot.Tap(button);
        // Two taps, one payment: the coins match the price read beforehand, and the counter stands
        // at one.
        Assert.Equal((coins, 1), (Wallet.Coin.Value, OrderManager.OrdersCompleted.Value));
        Assert.Equal(1, StoreManager.Instance.CountOf(StoreManager.HatcheryTicket));
        Assert.All(order.Row.Need, static need => Assert.Equal(0, StoreManager.Instance.CountOf(need.GoodId)));
        Assert.DoesNotContain(order, OrderManager.GetOrderList());
        Assert.Equal(OrderManager.GetOrderMaxCount(30), OrderManager.GetOrderList().Count);

        Robot.RunUntil(static () => Truck() is not null, "the truck");
        Robot.RunUntil(static () => Truck() is null, "its way out of the town", 30);
        // The whole board is compared as text, so after the restart the same orders must be there
        // in the same sequence.
        var board = string.Join(',', OrderManager.GetOrderList());
        Open(30);
        Assert.Equal(board, string.Join(',', OrderManager.GetOrderList()));
        Assert.Equal(coins, Wallet.Coin.Value);
    }

    [Fact]
    public void AnOrderThatIsTakenDownGivesWayToAnotherButOnlyAfterAYes()
    {
        var (order, _) = Prepare("a_51#False", level: 30);
        // The refusal comes first, so one order serves both passes: btnClose leaves it hanging and
        // btnYes removes it.
        foreach (var (answer, isThere) in new[] { ("btnClose", true), ("btnYes", false) })
        {
            var cell = Cell(order);
            Robot.Tap(Robot.PlaceOf(cell.Object.FindDeep("btnDel")!));
            Robot.Run(1);
            Robot.Tap(answer);
            Robot.Run(1);
            Assert.Equal(isThere, OrderManager.GetOrderList().Contains(order));
        }
        Assert.Equal(OrderManager.GetOrderMaxCount(30), OrderManager.GetOrderList().Count);
        Assert.Equal(0, Wallet.Coin.Value);
    }

    [Fact]
    public void OrdersForMembersWaitForMembersAndPayMore()
    {
        var (order, coins) = Prepare("a_51#True", level: 30);
        Assert.True(Cell(order).BuyVipView.IsActive);
        // Prepare has already stocked the goods, so a refusal here can't come from a lack of them.
        Assert.False(OrderManager.Deliver(order));
        Assert.Equal((0, 0), (Wallet.Coin.Value, OnButton()));

        Memberships.FarmVIPEnd.Value = int.MaxValue;
        Assert.Equal(1, OnButton());
        Assert.True(OrderManager.Deliver(order));
        Assert.Equal(0, OnButton());
        Assert.Equal(coins, Wallet.Coin.Value);
        // An order for members brings two tickets, where the ordinary one in the first test brings
        // one.
        Assert.Equal(2, StoreManager.Instance.CountOf(StoreManager.HatcheryTicket));
        Assert.True(coins > order.BaseCoin);

        // The button of the home page tells how many can be delivered.
        int OnButton()
        {
            // The label is read after a moment of play, so that a change made just before can
            // reach it.
            Robot.Run(0.3f);
            return int.Parse(Robot.Find("btnOrder")!.Get<BtnOrder>()!.TxtCount.Value, CultureInfo.InvariantCulture);
        }
    }

    [Fact]
    public void DevelopersMayDeliverWithoutTheGoods()
    {
        var (order, coins) = Prepare("a_51#False", level: 30);
        // Takes out exactly what Prepare laid in, which leaves the debug switch as the one
        // difference between the two deliveries.
        foreach (var need in order.Row.Need) StoreManager.Instance.ReduceGood(need.GoodId, need.Count);
        Assert.False(OrderManager.Deliver(order));
        OrderManager.IsOpenOrderDebug = true;
        Assert.True(OrderManager.Deliver(order));
        Assert.Equal(coins, Wallet.Coin.Value);
    }

    [Fact]
    public void TheFirstOrdersAreMetWithTheFirstHarvestAndUnreadableOnesAreReplaced()
    {
        // Three entries that give no order: an unknown row, an empty one and a word.
        RecordManager.SaveRecord("FarmData", "FarmOrderData", "a_9999#False,,nonsense");
        Open(1);
        StoreManager.Instance.AddGood("Good_1000", 3);
        Assert.NotEmpty(OrderManager.GetOrderList());
        Assert.All(OrderManager.GetOrderList(), static order => Assert.True(order.IsOk));
    }

    /// <summary>
    /// Null while no truck is on the map, which lets one test wait for its coming and its going.
    /// </summary>
    private static CarView? Truck() => GameMapManager.Instance!.GoodNodes.GetInChildren<CarView>();

    private static OrderListCell Cell(OrderConfigObj order)
    {
        List<OrderListCell> cells = [];
        UIManager.GetUI<OrderListWindow>()!.Object.CollectInChildren(cells);
        // Needs the open board, and throws when the order has no cell or more than one.
        return cells.Single(cell => cell.OrderObj == order);
    }

    /// <summary>Hangs out an order, lays its goods into the warehouse and opens the board.</summary>
    private (OrderConfigObj Order, int Coins) Prepare(string text, int level)
    {
        RecordManager.SaveRecord("FarmData", "FarmOrderData", text);
        FarmBuildings.FarmBuildingComStr.Value += ",Building_401";
        StoreManager.Instance.AddGoodByList(OrderConfigObj.Read(text)!.Row.Need);
        Open(level);
        // Found by its text, so an order must write itself just as it was read.
        var order = OrderManager.GetOrderList().Single(order => $"{order}" == text);
        return (order, order.Coins);
    }

    private void Open(int level)
    {
        Progress.SelectLevel.Value = level;
        Start("Home");
        Robot.Run(2);
        // Clears away what the start may have opened, so that the board isn't covered.
        UIManager.CloseAllUI(isPlayAnim: false);
        UIManager.OpenUIWindow<OrderListWindow>();
        Robot.Run(1);
    }
}

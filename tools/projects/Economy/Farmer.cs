namespace Economy;

/// <summary>Looks after the farm as a sensible player without a plan: does what the tutorial shows, makes what is asked for, and buys what is cheapest, though rather that and steps of the town.</summary>
/// <param name="patience">Minutes after which an order that lies on the board is thrown away.</param>
/// <param name="followsHammer">Buys only steps of the town beyond the tutorial, while there are any.</param>
internal sealed class Farmer(WorldClock clock, Diary diary, Ledger ledger, double patience, bool followsHammer)
{
    /// <summary>What is kept of each good for orders to come.</summary>
    private const int Spare = 3;

    /// <summary>What an order asks for, and what restores the town, seems so much cheaper than it is.</summary>
    private const float Want = 0.4f;

    /// <summary>Tickets that are kept for something urgent.</summary>
    private const int SpareTickets = 10;

    private const int SecondsPerTicket = 30 * 60;

    private readonly Dictionary<OrdersRow, double> orders = [];

    public void LookAfterFarm()
    {
        Harvest();
        var books = diary.Today.Books;
        books.Note(Source.Orders, DeliverOrders);
        books.Note(Source.Visitors, SellToVisitors);
        books.Note(Source.Surplus, SellSurplus);
        Spend(books);
        books.Note(Source.Seeds, Produce);
        if (!books.Note(Source.Hurry, Hurry)) return;
        Harvest();
        books.Note(Source.Orders, DeliverOrders);
    }

    /// <summary>Has made at once what an order waits for, as long as there are tickets to spare.</summary>
    private bool Hurry()
    {
        var isDone = false;
        var wanted = OrderManager.GetOrderList().SelectMany(static order => order.Row.Need).Where(static need => Farm.Store.CountOf(need.GoodId) < need.Count).Select(static need => need.GoodId).ToHashSet();
        foreach (var building in Farm.Workshops)
            while (building.GoodsList.FirstOrDefault(static good => !good.IsWaiting && good.GetLeftTime() > 0) is { } good && wanted.Contains(good.GoodID))
            {
                var tickets = (good.GetLeftTime() + SecondsPerTicket - 1) / SecondsPerTicket;
                if (Farm.Store.CountOf(StoreManager.SpeedTicket) < SpareTickets + tickets || !Farm.Store.ReduceGood(StoreManager.SpeedTicket, tickets)) break;
                building.Finish(good);
                ledger.Add(StoreManager.SpeedTicket, -tickets);
                isDone = true;
            }
        return isDone;
    }

    private static void Harvest()
    {
        for (var land = 1; land <= FarmLands.Count && !Farm.Store.CheckStoreIsFull(); land++) FarmLands.Instance.GetHarvest(land);
        foreach (var pen in Farm.Pens)
            if (!Farm.Store.CheckStoreIsFull()) FarmPouls.Instance.GetHarvest(pen.ID);
        foreach (var building in Farm.Workshops)
            foreach (var good in building.GetBuildingHarvests().ToArray())
                if (!Farm.Store.CheckStoreIsFull()) building.Collect(good);
    }

    private void DeliverOrders()
    {
        OrderManager.InitAllOrder(isSubmit: true);
        foreach (var order in OrderManager.GetOrderList())
        {
            var since = orders.TryGetValue(order.Row, out var known) ? known : orders[order.Row] = clock.Minute;
            var tickets = order.Tickets;
            if (order is { IsOk: true, IsLocked: false } && OrderManager.Deliver(order))
            {
                ledger.Take(order.Row.Need);
                ledger.Add(StoreManager.HatcheryTicket, tickets);
                diary.Today.Waits.Add(clock.Minute - since);
            }
            // Either way: a clock that was set back must not leave the stand full of what nobody can make.
            else if (order.IsLocked || Math.Abs(clock.Minute - since) > patience)
            {
                OrderManager.DelOrderCell(order, isSubmit: false);
                if (!order.IsLocked) diary.Today.GivenUp.Add(order.Row);
            }
            else continue;
            orders.Remove(order.Row);
        }
    }

    /// <summary>Keeps what the orders need. What the farm can't make is declined.</summary>
    private void SellToVisitors()
    {
        RoleNeeds.RefreshNewRole();
        foreach (var need in RoleListRow.Rows.Select(static role => RoleNeeds.Find(role.ID)).OfType<RoleNeedGoodObj>())
        {
            var kept = OrderManager.GetOrderList().SelectMany(static order => order.Row.Need).Where(good => good.GoodId == need.GoodId).Sum(static good => good.Count);
            if (!need.IsVIP && Farm.Store.CountOf(need.GoodId) >= need.Count + kept && RoleNeeds.Sell(need))
                ledger.Take([new GoodCountObj(need.GoodId, need.Count)]);
            else if (need.IsVIP || !FarmBuildings.CheckIsBuiltByID(GoodListsRow.Get(need.GoodId).Building)) RoleNeeds.Remove(need);
        }
    }

    private void SellSurplus()
    {
        foreach (var good in Farm.Store.GetAllGoods().Where(static good => GoodListsRow.Get(good.GoodId).IsCapacity && good.Count > 2 * Spare).OrderByDescending(static good => good.Count).ToArray())
        {
            if (Farm.IsRoomy) return;
            var surplus = new GoodCountObj(good.GoodId, good.Count - 2 * Spare);
            if (!Farm.Store.ReduceGoodByList([surplus])) continue;
            Wallet.AddCoin(surplus.Count * StoreManager.GetSellPrice(good.GoodId), notify: false);
            ledger.Take([surplus]);
        }
    }

    /// <summary>Keeps enough for seeds, unless the hammer calls.</summary>
    private void Spend(Books books)
    {
        var seeds = followsHammer ? 0 : Enumerable.Range(1, FarmLands.Count).Count(FarmLands.CheckIsUnlock);
        while (Choose() is { } offer && offer.Stars <= Wallet.Star.Value - seeds && books.Note(KindOf(offer), offer.Buy))
        {
            diary.Today.Bought.Add(offer);
            if (BuildingListsRow.Find(offer.Id)?.Gift is { } gift) ledger.Add(gift.GoodId, gift.Count);
        }
        while (!Farm.Store.CheckStoreLevelMax() && Wallet.Coin.Value >= Farm.Store.GetUpgradePrice() && books.Note(Source.Warehouse, Farm.Store.StoreUpgrade)) diary.Today.Upgrades++;
    }

    private static Source KindOf(Purchase offer) => offer.IsStep ? Source.Town : BuildingListsRow.Find(offer.Id) is not null ? Source.Buildings : Source.Animals;

    private Purchase? Choose() => followsHammer && AreaBuildings.GetNextBuildList().Count > 0
        ? Farm.Offers().Where(static offer => offer.Stars <= Wallet.Star.Value && (IsTaught(offer) || offer.IsStep)).OrderByDescending(IsTaught).FirstOrDefault()
        : Farm.Offers().OrderByDescending(IsTaught).ThenBy(static offer => offer.Stars * (IsAskedFor(offer) ? Want : 1) * (offer.IsStep ? Want : 1)).FirstOrDefault();

    /// <summary>The tutorial has the player buy it at this level: the hen house with two hens, then the mill.</summary>
    private static bool IsTaught(Purchase offer) => (Progress.SelectLevel.Value, offer.Id) switch
    {
        (4, "Building_200") or (5, "Building_300") => true,
        (4, "Good_1100") => FarmPouls.Instance.FindPoulObjById("Building_200").List.Count < 2,
        _ => false
    };

    /// <summary>For the orders first, then for those to come.</summary>
    private void Produce()
    {
        Produce(Plan.ForOrders());
        if (!Farm.IsRoomy) return;
        var plan = Plan.ForOrders();
        foreach (var good in GoodListsRow.Rows.Where(static good => good.IsCapacity && good.Level <= Progress.SelectLevel.Value && FarmBuildings.CheckIsBuiltByID(good.Building))) plan.Want(good, Spare);
        Produce(plan);
    }

    private void Produce(Plan plan)
    {
        foreach (var pen in Farm.Pens)
            if (plan.LackOf(pen.OutGoodId) > 0 && Farm.Store.CountOf(pen.FeedId) > 0)
            {
                var fed = FarmPouls.Instance.Feed(pen.ID).Count;
                ledger.Take([new GoodCountObj(pen.FeedId, fed)]);
                ledger.Add(pen.OutGoodId, fed);
            }
        foreach (var building in Farm.Workshops)
            foreach (var output in building.Row.OutPut!)
                for (var left = plan.LackOf(output.GoodId); left > 0 && Make(building, output); left--) diary.Made.Add(output.GoodId);
        for (var land = FarmLands.Instance.FindLandEmpty(0); land > 0; land = FarmLands.Instance.FindLandEmpty(0))
        {
            var seed = SeedsRow.Rows.Where(static seed => seed.Level <= Progress.SelectLevel.Value && seed.Price <= Wallet.Star.Value).MaxBy(seed => plan.LackOf(seed.OutPut.GoodId));
            if (seed is null || plan.LackOf(seed.OutPut.GoodId) <= 0 || !FarmLands.Instance.PlantNewCrop(seed, land)) break;
            plan.Serve(seed.OutPut);
            ledger.Add(seed.OutPut.GoodId, seed.OutPut.Count);
        }
    }

    private bool Make(UserBuildingObj building, GoodCountObj output)
    {
        var good = GoodListsRow.Get(output.GoodId);
        if (good.Level > Progress.SelectLevel.Value || !ProduceSlot.Of(building).Exists(static slot => slot.IsEmpty) || !Farm.Store.CheckCountByList(good.Need!, isShowGet: false) || !Farm.Store.ReduceGoodByList(good.Need!)) return false;
        building.AddGoodObj(good.ID);
        ledger.Take(good.Need!);
        ledger.Add(output.GoodId, output.Count);
        return true;
    }

    /// <summary>An order can't be met without this building, or its first animals.</summary>
    private static bool IsAskedFor(Purchase offer) => Plan.ForOrders().Lacking.Keys.Any(good =>
        good.Building == offer.Id || BuildingListsRow.Find(good.Building)?.Good == offer.Id && FarmPouls.Instance.FindPoulObjById(good.Building).List.Count < 2);
}

/*
 * Does one round of chores on the farm through the screen: the game's managers are read to decide
 * what to do, and the finger does it with taps. LookAfterFarm runs the chores in a fixed order, so
 * that the harvest is in before orders and visitors ask for goods, and spending waits until they
 * are served. The record of sights is filled on the way and also steers the player, as some things
 * are done only until they have been met. Where a delivery, a visitor or the membership doesn't
 * change as it should, an exception ends the round.
 */
using Economy;

namespace Soak;

/// <summary>Looks after the farm as a diligent player does: collects, delivers, sells, builds, and sets everything to work again.</summary>
internal sealed class FarmPlayer(Finger finger, Sights met)
{
    /// <summary>The warehouse may fill up in the middle of a harvest, which then takes another tap.</summary>
    private const int MostTimes = 4;

    private readonly Workday work = new(finger, met);

    /// <summary>What stands on the land.</summary>
    public static IEnumerable<T> Standing<T>() where T : GoodBaseView => GameMapManager.Instance!.Goods.OfType<T>().Where(static good => good.GoodIsShow);

    /// <summary>
    /// The active scene has to hold such a component, or this fails on null.
    /// </summary>
    private static SceneObject ButtonOf<T>() where T : Component => Scenes.Active!.Root.GetInChildren<T>()!.Object;

    public void LookAfterFarm()
    {
        finger.Settle();
        CallAtTheHouse();
        Harvest();
        Deliver();
        ServeVisitors();
        Spend();
        // Comes after Spend, which holds back a star for each land so that there is something left
        // for seeds.
        work.Begin();
    }

    private void CallAtTheHouse()
    {
        var house = Standing<BuildHouseView>().Single();
        // The sights come from the caller and can outlast this player, so a house met in an
        // earlier round isn't tapped again.
        if (met.Has(house.BuildingID)) return;
        finger.Tap(house.Object);
        met.Add(house.BuildingID);
        finger.Settle();
    }

    private void Harvest()
    {
        foreach (var land in Standing<LandView>())
            if (FarmLands.Instance.FindLandObjById(land.ShowID) is { IsHarvest: true } crop) Collect(land, crop.CropId);
        foreach (var pen in Standing<PoulView>())
            for (var times = 0; times < MostTimes && pen.IconHarvest.IsActive; times++) Collect(pen, pen.BuildingID);
        // Asks the building's data for what is left, where a pen is asked for its icon. What still
        // lies there after the last try is left for a later round, without an error.
        foreach (var building in Standing<BuildProduceView>())
            for (var times = 0; times < MostTimes && FarmBuildings.GetBuildingData(building.BuildingID).GetBuildingHarvests().Count > 0; times++) Collect(building, building.BuildingID);
    }

    private void Collect(GoodBaseView thing, string sight)
    {
        finger.Tap(thing.Object);
        // The tap may have brought up the full warehouse instead of the goods. Once there is room
        // it is repeated, but only once: pens and buildings get further tries from the loops in
        // Harvest, a land doesn't.
        if (UIManager.GetUI<StoreFullWindow>() is not null)
        {
            MakeRoom();
            finger.Tap(thing.Object);
        }
        met.Add(sight);
        finger.Settle();
    }

    /// <summary>From the window that says that the warehouse is full.</summary>
    private void MakeRoom()
    {
        finger.TapGreen(finger.Await<StoreFullWindow>());
        Upgrade(finger.Await<StoreUpgradeWindow>());
        // The upgrade may have been too dear or already at its highest level, so this sells one
        // kind of good after another until there is room. The store is opened and its cells are
        // read again each time, because the counts change with each sale.
        while (!Farm.IsRoomy)
        {
            var window = OpenStore();
            List<StoreCell> cells = [];
            window.Object.CollectInChildren(cells);
            // Only goods that count towards the capacity are compared, and at least one has to be
            // there. Of 3, 8 and 5 the one with 8 is sold.
            var most = cells.Where(static cell => GoodListsRow.Get(cell.Good.GoodId).IsCapacity).MaxBy(static cell => cell.Good.Count)!;
            finger.TapGreen(finger.Open<StoreSellWindow>(most.Object));
            finger.Settle();
        }
    }

    private StoreWindow OpenStore()
    {
        met.Add(StoreManager.BuildingID);
        return finger.Open<StoreWindow>(Standing<BuildStoreView>().Single().Object);
    }

    private void Upgrade(StoreUpgradeWindow window)
    {
        // Leaves no window open in either case: without enough coins, or at the highest level, it
        // is closed. Coins that just match the price are enough.
        if (StoreManager.Instance.CheckStoreLevelMax() || Wallet.Coin.Value < StoreManager.Instance.GetUpgradePrice()) finger.Close(window);
        else finger.TapGreen(window);
        finger.Settle();
    }

    private void Deliver()
    {
        var stall = Standing<BuildOrderView>().Single();
        // Hands over one order in each turn, then opens the window and reads the cells afresh, as
        // the list may have changed. It ends when no cell has an active reward button.
        while (true)
        {
            var window = finger.Open<OrderListWindow>(stall.Object);
            met.Add(stall.BuildingID);
            List<OrderListCell> cells = [];
            window.Object.CollectInChildren(cells);
            if (cells.Find(static cell => cell.BtnReward.IsActive) is { } ready)
            {
                // Both are read before the tap: the count to tell whether exactly one delivery was
                // added, and the order because its cell may show another one later.
                var (order, delivered) = (ready.OrderObj, OrderManager.OrdersCompleted.Value);
                finger.Tap(ready.BtnReward);
                if (OrderManager.OrdersCompleted.Value != delivered + 1) throw new InvalidOperationException($"{order} can't be delivered");
                met.Add(order.Row.Need.Length == 1 ? "an order for 1 good" : $"an order for {order.Row.Need.Length} goods");
                if (order.IsVIP) met.Add("a golden order");
                finger.Settle();
                continue;
            }
            TakeDown(cells);
            if (!met.Has(nameof(GoodsLackWindow)) && cells.Find(static cell => cell.BtnLack.IsActive) is { } lacking) finger.Close(finger.Open<GoodsLackWindow>(lacking.BtnLack));
            finger.Close(finger.Await<OrderListWindow>());
            finger.Settle();
            return;
        }
    }

    /// <summary>Others may be easier: nobody waits for goods that the farm doesn't make.</summary>
    private void TakeDown(List<OrderListCell> cells)
    {
        // Takes down one order at most in each round, the first that lacks something and needs a
        // good that isn't made here.
        if (cells.Find(static cell => cell.BtnLack.IsActive && cell.OrderObj.Row.Need.Any(static need => !IsMade(GoodListsRow.Get(need.GoodId)))) is not { } cell) return;
        finger.Tap(cell.Object.FindDeep("btnDel")!);
        finger.Tap(finger.Await<AlertWindow>().Object.FindDeep("btnYes")!);
        finger.Await<OrderListWindow>();
        met.Add("an order taken down");
    }

    /// <summary>
    /// Follows a recipe down to goods that need nothing else. A good made from two others counts
    /// only if both can be made too, and an animal product only if its pen has an animal.
    /// </summary>
    private static bool IsMade(GoodListsRow good) =>
        FarmBuildings.CheckIsBuiltByID(good.Building) && (good.Type is not GoodType.AnimalProduct || FarmPouls.Instance.FindPoulObjById(good.Building).List.Count > 0)
        && (good.Need ?? []).All(static need => IsMade(GoodListsRow.Get(need.GoodId)));

    private void ServeVisitors()
    {
        foreach (var role in MapRoleManager.Instance!.Roles)
        {
            if (!role.Touch.IsActive || RoleNeeds.Find(role.Role.ID) is not { } need) continue;
            var hasAll = StoreManager.Instance.CountOf(need.GoodId) >= need.Count;
            var canSell = hasAll && (!need.IsVIP || Memberships.GetFarmIsVIP());
            // The first visitor who can't be served is refused, so that this has been met. Later
            // ones are left waiting if the building for their good stands, since the goods may
            // still come, and refused only if it doesn't.
            if (!canSell && met.Has("a visitor refused") && FarmBuildings.CheckIsBuiltByID(GoodListsRow.Get(need.GoodId).Building)) continue;
            var window = finger.Open<RoleNeedGoodWindow>(role.Object);
            finger.Tap(window.Object.FindDeep(canSell ? "btnSell" : "btnDecline")!);
            finger.Settle();
            if (RoleNeeds.Find(role.Role.ID) == need) throw new InvalidOperationException($"{need} stays");
            met.Add(canSell ? "a visitor served" : "a visitor refused");
        }
    }

    private void Spend()
    {
        if (Memberships.GetIsUnlockFarmVIP() && Memberships.FarmVIPEnd.Value == 0)
        {
            finger.TapGreen(finger.Open<FarmVipBuyWindow>(ButtonOf<BtnFarmVIP>()));
            finger.Settle();
            if (!Memberships.GetFarmIsVIP()) throw new InvalidOperationException("the membership didn't begin");
        }
        while (FarmBuildings.GetFarmBuildings().Exists(IsAffordable)) Build();
        BuyAnimals();
        // The town gets stars only when each unlocked building stands and each pen has an animal,
        // so that it never takes what these are saving for.
        if (FarmBuildings.GetFarmBuildings().TrueForAll(static building => building.IsBuilt || !building.IsUnlock) && Farm.Pens.All(static pen => pen.List.Count > 0)) Restore();
        if (!IsCramped()) return;
        finger.Tap(OpenStore().BtnUpgrade);
        Upgrade(finger.Await<StoreUpgradeWindow>());
    }

    /// <summary>Whoever has none of a kind yet saves for the first one, and buys no more of the others until then.</summary>
    private void BuyAnimals()
    {
        // Pens without animals come first, which the return below relies on. The order is settled
        // before the first purchase, and each pen gets one new animal at most in a round.
        foreach (var pen in Standing<PoulView>().OrderBy(static pen => FarmPouls.Instance.FindPoulObjById(pen.BuildingID).List.Count))
        {
            var animals = FarmPouls.Instance.FindPoulObjById(pen.BuildingID);
            if (animals.IsMaxCount) continue;
            // With 6 lands, an animal for 10 stars is bought from 16 stars on.
            if (Wallet.Star.Value < animals.BuyNewPrice + FarmLands.Count)
            {
                if (animals.List.Count == 0) return;
                continue;
            }
            finger.Tap(pen.Object);
            finger.Tap(pen.InfoUI.BtnAdd);
        }
    }

    /// <summary>Only who has once stood before a full warehouse sees to it in time.</summary>
    private bool IsCramped() => met.Has(nameof(StoreFullWindow)) && !Farm.IsRoomy && !StoreManager.Instance.CheckStoreLevelMax() && Wallet.Coin.Value >= StoreManager.Instance.GetUpgradePrice();

    /// <summary>Seeds cost stars too.</summary>
    private static bool IsAffordable(FarmBuildingObj building) => building.IsCanBuild && Wallet.Star.Value >= building.Row.Price + FarmLands.Count;

    /// <summary>The next step of the town, which may stand in front of something.</summary>
    private void Restore()
    {
        // Takes the first step that leaves a star for each land: with 20 stars and 6 lands one for
        // 14 will do, one for 15 won't.
        if (AreaBuildings.GetNextBuildList().Find(static step => step.Star <= Wallet.Star.Value - FarmLands.Count) is not { } next) return;
        var window = finger.Open<AreaTasksWindow>(ButtonOf<TaskBuildBtn>());
        List<AreaTaskListCell> cells = [];
        window.Object.CollectInChildren(cells);
        finger.Tap(cells.Single(cell => cell.Step == next).Btn);
        finger.Settle();
    }

    private void Build()
    {
        var window = finger.Open<BuildingListWindow>(ButtonOf<BtnBuildings>());
        List<BuildingListCell> cells = [];
        window.Object.CollectInChildren(cells);
        // Relies on the caller having found an affordable building, as First throws when no cell
        // has one.
        var first = cells.First(static cell => IsAffordable(cell.BuildingObj));
        var id = first.BuildingObj.Row.ID;
        finger.Tap(first.BtnDo);
        finger.Settle();
        // The new building has to stand on the land by now, and only once, or Single throws. It is
        // found by the id, which was read before the tap.
        finger.Tap(Standing<BuildBaseView>().Single(view => view.BuildingID == id).Object);
        met.Add(id);
        finger.Settle();
    }
}

/*
 * Does a round of farm work by tapping: feeds pens, fills workshops, sows beds, then hurries a bed
 * and a pen if that has not been done yet. A Plan tells which goods are lacking, and what is set
 * going is served from it, so the loops stop once the need is met or slots, beds or means run out.
 * Feeding, producing and sowing read the game's data back after the taps and throw if nothing came
 * of them. Sights remembers which detours are done, so they are not repeated.
 */
using Economy;

namespace Soak;

/// <summary>Sets beds, animals and workshops to what the orders need, and then to some of everything.</summary>
internal sealed class Workday(Finger finger, Sights met)
{
    private const int Spare = 3;

    public void Begin()
    {
        var plan = Plan.ForOrders();
        // Spare goods are wanted only on a roomy farm, and only those whose level is reached and
        // whose building stands. They go into the workshops' plan alone, as Sow gets a fresh one.
        if (Farm.IsRoomy)
            foreach (var good in GoodListsRow.Rows)
                if (good.IsCapacity && good.Level <= Progress.SelectLevel.Value && FarmBuildings.CheckIsBuiltByID(good.Building)) plan.Want(good, Spare);
        foreach (var pen in FarmPlayer.Standing<PoulView>()) Feed(pen);
        foreach (var building in FarmPlayer.Standing<BuildProduceView>()) Produce(building, plan);
        // Seeds cost stars, and there is always something to save those for.
        Sow(Plan.ForOrders());
        // Comes last, so that beds sown and animals fed just now can be hurried too.
        Hurry();
    }

    private void Feed(PoulView pen)
    {
        var animals = FarmPouls.Instance.FindPoulObjById(pen.BuildingID);
        var hungry = animals.GetNeedFeedCount();
        // With nobody hungry or no feed in store the count could not fall, and the check below
        // would throw.
        if (hungry == 0 || StoreManager.Instance.CountOf(animals.FeedId) == 0) return;
        finger.Tap(pen.Object);
        finger.Tap(pen.InfoUI.BtnFeed);
        // Feeding some is enough: from 4 hungry down to 2 passes, still 4 throws.
        if (animals.GetNeedFeedCount() >= hungry) throw new InvalidOperationException($"nobody eats in {pen.BuildingID}");
    }

    private void Produce(BuildProduceView building, Plan plan)
    {
        var data = FarmBuildings.GetBuildingData(building.BuildingID);
        // The hatchery has none: it breeds pets.
        if (data.Row.OutPut?.Any(output => CanMake(data, output.GoodId, plan)) != true) return;
        var window = finger.Open<BuildingProduceWindow>(building.Object);
        List<BuildingProduceCell> cells = [];
        window.Object.CollectInChildren(cells);
        // Cells are served in turn, so an earlier good may take the slots a later one needs.
        // CanMake is asked again before each tap, because the last one changed slots, stock and
        // plan.
        foreach (var cell in cells)
            while (CanMake(data, cell.Good.ID, plan))
            {
                var before = data.GoodsList.Count;
                finger.Tap(cell.BtnDo);
                if (data.GoodsList.Count != before + 1) throw new InvalidOperationException($"{cell.Good.ID} isn't made");
                plan.Serve(new GoodCountObj(cell.Good.ID, 1));
            }
        LookAt(window);
        if (window.IsOpen) finger.Close(window);
        finger.Settle();
    }

    /// <summary>What the window has besides, once each.</summary>
    private void LookAt(BuildingProduceWindow window)
    {
        // Nothing here marks this window as met; that takes a LookAround while it is on the
        // screen. Until then it is opened again at each workshop visited.
        if (!met.Has(nameof(BuildingInfoWindow)))
        {
            finger.Close(finger.Open<BuildingInfoWindow>(window.Object.FindDeep("btnInfo")!));
            finger.Await<BuildingProduceWindow>();
        }
        List<BuildingSlotCell> slots = [];
        window.Object.CollectInChildren(slots);
        if (!met.Has(nameof(BuildingProduceRemoeWindow)) && slots.Find(static slot => slot.IconWaiting.IsActive) is { } waiting)
        {
            finger.Close(finger.Open<BuildingProduceRemoeWindow>(waiting.Object));
            finger.Await<BuildingProduceWindow>();
        }
        // Without a slot that shows the button the deed stays open for a later workshop.
        if (met.Has("a workshop hurried") || slots.Find(static slot => slot.BtnSpeed.IsActive) is not { } slow) return;
        finger.TapGreen(finger.Open<FarmAddSpeedWindow>(slow.BtnSpeed));
        finger.Settle();
        met.Add("a workshop hurried");
    }

    private static bool CanMake(UserBuildingObj building, string id, Plan plan)
    {
        var good = GoodListsRow.Get(id);
        return good.Level <= Progress.SelectLevel.Value && plan.LackOf(id) > 0 && ProduceSlot.Of(building).Exists(static slot => slot.IsEmpty) && StoreManager.Instance.CheckCountByList(good.Need!, isShowGet: false);
    }

    private void Sow(Plan plan)
    {
        // A result above 0 is the number of an empty bed; anything else means there is nothing to
        // sow.
        if (FarmLands.Instance.FindLandEmpty(0) is not (> 0 and var first)) return;
        var window = finger.Open<SeedListWindow>(FarmPlayer.Standing<LandView>().Single(land => land.ShowID == first).Object);
        List<SeedListCell> cells = [];
        window.Object.CollectInChildren(cells);
        // Of the seeds that are on offer, affordable in stars and still lacking, takes the one
        // lacked most: lacks of 5 and 2 pick the first. Bed, stars and lacks are read anew each
        // time round.
        while (FarmLands.Instance.FindLandEmpty(0) is > 0 and var land && cells.Where(cell => cell.BuyObj.IsActive && cell.Seed.Price <= Wallet.Star.Value && plan.LackOf(cell.Seed.OutPut.GoodId) > 0).MaxBy(cell => plan.LackOf(cell.Seed.OutPut.GoodId)) is { } best)
        {
            finger.Tap(best.BuyObj);
            // The bed number was taken before the tap, so this also fails if the seed went into
            // another bed.
            if (FarmLands.Instance.FindLandObjById(land)?.CropId != best.Seed.ID) throw new InvalidOperationException($"{best.Seed.ID} isn't sown on bed {land}");
            plan.Serve(best.Seed.OutPut);
        }
        // Counts as met once the seed list was opened, even if no seed qualified.
        met.Add(FarmLands.BuildingID);
        // Once every bed is sown it goes away by itself.
        if (FarmLands.Instance.FindLandEmpty(0) > 0) finger.Close(window);
        finger.Settle();
    }

    private void Hurry()
    {
        // An empty bed gives null and a ripe one has IsHarvest set, so neither matches; only a
        // growing crop can be hurried.
        if (!met.Has("a bed hurried") && FarmPlayer.Standing<LandView>().FirstOrDefault(static land => FarmLands.Instance.FindLandObjById(land.ShowID) is { IsHarvest: false }) is { } bed)
        {
            finger.Tap(bed.Object);
            Hurry(bed.IconTime, "a bed hurried");
        }
        if (!met.Has("a pen hurried") && FarmPlayer.Standing<PoulView>().FirstOrDefault(static pen => FarmPouls.Instance.FindPoulObjById(pen.BuildingID).FindFirstFed() is not null && !pen.IconHarvest.IsActive) is { } yard)
        {
            finger.Tap(yard.Object);
            Hurry(yard.InfoUI.Time, "a pen hurried");
        }
    }

    /// <summary>
    /// Expects the panel of something already tapped, with a button in it that opens the speed
    /// window. The sight is added last, so a failure on the way leaves it missing.
    /// </summary>
    private void Hurry(SceneObject panel, string sight)
    {
        finger.TapGreen(finger.Open<FarmAddSpeedWindow>(panel.GetInChildren<ButtonAnimation>()!.Object));
        finger.Settle();
        met.Add(sight);
    }
}

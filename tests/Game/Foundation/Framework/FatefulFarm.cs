/*
 * Describes moments on the farm for the kill tests: what the player has before, what is done, and
 * what is read after coming back. Several outcomes add up what is spent and what is got for it, so
 * a game killed between two finished steps still gives the same value, but not one that kept only
 * half a step. The others list values that must change together. FatefulMoment.All takes these
 * entries in among its own.
 */
namespace Game.Tests;

/// <summary>What is bought, made and kept on the farm.</summary>
internal static class FatefulFarm
{
    private const string Bakery = "Building_301", HenHouse = "Building_200", Mill = "Building_300";

    public static readonly Dictionary<string, FatefulMoment> All = new()
    {
        ["work on the farm"] = new(static _ =>
        {
            Shortcut.ToLevel(6);
            FarmBuildings.FarmBuildingComStr.Value += $",{Bakery}";
            StoreManager.Instance.AddGoodByList([new("Good_1000", 10), new("Good_1200", 4)]);
            FarmBuildings.GetBuildingData(Bakery).AddGoodObj("Good_1304");
        }, ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            UIManager.OpenUIWindow<BuildingProduceWindow>()!.InitData(Bakery);
            robot.Run(1);
            robot.Tap("btnSpeed");
            robot.Run(1);
            UIManager.GetUI<FarmAddSpeedWindow>()!.OnClickContinueBtn();
            robot.Run(1);
            // The three steps balance by themselves: 1 good in the bakery and 0 in the store
            // become 0 and 1, the 10 of Good_1000 become 10 times their sell price, and a spent
            // ticket is made up for by the 1 for a bakery that no longer produces.
            GameMapManager.Instance!.FindGood<BuildProduceView>(static view => view.BuildingID == Bakery)!.OnTapSelf();
            robot.Run(1);
            UIManager.OpenUIWindow<StoreSellWindow>()!.InitData(new GoodCountObj("Good_1000", 10));
            UIManager.GetUI<StoreSellWindow>()!.OnClickSellBtn();
            robot.Run(1);
        }, static () => (FarmBuildings.GetBuildingData(Bakery).GoodsList.Count + StoreManager.Instance.CountOf("Good_1304"),
            Wallet.Coin.Value + StoreManager.Instance.CountOf("Good_1000") * StoreManager.GetSellPrice("Good_1000"),
            StoreManager.Instance.CountOf(StoreManager.SpeedTicket) + (FarmBuildings.GetBuildingData(Bakery).CheckBuildingIsProducing() ? 0 : 1))),
        ["animals"] = new(static _ =>
        {
            Shortcut.ToLevel(6);
            FarmBuildings.FarmBuildingComStr.Value += $",{HenHouse}";
            FarmPouls.FarmPoulData.Value = $"{HenHouse}#0:1|1:0";
            Wallet.Star.Value = 10;
            StoreManager.Instance.AddGood("Good_1300", 4);
        }, ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            var view = GameMapManager.Instance!.FindGood<PoulView>(static view => view.BuildingID == HenHouse)!;
            // The cast gives the collection expression the type that foreach needs. Running the
            // game after each act lets a kill fall between two of them.
            foreach (var act in (Action[])[view.OnTapSelf, view.OnClickAddBtn, view.OnClickFeedBtn])
            {
                act();
                robot.Run(1);
            }
        }, static () =>
        {
            // A new hen turns stars into hens at BuyNewPrice. In the second sum, feeding takes one
            // good from the store and one hen off the hungry, and collecting adds one of each, so
            // neither changes it.
            var hens = FarmPouls.Instance.FindPoulObjById(HenHouse);
            return (Wallet.Star.Value + hens.List.Count * hens.BuyNewPrice, hens.List.Count - hens.GetNeedFeedCount() + StoreManager.Instance.CountOf("Good_1300") + StoreManager.Instance.CountOf("Good_1200"));
        }),
        ["a building for the farm"] = new(static _ =>
        {
            Shortcut.ToLevel(60);
            Wallet.Star.Value = 1000;
        }, ApplicationManager.HomeScene, static robot =>
        {
            FarmBuildings.Buy(WithGift);
            robot.Run(1);
        }, static () => (Wallet.Star.Value, FarmBuildings.CheckIsBuiltByID(WithGift.ID), StoreManager.Instance.CountOf(WithGift.Gift!.GoodId))),
        ["harvest and seed"] = new(static _ =>
        {
            Shortcut.ToLevel(6);
            Wallet.Star.Value = 10;
        }, ApplicationManager.HomeScene, static robot =>
        {
            FarmLands.Instance.GetHarvest(1);
            robot.Run(1);
            FarmLands.Instance.PlantNewCrop(Wheat, 1);
            robot.Run(1);
        }, static () =>
        {
            // Comparing with true and false keeps an empty bed out of both sums. A growing bed
            // gives back the price of its seed: at a price of 2, 10 stars and no seed equal 8
            // stars and a sown bed.
            var bed = FarmLands.Instance.FindLandObjById(1);
            return (StoreManager.Instance.CountOf(Wheat.OutPut.GoodId) + (bed?.IsHarvest == true ? Wheat.OutPut.Count : 0), Wallet.Star.Value + (bed?.IsHarvest == false ? Wheat.Price : 0));
        }),
        ["orders for a building"] = new(static _ =>
        {
            Shortcut.ToLevel(30);
            FarmBuildings.FarmBuildingComStr.AddId(Mill);
            // Enough for two orders. If a good is needed 3 times, 6 lie in the store, and the
            // outcome stays 6 after one order (3 + 1 * 3) and after two (0 + 2 * 3).
            StoreManager.Instance.AddGoodByList(Feed.Need!.Select(static good => new GoodCountObj(good.GoodId, good.Count * 2)));
        }, ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            var window = UIManager.OpenUIWindow<BuildingProduceWindow>()!;
            window.InitData(Mill);
            foreach (var _ in Feed.Need!)
            {
                window.OnClickAddGood(window.ListCell);
                robot.Run(1);
            }
        }, static () => string.Join(' ', Feed.Need!.Select(static good => StoreManager.Instance.CountOf(good.GoodId) + FarmBuildings.GetBuildingData(Mill).GoodsList.Count * good.Count))),
        ["hatchery"] = new(static _ =>
        {
            Shortcut.ToLevel(60);
            FarmBuildings.FarmBuildingComStr.AddId(FarmBuildings.Hatchery);
            StoreManager.Instance.AddGood(StoreManager.HatcheryTicket, 20);
        }, ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            Hatchery.Begin(Hatchery.Pets.Find("Pet_1004", 1)!);
            robot.Run(1);
            // Ends the wait at once, so that the tap can take the pet out. The egg leaves
            // GoodsList as the pet joins the others, which keeps their sum.
            Hatchery.Building.Finish(Hatchery.Egg!);
            robot.Run(1);
            GameMapManager.Instance!.FindGood<BuildHatcheryView>(static _ => true)!.OnTapSelf();
            robot.Run(2);
        }, static () => (StoreManager.Instance.CountOf(StoreManager.HatcheryTicket), Hatchery.Building.GoodsList.Count + PetsManager.Instance.All.Count())),
        ["a larger warehouse"] = new(static _ =>
        {
            Shortcut.ToLevel(30);
            Wallet.Coin.Value = 10_000;
        }, ApplicationManager.HomeScene, static robot =>
        {
            StoreManager.Instance.StoreUpgrade();
            robot.Run(1);
        }, static () => (Wallet.Coin.Value, StoreManager.Instance.GetStoreLevelCurr())),
        ["the farm's club"] = Join(Memberships.FarmVip, static () => Memberships.GetFarmIsVIP()),
        ["the pets' club"] = Join(Memberships.PetVip, static () => (PetVip.IsVip, PetEggs.Count, PetTries.Raids.Left)),
    };

    private static BuildingListsRow WithGift => BuildingListsRow.Rows.First(static building => building.Gift is not null);
    private static SeedsRow Wheat => SeedsRow.Get("crops_1");

    /// <summary>What the mill offers first.</summary>
    private static GoodListsRow Feed => GoodListsRow.Get(BuildingListsRow.Get(Mill).OutPut![0].GoodId);

    /// <summary>
    /// Both clubs are bought alike, and only the check of the membership differs. It is passed as a
    /// delegate because it must be read after the player has come back, not when the dictionary is
    /// built.
    /// </summary>
    private static FatefulMoment Join(string club, Func<object> membership) => new(static _ => Shortcut.ToLevel(60), ApplicationManager.HomeScene, robot =>
    {
        PurchaseManager.Instance!.StartPurchase(club);
        robot.Run(2);
    }, () => (membership(), PurchaseManager.TotalPayCount.Value, Wallet.Coin.Value, StoreManager.Instance.CountOf(StoreManager.SpeedTicket)));
}

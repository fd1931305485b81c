/*
 * Turns a step of the tutorial into the object to tap at this moment, or null. Find first tests
 * whether the step can be done, then looks for its button; where the window or panel is not open,
 * it gives the button or map object that leads there. Asked again after each tap, it so leads the
 * player on step by step. It stores nothing and reads the live state of farm, warehouse and
 * windows, so an answer holds only until that state changes.
 */
namespace Game;

/// <summary>Finds what the tutorial points at. Nothing is found that can't be done now.</summary>
internal static class GuideTargets
{
    private const string HenYard = "Building_200", FeedMill = "Building_300";

    private static UserPoulObj Hens => FarmPouls.Instance.FindPoulObjById(HenYard);

    private static bool HasRoom => !StoreManager.Instance.CheckStoreIsFull();
    /// <summary>
    /// Only the price in the first row of seeds counts, and a land number of 0 means that no bed is
    /// free.
    /// </summary>
    private static bool CanSow => Wallet.Star.Value >= SeedsRow.Rows[0].Price && FarmLands.Instance.FindLandEmpty(1) != 0;
    private static bool CanBuyHen => !Hens.IsMaxCount && Wallet.Star.Value >= Hens.BuyNewPrice;
    private static bool CanFeed => Hens.GetNeedFeedCount() > 0 && StoreManager.Instance.CountOf(Hens.FeedId) > 0;
    /// <summary>
    /// Asks for an empty queue in the mill and for all ingredients of the hens' feed, so a mill
    /// that has anything in its queue is not pointed at.
    /// </summary>
    private static bool CanProduce => FarmBuildings.GetBuildingData(FeedMill).GoodsList.Count == 0 && StoreManager.Instance.CheckCountByList(GoodListsRow.Get(Hens.FeedId).Need!, isShowGet: false);

    /// <summary>
    /// A target whose condition fails drops to the last arm and gives null, just like None. Seed
    /// shows the fallback: with the seed window open it gives that window's buy button, without it
    /// the free bed, found by calling Find again under the same condition.
    /// </summary>
    public static SceneObject? Find(GuideTarget target) => target switch
    {
        GuideTarget.Play => HomeSceneHomeTab.Instance!.BtnLevel,
        GuideTarget.Restoration when AreaBuildings.CheckCanBuildCount() > 0 => UIManager.GetUI<AreaTasksWindow>()?.ListCell.Btn ?? ButtonOf<TaskBuildBtn>(),
        GuideTarget.RipeBed when HasRoom => OnMap<LandView>(static view => view.IsRipe),
        GuideTarget.EmptyBed when CanSow => OnMap<LandView>(static view => view.ShowID == FarmLands.Instance.FindLandEmpty(1)),
        GuideTarget.Seed when CanSow => UIManager.GetUI<SeedListWindow>()?.ListCell.BuyObj ?? Find(GuideTarget.EmptyBed),
        GuideTarget.Orders when OrderManager.CountOk() > 0 => ButtonOf<BtnOrder>(),
        GuideTarget.Delivery when OrderManager.CountOk() > 0 => UIManager.GetUI<OrderListWindow>()?.NeedCell.BtnReward ?? ButtonOf<BtnOrder>(),
        GuideTarget.Buildings when CanBuild(HenYard) => ButtonOf<BtnBuildings>(),
        GuideTarget.HenYard when CanBuild(HenYard) => PriceOf(HenYard),
        // Without hens there is nobody to feed.
        GuideTarget.FeedMill when CanBuild(FeedMill) && Hens.List.Count > 0 => PriceOf(FeedMill),
        GuideTarget.Pen => Opening(Pen),
        GuideTarget.Animal when CanBuyHen => InPen(static panel => panel.BtnAdd),
        GuideTarget.Feed when CanFeed => InPen(static panel => panel.BtnFeed),
        GuideTarget.Mill when CanProduce => OnMap<BuildProduceView>(static view => view.BuildingID == FeedMill),
        GuideTarget.Product when CanProduce => UIManager.GetUI<BuildingProduceWindow>()?.ListCell.BtnDo ?? Find(GuideTarget.Mill),
        GuideTarget.Team => HomeSceneBottom.Instance!.BtnTeam,
        GuideTarget.Pets when Hatchery.Pets.AreHere => WithPets(null),
        GuideTarget.Egg when Hatchery.Pets.HaveEgg => WithPets("btnEgg"),
        GuideTarget.BestPets when Hatchery.Pets.HaveBetter => WithPets("btnDeploy"),
        GuideTarget.PetGuide when Hatchery.Pets.AreHere => WithPets("btnInfo"),
        _ => null
    };

    /// <summary>Something on the page of the pets, or the tab that leads there.</summary>
    private static SceneObject WithPets(string? name) =>
        name is not null && HomeSceneBottom.Instance!.PanelList.FindDeep(name) is { IsActive: true } found ? found : HomeSceneBottom.Instance!.BtnPets;

    /// <summary>
    /// Null while the hens' yard is not shown on the map, and then the targets that need the pen
    /// give null too.
    /// </summary>
    private static PoulView? Pen => GameMapManager.Instance!.FindGood<PoulView>(static view => view is { BuildingID: HenYard, GoodIsShow: true });

    /// <summary>
    /// With the pen's panel closed, Feed first gives the pen itself, and the feed button once the
    /// panel is active. The way in can be missing as well: a ripe pen gives null while the
    /// warehouse is full.
    /// </summary>
    private static SceneObject? InPen(Func<PoulViewUI, SceneObject> find) => Pen is { InfoUI.Object.IsActive: true } pen ? find(pen.InfoUI) : Opening(Pen);

    /// <summary>A pen first gives what it has, and opens at the next tap. In a full warehouse there is no room for that.</summary>
    private static SceneObject? Opening(PoulView? pen) => HasRoom || pen is { IsRipe: false } ? pen?.Object : null;

    /// <summary>
    /// Makes a building object from the table row just to ask this question; it is not kept.
    /// </summary>
    private static bool CanBuild(string id) => new FarmBuildingObj(BuildingListsRow.Get(id)).IsCanBuild;

    /// <summary>
    /// Leads in two stages: to the button of the buildings while their window is closed, then to
    /// the price in the cell with this ID. An open window without such a cell gives null, not the
    /// button again.
    /// </summary>
    private static SceneObject? PriceOf(string id)
    {
        if (UIManager.GetUI<BuildingListWindow>() is not { } window) return ButtonOf<BtnBuildings>();
        List<BuildingListCell> cells = [];
        window.Object.CollectInChildren(cells);
        return cells.Find(cell => cell.BuildingObj.Row.ID == id)?.BtnDo;
    }

    private static SceneObject? ButtonOf<T>() where T : Component => HomeSceneHomeTab.Instance!.Object.GetInChildren<T>()?.Object;

    /// <summary>
    /// Hidden views are sorted out before the caller's test runs, so that test only sees what is
    /// shown. Without a map the answer is null.
    /// </summary>
    private static SceneObject? OnMap<T>(Func<T, bool> isIt) where T : GoodBaseView => GameMapManager.Instance?.FindGood<T>(view => view.GoodIsShow && isIt(view))?.Object;
}

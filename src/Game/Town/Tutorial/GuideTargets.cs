namespace Game;

/// <summary>Finds what the tutorial points at. Nothing is found that isn't there, or can't be done now.</summary>
internal static class GuideTargets
{
    private const string HenYard = "Building_200", FeedMill = "Building_300";

    /// <summary>What the yard offers, once it was tapped.</summary>
    private static PoulViewUI? Hens => GameMapManager.Instance?.FindGood<PoulView>(static view => view.BuildingID == HenYard)?.InfoUI;

    private static bool CanSow => Wallet.Star.Value >= SeedsRow.Rows[0].Price;

    public static SceneObject? Find(GuideTarget target) => target switch
    {
        GuideTarget.Play => HomeSceneHomeTab.Instance?.BtnLevel,
        GuideTarget.TaskButton => AreaBuildings.CheckCanBuildCount() > 0 ? ButtonOf<TaskBuildBtn>() : null,
        GuideTarget.TaskStep => UIManager.GetUI<AreaTasksWindow>()?.ListCell is { } cell && cell.Step.Star <= Wallet.Star.Value ? cell.Btn : null,
        GuideTarget.RipeBed => OnMap<LandView>(static view => FarmLands.Instance.FindLandObjById(view.ShowID) is { IsHarvest: true }),
        GuideTarget.EmptyBed => CanSow ? OnMap<LandView>(static view => view.ShowID == FarmLands.Instance.FindLandEmpty(1)) : null,
        GuideTarget.Seed => CanSow ? UIManager.GetUI<SeedListWindow>()?.ListCell.BuyObj : null,
        GuideTarget.OrderButton => OrderManager.CountOk() > 0 ? ButtonOf<BtnOrder>() : null,
        GuideTarget.Delivery => UIManager.GetUI<OrderListWindow>()?.NeedCell.BtnReward,
        GuideTarget.BuildButton => CanBuild(HenYard) || CanBuild(FeedMill) ? ButtonOf<BtnBuildings>() : null,
        GuideTarget.BuildingPrice => UIManager.GetUI<BuildingListWindow>()?.ListCell is { BuildingObj: { IsCanBuild: true, Row.ID: HenYard or FeedMill } } cell ? cell.BtnDo : null,
        GuideTarget.Pen => OnMap<PoulView>(static view => view.BuildingID == HenYard),
        GuideTarget.Animal => Hens is { } pen && Wallet.Star.Value >= FarmPouls.Instance.FindPoulObjById(HenYard).BuyNewPrice ? pen.BtnAdd : null,
        GuideTarget.Feed => Hens is { } pen && StoreManager.Instance.CountOf(FarmPouls.Instance.FindPoulObjById(HenYard).FeedId) > 0 ? pen.BtnFeed : null,
        GuideTarget.Mill => OnMap<BuildProduceView>(static view => view.BuildingID == FeedMill && FarmBuildings.GetBuildingData(FeedMill).GoodsList.Count == 0),
        GuideTarget.Product => UIManager.GetUI<BuildingProduceWindow>()?.ListCell is { } cell && StoreManager.Instance.CheckCountByList(cell.Good.Need ?? [], isShowGet: false) ? cell.BtnDo : null,
        _ => null
    };

    private static bool CanBuild(string id) => new FarmBuildingObj(BuildingListsRow.Get(id)).IsCanBuild;

    private static SceneObject? ButtonOf<T>() where T : Component => HomeSceneHomeTab.Instance?.Object.GetInChildren<T>()?.Object;

    private static SceneObject? OnMap<T>(Func<T, bool> isIt) where T : GoodBaseView => GameMapManager.Instance?.FindGood<T>(view => view.GoodIsShow && isIt(view))?.Object;
}

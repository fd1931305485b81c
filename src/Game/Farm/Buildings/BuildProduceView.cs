/*
 * Links a producing building on the map to its queue in UserBuildingObj. RefreshState brings
 * bubble and animation up to date, and a tap either collects what is ready or, when nothing is,
 * opens the production window. Collecting changes the queue, so Take ends with a refresh.
 */
namespace Game;

/// <summary>A building that makes goods out of others.</summary>
public class BuildProduceView : BuildBaseView
{
    private Animator animator = null!;
    private bool? isProducing;

    /// <summary>Shows what is ready.</summary>
    public BuildingUI BuildingUI = null!;

    private UserBuildingObj Building => GameMapManager.Farm.GetBuildingData(BuildingID);

    public override void RefreshState()
    {
        var building = Building;
        BuildingUI.RefreshState(building);
        // Asked only after the bubble's refresh, which lets waiting goods begin; before it, a good
        // about to start would count as idle.
        var produces = building.CheckBuildingIsProducing();
        // Null until the first refresh, so that one always plays an animation; later ones don't
        // restart what already runs.
        if (isProducing == produces) return;
        isProducing = produces;
        animator.Play(produces ? "produce" : "idle");
    }

    public override void OnTapSelf()
    {
        var building = Building;
        var harvests = building.GetBuildingHarvests();
        if (harvests.Count == 0)
        {
            base.OnTapSelf();
            return;
        }
        Take(building, harvests);
    }

    protected override void OpenWindow() => UIManager.OpenUIWindow<BuildingProduceWindow>()?.InitData(BuildingID);

    /// <summary>Brings what is ready to the warehouse.</summary>
    protected virtual void Take(UserBuildingObj building, IReadOnlyList<BuildingGoodObj> harvests)
    {
        if (StoreManager.Instance.CheckStoreIsFull())
        {
            UIManager.OpenUIWindow<StoreFullWindow>();
            return;
        }
        AudioPlayManager.PlaySFX2D(AudioKey.Farm_Harvest);
        ShowGetGoodAni();
        var isNewLevel = false;
        // Each good can fill the warehouse, so room is checked before each; the rest stays queued.
        // The list is the building's own and is refilled by GetBuildingHarvests, so RefreshState
        // waits until the loop is over.
        for (var i = 0; i < harvests.Count && !StoreManager.Instance.CheckStoreIsFull(); i++)
        {
            FlyingGood.Show(BuildingUI.Object.Position, building.YieldOf(harvests[i]), i);
            isNewLevel |= building.Collect(harvests[i]);
        }
        RefreshState();
        if (isNewLevel) UIManager.OpenUIWindow<BuildingUpgradeWindow>()?.InitData(BuildingID);
    }

    protected override void Created() => animator = Body.GetInChildren<Animator>()!;
}

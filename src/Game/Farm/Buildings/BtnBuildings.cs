namespace Game;

/// <summary>The button of the home page that leads to the farm's buildings. It tells how many can be paid, or that there is a new one.</summary>
public sealed class BtnBuildings : Component
{
    public Text TxtCount = null!;
    public SceneObject IconCount = null!, IconNew = null!;

    public void OnClickBuildings() => UIManager.OpenUIWindow<BuildingListWindow>();

    protected override void Created() => GlobalEvent.AddEvent(GameEventEnum.StarChange, _ => CheckData());

    protected override void Shown() => CheckData();

    private void CheckData()
    {
        var buildings = FarmBuildings.GetFarmBuildings();
        var count = buildings.Count(static building => building.IsCanBuild);
        TxtCount.Set(count);
        IconCount.SetActive(count > 0);
        IconNew.SetActive(count == 0 && buildings.Exists(static building => building is { IsUnlock: true, IsBuilt: false }));
    }
}

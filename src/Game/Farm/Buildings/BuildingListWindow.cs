namespace Game;

/// <summary>Sells the buildings of the farm for stars.</summary>
public sealed class BuildingListWindow : UIWindowBase
{
    /// <summary>In seconds, so that the list stands still and is seen.</summary>
    private const float PointOutAfter = 0.5f;

    private readonly List<BuildingListCell> cells = [];

    public ScrollView ScrollRect = null!;
    public BuildingListCell ListCell = null!;
    public Text TxtStar = null!;

    public override void OnOpen()
    {
        TxtStar.Set(Wallet.Star.Value);
        var buildings = FarmBuildings.GetFarmBuildings().FindAll(static building => building.Row.Type is not (FarmBuildingType.Land or FarmBuildingType.Base));
        cells.Clear();
        ListCell.Fill(buildings, (cell, building) =>
        {
            cell.InitData(building);
            cells.Add(cell);
        });
        ScrollRect.Place = new Vector2(0, 1);
        GlobalEvent.DispatchEvent(DoEventsKey.OpenBuildings);
    }

    /// <summary>Scrolls to a building and points it out.</summary>
    public void ShowBuilding(string id)
    {
        var index = cells.FindIndex(cell => cell.BuildingObj.Row.ID == id);
        if (index >= 0) Run(PointOut(index));
    }

    public void OnClickBuyBtn(BuildingListCell cell)
    {
        var building = cell.BuildingObj.Row;
        var isBought = FarmBuildings.Buy(building);
        OnClickClose();
        if (!isBought)
        {
            UIManager.OpenUIWindow<StarInfoWindow>();
            return;
        }
        FarmBuildShow.ShowFarmBuildAni(building.ID);
        GlobalEvent.DispatchEvent(DoEventsKey.Build);
    }

    private Steps PointOut(int index)
    {
        // The list knows its length when it has been laid out.
        yield return Wait.EndOfFrame;
        ScrollRect.Place = new Vector2(0, 1 - index / (cells.Count - 1f));
        yield return PointOutAfter;
        HomeSceneHomeTab.Pulse(cells[index].Object);
    }
}

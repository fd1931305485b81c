namespace Game;

/// <summary>Sells the buildings of the farm for stars.</summary>
public sealed class BuildingListWindow : UIWindowBase
{
    public ScrollView ScrollRect = null!;
    public BuildingListCell ListCell = null!;
    public Text TxtStar = null!;

    public override void OnOpen()
    {
        TxtStar.Set(Wallet.Star.Value);
        var buildings = FarmBuildings.GetFarmBuildings().FindAll(static building => building.Row.Type is not (FarmBuildingType.Land or FarmBuildingType.Base));
        ListCell.Fill(buildings, static (cell, building) => cell.InitData(building));
        ScrollRect.Place = new Vector2(0, 1);
        GlobalEvent.DispatchEvent(DoEventsKey.OpenBuildings);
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
}

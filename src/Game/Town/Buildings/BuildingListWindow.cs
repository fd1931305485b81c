namespace Game;

/// <summary>Sells the buildings of the farm for stars.</summary>
public sealed class BuildingListWindow : UIWindowBase
{
    public ScrollView scrollRect = null!;
    public BuildingListCell listCell = null!;
    public Text txtStar = null!;

    public override void OnOpen()
    {
        txtStar.Set(Wallet.Star.Value);
        var buildings = FarmBuildings.GetFarmBuildings().FindAll(static building => building.Row.Type is not (FarmBuildingType.Land or FarmBuildingType.Base));
        listCell.Fill(buildings, static (cell, building) => cell.InitData(building));
        scrollRect.Place = new Vector2(0, 1);
    }

    public void OnClickBuyBtn(BuildingListCell cell)
    {
        if (!FarmBuildings.Buy(cell.buildingObj.Row)) UIManager.ShowTipsFloat("txt_stars_lack", 1);
        OnClickClose();
    }
}

namespace Game;

/// <summary>Celebrates a building that has worked so long that it got a new level.</summary>
public sealed class BuildingUpgradeWindow : UIWindowBase
{
    public Image ImgBuilding = null!;
    public Text TxtTitle = null!;
    public BuildingStars Stars = null!;

    public void InitData(string bid)
    {
        var building = FarmBuildings.GetBuildingData(bid);
        ImgBuilding.Sprite = FarmBuildings.PictureOf(bid);
        TxtTitle.SetKey(bid);
        Stars.Show(building);
        Stars.ShowNew(building.Level);
    }
}

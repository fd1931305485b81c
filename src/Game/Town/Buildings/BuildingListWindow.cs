/*
 * Lists the farm's buildings except land and base, and passes a purchase on to FarmBuildings. A
 * guide can hold the window open through SetIsGuide, which blocks the close button, the back key
 * and scrolling. Buying closes it in either case.
 */
namespace Game;

/// <summary>Sells the buildings of the farm for stars.</summary>
public sealed class BuildingListWindow : UIWindowBase
{
    private bool isGuide;

    public SceneObject BtnClose = null!;
    public ScrollView ScrollRect = null!;
    public BuildingListCell ListCell = null!;
    public Text TxtStar = null!;

    public override void OnOpen()
    {
        // Each opening starts without a guide, so whoever explains the window calls SetIsGuide
        // after it has opened.
        SetIsGuide(false);
        TxtStar.Set(Wallet.Star.Value);
        var buildings = FarmBuildings.GetFarmBuildings().FindAll(static building => building.Row.Type is not (FarmBuildingType.Land or FarmBuildingType.Base));
        ListCell.Fill(buildings, static (cell, building) => cell.InitData(building));
        ScrollRect.Place = new Vector2(0, 1);
    }

    /// <summary>While it is explained the window stays, and stays where it is.</summary>
    public void SetIsGuide(bool isGuide)
    {
        this.isGuide = isGuide;
        BtnClose.SetActive(!isGuide);
        ScrollRect.Enabled = !isGuide;
    }

    public override bool IsCanCloseByBackKey() => !isGuide;

    public override void OnClickClose()
    {
        if (!isGuide) base.OnClickClose();
    }

    public void OnClickBuyBtn(BuildingListCell cell)
    {
        var building = cell.BuildingObj.Row;
        var isBought = FarmBuildings.Buy(building);
        // Calls the base method because the override above would refuse to close during a guide.
        base.OnClickClose();
        if (isBought) FarmBuildShow.ShowFarmBuildAni(building.ID);
        else StarInfoWindow.LeadToStars();
    }
}

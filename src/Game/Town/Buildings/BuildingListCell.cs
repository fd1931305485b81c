/*
 * Fills one row from a building's table row and its state. The button, the finish icon and the
 * lock exclude each other, so one of them shows. The yield and the description share a place in
 * the same way.
 */
namespace Game;

/// <summary>A building with what it yields, and the way to get it.</summary>
public sealed class BuildingListCell : Component
{
    private static readonly SkiaSharp.SKColor TooDear = new(0xff, 0x5a, 0x48);

    public Text title = null!, desc = null!, txtStar = null!, txtLevel = null!;
    public Image iconBuilding = null!;
    public IconGood goodCell = null!;
    public SceneObject btnDo = null!, iconFinish = null!, iconLock = null!;

    public FarmBuildingObj buildingObj { get; private set; } = null!;

    public void InitData(FarmBuildingObj building)
    {
        buildingObj = building;
        var row = building.Row;
        iconBuilding.Sprite = Sprites.Find(row.ID);
        title.SetKey(row.ID);
        txtLevel.SetKey("txt_lv", row.Level);
        txtStar.Set(row.Price);
        // Being short of stars only changes the colour and leaves the button active. With 5 stars
        // a price of 5 is white, a price of 6 is TooDear.
        txtStar.Colour = Wallet.Star.Value < row.Price ? TooDear : SkiaSharp.SKColors.White;
        btnDo.SetActive(building is { IsBuilded: false, IsUnlock: true });
        iconFinish.SetActive(building.IsBuilded);
        iconLock.SetActive(building is { IsBuilded: false, IsUnlock: false });
        // A missing OutPut becomes an empty list, which brings up the description.
        InitGoodsList(row.OutPut ?? []);
    }

    private void InitGoodsList(GoodCountObj[] goods)
    {
        goodCell.Fill(goods, static (icon, good) => icon.InitData(good));
        desc.Object.SetActive(goods.Length == 0);
        if (goods.Length == 0) desc.SetKey(buildingObj.Row.ID + "_desc");
    }
}

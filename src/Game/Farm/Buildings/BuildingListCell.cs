/*
 * Shows one building of the list as it stood when its FarmBuildingObj was made, and keeps that
 * object so that the window can tell which building a cell stands for.
 */
namespace Game;

/// <summary>A building with what it yields, and the way to get it.</summary>
public sealed class BuildingListCell : Component
{
    public Text Title = null!, Desc = null!, TxtStar = null!, TxtLevel = null!;
    public Image IconBuilding = null!;
    public IconGood GoodCell = null!;
    public SceneObject BtnDo = null!, IconFinish = null!, IconLock = null!;

    public FarmBuildingObj BuildingObj { get; private set; } = null!;

    public void InitData(FarmBuildingObj building)
    {
        // Set first, because InitGoodsList reads it for the description's key.
        BuildingObj = building;
        var row = building.Row;
        IconBuilding.Sprite = FarmBuildings.PictureOf(row.ID);
        Title.SetKey(row.ID);
        TxtLevel.SetKey("txt_level", row.Level);
        TxtStar.SetStarPrice(row.Price);
        // Exactly one of these three shows: built gives the finish mark, whatever IsUnlock says;
        // otherwise IsUnlock decides between button and lock.
        BtnDo.SetActive(building is { IsBuilt: false, IsUnlock: true });
        IconFinish.SetActive(building.IsBuilt);
        IconLock.SetActive(building is { IsBuilt: false, IsUnlock: false });
        InitGoodsList(row.OutPut ?? []);
    }

    private void InitGoodsList(GoodCountObj[] goods)
    {
        GoodCell.Fill(goods, static (icon, good) => icon.InitData(good));
        Desc.Object.SetActive(goods.Length == 0);
        if (goods.Length == 0) Desc.SetKey(BuildingObj.Row.ID + "_desc");
    }
}

namespace Game;

/// <summary>The buildings that the player's farm has, and those that it could have.</summary>
public static class FarmBuildings
{
    public const string Hatchery = "Building_401";

    public static readonly Saved<string> FarmBuildingComStr = new("MapData", "FarmBuildingComStr", "Building_100,Building_101,Building_102,Building_103,Building_104")
    {
        Wire = "FarmData.FarmBuildingComStr", Merge = Merge.UnlessEmpty
    };

    private static readonly BuildingRecords Records = new();

    /// <summary>What a building works on. Whoever asks gets the same object, as long as it is true.</summary>
    public static UserBuildingObj GetBuildingData(string id) => Records[id].Value;

    public static void SaveBuildingData(UserBuildingObj building)
    {
        Records[building.Row.ID].Save();
        UserService.UpdateFarmData();
    }

    /// <summary>As it stands on the map, if it does so as a house.</summary>
    public static Sprite? PictureOf(string id) => Sprites.Find($"{id}_big") ?? Sprites.Find(id);

    public static bool CheckIsBuiltByID(string id) => FarmBuildingComStr.HasId(id);

    /// <summary>What the player can pay now comes first, the cheapest on top; what stands already comes last.</summary>
    public static List<FarmBuildingObj> GetFarmBuildings() =>
    [
        .. BuildingListsRow.Rows.Select(static row => new FarmBuildingObj(row))
            .OrderByDescending(static building => building.IsCanBuild)
            .ThenBy(static building => building.IsCanBuild ? building.Row.Price : 0)
            .ThenBy(static building => building.IsBuilt)
            .ThenBy(static building => building.Row.Level)
    ];

    /// <summary>Takes the stars and builds. Whoever has too few keeps them, and the answer is false.</summary>
    public static bool Buy(BuildingListsRow building)
    {
        if (CheckIsBuiltByID(building.ID)) return true;
        if (Wallet.Star.Value < building.Price) return false;
        // Whoever hears that stars are gone finds it built.
        FarmBuildingComStr.AddId(building.ID);
        Wallet.ReduceStar(building.Price, notify: true);
        if (building.Gift is { } gift) StoreManager.Instance.AddGood(gift.GoodId, gift.Count);
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
        return true;
    }

    /// <summary>Leads the player to where a good comes from.</summary>
    public static void FindFarmBuilding(string goodId)
    {
        if (goodId == StoreManager.SpeedTicket)
        {
            UIManager.OpenUIWindow<ShopWindow>();
            return;
        }
        if (GoodListsRow.Find(goodId)?.Building is not { Length: > 0 } building) return;
        UIManager.CloseAllUI(isPlayAnim: false);
        if (!CheckIsBuiltByID(building))
        {
            UIManager.OpenUIWindow<BuildingListWindow>()?.ShowBuilding(building);
            return;
        }
        HomeSceneBottom.GoToTown();
        if (GameMapManager.Instance is { } map && (LandView.FindCrop(goodId) ?? map.FindGood<GoodBaseView>(good => $"Building_{good.GoodID}" == building)) is { } view)
            map.PointOut(view);
    }
}

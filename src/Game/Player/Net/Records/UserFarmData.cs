namespace Game;

/// <summary>The part of a player's record with the town and its farm, in the texts in which the game keeps them.</summary>
public sealed class UserFarmData
{
    /// <summary>The building steps that are done. Servers may not know it yet.</summary>
    public string? AreaComStr { get; set; }

    /// <summary>The building step that was done last.</summary>
    public int AreaBuildIndex { get; set; }

    public string? FarmBuildingComStr { get; set; }
    public string? FarmRoleData { get; set; }
    public int StoreLevel { get; set; }
    public string? StoreDataStr { get; set; }
    public string? OrderDataStr { get; set; }
    public string? LandUnlockData { get; set; }
    public string? LandData { get; set; }
    public string? PoulData { get; set; }

    /// <summary>What each building makes. The text begins with the building's id and a "|".</summary>
    public List<string>? BuildingDataList { get; set; }

    public void InitLocalData()
    {
        var user = UserData.Instance;
        AreaComStr = user.GetAreaBuildComStr();
        AreaBuildIndex = user.GetCurrAreaBuildIndex();
        FarmBuildingComStr = user.GetFarmBuildingComStr();
        FarmRoleData = user.GetFarmRoleData();
        StoreLevel = user.GetStoreLevel();
        StoreDataStr = user.GetUserStoreData();
        OrderDataStr = user.GetOrderData();
        LandUnlockData = user.GetFarmLandUnlockData();
        LandData = user.GetUserLandData();
        PoulData = user.GetUserPoulData();
        BuildingDataList = [.. FarmBuildingComStr.Split(',').Distinct().Select(user.GetBuildingGoodData).OfType<string>()];
    }

    public void InitRemoteData()
    {
        var user = UserData.Instance;
        if (AreaComStr is { Length: > 0 })
        {
            user.SetAreaBuildComStr(AreaComStr);
            user.SetCurrAreaBuildIndex(AreaBuildIndex);
        }
        // The game can't do without these; a record without them comes from a player who never saw the town.
        if (FarmBuildingComStr is { Length: > 0 }) user.SetFarmBuildingComStr(FarmBuildingComStr);
        if (LandUnlockData is { Length: > 0 }) user.SaveFarmLandUnlockData(LandUnlockData);
        if (LandData is { Length: > 0 }) user.SaveUserLandData(LandData);
        user.SaveFarmRoleData(FarmRoleData);
        user.SaveStoreLevel(Math.Max(1, StoreLevel));
        if (StoreDataStr is not null) user.SaveUserStoreData(StoreDataStr);
        user.SaveOrderData(OrderDataStr);
        user.SaveUserPoulData(PoulData);
        foreach (var building in BuildingDataList ?? []) user.SaveBuildingGoodData(building.Split('|')[0], building);
    }
}

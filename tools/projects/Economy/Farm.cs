namespace Economy;

/// <summary>The game's own farm, looked at as a whole.</summary>
internal static class Farm
{
    public static StoreManager Store => StoreManager.Instance;

    public static IEnumerable<UserPoulObj> Pens => Standing(FarmBuildingType.Poul).Select(static row => FarmPouls.Instance.FindPoulObjById(row.ID));

    /// <summary>The hatchery has goods of its own.</summary>
    public static IEnumerable<UserBuildingObj> Workshops => Standing(FarmBuildingType.Building).Where(static row => row.OutPut is not null).Select(static row => FarmBuildings.GetBuildingData(row.ID));

    public static bool IsRoomy => Store.GetStoreCurrCount() < 0.7f * Store.GetStoreTotalCount();

    /// <summary>All that stars can buy now and stands or lives on for good.</summary>
    public static IEnumerable<Purchase> Offers() =>
    [
        .. AreaBuildings.GetNextBuildList().Select(static step => new Purchase(step.ID, step.Star, () => AreaBuildings.Buy(step))),
        .. BuildingListsRow.Rows.Select(static row => new FarmBuildingObj(row)).Where(static building => building is { IsUnlock: true, IsBuilt: false })
            .Select(static building => new Purchase(building.Row.ID, building.Row.Price, () => FarmBuildings.Buy(building.Row))),
        .. Pens.Where(static pen => !pen.IsMaxCount).Select(static pen => new Purchase(pen.AnimalId, pen.BuyNewPrice, () => FarmPouls.Instance.BuyAnimal(pen.ID)))
    ];

    private static IEnumerable<BuildingListsRow> Standing(FarmBuildingType type) => BuildingListsRow.Rows.Where(row => row.Type == type && FarmBuildings.CheckIsBuiltByID(row.ID));
}

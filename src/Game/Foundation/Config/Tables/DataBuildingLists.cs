using static Game.CellForm;

namespace Game;

/// <summary>The buildings of the farm.</summary>
public sealed class DataBuildingLists : ConfigTable<DataBuildingLists, BuildingListsKey, BuildingListsType>;

public enum BuildingListsKey
{
    Building_100, Building_101, Building_102, Building_103, Building_200, Building_201, Building_202, Building_203, Building_300,
    Building_301, Building_302, Building_303, Building_304, Building_305, Building_306, Building_307, Building_308, Building_401
}

public enum BuildingListsType
{
    ID, Name, Info,
    [Cell(typeof(FarmBuildingType))] Type,
    /// <summary>Player level that unlocks it; land has none.</summary>
    [Cell(Whole, Optional = true)] Level,
    [Cell(WholeList, Optional = true)] Slots,
    /// <summary>First the price of the building, then of what it can become.</summary>
    [Cell(WholeList)] Price,
    [Cell(typeof(GoodListsKey), Optional = true)] Good,
    [Cell(Whole, Optional = true)] GoodMaxCount,
    [Cell(GoodList, Optional = true)] OutPut,
    [Cell(WholeList, Optional = true)] LvUP
}

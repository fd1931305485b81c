using static Game.CellForm;

namespace Game;

/// <summary>The goods of the farm: crops, animals, and what they and the buildings yield.</summary>
public sealed class DataGoodLists : ConfigTable<DataGoodLists, GoodListsKey, GoodListsType>;

public enum GoodListsKey
{
    Good_1000, Good_1001, Good_1002, Good_1003, Good_1004, Good_1005, Good_1006, Good_1007, Good_1100, Good_1101, Good_1102, Good_1103,
    Good_1200, Good_1201, Good_1202, Good_1203, Good_1300, Good_1301, Good_1302, Good_1303, Good_1304, Good_1305, Good_1306, Good_1307,
    Good_1308, Good_1309, Good_1310, Good_1311, Good_1312, Good_1313, Good_1314, Good_1315, Good_1316, Good_1317, Good_1318, Good_1319,
    Good_1320, Good_1321, Good_1322, Good_1323, Good_1401, Good_1501
}

public enum GoodListsType
{
    ID, Name, Info,
    /// <summary>1: takes room in the warehouse.</summary>
    [Cell(Whole)] isCapacity,
    [Cell(Whole)] Type,
    /// <summary>Player level that unlocks it.</summary>
    [Cell(Whole)] Level,
    /// <summary>Minutes until it is ready.</summary>
    [Cell(Whole)] Time,
    [Cell(Whole)] BuyPrice,
    [Cell(Whole)] SellPrice,
    [Cell(typeof(BuildingListsKey), Optional = true)] Building,
    [Cell(GoodList, Optional = true)] Need
}

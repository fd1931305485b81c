using static Game.CellForm;

namespace Game;

/// <summary>The steps in which the town is built up.</summary>
public sealed class DataAreaBuilding : ConfigTable<DataAreaBuilding, AreaBuildingKey, AreaBuildingType>;

public enum AreaBuildingKey
{
    a_1_1, a_1_2, a_1_3, a_1_4, a_1_5, a_1_6, a_1_7, a_1_8, a_1_9, a_1_10, a_2_1, a_2_2, a_2_3, a_2_4, a_2_5, a_2_6, a_2_7, a_2_8, a_2_9
}

public enum AreaBuildingType
{
    ID,
    /// <summary>Number of the step.</summary>
    [Cell(Whole)] Index,
    /// <summary>Steps that come before: joined by "&amp;" all of them, by "|" any.</summary>
    ShowID,
    [Cell(Whole)] AutoShow,
    [Cell(typeof(AreaGroupType))] Type,
    [Cell(Whole)] Area,
    GoodName,
    [Cell(Whole)] AniStart,
    [Cell(Whole)] AniEnd,
    /// <summary>Price in stars.</summary>
    [Cell(Whole)] Star
}

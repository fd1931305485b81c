namespace Game;

/// <summary>A step of an area's restoration.</summary>
/// <param name="ID">Also the key of its name and the name of its picture.</param>
/// <param name="Index">The number by which players' saves know it.</param>
/// <param name="ShowID">The steps after which it is on offer.</param>
/// <param name="AutoShow">The list of steps opens by itself when this one is the first on it.</param>
/// <param name="AniStart">The first number of the scenery that it brings.</param>
/// <param name="Star">Its price.</param>
public sealed record AreaBuildingRow([TextKey] string ID, int Index, StepsNeeded ShowID, bool AutoShow, AreaGroupType Type, int Area, int AniStart, int AniEnd, int Star)
    : TableRow<AreaBuildingRow>
{
    /// <summary>What the list of steps shows of it.</summary>
    [SpriteName] public string Picture => Type == AreaGroupType.Areas ? ID : "Area_icon_clean";
}

namespace Game;

/// <summary>A building of the farm.</summary>
/// <param name="ID">Also the key of its name and the name of its picture.</param>
/// <param name="Level">The player's level from which on it can be built.</param>
/// <param name="Price">In stars.</param>
/// <param name="OutPut">What it yields; nothing when its text says what it is for.</param>
/// <param name="Gift">Goods that come with it.</param>
public sealed record BuildingListsRow(string ID, FarmBuildingType Type, int Level, int Price, GoodCountObj[]? OutPut = null, GoodCountObj? Gift = null)
    : TableRow<BuildingListsRow>;

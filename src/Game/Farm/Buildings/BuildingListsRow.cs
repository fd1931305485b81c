namespace Game;

/// <summary>A building of the farm.</summary>
/// <param name="ID">Also the key of its name and the name of its picture.</param>
/// <param name="Level">The player's level from which on it can be built.</param>
/// <param name="Price">In stars.</param>
/// <param name="Slots">The player's levels that each open one more place: a field, an order on the board, a place in the queue. For the warehouse, how much each of its levels holds.</param>
/// <param name="Upgrades">The coins that lead from each level of the warehouse to the next.</param>
/// <param name="Good">The animal that lives there.</param>
/// <param name="GoodMaxCount">How many of them have room.</param>
/// <param name="OutPut">What it yields; nothing when its text says what it is for.</param>
/// <param name="LvUP">The minutes of work that lead from each level of the building to the next.</param>
/// <param name="Gift">Goods that come with it.</param>
public sealed record BuildingListsRow(
    [TextKey, SpriteName] string ID, FarmBuildingType Type, int Level, int Price, int[]? Slots = null, int[]? Upgrades = null, [RowOf<GoodListsRow>] string Good = "", int GoodMaxCount = 0,
    GoodCountObj[]? OutPut = null, int[]? LvUP = null, GoodCountObj? Gift = null)
    : TableRow<BuildingListsRow>
{
    // What is made counts towards the next level, so there must be one.
    public int[]? LvUP { get; } = LvUP is null && Type is FarmBuildingType.Building && OutPut is not null ? throw new FormatException($"{ID} has no LvUP") : LvUP;

    public string Good { get; } = Good == "" && Type is FarmBuildingType.Poul ? throw new FormatException($"{ID} has no animal") : Good;

    public int[]? Upgrades { get; } = Upgrades is null || Upgrades.Length + 1 == Slots?.Length ? Upgrades : throw new FormatException($"{ID} needs one price less in Upgrades than it has levels in Slots");
}

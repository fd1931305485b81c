namespace Game;

/// <summary>A good of the farm.</summary>
/// <param name="ID">Also the key of its name and the name of its picture.</param>
/// <param name="IsCapacity">It takes up room in the warehouse.</param>
/// <param name="Level">The player's level from which on it can be had.</param>
/// <param name="Time">The minutes that one takes to grow or be made.</param>
/// <param name="BuyPrice">In stars, for animals.</param>
/// <param name="SellPrice">In coins, as orders pay it.</param>
/// <param name="Building">Where it comes from.</param>
/// <param name="Need">What goes into it.</param>
public sealed record GoodListsRow(
    [TextKey, SpriteName] string ID, bool IsCapacity, GoodType Type, int Level, int Time, int BuyPrice, int SellPrice, [RowOf<BuildingListsRow>] string Building = "", GoodCountObj[]? Need = null)
    : TableRow<GoodListsRow>
{
    private const int Day = 24 * 60;

    // A ticket moves fields and pens on by a day, so they must be done by then.
    public int Time { get; } = Time <= Day || Type is not (GoodType.Crop or GoodType.AnimalProduct) ? Time : throw new FormatException($"{ID} takes longer than a day");

    public GoodCountObj[]? Need { get; } = Need is [_] || Type is not GoodType.AnimalProduct ? Need : throw new FormatException($"{ID} needs one kind of feed");
}

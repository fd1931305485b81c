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
    string ID, bool IsCapacity, GoodType Type, int Level, int Time, int BuyPrice, int SellPrice, string Building = "", GoodCountObj[]? Need = null)
    : TableRow<GoodListsRow>;

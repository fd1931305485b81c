namespace Game;

/// <summary>Someone who visits the town.</summary>
/// <param name="UnlockLv">The player's level from which on they come.</param>
/// <param name="ShowChance">How often they come, measured by the others.</param>
/// <param name="PriceMin">They pay from this many times the price of a good up to PriceMax times.</param>
/// <param name="Speed">In pixels a second.</param>
/// <param name="GoodTypes">The kinds of goods that they like.</param>
/// <param name="GoodsNeed">Goods that they like besides.</param>
/// <param name="Excludes">Goods that they never want.</param>
public sealed record RoleListRow(
    int ID, RoleSex Sex, int UnlockLv, int ShowChance, float PriceMin, float PriceMax, int Speed, GoodType[] GoodTypes, [RowOf<GoodListsRow>] string[]? GoodsNeed = null, [RowOf<GoodListsRow>] string[]? Excludes = null)
    : TableRow<RoleListRow>
{
    /// <summary>The key of the name.</summary>
    [TextKey] public string Name => $"txt_role_{ID}";
}

namespace Game;

/// <summary>What the store sells.</summary>
/// <param name="StoreID">Ends the name by which the store knows the product.</param>
/// <param name="GoodName">For the bill.</param>
/// <param name="Goods">Nothing when the product opens something instead.</param>
public sealed record ProductRow(string ID, string StoreID, decimal Price, string GoodName, RewardObjs? Goods = null) : TableRow<ProductRow>;

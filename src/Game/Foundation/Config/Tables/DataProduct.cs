using static Game.CellForm;

namespace Game;

/// <summary>What the store sells, for which price, and what each product gives.</summary>
public sealed class DataProduct : ConfigTable<DataProduct, PurchaseType, ProductType>;

public enum ProductType
{
    ID,
    /// <summary>Ends the name by which the store knows the product.</summary>
    StoreID,
    [Cell(Number)] Price,
    /// <summary>For the bill.</summary>
    GoodName,
    /// <summary>Empty for products whose owner decides.</summary>
    [Cell(Rewards, Optional = true)] Goods
}

using static Game.CellForm;

namespace Game;

/// <summary>The orders that the farm can get.</summary>
public sealed class DataOrders : ConfigTable<DataOrders, OrdersKey, OrdersType>;

public enum OrdersType
{
    ID, Title,
    [Cell(GoodList)] Need,
    Reward,
    /// <summary>How often it is drawn, against the others.</summary>
    [Cell(Whole)] Feed,
    /// <summary>Lowest player level.</summary>
    [Cell(Whole)] Level,
    /// <summary>Highest player level; 0 for none.</summary>
    [Cell(Whole)] MaxLV
}

namespace Economy;

/// <summary>An order on the board, with the minute at which it came.</summary>
internal sealed record Order(OrdersRow Row, double Since)
{
    public int Coins => Row.Need.Sum(static need => GoodListsRow.Get(need.GoodId).SellPrice * need.Count);
}

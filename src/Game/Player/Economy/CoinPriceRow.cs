namespace Game;

/// <summary>What coins buy.</summary>
/// <param name="Count">How many at once.</param>
public sealed record CoinPriceRow(string ID, int Price, int Count) : TableRow<CoinPriceRow>;

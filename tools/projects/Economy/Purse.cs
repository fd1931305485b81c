namespace Economy;

/// <summary>All that a player can own, or what a deed has changed of it.</summary>
/// <param name="Lives">Minutes of lives without limit.</param>
/// <param name="Speed">Tickets that make things ready at once.</param>
/// <param name="Hatch">Tickets for the hatchery.</param>
/// <param name="Tools">Boosters for the board.</param>
/// <param name="Pieces">Rockets, TNT and light balls to take along.</param>
/// <param name="Free">Minutes in which some of those cost nothing.</param>
internal readonly record struct Purse(int Coins = 0, int Stars = 0, int Lives = 0, int Speed = 0, int Hatch = 0, int Tools = 0, int Pieces = 0, int Free = 0)
{
    /// <summary>So many of a kind nobody hoards.</summary>
    private const int Plenty = 5;

    private static readonly ItemType[] Special = [ItemType.RocketH, ItemType.Tnt, ItemType.Lightball];
    private static readonly BoosterType[] Boosters = [BoosterType.Booster1, BoosterType.Booster2, BoosterType.Booster3, BoosterType.Booster4];

    public static Purse Now => new(
        Wallet.Coin.Value,
        Wallet.Star.Value,
        MinutesOf(Game.Lives.UnlimitedLifeName),
        Farm.Store.CountOf(StoreManager.SpeedTicket),
        Farm.Store.CountOf(StoreManager.HatcheryTicket),
        Boosters.Sum(Stock.GetBoosterCountByType),
        Special.Sum(Stock.GetSpecialItemByType),
        Stock.FreeTimes.Sum(MinutesOf));

    public static Purse operator +(Purse one, Purse other) => new(
        one.Coins + other.Coins, one.Stars + other.Stars, one.Lives + other.Lives, one.Speed + other.Speed,
        one.Hatch + other.Hatch, one.Tools + other.Tools, one.Pieces + other.Pieces, one.Free + other.Free);

    public static Purse operator -(Purse one, Purse other) => new(
        one.Coins - other.Coins, one.Stars - other.Stars, one.Lives - other.Lives, one.Speed - other.Speed,
        one.Hatch - other.Hatch, one.Tools - other.Tools, one.Pieces - other.Pieces, one.Free - other.Free);

    /// <summary>Uses one of those of which there are most, and one more of each of which there are plenty. Answers how many.</summary>
    public static int UseTools() => Use(Boosters, static _ => false, Stock.GetBoosterCountByType, Stock.ChangeBoosterCountByType);

    /// <inheritdoc cref="UseTools"/>
    public static int UsePieces() => Use(Special, static piece => MinutesOf(Stock.FreeTimes[Array.IndexOf(Special, piece)]) > 0, Stock.GetSpecialItemByType, Stock.ChangeSpecialItemByType);

    private static int Use<T>(T[] kinds, Func<T, bool> isFree, Func<T, int> countOf, Action<T, int> change)
    {
        var used = kinds.Count(isFree);
        foreach (var kind in kinds.Where(kind => !isFree(kind)).OrderByDescending(countOf))
            if (countOf(kind) > (used == 0 ? 0 : Plenty))
            {
                change(kind, -1);
                used++;
            }
        return used;
    }

    private static int MinutesOf(string countDown) => (CountDownTimerManager.Instance.GetCountDownTimer(countDown)?.GetLeaveTime() ?? 0) / 60;
}

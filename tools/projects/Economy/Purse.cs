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

    /// <summary>Uses one of those of which there are most. False when there is none.</summary>
    public static bool UseTool()
    {
        var most = Boosters.MaxBy(Stock.GetBoosterCountByType);
        if (Stock.GetBoosterCountByType(most) == 0) return false;
        Stock.ChangeBoosterCountByType(most, -1);
        return true;
    }

    /// <inheritdoc cref="UseTool"/>
    public static bool UsePiece()
    {
        if (Stock.FreeTimes.Any(static name => MinutesOf(name) > 0)) return true;
        var most = Special.MaxBy(Stock.GetSpecialItemByType);
        if (Stock.GetSpecialItemByType(most) == 0) return false;
        Stock.ChangeSpecialItemByType(most, -1);
        return true;
    }

    private static int MinutesOf(string countDown) => (CountDownTimerManager.Instance.GetCountDownTimer(countDown)?.GetLeaveTime() ?? 0) / 60;
}

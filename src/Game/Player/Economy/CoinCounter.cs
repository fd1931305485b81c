namespace Game;

/// <summary>Tells how many coins the player has, where some may come or go.</summary>
public sealed class CoinCounter : Component
{
    public Text TxtCoin = null!;

    /// <summary>Coins the player has already, but that are still on their way here. So many fewer are shown.</summary>
    public int Coming { get; set; }

    protected override void Frame() => TxtCoin.Set(Wallet.Coin.Value - Coming);
}

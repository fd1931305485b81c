namespace Game;

/// <summary>Tells how many coins the player has, where some may come or go.</summary>
public sealed class CoinCounter : Component
{
    public Text TxtCoin = null!;

    protected override void Frame() => TxtCoin.Set(Wallet.Coin.Value);
}

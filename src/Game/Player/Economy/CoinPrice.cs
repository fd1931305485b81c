using SkiaSharp;

namespace Game;

/// <summary>Writes what something costs in coins, in red for as long as the player has too few.</summary>
public sealed class CoinPrice : Component
{
    private int price;

    public void Set(int coins)
    {
        price = coins;
        Get<Text>()!.Set(coins);
        Frame();
    }

    protected override void Frame() => Get<Text>()!.Colour = Wallet.Coin.Value < price ? Lacking.Colour : SKColors.White;
}

using SkiaSharp;

namespace Game;

/// <summary>Writes what something costs in stars, in red for whoever has too few.</summary>
public static class StarPrice
{
    private static readonly SKColor TooDear = new(0xff, 0x5a, 0x48);

    public static void SetStarPrice(this Text text, int stars)
    {
        text.Set(stars);
        text.Colour = Wallet.Star.Value < stars ? TooDear : SKColors.White;
    }
}

using SkiaSharp;

namespace Game;

/// <summary>Writes what something costs in stars, in red for whoever has too few.</summary>
public static class StarPrice
{
    public static void SetStarPrice(this Text text, int stars)
    {
        text.Set(stars);
        text.Colour = Wallet.Star.Value < stars ? Lacking.Colour : SKColors.White;
    }
}

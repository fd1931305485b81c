using SkiaSharp;

namespace Engine;

/// <summary>Takes the colours away, as from things that can't be used now.</summary>
public sealed class GreyEffect : Effect
{
    protected override SKColorFilter MakeFilter()
    {
        // How bright each colour looks, and a little more light so that the grey doesn't turn gloomy.
        var (red, green, blue, light) = (0.3f * Strength, 0.59f * Strength, 0.11f * Strength, 0.05f * Strength);
        var own = 1 - Strength;
        return SKColorFilter.CreateColorMatrix(
        [
            red + own, green, blue, 0, light,
            red, green + own, blue, 0, light,
            red, green, blue + own, 0, light,
            0, 0, 0, 1, 0,
        ]);
    }
}

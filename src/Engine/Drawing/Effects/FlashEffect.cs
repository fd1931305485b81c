using SkiaSharp;

namespace Engine;

/// <summary>Fills the shape with one colour, as much as its strength says. Starts without any.</summary>
public sealed class FlashEffect : Effect
{
    private SKColor colour = SKColors.White;

    public FlashEffect() => Strength = 0;

    public SKColor Colour
    {
        get => colour;
        set
        {
            colour = value;
            Changed();
        }
    }

    protected override SKColorFilter MakeFilter()
    {
        var own = 1 - Strength;
        var full = Strength / 255;
        return SKColorFilter.CreateColorMatrix(
        [
            own, 0, 0, 0, colour.Red * full,
            0, own, 0, 0, colour.Green * full,
            0, 0, own, 0, colour.Blue * full,
            0, 0, 0, 1, 0,
        ]);
    }
}

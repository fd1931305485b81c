using SkiaSharp;

namespace Engine;

/// <summary>A colour that a picture is multiplied with. Its filter is made anew only when the colour changes.</summary>
public struct Tint
{
    /// <summary>Pictures for which a colour has to stay before a copy in that colour is worth its memory.</summary>
    private const int Patience = 10;

    /// <summary>In pixels: larger pictures aren't copied.</summary>
    private const int LargestCopy = 512 * 512;

    private SKColor colour;
    private int stillFor;
    private SKColorFilter? filter;

    public Tint() => colour = SKColors.White;

    public SKColor Colour
    {
        readonly get => colour;
        set
        {
            if (value.WithAlpha(255) != colour.WithAlpha(255))
            {
                stillFor = 0;
                filter?.Dispose();
                filter = value.WithAlpha(255) == SKColors.White ? null : SKColorFilter.CreateBlendMode(value.WithAlpha(255), SKBlendMode.Modulate);
            }
            colour = value;
        }
    }

    public float Alpha
    {
        readonly get => colour.Alpha / 255f;
        set => colour = colour.WithAlpha((byte)Math.Clamp(value * 255 + 0.5f, 0, 255));
    }

    public readonly SKColorFilter? Filter => filter;

    /// <summary>
    /// A copy of the sprite in this colour, or null while the filter has to do. Without a graphics card a filter costs several times
    /// more than the picture itself.
    /// </summary>
    internal Sprite? Dyed(Sprite sprite)
    {
        if (filter is null || !sprite.Border.IsEmpty || sprite.Source.Width * sprite.Source.Height > LargestCopy || ++stillFor <= Patience) return null;
        return sprite.Coloured(colour.WithAlpha(255));
    }
}

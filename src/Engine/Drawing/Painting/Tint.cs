using SkiaSharp;

namespace Engine;

/// <summary>A colour that a picture is multiplied with. Its filter is made anew only when the colour changes.</summary>
public struct Tint
{
    private SKColor colour;
    private SKColorFilter? filter;

    public Tint() => colour = SKColors.White;

    public SKColor Colour
    {
        readonly get => colour;
        set
        {
            if (value.WithAlpha(255) != colour.WithAlpha(255))
            {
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
}

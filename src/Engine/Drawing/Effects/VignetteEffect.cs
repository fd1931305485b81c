/*
 * Draws one small shade image, made at first use and shared by all instances, stretched over the
 * effect's area straight onto the canvas, with the strength as its opacity.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Darkens softly towards the edges, which draws the eye to the middle.</summary>
public sealed class VignetteEffect : Effect
{
    private const int Size = 64;

    /// <summary>A deep violet; black would look dirty on the game's bright colours.</summary>
    private static readonly SKColor Colour = new(0x1c, 0x12, 0x3a);

    private static readonly SKPaint Paint = new();
    private static SKImage? shade;

    protected override bool NeedsLayer => false;

    protected override void DrawOver(Painter painter, SKRect area)
    {
        painter.SetSpace(Matrix3x2.Identity, flip: false);
        Paint.Color = SKColors.White.WithAlpha((byte)(Strength * 255));
        painter.Canvas.DrawImage(shade ??= MakeShade(), area, new SKSamplingOptions(SKFilterMode.Linear), Paint);
    }

    private static SKImage MakeShade()
    {
        using var bitmap = new SKBitmap(AtlasFile.PageInfo(Size, Size));
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var away = new Vector2(x + 0.5f - Size / 2, y + 0.5f - Size / 2).Length() / (Size / 2);
                // Clear up to 0.65 of the half width, then rising smoothly: the middle of an edge,
                // at about 0.98, gets alpha 54 and the corner, at about 1.39, gets 129.
                var dark = Math.Clamp((away - 0.65f) / 0.75f, 0, 1);
                bitmap.SetPixel(x, y, Colour.WithAlpha((byte)(dark * dark * (3 - 2 * dark) * 130)));
            }
        }
        // Comes after the last SetPixel, since the pixels can't be changed from here on.
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }
}

using SkiaSharp;

namespace Engine;

/// <summary>Soft crests of light that come, drift and go on a surface of water.</summary>
public sealed class WaterEffect : Effect
{
    private const int Width = 112;
    private const int Height = 24;

    /// <summary>Crests for each square unit of water.</summary>
    private const float Density = 1.6f;
    private const int MostCrests = 60;

    private static readonly SKPaint Paint = new() { BlendMode = SKBlendMode.SrcATop };
    private static SKImage? crest;

    /// <summary>Seconds from the coming of a crest to its going.</summary>
    public float Seconds { get; set; } = 3.5f;

    /// <summary>Units that a crest drifts in its time.</summary>
    public float Drift { get; set; } = 0.35f;

    protected override void DrawOver(Painter painter, SKRect area)
    {
        crest ??= MakeCrest();
        var count = Math.Clamp((int)(area.Width * area.Height * Density), 3, MostCrests);
        for (var i = 0; i < count; i++)
        {
            var life = Clock.Now / Seconds + Scattered(i, 0);
            var part = (float)(life % 1);
            var turn = (int)life;

            // Each crest keeps to its own row, so that they never crowd, and finds a new place in it each time.
            var x = area.Left + area.Width * Scattered(i, turn + 1) + Drift * (part - 0.5f);
            var y = area.Top + area.Height * (i + Scattered(i, turn + 7)) / count;
            var size = (0.6f + 0.5f * Scattered(i, turn + 13)) / Screen.PixelsPerUnit;
            Paint.Color = SKColors.White.WithAlpha((byte)(Math.Clamp(Strength, 0, 1) * 190 * MathF.Sin(part * MathF.PI)));
            painter.SetSpace(new Matrix3x2(i % 2 == 0 ? size : -size, 0, 0, size, x, y));
            painter.Canvas.DrawImage(crest, -Width / 2, -Height / 2, new SKSamplingOptions(SKFilterMode.Linear), Paint);
        }
    }

    /// <summary>0 to 1, far apart for neighbours and always the same.</summary>
    private static float Scattered(int index, int turn) => (index * 0.618034f + turn * 0.754878f) % 1;

    private static SKImage MakeCrest()
    {
        using var bitmap = new SKBitmap(AtlasFile.PageInfo(Width, Height));
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                var along = (x + 0.5f) / Width;
                var middle = Height * (0.5f - 0.24f * MathF.Sin(along * MathF.Tau));
                var thick = 0.6f + 3.2f * MathF.Sin(along * MathF.PI);
                var light = Math.Clamp(thick - MathF.Abs(y + 0.5f - middle), 0, 1) * MathF.Sin(along * MathF.PI);
                bitmap.SetPixel(x, y, SKColors.White.WithAlpha((byte)(light * 255)));
            }
        }
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }
}

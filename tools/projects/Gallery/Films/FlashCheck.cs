using SkiaSharp;

namespace Gallery;

/// <summary>Finds out whether the picture as a whole brightens suddenly and strongly again and again, which harms some players.</summary>
internal sealed class FlashCheck
{
    /// <summary>Of so many pixels each way, one is looked at.</summary>
    private const int Grid = 8;

    /// <summary>A flash adds this part of all the light that a screen can give, within so many seconds.</summary>
    private const float Strong = 0.1f, Sudden = 0.25f;

    /// <summary>Fewer flashes within so many seconds are an event, such as a curtain that opens.</summary>
    private const int Many = 3, Soon = 10;

    private readonly Queue<(float Time, float Light)> recent = [];
    private readonly List<float> flashes = [];

    /// <summary>What was found, or null.</summary>
    public string? Trouble { get; private set; }

    public void Look(SKBitmap picture, float time)
    {
        while (recent.TryPeek(out var first) && first.Time < time - Sudden) recent.Dequeue();
        var light = LightOf(picture);
        recent.Enqueue((time, light));
        if (light - recent.Min(static look => look.Light) < Strong) return;

        recent.Clear();
        flashes.RemoveAll(flash => flash < time - Soon);
        flashes.Add(time);
        if (flashes.Count >= Many) Trouble ??= $"flashes at {string.Join(", ", flashes.Select(static flash => $"{flash:0.0}"))} s";
    }

    /// <summary>Of the whole picture, 0 to 1.</summary>
    private static float LightOf(SKBitmap picture)
    {
        var pixels = picture.GetPixelSpan();
        var (light, count) = (0.0, 0);
        for (var y = 0; y < picture.Height; y += Grid)
            for (var x = 0; x < picture.Width; x += Grid, count++)
            {
                var (blue, green, red) = (pixels[At(0)], pixels[At(1)], pixels[At(2)]);
                light += 0.2126 * Linear(red) + 0.7152 * Linear(green) + 0.0722 * Linear(blue);

                int At(int colour) => y * picture.RowBytes + x * 4 + colour;
            }
        return (float)(light / count);
    }

    private static double Linear(byte value) => Math.Pow(value / 255.0, 2.2);
}

using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>A colour that changes over a life from 0 to 1, written as "0:ffffff 1:ff8020", or one colour that stays.</summary>
public sealed class ColourCurve
{
    /// <summary>Fine enough for small things that live a second, and few enough to keep a coloured picture for each.</summary>
    private const int Steps = 16;

    private static readonly ConcurrentDictionary<string, ColourCurve> Known = new();

    private readonly SKColor[] colours = new SKColor[Steps];

    private ColourCurve(List<(float Time, SKColor Colour)> keys)
    {
        for (var i = 0; i < Steps; i++) colours[i] = Mix(keys, i / (Steps - 1f));
    }

    /// <summary>Curves of the same text are one, since each effect is there many times.</summary>
    public static ColourCurve Read(string text) => Known.GetOrAdd(text, static text =>
    {
        List<(float, SKColor)> keys = [];
        foreach (var key in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var colon = key.IndexOf(':');
            keys.Add((colon < 0 ? 0 : Values.Number(key.AsSpan(0, colon)), Values.Colour(key[(colon + 1)..]).WithAlpha(255)));
        }
        return keys.Count > 0 ? new ColourCurve(keys) : throw new FormatException("needs a colour");
    });

    public SKColor At(float life) => colours[(int)(Math.Clamp(life, 0, 1) * (Steps - 0.01f))];

    private static SKColor Mix(List<(float Time, SKColor Colour)> keys, float life)
    {
        var next = keys.FindIndex(key => key.Time >= life);
        if (next == 0) return keys[0].Colour;
        if (next < 0) return keys[^1].Colour;
        var ((fromTime, from), (toTime, to)) = (keys[next - 1], keys[next]);
        var part = (life - fromTime) / (toTime - fromTime);
        return new SKColor(Part(from.Red, to.Red), Part(from.Green, to.Green), Part(from.Blue, to.Blue));

        byte Part(byte a, byte b) => (byte)MathF.Round(a + (b - a) * part);
    }
}

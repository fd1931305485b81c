using SkiaSharp;

namespace Game;

/// <summary>Words in a window of the present level: brown on the usual cream as everywhere, white with a rim on all other colours.</summary>
public sealed class LevelHint : Component
{
    private static readonly SKColor Brown = new(0x8f, 0x5a, 0x24);

    /// <summary>How the template has them.</summary>
    private (SKColor Colour, float Outline, float Depth) onColour;

    /// <summary>What is stressed in such words, as tags write it.</summary>
    public static string Stress => LevelTheme.IsUsual ? "#d2410f" : "#ffd23e";

    protected override void Created()
    {
        var text = Get<Text>()!;
        onColour = (text.Colour, text.Outline, text.Depth);
    }

    // The same window tells of one level after another.
    protected override void Shown()
    {
        var text = Get<Text>()!;
        (text.Colour, text.Outline, text.Depth) = LevelTheme.IsUsual ? (Brown, 0, 0) : onColour;
    }
}

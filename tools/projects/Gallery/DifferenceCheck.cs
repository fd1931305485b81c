using SkiaSharp;

namespace Gallery;

/// <summary>Finds out whether OpenGL draws something else than memory does, such as a torn triangle across the board.</summary>
internal sealed class DifferenceCheck
{
    /// <summary>Pixels are others when their colours, all three together, are so far apart. Soft edges never are.</summary>
    private const int Far = 150;

    /// <summary>Part of the picture; rounding makes up a third of it at most.</summary>
    private const float MostOthers = 0.002f;

    /// <summary>What was found, or null.</summary>
    public string? Trouble { get; private set; }

    public void Look(SKBitmap shown, SKBitmap drawn, float time)
    {
        var others = 0;
        for (var y = 0; y < drawn.Height; y++)
        {
            // Red comes first in the one, blue in the other.
            var one = shown.GetPixelSpan()[(y * shown.RowBytes)..];
            var other = drawn.GetPixelSpan()[(y * drawn.RowBytes)..];
            for (var x = 0; x < drawn.Width * 4; x += 4)
                if (Math.Abs(one[x] - other[x + 2]) + Math.Abs(one[x + 1] - other[x + 1]) + Math.Abs(one[x + 2] - other[x]) > Far) others++;
        }
        if (others > MostOthers * drawn.Width * drawn.Height) Trouble ??= $"the window shows something else than memory at {time:0.0} s";
    }
}

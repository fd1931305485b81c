using SkiaSharp;

namespace Gallery;

/// <summary>Finds out whether OpenGL draws something else than memory does, such as a torn triangle across the board.</summary>
internal sealed class DifferenceCheck
{
    /// <summary>Colours are others when red, green and blue, all three together, are so far apart.</summary>
    private const int Far = 150;

    /// <summary>Part of the picture. Drivers without a card bend large pictures that are turned and reach over the edge, such as rays.</summary>
    private const float MostOthers = 0.005f;

    /// <summary>What was found, or null.</summary>
    public string? Trouble { get; private set; }

    public void Look(SKBitmap shown, SKBitmap drawn, float time)
    {
        var others = 0;
        for (var y = 1; y < drawn.Height - 1; y++)
            for (var x = 1; x < drawn.Width - 1; x++)
                if (IsOther(shown, drawn, x, y)) others++;
        if (others > MostOthers * drawn.Width * drawn.Height) Trouble ??= $"the window shows something else than memory at {time:0.0} s";
    }

    // An edge may lie a pixel beside where it lies in the other picture.
    private static bool IsOther(SKBitmap shown, SKBitmap drawn, int x, int y)
    {
        if (Distance(shown, drawn, x, y, x, y) <= Far) return false;
        for (var row = y - 1; row <= y + 1; row++)
            for (var column = x - 1; column <= x + 1; column++)
                if (Distance(shown, drawn, x, y, column, row) <= Far) return false;
        return true;
    }

    private static int Distance(SKBitmap shown, SKBitmap drawn, int x, int y, int otherX, int otherY)
    {
        // Red comes first in the one, blue in the other.
        var one = shown.GetPixelSpan()[(y * shown.RowBytes + x * 4)..];
        var other = drawn.GetPixelSpan()[(otherY * drawn.RowBytes + otherX * 4)..];
        return Math.Abs(one[0] - other[2]) + Math.Abs(one[1] - other[1]) + Math.Abs(one[2] - other[0]);
    }
}

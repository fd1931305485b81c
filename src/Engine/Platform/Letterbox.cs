using SkiaSharp;

namespace Engine;

/// <summary>Where in a window the picture lies, and the size at which it is drawn.</summary>
public readonly record struct Letterbox(SKRectI Area, int Width, int Height)
{
    /// <summary>
    /// The whole height of a 4K desktop. Drawing even wider costs time and shows nothing more: larger pictures are scaled up.
    /// </summary>
    public const int MaxWidth = 1215;

    private const float Widest = 9f / 16;
    private const float Tallest = 9f / 20;

    /// <summary>Fits the picture into a window of the given size in pixels.</summary>
    public static Letterbox Fit(int windowWidth, int windowHeight)
    {
        int width = Math.Clamp((int)MathF.Round(windowHeight * Widest), 1, Math.Max(1, windowWidth));
        int height = Math.Clamp((int)MathF.Round(width / Tallest), 1, Math.Max(1, windowHeight));
        var area = SKRectI.Create((windowWidth - width) / 2, (windowHeight - height) / 2, width, height);
        return width <= MaxWidth
            ? new Letterbox(area, width, height)
            : new Letterbox(area, MaxWidth, (int)MathF.Round((float)height * MaxWidth / width));
    }

    /// <summary>Turns a position in the window into one in the picture; it lies outside the picture when the border was touched.</summary>
    public Vector2 ToPicture(Vector2 window) =>
        new((window.X - Area.Left) * Width / Area.Width, (window.Y - Area.Top) * Height / Area.Height);

    public Vector2 ToWindow(Vector2 picture) =>
        new(picture.X * Area.Width / Width + Area.Left, picture.Y * Area.Height / Height + Area.Top);

    public bool Contains(Vector2 picture) =>
        picture.X >= 0 && picture.Y >= 0 && picture.X < Width && picture.Y < Height;
}

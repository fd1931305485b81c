namespace Engine;

/// <summary>The picture's size in pixels, and the size that layouts are drawn for.</summary>
public static class Screen
{
    public const float DesignWidth = 1080;
    public const float DesignHeight = 1920;

    /// <summary>Design pixels in one unit of the world.</summary>
    public const float PixelsPerUnit = 100;

    static Screen() => Statics.OnReset(static () => Size = new Vector2(DesignWidth, DesignHeight));

    public static Vector2 Size { get; internal set; } = new(DesignWidth, DesignHeight);
}

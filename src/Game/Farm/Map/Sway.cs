namespace Game;

/// <summary>Bends a plant in the wind, which runs over the land in gusts from left to right.</summary>
public sealed class Sway : Component
{
    /// <summary>Units that the wind comes forward in a second.</summary>
    private const float WindSpeed = 2.4f;

    /// <summary>Seconds from one gust to the next.</summary>
    private const float GustEvery = 8;

    private float place;

    /// <summary>Degrees to either side in the middle of a gust.</summary>
    public float Bend { get; set; } = 1.6f;

    /// <summary>Seconds in which the plant swings to and fro.</summary>
    public float Swing { get; set; } = 1.9f;

    protected override void Started() => place = Object.Position.X + Object.Position.Y * 0.4f;

    protected override void Frame()
    {
        var time = (float)Clock.Now - place / WindSpeed;
        // Half of the time the air is still, and a plant at rest is cheaper to draw.
        var gust = MathF.Max(0, MathF.Sin(time * MathF.Tau / GustEvery));
        Object.Turn = gust == 0 ? 0 : Bend * gust * MathF.Sin(time * MathF.Tau / Swing);
    }
}

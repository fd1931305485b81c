namespace Game;

/// <summary>Bends a plant in the wind, which runs over the land from left to right.</summary>
public sealed class Sway : Component
{
    /// <summary>Units that the wind comes forward in a second.</summary>
    private const float WindSpeed = 2.4f;

    private float place;

    /// <summary>Degrees to either side.</summary>
    public float Bend { get; set; } = 1.2f;

    /// <summary>Seconds from one gust to the next.</summary>
    public float Every { get; set; } = 4.5f;

    protected override void Started() => place = Object.Position.X + Object.Position.Y * 0.4f;

    protected override void Frame()
    {
        var gust = (float)Clock.Now - place / WindSpeed;
        Object.Turn = Bend * (MathF.Sin(gust * MathF.Tau / Every) + 0.35f * MathF.Sin(gust * MathF.Tau / Every * 2.7f));
    }
}

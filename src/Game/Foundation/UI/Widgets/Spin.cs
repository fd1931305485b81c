namespace Game;

/// <summary>Turns an object without end, like the sails of a mill.</summary>
public sealed class Spin : Component
{
    /// <summary>Degrees a second, against the clock.</summary>
    public float Speed { get; set; } = 30;

    protected override void Frame() => Object.Turn = (Object.Turn + Speed * Clock.Delta) % 360;
}

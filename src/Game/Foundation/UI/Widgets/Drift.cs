namespace Game;

/// <summary>Lets an object wander to the right and come in again from the left, as clouds do.</summary>
public sealed class Drift : Component
{
    /// <summary>Units a second.</summary>
    public float Speed { get; set; }

    /// <summary>It turns up again this far left of the middle after leaving as far to the right.</summary>
    public float Range { get; set; } = 8;

    protected override void Frame()
    {
        var at = Object.LocalPosition;
        at.X += Speed * Clock.Delta;
        if (at.X > Range) at.X = -Range;
        Object.LocalPosition = at;
    }
}

namespace Game;

/// <summary>Lets a picture open and fade again and again, as fireworks do far away.</summary>
public sealed class Bloom : Component
{
    /// <summary>Seconds from one to the next, and those in which one is seen.</summary>
    private const float Every = 4.5f, Life = 2.6f;

    private SpriteRenderer picture = null!;
    private Vector2 scale;

    protected override void Created() => (picture, scale) = (Get<SpriteRenderer>()!, Object.LocalScale);

    protected override void Frame()
    {
        // Each place has a time of its own.
        var life = (float)((Clock.Now + Object.Position.X * 1.7f + Every * 4) % Every / Life);
        picture.Alpha = life < 1 ? MathF.Sin(MathF.Sqrt(life) * MathF.PI) : 0;
        Object.LocalScale = scale * (0.4f + 0.6f * MathF.Sqrt(MathF.Min(life, 1)));
    }
}

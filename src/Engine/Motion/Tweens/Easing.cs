namespace Engine;

/// <summary>The curves behind <see cref="Ease"/>.</summary>
public static class Easing
{
    public const Ease Default = Ease.OutQuad;

    /// <summary>How far past its end the back curve swings.</summary>
    private const float Overshoot = 1.70158f;

    /// <summary>The part of the way that is done after a part of the time; both run from 0 to 1.</summary>
    public static float At(Ease ease, float time)
    {
        if (time <= 0) return 0;
        if (time >= 1) return 1;
        if (ease == Ease.Linear) return time;

        // The members stand in threes: in, out, in-out.
        var family = ((int)ease - 1) / 3;
        return (((int)ease - 1) % 3) switch
        {
            0 => In(family, time),
            1 => 1 - In(family, 1 - time),
            _ => time < 0.5f ? In(family, time * 2) / 2 : 1 - In(family, 2 - time * 2) / 2,
        };
    }

    private static float In(int family, float t) => family switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => MathF.Pow(2, 10 * (t - 1)) - 0.001f * (1 - t),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => t * t * ((Overshoot + 1) * t - Overshoot),
        8 => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f),
        _ => 1 - Bounce(1 - t),
    };

    // Four hops, each half as long as the one before.
    private static float Bounce(float t)
    {
        const float Steepness = 7.5625f;
        const float Hop = 1 / 2.75f;
        if (t < Hop) return Steepness * t * t;
        if (t < 2 * Hop) return Steepness * (t -= 1.5f * Hop) * t + 0.75f;
        if (t < 2.5f * Hop) return Steepness * (t -= 2.25f * Hop) * t + 0.9375f;
        return Steepness * (t -= 2.625f * Hop) * t + 0.984375f;
    }
}

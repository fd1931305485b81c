namespace Game;

/// <summary>Rattles an object, such as that of a camera, with all that belongs to it. To sway only the picture, a camera has its own shake.</summary>
public static class CameraTool
{
    private const float Interval = 0.01f;

    /// <summary>How much less far it jumps at its end.</summary>
    private const float Decay = 0.2f;

    /// <param name="intensity">How far it jumps at first. A stronger shake lasts longer, too.</param>
    public static void Shake(SceneObject shaken, float intensity, float time)
    {
        var jumps = (int)MathF.Round(intensity * time / Interval);
        if (jumps <= 0) return;
        var (reach, loss, offset) = (intensity, Interval / intensity / time * Decay, Vector2.Zero);
        Timer.CallBackOfIntervalTimer(Interval, jumps + 1, _ =>
        {
            if (shaken.IsDestroyed) return;
            var next = jumps-- > 0 ? InsideCircle() * reach : Vector2.Zero;
            // Each shake takes back only its own part, so that two at a time leave nothing behind.
            shaken.Position += next - offset;
            (offset, reach) = (next, Math.Max(0, reach - loss));
        });
    }

    private static Vector2 InsideCircle()
    {
        var (sin, cos) = MathF.SinCos(Dice.Range(0, MathF.Tau));
        return new Vector2(cos, sin) * MathF.Sqrt(Dice.Range(0f, 1f));
    }
}

namespace Engine;

/// <summary>Game time. It moves only with the game's steps, so a run without a window is exact and repeatable.</summary>
public static class Clock
{
    /// <summary>Real seconds of one step.</summary>
    public const float Interval = 1 / 60f;

    /// <summary>Waits that end this close after a step end with it: sixty steps of 1/60 make one second.</summary>
    internal const double Tolerance = 1e-4;

    static Clock() => Statics.OnReset(static () =>
    {
        Now = RealNow = 0;
        Scale = 1;
        FrameCount = 0;
    });

    /// <summary>1 is normal speed, 0 stands still. Waits, tweens and animations follow it.</summary>
    public static float Scale { get; set; } = 1;

    public static float Delta => Interval * Scale;

    /// <summary>Scaled seconds since the start.</summary>
    public static double Now { get; private set; }

    /// <summary>Seconds since the start, whatever the scale.</summary>
    public static double RealNow { get; private set; }

    public static long FrameCount { get; private set; }

    internal static void Advance()
    {
        FrameCount++;
        Now += (double)Scale / 60;
        RealNow += 1.0 / 60;
    }
}

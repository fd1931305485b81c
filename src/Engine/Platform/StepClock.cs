namespace Engine;

/// <summary>Tells how many steps of 1/60 second are due, whatever pace the display keeps.</summary>
public sealed class StepClock
{
    public const int StepsPerSecond = 60;

    /// <summary>After a stall the game goes on from where it was, rather than rushing to catch up.</summary>
    internal const int MostAtOnce = 4;

    /// <summary>
    /// Pictures that come within this much of a step from one another's rhythm get one step each,
    /// so that an uneven display shows none twice.
    /// </summary>
    private const double Slack = 0.25;

    /// <summary>
    /// Draws the steps to the rhythm of a display that is nearly as fast:
    /// at 59.9 or 60.1 pictures a second each shows exactly one step.
    /// </summary>
    private const double Pull = 0.02;

    private double owed = 1;

    /// <summary>Seconds until the next step is due.</summary>
    public double Wait => (1 - owed) / StepsPerSecond;

    /// <summary>Takes the steps that are due, <paramref name="elapsed"/> seconds after the last call.</summary>
    public int Take(double elapsed)
    {
        double turn = elapsed * StepsPerSecond;
        bool isInRhythm = Math.Abs(turn - 1) <= Slack;
        owed = Math.Min(owed + turn, MostAtOnce);
        int steps = isInRhythm && owed >= 1 - Slack ? Math.Max((int)owed, 1) : (int)owed;
        owed -= steps;
        if (isInRhythm && Math.Abs(owed) <= Slack)
            owed -= owed * Pull;
        return steps;
    }
}

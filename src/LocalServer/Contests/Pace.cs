namespace LocalServer;

/// <summary>How much somebody plays: won levels, of which those of long ago weigh less and less.</summary>
internal sealed class Pace
{
    /// <summary>Levels that most people win in a day, and that are taken for somebody who isn't known yet.</summary>
    public const double Usual = 12.5;

    /// <summary>Whoever comes back after a long time wins that much at least.</summary>
    private const double Least = 1.5;

    /// <summary>Days after which little more than a third of a level still counts.</summary>
    private const double Memory = 4;

    public double Wins { get; set; } = Usual * Memory;

    /// <summary>When they were counted; the clock may have been set back since.</summary>
    public DateTimeOffset? Counted { get; set; }

    public double PerDay(DateTimeOffset now) => Math.Max(Least, WinsAt(now) / Memory);

    /// <param name="wins">Since the last time, spread over all that time.</param>
    public void Count(int wins, DateTimeOffset now)
    {
        var age = AgeAt(now);
        (Wins, Counted) = (WinsAt(now) + wins * (age > 0 ? (1 - Math.Exp(-age)) / age : 1), now);
    }

    private double WinsAt(DateTimeOffset now) => Wins * Math.Exp(-AgeAt(now));

    private double AgeAt(DateTimeOffset now) => Math.Max(0, (now - (Counted ?? now)).TotalDays) / Memory;
}

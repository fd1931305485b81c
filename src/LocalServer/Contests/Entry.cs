namespace LocalServer;

/// <summary>
/// A player's part in a contest. It stays until the next one begins, so that a claim whose answer got lost can be repeated. Its times are
/// those of its own clock, which never goes back.
/// </summary>
internal sealed class Entry
{
    /// <summary>A computer's clock that is further behind than any contest lasts is not waited for.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromDays(7);

    public required string Player { get; init; }

    /// <summary>How many contests of this kind the player has joined with this one.</summary>
    public required int Number { get; init; }

    public required DateTimeOffset Start { get; set; }
    public required DateTimeOffset End { get; init; }
    public string[] Rivals { get; set; } = [];

    /// <summary>The player's own team and who else was in it at the start, where teams play against each other.</summary>
    public string? Team { get; set; }
    public string[] Mates { get; set; } = [];

    /// <summary>Of contests that get harder for winners.</summary>
    public int Stage { get; init; } = 1;

    /// <summary>How many levels the player was used to win in a day when it began.</summary>
    public double Pace { get; init; } = LocalServer.Pace.Usual;

    public int Cups { get; set; }

    /// <summary>When the player's cups became what they are.</summary>
    public DateTimeOffset Counted { get; set; }

    /// <summary>What the game has called the cups that were counted last: it sends them again when it hears no answer.</summary>
    public string[] LastCups { get; set; } = [];

    public bool IsClaimed { get; set; }

    /// <summary>The latest time that was seen.</summary>
    public DateTimeOffset Seen { get; set; }

    /// <summary>By how much the computer's clock is ahead of this one, while it is too far behind to be waited for; otherwise zero.</summary>
    public TimeSpan Ahead { get; set; }

    /// <summary>When it ends by the computer's clock. What is over stays over.</summary>
    public DateTimeOffset GetEnd(DateTimeOffset now) => End + (Seen < End ? Ahead : now - Seen);

    /// <summary>
    /// Takes note of the time. Where the computer's clock was set back, the contest stands still until it has caught up or is right again: nobody
    /// loses cups or time. Only a year that may have been set by mistake is not waited for: the contest goes on from where it was.
    /// </summary>
    public void LookAtClock(DateTimeOffset now)
    {
        if (Seen - now <= LongestWait) Ahead = TimeSpan.Zero;
        else if (now - Ahead < Seen) Ahead = now - Seen;
        if (now - Ahead > Seen) Seen = now - Ahead;
    }
}

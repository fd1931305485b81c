namespace LocalServer;

/// <summary>
/// A player's part in a contest. It stays until the next one begins, so that a claim whose answer got lost can be repeated. Its times are
/// those of its own clock, which never goes back.
/// </summary>
internal sealed class Entry
{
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

    public bool IsClaimed { get; set; }

    /// <summary>The latest time that was seen, and by how much the computer's clock is ahead of this one.</summary>
    public DateTimeOffset Seen { get; set; }

    public TimeSpan Ahead { get; set; }

    /// <summary>
    /// Takes note of the time. Where the computer's clock was set back, the contest goes on from where it was: nobody loses cups, what was
    /// over stays over, and a year that was set by mistake is not waited for.
    /// </summary>
    public void LookAtClock(DateTimeOffset now)
    {
        if (now - Ahead < Seen) Ahead = now - Seen;
        Seen = now - Ahead;
    }
}

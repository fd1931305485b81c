namespace LocalServer;

/// <summary>What a player has to do with teams.</summary>
internal sealed class Membership
{
    /// <summary>The team that the player is in, or null.</summary>
    public string? Team { get; set; }

    public DateTimeOffset Joined { get; set; }

    /// <summary>When the player last asked for lives.</summary>
    public DateTimeOffset Asked { get; set; }

    /// <summary>Lives given to mates in the week that began then.</summary>
    public int Helps { get; set; }

    public DateTimeOffset Week { get; set; }

    public int HelpsAt(DateTimeOffset now) => Week == LocalServer.Week.Begin(now) ? Helps : 0;

    public void CountHelp(DateTimeOffset now) => (Helps, Week) = (HelpsAt(now) + 1, LocalServer.Week.Begin(now));
}

namespace LocalServer;

/// <summary>A team that a player founded. Invented people find it by and by, while it is open.</summary>
internal sealed class PlayersTeam
{
    public required string Name { get; init; }
    public required string Logo { get; set; }
    public required string Region { get; init; }
    public required string Description { get; set; }
    public required int RequiredLevel { get; set; }
    public required bool IsOpen { get; set; }

    /// <summary>Who may change the team and send people away.</summary>
    public required string Leader { get; set; }

    /// <summary>Those who exist only here.</summary>
    public List<string> Newcomers { get; init; } = [];

    /// <summary>When somebody looks in next.</summary>
    public DateTimeOffset NextVisit { get; set; }

    /// <summary>How many have looked in so far.</summary>
    public int Visits { get; set; }
}

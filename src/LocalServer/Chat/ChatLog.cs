namespace LocalServer;

/// <summary>What is kept of a team's chat.</summary>
internal sealed class ChatLog
{
    /// <summary>Oldest first.</summary>
    public List<ChatMessage> Messages { get; init; } = [];

    /// <summary>Until then the team has lived on.</summary>
    public DateTimeOffset Seen { get; set; }

    /// <summary>What somebody is about to say.</summary>
    public List<PlannedLine> Planned { get; init; } = [];

    /// <summary>When each line was said last, so that nobody repeats it on the same day.</summary>
    public Dictionary<string, DateTimeOffset> Said { get; init; } = [];
}

namespace LocalServer;

/// <summary>A message of a team's chat, with the members that it has on the wire.</summary>
internal sealed record ChatMessage
{
    /// <summary>So many lives are given to somebody who asks.</summary>
    public const int Lives = 5;

    public string MessageID { get; init; } = "";
    public string TeamID { get; init; } = "";
    public ChatType MessageType { get; init; }

    /// <summary>A text, who was sent away, or those who gave a life, with "#" between them.</summary>
    public string MessageData { get; init; } = "";

    /// <summary>In milliseconds since 1970.</summary>
    public long Timestamp { get; init; }

    public string UserID { get; init; } = "";

    /// <summary>Who gave a life.</summary>
    public string? ActionUserID { get; init; }

    public string UserName { get; init; } = "";
    public string DisplayHead { get; init; } = "";
    public string HeadFrame { get; init; } = "";
    public long FarmPassEndTime { get; init; }
    public int MaxHelpCount { get; init; }

    public string[] Helpers() => MessageData.Split('#', StringSplitOptions.RemoveEmptyEntries);
}

namespace LocalServer;

/// <summary>Something that a mate will say in a moment.</summary>
/// <param name="Occasion">Where Chat.json has lines for it.</param>
/// <param name="To">Who is spoken to.</param>
/// <param name="By">Who speaks; null for anybody.</param>
internal sealed record PlannedLine(DateTimeOffset Time, string Occasion, string To, string? By = null);

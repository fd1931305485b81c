namespace LocalServer;

/// <summary>Somebody's place in a contest.</summary>
/// <param name="Since">When the cups became so many.</param>
internal sealed record Standing(string Name, long Cups, DateTimeOffset Since);

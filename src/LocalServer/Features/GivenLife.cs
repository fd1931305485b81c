namespace LocalServer;

/// <summary>A life that a team mate gave.</summary>
internal sealed record GivenLife(string Key, string Giver);

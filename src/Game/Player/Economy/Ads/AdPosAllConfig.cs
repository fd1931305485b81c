namespace Game;

/// <summary>The server's rules for advertisements. Its lists give each group of players a value of their own: "ALL,1;B,1.5".</summary>
/// <param name="moveConfig">By how much levels have more moves.</param>
public sealed record AdPosAllConfig(string? moveConfig, AdPosCellConfig[]? posList);

namespace Game;

/// <summary>What a level is like, before it is played.</summary>
/// <param name="HardType">0 usual, 1 hard, 2 very hard.</param>
/// <param name="Monster">The one that waits in a fight.</param>
public readonly record struct LevelOutlook(int HardType, string? Monster);

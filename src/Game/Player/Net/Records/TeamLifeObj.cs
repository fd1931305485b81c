namespace Game;

/// <summary>A life that a team mate sent.</summary>
public sealed record TeamLifeObj(string key, string userName);

namespace Game;

/// <summary>A code of the level files with its number: a goal and its count, a colour and its weight, a piece and its cap.</summary>
public readonly record struct LevelObject(string Key, int Value);

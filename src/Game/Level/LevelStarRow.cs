namespace Game;

/// <summary>The stars that a kind of level pays.</summary>
public sealed record LevelStarRow(string ID, int Stars) : TableRow<LevelStarRow>;

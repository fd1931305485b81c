namespace Game;

/// <summary>The stars that a kind of level pays.</summary>
/// <param name="Chest">Which of the chests they come in.</param>
public sealed record LevelStarRow(string ID, int Stars, int Chest) : TableRow<LevelStarRow>;

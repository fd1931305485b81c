namespace Game;

/// <summary>A tool for the board.</summary>
/// <param name="Name">The word in the names of its texts and pictures.</param>
/// <param name="Level">The level that unlocks it.</param>
/// <param name="Gift">How many come with that level.</param>
public sealed record BoosterRow(BoosterType ID, string Name, int Level, int Gift) : TableRow<BoosterRow>;

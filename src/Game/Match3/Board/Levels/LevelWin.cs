namespace Game;

/// <summary>A won level, as timed events hear of it.</summary>
/// <param name="Points">What the level is worth in contests and passes: 1, 3 or 5, by its difficulty.</param>
/// <param name="IsMapEvent">The level was begun by somebody in the town and is no step of the ladder.</param>
public sealed record LevelWin(int Points, bool IsMapEvent);

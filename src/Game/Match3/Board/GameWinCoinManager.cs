namespace Game;

/// <summary>Counts the coins that a won level pays.</summary>
public sealed class GameWinCoinManager : LevelComponent<GameWinCoinManager>;

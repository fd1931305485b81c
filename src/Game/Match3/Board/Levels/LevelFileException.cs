namespace Game;

/// <summary>What makes a level file unfit to be played.</summary>
public sealed class LevelFileException(string text, Exception? cause = null) : Exception(text, cause);

namespace Game;

/// <summary>How far a level is.</summary>
public enum GameState
{
    Playing,

    /// <summary>Won or lost, as soon as the board has come to rest.</summary>
    CheckState,
    Win,
    Fail,
    Quit,
    Over
}

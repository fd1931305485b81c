namespace Game;

/// <summary>
/// A timed event. All that belongs to it lies in a folder of its own: rules, saved values, windows, home button. To the rest of the game
/// it is one line in <see cref="ActivitiesManager"/>.
/// </summary>
public interface ITimedEvent
{
    /// <summary>The player's record has arrived, or the game has found that it plays alone. Happens again after a lost connection.</summary>
    void Begin() { }

    /// <summary>The server's record replaces the player's own: what is kept of the event no longer holds. <see cref="Begin"/> follows.</summary>
    void Clear() { }

    /// <summary>Heard once for each won level, however it ended.</summary>
    void Won(LevelWin win) { }

    /// <summary>A level was failed, or left in its middle.</summary>
    void Lost() { }
}

namespace Game;

/// <summary>
/// A timed event. All that belongs to it lies in a folder of its own: rules, saved values, windows, home button. To the rest of the game
/// it is one line in <see cref="ActivitiesManager"/>, which also looks after its saved values that travel.
/// </summary>
public interface ITimedEvent
{
    /// <summary>Where all events keep what they save.</summary>
    const string Record = "ActivitieData";

    /// <summary>The template of its button at a side of the home page, an <see cref="EventButton"/>; null for none.</summary>
    string? Button => null;

    /// <summary>What the start window of a level shows of it, a <see cref="GameStartRaceList"/>; null for nothing.</summary>
    string? StartList => null;

    /// <summary>What the home screen opens by itself as soon as nothing else is there: the highest rank first.</summary>
    /// <remarks>Each answers whether it had something to show. It is asked again and again, so it has to remember what it has shown.</remarks>
    IEnumerable<(int Rank, Func<bool> Show)> PopUps => [];

    /// <summary>After a won level the player may go on to the next one while coins and points still fly: nothing of the event is about to open.</summary>
    bool CheckIsCanSkip() => true;

    /// <summary>The player's record has arrived, or the game has found that it plays alone. Happens again after a lost connection.</summary>
    void Begin() { }

    /// <summary>The server's record has replaced the player's own: what is kept of the event no longer holds. <see cref="Begin"/> follows.</summary>
    void Clear() { }

    /// <summary>
    /// Heard once for each won level, however it ended, while that level is still the player's next one. Points that the home screen is to show go
    /// into <see cref="WinCounts"/>.
    /// </summary>
    void Won(LevelWin win) { }

    /// <summary>A level was failed, or left in its middle.</summary>
    void Lost() { }

    /// <summary>The player has paid for a product, maybe in a game that was closed before the store had answered. Its goods are given already.</summary>
    void Bought(ProductRow product) { }
}

namespace Game;

/// <summary>What happens to the whole game, and where features register what they do then.</summary>
public static class Moments
{
    /// <summary>Everything is created that lives as long as the game.</summary>
    public static Moment GameBegins { get; } = new();

    /// <summary>The player has started the game, or has come back to it from another program.</summary>
    public static Moment PlayerComes { get; } = new();

    /// <summary>The player's record here and the server's have become one.</summary>
    public static Moment RecordJoined { get; } = new();

    /// <summary>A new day has begun for the player. A run of the game sees that once.</summary>
    public static Moment DayBegins { get; } = new();

    /// <summary>The back key was pressed; on a desktop that is Escape.</summary>
    public static Chain BackKey { get; } = new();
}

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

    /// <summary>The server's record has replaced the player's own: what anybody made of that no longer holds.</summary>
    public static Moment RecordReplaced { get; } = new();

    /// <summary>A record of this name was lost and has come back as the server last heard of it, which may be before what the player did last.</summary>
    public static Moment<string> RecordRestored { get; } = new();

    /// <summary>It is settled what the player has: the two records have become one, or the server can't be reached. Happens again after a lost connection.</summary>
    public static Moment ProgressKnown { get; } = new();

    /// <summary>A new day has begun for the player, while the game was closed or before their eyes. Happens on the home screen only.</summary>
    public static Moment DayBegins { get; } = new();

    /// <summary>The back key was pressed; on a desktop that is Escape.</summary>
    public static Chain BackKey { get; } = new();
}

namespace Game;

/// <summary>What the player has to decide, or to be told, while a level is played. The windows for it register here.</summary>
public static class LevelMoments
{
    /// <summary>The last special piece has gone off after a win.</summary>
    public static Moment Won { get; } = new();

    public static Moment OutOfMoves { get; } = new();

    /// <summary>No mixing gives the board a move any more.</summary>
    public static Moment Stuck { get; } = new();

    /// <summary>The player asks for the way out.</summary>
    public static Moment WantsOut { get; } = new();

    /// <summary>The player reaches for a tool and has none left.</summary>
    public static Chain<BoosterType> LacksBooster { get; } = new();
}

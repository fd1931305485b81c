namespace Soak;

/// <summary>How a game is played.</summary>
internal enum Way
{
    /// <summary>By a simple player with the moves that the level gives, up to the last window.</summary>
    ToTheEnd,

    /// <summary>With twice the moves, until the goals are reached: that tells for any number of moves whether it would have done.</summary>
    Simple,

    /// <summary>The same by a player who knows what each piece answers to.</summary>
    Keen,

    /// <summary>The same by one who looks at every other move only.</summary>
    Careless
}

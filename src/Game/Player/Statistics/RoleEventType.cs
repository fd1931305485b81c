namespace Game;

/// <summary>
/// When somebody says something. <see cref="Normal"/> talks begin by themselves at a certain moment; with the others the speaker waits until
/// the player has time.
/// </summary>
public enum RoleEventType
{
    Normal,

    /// <summary>They meet the player for the first time.</summary>
    New,

    /// <summary>The player was away for days.</summary>
    Return,

    /// <summary>The player has just lost a level.</summary>
    GameFail,

    /// <summary>Something was built beside them. Whoever is nearest says it.</summary>
    Build,

    /// <summary>Just so.</summary>
    Talk,

    /// <summary>No words: the answer that leads here begins a level. Next is what the speaker says when it is won.</summary>
    Game = 100,

    // Other games that a talk may lead to some day.
    Fishing, Jigsaw, FindGood
}

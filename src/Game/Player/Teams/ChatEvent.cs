namespace Game;

/// <summary>What happens in the team's chat, told through <see cref="GlobalEvent"/>.</summary>
public enum ChatEvent
{
    /// <summary>All messages may be others now.</summary>
    Renewed,

    /// <summary>One has come at the end.</summary>
    Added,

    /// <summary>The one with this number is not as it was.</summary>
    Changed,

    /// <summary>The one with this number is gone.</summary>
    Removed,

    /// <summary>The player has given a life to who wrote this message, and got coins for it.</summary>
    Helped,

    /// <summary>The player was sent away.</summary>
    KickedOut
}

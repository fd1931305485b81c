namespace Game;

/// <summary>How a call to the game server ended.</summary>
public enum FunctionCode
{
    Complete = 0,

    /// <summary>The server refused, or there was no answer that can be read.</summary>
    Failure = 1001,

    /// <summary>The server does not know the player, or takes somebody else for them.</summary>
    AuthFailure = 2001,
}

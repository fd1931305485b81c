namespace Game;

/// <summary>What a contest is to the player now.</summary>
public enum ActivitieState
{
    /// <summary>Not at this time, or not for this player yet.</summary>
    Close,

    /// <summary>The player can join.</summary>
    Open,

    /// <summary>The player takes part.</summary>
    Continue,

    /// <summary>It is over and waits to be claimed, as long as that takes.</summary>
    Finished,
}

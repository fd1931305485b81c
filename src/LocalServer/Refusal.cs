namespace LocalServer;

/// <summary>Why a call is refused. The numbers go over the wire.</summary>
internal enum Refusal
{
    UnknownFunction = 1,
    WrongMember,
    UnknownPlayer,

    /// <summary>The record is behind the one that is kept.</summary>
    OlderRecord,

    /// <summary>What the player wants to take is not there, or no longer.</summary>
    NothingToTake,

    /// <summary>There is no such contest now, or the player isn't in it.</summary>
    NotRunning,

    // Teams
    UnknownTeam,
    InATeam,
    NoTeam,
    NotTheLeader,
    TeamClosed,
    TeamFull,
    TeamTooSmall,
    LevelTooLow,
    NameTaken,

    // What players write
    TooLong,
    BlockedWord,
    TooSoon,
}

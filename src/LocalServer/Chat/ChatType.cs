namespace LocalServer;

/// <summary>What a message in a team's chat is. The numbers go over the wire.</summary>
internal enum ChatType
{
    /// <summary>Somebody opened the chat. Nobody hears of it.</summary>
    OnLine = 1,

    Text = 100,

    /// <summary>Asks for lives.</summary>
    Help = 101,

    JoinedTeam = 102,
    LeaveTeam = 103,
    KickOutTeam = 104,

    /// <summary>Somebody gave a life to whoever asked.</summary>
    HelpOther = 1000,
}

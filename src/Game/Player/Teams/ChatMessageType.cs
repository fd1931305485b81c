namespace Game;

/// <summary>What a message in a team's chat is. The numbers go over the wire.</summary>
public enum ChatMessageType
{
    OffLine = 0,

    /// <summary>The player hears the chat from now on.</summary>
    OnLine = 1,

    TextMessage = 100,

    /// <summary>Somebody asks for lives.</summary>
    HelpMessage = 101,

    JoinedTeam = 102,
    LeaveTeam = 103,

    /// <summary>The leader sent somebody away.</summary>
    KickOutTeam = 104,

    /// <summary>Somebody gave a life to whoever asked.</summary>
    HelpOther = 1000
}

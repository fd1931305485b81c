using System.Text.Json.Serialization;

namespace Game;

/// <summary>A message in a team's chat.</summary>
public sealed class MessageInfo
{
    private const int UsualHelpCount = 5;

    public string? MessageID { get; set; }
    public string? TeamID { get; set; }
    public ChatMessageType MessageType { get; set; }

    /// <summary>A text, the ids of those who gave a life with "#" between them, or the id of who was sent away.</summary>
    public string? MessageData { get; set; }

    /// <summary>In milliseconds since 1970.</summary>
    public long Timestamp { get; set; }

    public string? UserID { get; set; }

    /// <summary>Who gave a life.</summary>
    public string? ActionUserID { get; set; }

    public string? UserName { get; set; }
    public string? DisplayHead { get; set; }
    public string? HeadFrame { get; set; }

    /// <summary>In seconds since 1970.</summary>
    public int FarmPassEndTime { get; set; }

    /// <summary>So many lives are given to somebody who asks; 0 stands for the usual number.</summary>
    public int MaxHelpCount { get; set; }

    [JsonIgnore] public int HelpsWanted => MaxHelpCount > 0 ? MaxHelpCount : UsualHelpCount;

    /// <summary>Those who gave a life.</summary>
    [JsonIgnore] public string[] Helpers => MessageData?.Split('#', StringSplitOptions.RemoveEmptyEntries) ?? [];

    [JsonIgnore] public bool IsOwn => UserID == LoginService.UserID.Value;
}

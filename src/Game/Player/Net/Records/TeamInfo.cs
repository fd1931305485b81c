using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Game;

/// <summary>A team as the server describes it.</summary>
public sealed class TeamInfo
{
    /// <summary>Name of the crests' pictures, without their number.</summary>
    public const string LogoName = "Common_icon_team_";

    /// <summary>What <see cref="Type"/> is for a team that anybody may join, and for all others.</summary>
    public const string Open = "Open", Closed = "Close";

    public string Logo { get; set; } = "";
    public string Name { get; set; } = "";
    public string TeamID { get; set; } = "";
    public string Desc { get; set; } = "";
    public string Region { get; set; } = "";

    /// <summary>How many players are in it.</summary>
    public int Capacity { get; set; }

    public int Score { get; set; }
    public int RequiredLevel { get; set; }

    /// <summary>"Open" when anybody may join.</summary>
    public string Type { get; set; } = "";

    public string CreateUserId { get; set; } = "";

    /// <summary>Lives that the members gave each other this week.</summary>
    public int HelpCount { get; set; }

    // Only the server knows what these mean.
    public JsonNode? Timestamp { get; set; }
    public JsonNode? HelpTime { get; set; }

    [JsonIgnore] public bool IsOpen => Type == Open;

    /// <summary>The picture of a crest. The first one stands for all that are unknown, and for the "LogoImg" of old teams.</summary>
    public static Sprite? GetLogo(string logo) => (logo.StartsWith(LogoName, StringComparison.Ordinal) ? Sprites.Find(logo) : null) ?? Sprites.Find(LogoName + "1");
}

using System.Text.Json.Serialization;

namespace Game;

/// <summary>A player in a ranking. What the server left out is 0 or empty.</summary>
public sealed class UserInfo
{
    public string UID { get; set; } = "";
    public string Name { get; set; } = "";
    public string DisplayHead { get; set; } = "";
    public string HeadFrame { get; set; } = "";
    public string Region { get; set; } = "";
    public int Level { get; set; }
    [JsonPropertyName("Stagelevel")] public int StageLevel { get; set; }

    /// <summary>In seconds since 1970.</summary>
    public int FarmPassEndTime { get; set; }

    public string TeamLogo { get; set; } = "";
    public string TeamID { get; set; } = "";
    public string TeamName { get; set; } = "";
}

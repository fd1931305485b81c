using System.Text.Json.Serialization;

namespace Game;

/// <summary>A member of a team.</summary>
public sealed class TeamUserBaseInfo
{
    public string ID { get; set; } = "";
    public string Name { get; set; } = "";
    public int Level { get; set; }

    /// <summary>How far they are beyond the last level.</summary>
    [JsonPropertyName("Stagelevel")] public int StageLevel { get; set; }

    /// <summary>Lives given to others this week.</summary>
    public int Help { get; set; }

    public string DisplayHead { get; set; } = "";
    public string HeadFrame { get; set; } = "";

    /// <summary>In seconds since 1970.</summary>
    public int FarmPassEndTime { get; set; }
}

namespace Game;

/// <summary>A team as the server describes it.</summary>
public sealed class TeamInfo
{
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
    public int HelpCount { get; set; }
}

using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game;

/// <summary>A player as others see them. What the server left out is 0 or empty.</summary>
public sealed class UserInfo
{
    public string UID { get; set; } = "";

    /// <summary>The player's id in a social network, where the server was asked for friends from there.</summary>
    public string FBID { get; set; } = "";

    public string Name { get; set; } = "";
    public string DisplayHead { get; set; } = "";
    public string HeadFrame { get; set; } = "";
    public string Region { get; set; } = "";
    public int Level { get; set; }
    [JsonPropertyName("Stagelevel")] public int StageLevel { get; set; }

    /// <summary>In seconds since 1970.</summary>
    public int FarmPassEndTime { get; set; }

    /// <summary>In seconds since 1970.</summary>
    public int FarmVIPEndTime { get; set; }

    /// <summary>The level of the warehouse.</summary>
    public int StoreLevel { get; set; }

    public string TeamLogo { get; set; } = "";
    public string TeamID { get; set; } = "";
    public string TeamName { get; set; } = "";

    // What the player has done so far
    public int TotalLevelWin { get; set; }
    public int FirstTryWins { get; set; }
    public int LongestWinStreaks { get; set; }
    public int HelpsCount { get; set; }
    public int WheatCupTop3 { get; set; }
    public int PetSearchWinTimes { get; set; }
    public int OrdersCompleted { get; set; }
    public int GuestCompleted { get; set; }

    /// <summary>The one who plays here, as others see them.</summary>
    public static UserInfo Own()
    {
        var user = SavedValues.WriteRecord().Deserialize(WireJson.Default.UserInfo)!;
        (user.UID, user.Level) = (LoginService.UserID.Value, Progress.SelectLevel.Value);
        if (TeamService.Instance.GetSelfTeamInfo() is { } team) (user.TeamID, user.TeamName, user.TeamLogo) = (team.TeamID, team.Name, team.Logo);
        return user;
    }
}

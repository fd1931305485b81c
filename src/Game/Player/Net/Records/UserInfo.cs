using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>A player's record as the server has it: the player's own, or a row of a ranking. What the server left out is 0 or empty.</summary>
public sealed class UserInfo
{
    /// <summary>Made up by the game, as some rivals of the pets are.</summary>
    public bool IsVirtual { get; set; }

    public string UID { get; set; } = "";
    public string Name { get; set; } = "";
    public string DisplayHead { get; set; } = "";
    public string HeadFrame { get; set; } = "";
    public string Region { get; set; } = "";
    public int Level { get; set; }
    public int Stagelevel { get; set; }
    public int Coin { get; set; }
    public int Stars { get; set; }

    // End times in seconds since 1970
    public int FarmPassEndTime { get; set; }
    public int FarmVIPEndTime { get; set; }
    public int PetVIPEndTime { get; set; }

    public int WinningStreakNum { get; set; }
    public int SuperLBTotalWinCount { get; set; }
    public int CurrLongestWinStreaks { get; set; }
    public int TotalLevelWin { get; set; }
    public int FirstTryWins { get; set; }
    public int LongestWinStreaks { get; set; }
    public int HelpsCount { get; set; }
    public int HelpsReceived { get; set; }
    public int WheatCupTop3 { get; set; }
    public int OrdersCompleted { get; set; }
    public int GuestCompleted { get; set; }
    public int PetSearchWinTimes { get; set; }
    public int PetDefenseWinTimes { get; set; }

    public int StoreLevel { get; set; }
    public string UserAdType { get; set; } = "";
    public string TeamLogo { get; set; } = "";
    public string TeamID { get; set; } = "";
    public string TeamName { get; set; } = "";

    /// <summary>A reward that the server gives once.</summary>
    public string CompensateStr { get; set; } = "";

    /// <summary>The server wants its record to be taken even when the player has come as far.</summary>
    public bool IsRefreshUser { get; set; }

    public UserPropData? PropData { get; set; }
    public UserFarmData? FarmData { get; set; }
    public UserPetData? PetData { get; set; }

    /// <exception cref="JsonException">A member is of a wrong kind.</exception>
    public static UserInfo Read(JsonNode? record)
    {
        var members = record as JsonObject ?? throw new JsonException("This is no record of a player.");
        // An empty value and none mean the same.
        foreach (var (name, _) in members.Where(static member => member.Value is null).ToArray()) members.Remove(name);
        return members.Deserialize(WireJson.Default.UserInfo)!;
    }
}

/*
 * Builds the JSON messages that carry the player's record from UserData to the server. The small
 * public methods send only the members that changed, while GetLocalUserInfo gathers the whole
 * record, with the Add helpers filling in its nested parts. The messages go out through
 * UpUserInfo, which sends at once or, while another message is under way or the server's record is
 * unseen, merges them by member name into the one that waits. A later value there replaces an
 * earlier one of the same name, so each member has to hold a complete state and not a difference.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>Puts the player's record together from what is kept here.</summary>
public sealed partial class UserService
{
    /// <summary>
    /// Passing false for isInit leaves CompensateStr out of the message, so sending a profile
    /// doesn't tell the server that a reward was received.
    /// </summary>
    public void UpdateUserProfile()
    {
        var user = UserData.Instance;
        UpUserInfo(new() { ["DisplayHead"] = user.GetUserHead(), ["HeadFrame"] = user.GetUserHeadFrame(), ["Name"] = user.GetUserName() }, null, false);
    }

    public void UpdateFarmData()
    {
        // Stars travel in the same message as the farm, so the server can't get one without the
        // other.
        var message = new JsonObject { ["Stars"] = UserData.Instance.GetStar() };
        AddFarmData(message);
        UpUserInfo(message, null, false);
    }

    public void UpdatePetData()
    {
        var message = new JsonObject();
        AddPetData(message);
        UpUserInfo(message, null, false);
    }

    /// <summary>Tells the server that its record was taken.</summary>
    public void UpdateRefreshFalse() => UpUserInfo(new() { ["IsRefreshUser"] = false }, null, false);

    /// <summary>
    /// Reads the end time that UserData holds at this moment, so the new one must be stored there
    /// before this call.
    /// </summary>
    public void BuyFarmPass() => UpUserInfo(new() { ["FarmPassEndTime"] = UserData.Instance.GetFarmPassEndtime() }, null, false);

    public void BuyFarmVIP() => UpUserInfo(new() { ["FarmVIPEndTime"] = UserData.Instance.GetFarmVIPEndtime() }, null, false);

    public void BuyPetVIP() => UpUserInfo(new() { ["PetVIPEndTime"] = UserData.Instance.GetPetVIPEndtime() }, null, false);

    /// <summary>The whole record. A level beyond the last one is set back to the one after it.</summary>
    public JsonObject GetLocalUserInfo()
    {
        var user = UserData.Instance;
        // This changes the kept level too, and must come before Level is read below. With a
        // maxlevel of 850, 853 becomes 851, while 851 stays.
        if (user.GetSelectLevel() > user.maxlevel + 1) user.SetSelectLevel(user.maxlevel + 1);
        var record = new JsonObject
        {
            ["Level"] = user.GetSelectLevel(),
            ["Coin"] = user.GetCoin(),
            ["Stars"] = user.GetStar(),
            ["Region"] = Outside.Current.Region,
            ["Name"] = user.GetUserName(),
            ["DisplayHead"] = user.GetUserHead(),
            ["HeadFrame"] = user.GetUserHeadFrame(),
            ["FarmPassEndTime"] = user.GetFarmPassEndtime(),
            ["FarmVIPEndTime"] = user.GetFarmVIPEndtime(),
            ["PetVIPEndTime"] = user.GetPetVIPEndtime(),
            ["Stagelevel"] = user.GetSelectStageLevel(),
            ["CurrentTask"] = user.GetCurrentTaskKey(),
            ["TaskCollect"] = user.GetTaskCollect(),
            ["Platform"] = "Desktop",
            ["PayTotal"] = user.GetPayCount(),
            ["IsRefreshUser"] = false,
            ["WinningStreakNum"] = user.GetWinningStreakNum(),
            ["SuperLBTotalWinCount"] = user.GetSuperLBTotalWinCount(),
            ["CurrLongestWinStreaks"] = user.GetCurrLongestWinStreaks(),
            ["TotalLevelFail"] = user.GetTotalLevelFailTimes(),
            ["TotalLevelWin"] = user.GetTotalLevelWin(),
            ["FirstTryWins"] = user.GetFirstTryWins(),
            ["LongestWinStreaks"] = user.GetLongestWinStreaks(),
            ["HelpsCount"] = user.GetHelpsCount(),
            ["HelpsReceived"] = user.GetHelpsReceived(),
            ["WheatCupTop3"] = user.GetWheatCupTop3(),
            ["OrdersCompleted"] = user.GetOrdersCompleted(),
            ["GuestCompleted"] = user.GetGuestCompleted(),
            ["PetSearchWinTimes"] = user.GetPetSearchWinTimes(),
            ["PetDefenseWinTimes"] = user.GetPetDefenseWinTimes(),
            ["Version"] = ApplicationManager.Version,
            ["Channel"] = "main",
        };
        AddPropData(record);
        AddFarmData(record);
        AddPetData(record);
        AddAdPosData(record);
        // All the rest, from settings to the guides that were seen, for a player who loses everything here.
        record["Records"] = RecordManager.Export();
        return record;
    }

    /// <summary>
    /// InitLocalData has to run before the object is serialized, as the node is a snapshot that
    /// doesn't follow later changes.
    /// </summary>
    private static void AddPropData(JsonObject record)
    {
        var data = new UserPropData();
        data.InitLocalData();
        record["PropData"] = JsonSerializer.SerializeToNode(data, WireJson.Default.UserPropData);
    }

    private static void AddFarmData(JsonObject record)
    {
        var data = new UserFarmData();
        data.InitLocalData();
        record["FarmData"] = JsonSerializer.SerializeToNode(data, WireJson.Default.UserFarmData);
    }

    private static void AddPetData(JsonObject record)
    {
        var data = new UserPetData();
        data.InitLocalData();
        record["PetData"] = JsonSerializer.SerializeToNode(data, WireJson.Default.UserPetData);
    }

    private static void AddAdPosData(JsonObject record)
    {
        var shows = new JsonObject();
        // The enum member's name becomes the key, so renaming a position changes what the server
        // receives.
        foreach (var position in Enum.GetValues<AdPosType>()) shows[$"{position}"] = UserData.Instance.GetAdPosTotalShowTimes(position);
        record["AdPosData"] = shows;
    }
}

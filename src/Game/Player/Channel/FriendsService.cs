using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>The player's friends from a social network, and how far they have come in the game.</summary>
public sealed class FriendsService : Singleton<FriendsService>
{
    /// <summary>By their ids in the network.</summary>
    public Dictionary<string, FriendUserInfo> FriendList { get; private set; } = [];

    /// <summary>Those who play, the furthest first.</summary>
    public List<UserInfo> Ranking { get; private set; } = [];

    /// <summary>The ranking has come.</summary>
    public bool IsFriendsServiceInitEnd { get; private set; }

    public void ClearFriendsService()
    {
        FriendList = [];
        IsFriendsServiceInitEnd = false;
    }

    /// <summary>Asks the network for the friends, and then the game's server for their progress.</summary>
    public void GetFBFriendInGame() => Channel.Current.FindFriends(text =>
    {
        ClearFriendsService();
        FriendList = Parsing(text);
        if (FriendList.Count > 0) AskProgress(FriendList.Keys, InitFriendData);
    });

    /// <summary>Asks the server how far some players are, by their ids here or in the network.</summary>
    /// <param name="callBack">Gets those who are known, or null without an answer.</param>
    public static void AskProgress(IEnumerable<string> ids, Action<List<UserInfo>?> callBack) =>
        ServicesManager.Instance!.ReqServerData("rankings/get_friends", new() { ["friends"] = new JsonArray([.. ids.Select(static id => JsonValue.Create(id))]) }, (code, data) =>
        {
            if (code != FunctionCode.Complete) EngineLog.Info("GetFriends Failure");
            callBack(code == FunctionCode.Complete ? WireRows.ReadList(StaticFuns.GetJsonDataDataByKey(data, "data"), WireJson.Default.UserInfo) : null);
        });

    private static Dictionary<string, FriendUserInfo> Parsing(string text)
    {
        Dictionary<string, FriendUserInfo> friends = [];
        try
        {
            if (StaticFuns.GetJsonDataDataByKey(JsonNode.Parse(text), "data") is not JsonArray list) return friends;
            foreach (var friend in list)
                if (friend?["name"] is { } name) friends[$"{friend["id"]}"] = new FriendUserInfo($"{name}", $"{friend["picture"]?["data"]?["url"]}");
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            EngineLog.Error($"The list of friends can't be read: {error.Message}");
        }
        return friends;
    }

    private void InitFriendData(List<UserInfo>? players)
    {
        if (players is null) return;
        Ranking = [.. players.Where(player => FriendList.ContainsKey(player.FBID)).OrderByDescending(static player => player.Level)];
        // Friends are known by the names and faces that they have in the network.
        foreach (var player in Ranking) (player.Name, player.DisplayHead) = (FriendList[player.FBID].Name, FriendList[player.FBID].Picture);
        IsFriendsServiceInitEnd = true;
    }
}

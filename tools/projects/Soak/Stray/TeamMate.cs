using System.Text.Json.Nodes;
using LocalServer;

namespace Soak;

/// <summary>Another player on the same server, who leads a team and has no patience with its members.</summary>
internal sealed class TeamMate(OwnServer server, ServerBooks books)
{
    public const string TeamName = "Drifters";

    private const string Name = "Tamsin";

    public string TeamID { get; private set; } = "";

    public bool HasPlayer => books.Team == TeamID;

    public void FoundTeam()
    {
        Call("users/updateUserInfo", new() { ["Name"] = Name, ["Level"] = 200, ["Region"] = server.Region });
        var founded = Call("team/create", new() { ["Name"] = TeamName, ["Logo"] = "LogoImg", ["Desc"] = "", ["Type"] = TeamInfo.Open, ["RequiredLevel"] = 0 });
        TeamID = $"{founded["teamInfo"]!["TeamID"]}";
    }

    public void ThrowOut() => Call("team/kickout", new() { ["KickoutUID"] = Computer.Account.UserId });

    /// <summary>Says something, and asks for lives if it isn't too soon for that.</summary>
    public void Write()
    {
        foreach (var type in (ReadOnlySpan<ChatType>)[ChatType.Text, ChatType.Help])
            Call("handleWebSocketHttp", new() { ["chat_message"] = new JsonObject { ["MessageType"] = (int)type, ["MessageData"] = "Anybody there?" }.ToJsonString() });
    }

    private JsonNode Call(string function, JsonObject message)
    {
        (message["UID"], message["Token"]) = (Name, $"{Name}'s token");
        return server.Answer(function, message)["data"]!;
    }
}

using System.Text.Json;

namespace Game;

/// <summary>What team mates send each other.</summary>
public sealed class TeamMessageService : SingletonComponent<TeamMessageService>
{
    public static void Init() => new SceneObject("[TeamMessageService]", Scenes.Persistent.Root).Add<TeamMessageService>();

    /// <summary>Asks for the lives that wait for the player.</summary>
    public void GetMyMessageLife() => ServicesManager.Instance!.ReqServerData("users/getAllHelpList", [], static (code, data) =>
    {
        if (code != FunctionCode.Complete) return;
        var lives = new OrderedDictionary<string, TeamLifeObj>();
        foreach (var life in data.Deserialize(WireJson.Default.ListTeamLifeObj) ?? []) lives[life.Key] = life;
        UserService.Instance!.SaveTeamLifeList(lives);
    });

    /// <summary>Takes lives off the server. Only when that is complete the player may have them.</summary>
    /// <param name="messageID">One key, or several with "|" between them.</param>
    public void DelTeamLife(string messageID, Action<FunctionCode> callBack) =>
        ServicesManager.Instance!.ReqServerData("users/delHelpCell", new() { ["MessageID"] = messageID }, (code, _) => callBack(code));
}

using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;

namespace Game;

/// <summary>The rankings. Those that came last are kept, so that there is something to show before new ones come.</summary>
public sealed class LeaderBoardService : SingletonComponent<LeaderBoardService>
{
    /// <summary>Fetches in one run of the game that nobody asked for.</summary>
    private const int MostFetches = 10;

    private const float Pause = 1;

    /// <summary>Seconds for which rankings are new enough for whoever looks at them.</summary>
    private const float Fresh = 60;

    // As JSON
    private static readonly Saved<string>
        WorldPlayers = new("Cache", "LeaderBoardWorldPlayers"), RegionPlayers = new("Cache", "LeaderBoardRegionPlayers"),
        WorldTeams = new("Cache", "LeaderBoardWorldTeams"), RegionTeams = new("Cache", "LeaderBoardRegionTeams");

    private List<UserInfo>? worldUsers, regionUsers;
    private List<TeamInfo>? worldTeams, regionTeams;
    private int index;
    private double keptAt = double.NegativeInfinity;

    public void ReqLeaderBoard(Action<FunctionCode>? callBack) =>
        ServicesManager.Instance!.ReqServerData("rankings/get_main", new() { ["Region"] = Outside.Current.Region }, (code, data) =>
        {
            if (code == FunctionCode.Complete) Keep(data!);
            else EngineLog.Info("ReqLeaderBoard Failure");
            if (code == FunctionCode.Failure) InitLeaderBoardData();
            callBack?.Invoke(code);
        });

    /// <summary>The player wants to see the rankings.</summary>
    public void Refresh()
    {
        if (Clock.RealNow - keptAt > Fresh) ReqLeaderBoard(null);
    }

    /// <summary>Fetches the rankings in a moment, unless that was tried often enough.</summary>
    public void InitLeaderBoardData()
    {
        if (index < MostFetches) Run(ReGetLeaderBoard());
    }

    public List<UserInfo> GetWorldPlayers() => worldUsers ??= Read(WorldPlayers.Value, WireJson.Default.UserInfo);
    public List<UserInfo> GetRegionPlayers() => regionUsers ??= Read(RegionPlayers.Value, WireJson.Default.UserInfo);
    public List<TeamInfo> GetWorldTeams() => worldTeams ??= Read(WorldTeams.Value, WireJson.Default.TeamInfo);
    public List<TeamInfo> GetRegionTeams() => regionTeams ??= Read(RegionTeams.Value, WireJson.Default.TeamInfo);

    private Steps ReGetLeaderBoard()
    {
        index++;
        yield return Pause;
        ReqLeaderBoard(null);
    }

    private void Keep(JsonNode rankings)
    {
        WorldPlayers.Value = TextOf("worldPlayers");
        RegionPlayers.Value = TextOf("regionPlayers");
        WorldTeams.Value = TextOf("worldTeams");
        RegionTeams.Value = TextOf("regionTeams");
        (worldUsers, regionUsers, worldTeams, regionTeams) = (null, null, null, null);
        keptAt = Clock.RealNow;
        GlobalEvent.DispatchEvent(GameEventEnum.LeaderboardChange);

        string TextOf(string name) => StaticFuns.GetJsonDataDataByKey(rankings, name) is JsonArray list ? list.ToJsonString() : "[]";
    }

    private static List<T> Read<T>(string text, JsonTypeInfo<T> type) where T : class => WireRows.ReadList(WireRows.Parse(text, "A ranking"), type);
}

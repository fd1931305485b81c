using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>The player's team, and what the server says of all others.</summary>
public sealed partial class TeamService : Singleton<TeamService>
{
    /// <summary>The level from which on players have teams.</summary>
    public const int OpenLevel = 21;

    /// <summary>So many players are in a team at most.</summary>
    public const int Capacity = 50;

    /// <summary>Coins for a team of one's own.</summary>
    public const int CreatePrice = 100;

    /// <summary>Only players from such a level on may join. It goes up in these steps.</summary>
    public const int LevelStep = 50;

    /// <summary>As JSON, empty without a team.</summary>
    private static readonly Saved<string> Saved = new("UserData", "TeamInfo");

    private TeamInfo? selfTeamInfo;
    private bool isRead;

    /// <summary>The player is no longer in the team, or in another one. What belongs to it is to be forgotten.</summary>
    public static Moment Left { get; } = new();

    /// <summary>The player was sent away and doesn't know it yet.</summary>
    public bool IsKickedOut { get; set; }

    /// <summary>The team that was looked at last, with its members.</summary>
    public TeamInfo? ViewTeamInfo { get; private set; }
    public List<TeamUserBaseInfo> ViewTeamUsers { get; private set; } = [];

    /// <summary>Teams that the player may like. They stay until the player has another team or language.</summary>
    public List<TeamInfo> RandomTeams { get; private set; } = [];

    public List<TeamInfo> SearchTeamInfos { get; private set; } = [];

    /// <summary>Null without a team.</summary>
    public TeamInfo? GetSelfTeamInfo()
    {
        if (isRead) return selfTeamInfo;
        isRead = true;
        return selfTeamInfo = Read(WireRows.Parse(Saved.Value, "A team"));
    }

    /// <summary>Empty without a team.</summary>
    public string GetMyTeamID() => GetSelfTeamInfo()?.TeamID ?? "";

    public void SetSelfTeamInfo(TeamInfo? info)
    {
        var former = GetMyTeamID();
        selfTeamInfo = info;
        Saved.Value = info is null ? "" : JsonSerializer.Serialize(info, WireJson.Default.TeamInfo);
        if (info is not null) EndFounding();
        if (former != GetMyTeamID() && former != "") Left.Happen();
        if (former != GetMyTeamID()) TeamMessageService.Instance?.ClearMessage();
        TeamMessageService.Instance?.InitMessage();
        GlobalEvent.DispatchEvent(GameEventEnum.TeamChange);
    }

    /// <summary>Mates have come or gone. The exact number comes with the next answer of the server.</summary>
    public void CountMembers(int change)
    {
        if (GetSelfTeamInfo() is not { } team) return;
        team.Capacity += change;
        GlobalEvent.DispatchEvent(GameEventEnum.TeamChange);
    }

    /// <inheritdoc cref="CreateTeam"/>
    public void TeamUpDateInfo(string logo, string description, bool isOpen, int requiredLevel, Action<string?> callBack)
    {
        var teamID = GetMyTeamID();
        Ask("team/update", DescribeTerms(logo, description, isOpen, requiredLevel), callBack, () =>
        {
            // The player may be in another one by now.
            if (GetSelfTeamInfo() is not { } team || team.TeamID != teamID) return;
            (team.Logo, team.Desc, team.Type, team.RequiredLevel) = (logo, description, TypeOf(isOpen), requiredLevel);
            SetSelfTeamInfo(team);
        });
    }

    /// <inheritdoc cref="CreateTeam"/>
    public void KickoutTeam(string uid, Action<string?> callBack) => Ask("team/kickout", new() { ["KickoutUID"] = uid }, callBack);

    /// <param name="callBack">Gets null when there is no such team, or no answer.</param>
    public void ReqTeamInfoAndUsers(string teamID, Action<TeamInfo?, List<TeamUserBaseInfo>> callBack) =>
        ServicesManager.Instance!.ReqServerData("team/getInfo", new() { ["TeamID"] = teamID, ["IsGetUser"] = true }, (code, data) =>
        {
            if (code != FunctionCode.Complete || Read(data?["data"]) is not { } team)
            {
                callBack(null, []);
                return;
            }
            (ViewTeamInfo, ViewTeamUsers) = (team, WireRows.ReadList(data!["users"], WireJson.Default.TeamUserBaseInfo));
            if (team.TeamID == GetMyTeamID()) SetSelfTeamInfo(team);
            callBack(team, ViewTeamUsers);
        });

    /// <param name="callBack">Gets null when there is no answer.</param>
    public void GetRandomTeam(Action<List<TeamInfo>?> callBack)
    {
        if (RandomTeams.Count > 0) callBack(RandomTeams);
        else Find("team/getRandom", [], teams => callBack(RandomTeams = teams), () => callBack(null));
    }

    public void ForgetRandomTeams() => RandomTeams = [];

    /// <inheritdoc cref="GetRandomTeam"/>
    public void SearchTeamByName(string name, Action<List<TeamInfo>?> callBack) =>
        Find("team/search", new() { ["Search"] = name }, teams => callBack(SearchTeamInfos = teams), () => callBack(null));

    private static void Ask(string function, JsonObject message, Action<string?> callBack, Action? done = null) =>
        ServicesManager.Instance!.ReqServerData(function, message, (code, data) =>
        {
            if (code == FunctionCode.Complete) done?.Invoke();
            callBack(code == FunctionCode.Complete ? null : TeamRefusals.Read(data).TipOf(otherwise: "txt_try_later"));
        });

    private static void Find(string function, JsonObject message, Action<List<TeamInfo>> found, Action failed) =>
        ServicesManager.Instance!.ReqServerData(function, message, (code, data) =>
        {
            if (code == FunctionCode.Complete) found(WireRows.ReadList(data?["data"], WireJson.Default.TeamInfo));
            else failed();
        });

    private static JsonObject DescribeTerms(string logo, string description, bool isOpen, int requiredLevel) =>
        new() { ["Logo"] = logo, ["Desc"] = description, ["RequiredLevel"] = requiredLevel, ["Type"] = TypeOf(isOpen) };

    private static string TypeOf(bool isOpen) => isOpen ? TeamInfo.Open : TeamInfo.Closed;

    private static TeamInfo? Read(JsonNode? info) => WireRows.Read(info, WireJson.Default.TeamInfo) is { TeamID: not "" } team ? team : null;
}

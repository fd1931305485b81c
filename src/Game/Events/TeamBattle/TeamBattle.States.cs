/*
 * Puts the team battle into chosen situations by planting server answers, and mostly opens a
 * window on them. Each state goes through Join, which brings the player into a team, writes the
 * answers, begins the contest and saves an earlier standing. Look adds the window on top. The
 * pauses give requests and animations time before the next step builds on them, so the order of
 * steps matters.
 */
using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the team battle.</summary>
internal static class TeamBattleStates
{
    private static readonly string[] Names = ["Berry Bunch", "Otto's Farmers", "麦香小镇", "Moonlight", "Puddle Jumpers", "Lantern Lane", "Slow Snails", "Night Owls", "Olive Branch", "Lotus Pond"];
    private static readonly string[] Members = ["Rosie", "Marigold", "Otto the Great", "小麦", "Captain Turnip", "Hazel", "Lars", "Linh", "Yuki", "Thijs", "Grandma Lu", "Maya"];

    public static Steps Invitation()
    {
        yield return Wait.For(Join(null, 3));
        UIManager.OpenUIWindow<TeamBattleInfoWindow>();
    }

    public static Steps WithoutATeam()
    {
        yield return Wait.For(Join(null, 3));
        // Join has put the player into a team, so they must leave it again before the window asks
        // them to find one.
        TeamService.Instance.LeaveTeam(static _ => { });
        yield return 0.5f;
        UIManager.OpenUIWindow<TeamBattleInfoWindow>();
    }

    public static Steps Running()
    {
        yield return Wait.For(Look<TeamBattleListWindow>(2));
        yield return 4;
    }

    public static Steps FarBehind()
    {
        yield return Wait.For(Look<TeamBattleListWindow>(9));
        yield return 4;
    }

    public static Steps MyTeam()
    {
        yield return Wait.For(Running());
        var tabs = UIManager.GetUI<TeamBattleListWindow>()!.Tabs;
        // Tab 0 holds the teams and this one the player's own team. Running has waited long enough
        // for the standings, without which OnTab does nothing.
        tabs.OnClickTab(tabs.Tabs[1]);
        yield return 4;
    }

    public static Steps Award()
    {
        yield return Wait.For(Running());
        var window = UIManager.GetUI<TeamBattleListWindow>()!;
        window.OnClickRewardCell((TeamBattleTeamListRow)window.TeamList.At(3)!);
    }

    public static Steps Won()
    {
        yield return Wait.For(Look<TeamBattleResultWindow>(2, isOver: true));
        yield return 5;
    }

    public static Steps Lost()
    {
        yield return Wait.For(Look<TeamBattleResultWindow>(8, isOver: true));
        yield return 5;
    }

    public static Steps NoConnection()
    {
        yield return Wait.For(Join("1", 3));
        // The server goes only after Join, which needs its answers to set the battle up.
        ServicesManager.FindServer = null;
        UIManager.OpenUIWindow<TeamBattleListWindow>();
    }

    public static Steps Home() => Join("1", 3);

    private static Steps Look<T>(int place, bool isOver = false) where T : UIWindowBase
    {
        yield return Wait.For(Join("1", place, isOver));
        UIManager.OpenUIWindow<T>();
    }

    /// <param name="battle">Null for a team that has not joined yet.</param>
    /// <param name="place">That of the player's team; it was further down at the last look.</param>
    private static Steps Join(string? battle, int place, bool isOver = false)
    {
        var user = LoginService.UserID.Value;
        TeamService.Instance.GetRandomTeam(static _ => { });
        yield return 0.3f;
        TeamService.Instance.JoinTeam(TeamService.Instance.RandomTeams[0].TeamID, static _ => { });
        yield return 0.5f;
        // Read after joining, because IsMine compares a team's ID with this one.
        var own = TeamService.Instance.GetMyTeamID();
        // The player, at index 0, gets 60 - 18 = 42 cups, between the 45 of index 3 and the 40 of
        // index 4, and so comes fourth.
        var members = Members.Select((name, index) => $$"""
            {"Name":"{{name}}","UserID":"{{(index == 0 ? user : $"{index}")}}","DisplayHead":"{{index % 9 + 1}}","CupNum":{{60 - index * 5 - (index == 0 ? 18 : 0)}}}
            """);
        // Cups fall by 77 from team to team, so index place - 1 gives the wanted place: for 3 it
        // has 900 - 2 * 77 = 746. That team takes the name Moonlight and the player's team ID, and
        // another team of that name is renamed. It alone gets members, since Mates is read from
        // it.
        var teams = Names.Select((name, index) => $$"""
            {"TeamName":"{{(index == place - 1 ? "Moonlight" : name == "Moonlight" ? "Windmill Wonders" : name)}}","TeamLogo":"Common_icon_team_{{(index == place - 1 ? 3 : index % 2 * 3 + 1)}}","TeamID":"{{(index == place - 1 ? own : $"{index}")}}","TotalCupNum":{{900 - index * 77}},"Users":[{{(index == place - 1 ? string.Join(',', members) : "")}}]}
            """);
        var time = TimeServices.Instance.GetTimeStampSeconds();
        // The end lies 10 seconds back or 25 hours ahead; the added 000 turns seconds into
        // milliseconds.
        OwnServer.Answers["activities/teambattle_getinfo"] = $$"""
            {"openTime":[{"index":1,"startDay":1,"endDay":7,"startHour":0,"endHour":23,"startMin":0,"endMin":59}],"teamBattleID":"{{battle}}","endTime":"{{time + (isOver ? -10 : 90000)}}000"}
            """;
        OwnServer.Answers["activities/teambattle_getlist"] = $$"""{"data":[{{string.Join(',', teams)}}]}""";
        OwnServer.Answers["activities/teambattle_getreward"] = "{}";
        var contest = ActivitiesTeamBattle.Instance;
        contest.IsInvited = true;
        contest.Begin();
        yield return 0.3f;
        UserService.Instance!.Gifts.Clear();
        // For place 3 the own team had 900 - 4 * 77 - 30 = 562 cups, just under the 572 of index
        // 4, so it has climbed since.
        contest.LastCups.Save([new TeamBattleInfo { TeamID = own, TotalCupNum = 900 - (place + 1) * 77 - 30 }, .. Enumerable.Range(0, 10).Select(static index => new TeamBattleInfo { TeamID = $"{index}", TotalCupNum = 880 - index * 77 })]);
    }
}

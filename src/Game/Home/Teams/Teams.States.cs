/*
 * Brings the game into states in which the team pages and windows can be looked at. Small steps at
 * the end do the groundwork: Suggest fetches teams, Join enters the first of them, Found creates
 * one, and ShowWay opens a tab for players without a team. The states wait for these steps and
 * then open a page or window. Callbacks are left empty, so fixed pauses give the answers time to
 * arrive.
 */
using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of teams.</summary>
internal static class TeamsStates
{
    [State(Level = 12)] public static void BeforeTeams() => ShowPage();

    [State(Level = 21)] public static void Welcome() => ShowPage();

    public static Steps Suggested() => ShowWay(0);

    public static Steps Searched()
    {
        // The search tab has to be open before its field is filled and the search started.
        yield return Wait.For(ShowWay(1));
        var view = HomeSceneTeamTab.Instance!.Object.GetInChildren<NoTeamManger>()!;
        view.SearchText.Value = "an";
        view.OnClickSearch();
    }

    public static Steps Founding() => ShowWay(2);

    public static Steps Chat()
    {
        yield return Wait.For(Join());
        // Samples of different kinds: markup in a name and in a text, a long text, a link without
        // spaces, Chinese characters, and messages by the player as well as by others. Each has to
        // end in its closing brace, which is cut off below to add the time.
        string[] texts =
        [
            """{"MessageID":"1","MessageType":102,"UserID":"a","UserName":"<b>Fern</b>","DisplayHead":"3"}""",
            """{"MessageID":"2","MessageType":100,"MessageData":"Hello <size=200>all! This is a somewhat longer text, to see where its lines are broken and how high it gets.","UserID":"a","UserName":"Captain Turnip the Great of Hill","DisplayHead":"3"}""",
            """{"MessageID":"9","MessageType":100,"MessageData":"See https://gardens.example/how/to/grow/very/large/pumpkins/and/keep/the/snails/away","UserID":"c","UserName":"Bo","DisplayHead":"2"}""",
            """{"MessageID":"3","MessageType":100,"MessageData":"大家好！","UserID":"b","UserName":"小麦","DisplayHead":"5","FarmPassEndTime":2000000000}""",
            $$"""{"MessageID":"4","MessageType":100,"MessageData":"Hi!","UserID":"{{LoginService.UserID.Value}}","UserName":"me"}""",
            """{"MessageID":"5","MessageType":101,"MessageData":"x#y","UserID":"b","UserName":"Hazel","DisplayHead":"7","MaxHelpCount":5}""",
            $$"""{"MessageID":"6","MessageType":101,"MessageData":"x#y#z","UserID":"{{LoginService.UserID.Value}}","UserName":"me","MaxHelpCount":5}""",
            $$"""{"MessageID":"7","MessageType":101,"MessageData":"x#{{LoginService.UserID.Value}}","UserID":"c","UserName":"Bo","DisplayHead":"2","MaxHelpCount":5}""",
            """{"MessageID":"8","MessageType":103,"UserID":"a","UserName":"Fern","DisplayHead":"3"}""",
        ];
        var now = TimeServices.Instance.GetTimeStampSeconds();
        // Takes off the last brace, adds Timestamp and closes the object again. The times follow
        // the order in the array, not the IDs: the first lies 90000 seconds (25 hours) before now,
        // the second 78000. The three zeros at the end turn seconds into milliseconds.
        OwnServer.Answers["chat_init"] = $$"""{"url":"ws://localhost/none","mgsList":[{{string.Join(',', texts.Select((text, index) => text[..^1] + $",\"Timestamp\":{now - 90000 + 12000 * index}000}}"))}}]}""";
        // The prepared answer must be in place and the old messages gone before the page is shown,
        // because MyTeamManger calls InitMessage in Shown.
        TeamMessageService.Instance!.ClearMessage();
        ShowPage();
    }

    public static Steps Talking()
    {
        yield return Wait.For(Join());
        ShowPage();
    }

    public static Steps Other()
    {
        // RandomTeams is read by index in the next line, so the suggestions have to be fetched
        // first.
        yield return Wait.For(Suggest());
        UIManager.OpenUIWindow<TeamInfoWindow>()!.InitTeamInfoWindow(TeamService.Instance.RandomTeams[0].TeamID);
    }

    public static Steps Member()
    {
        yield return Wait.For(Join());
        UIManager.OpenUIWindow<TeamInfoWindow>()!.InitTeamInfoWindow(TeamService.Instance.GetMyTeamID());
    }

    public static Steps Leader()
    {
        // Founding makes the player the creator, which TeamInfoWindow needs to show the leader's
        // button.
        yield return Wait.For(Found());
        var window = UIManager.OpenUIWindow<TeamInfoWindow>()!;
        window.InitTeamInfoWindow(TeamService.Instance.GetMyTeamID());
    }

    public static Steps LongWord()
    {
        // Makes a single word of 120 letters, to see what the description does where no space
        // allows a break.
        yield return Wait.For(Found("Hell" + new string('o', 116)));
        UIManager.OpenUIWindow<TeamInfoWindow>()!.InitTeamInfoWindow(TeamService.Instance.GetMyTeamID());
    }

    public static Steps Editing()
    {
        yield return Wait.For(Found());
        UIManager.OpenUIWindow<TeamEditWindow>()!.InitData(TeamService.Instance.GetSelfTeamInfo()!, static () => { });
    }

    public static Steps Changing()
    {
        yield return Wait.For(Suggest());
        // Picked before Join, which asks for suggestions again. Join then enters the team at index
        // 0, and TeamChangeWindow needs the player to be in a team.
        var other = TeamService.Instance.RandomTeams[1];
        yield return Wait.For(Join());
        UIManager.OpenUIWindow<TeamChangeWindow>()!.InitData(other, static () => { });
    }

    public static void Leaving() => UIManager.OpenUIWindow<LeaveTeamWindow>();
    public static void LeavingLast() => UIManager.OpenUIWindow<LeaveTeamWindow>()!.InitCallback(static () => { }, isLast: true);

    [State(IsOnline = false)] public static Steps Offline() => ShowWay(null);

    private static void ShowPage() => HomeScene.Instance!.ChangePage(HomeSceneBottom.TeamPage, init: false);

    private static Steps ShowWay(int? tab)
    {
        ShowPage();
        // Marks the introduction as read, so that the page goes on to what the connection and the
        // team call for.
        HomeSceneTeamTab.Instance!.OnClickJoin();
        yield return 0.3f;
        // Offline there is no tab to choose, so the state ends with the page as it is.
        if (tab is null) yield break;
        var bar = HomeSceneTeamTab.Instance.Object.GetInChildren<TabBar>()!;
        bar.OnClickTab(bar.Tabs[tab.Value]);
    }

    private static Steps Suggest()
    {
        TeamService.Instance.GetRandomTeam(static _ => { });
        yield return 0.3f;
    }

    private static Steps Join()
    {
        yield return Wait.For(Suggest());
        // Suggest must have brought at least one team by now, since the first is taken without a
        // check.
        TeamService.Instance.JoinTeam(TeamService.Instance.RandomTeams[0].TeamID, static _ => { });
        yield return 0.5f;
    }

    private static Steps Found(string description = "Come in!")
    {
        TeamService.Instance.CreateTeam("Common_icon_team_3", "Moonlight", description, isOpen: true, 50, static _ => { });
        yield return 0.5f;
    }
}

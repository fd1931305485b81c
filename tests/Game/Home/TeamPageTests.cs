/*
 * Plays the team page, its windows and its chat against a FakeServer that may refuse, answer late,
 * answer null or hang up. Most tests begin with ComeHome, which fills the server's answers and its
 * record of the player before the game starts, and then replace single answers for the case at
 * hand. Delay holds an answer back until Release, so that something else can happen in between.
 * The server's record, the list of chat messages and the game's own services are shared by the
 * steps of a test, and the asserts compare what the game believes with what the server has said.
 */
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>Founding, joining and talking, with a server that isn't always kind.</summary>
public sealed class TeamPageTests : GameTest
{
    /// <summary>
    /// Chat texts and lives for team mates both go out under this name, so an answer set for it
    /// serves both.
    /// </summary>
    private const string Send = "handleWebSocketHttp";

    private readonly FakeServer server = new();
    /// <summary>
    /// The chat's history on the server, as JSON texts. It is read anew whenever the chat opens, so
    /// a change here shows at the next connection.
    /// </summary>
    private readonly List<string> messages = [];

    /// <summary>
    /// Null while no tips window is open.
    /// </summary>
    private static string? Tip => UIManager.GetUI<GameTipsWindow>()?.TextDesc.Value;
    private static IEnumerable<string?> Read => TeamMessageService.Instance!.Messages.Select(static message => message.MessageID);

    [Fact]
    public void OnlyATeamThatStandsIsPaidFor()
    {
        ComeHome(hasTeam: false);
        Wallet.Coin.Value = 150;
        OpenWay(2);
        // A null answer gives txt_try_later, as the last row shows. The first two names get tips
        // of their own in spite of it, so they are refused before the server matters. No row may
        // cost a coin.
        foreach (var (name, answer, tip) in new (string, string?, string?)[]
                 {
                     ("", null, "txt_tips_28"),
                     ("fuck", null, "txt_tips_25"),
                     ("Moon light!", """{"code":1001,"data":{"errorCode":15}}""", "txt_team_name_taken"),
                     ("Moonlight", null, "txt_try_later"),
                 })
        {
            server.Answers["team/create"] = _ => answer;
            WriteIn("teamName", name);
            Robot.Tap("btnCreate");
            Robot.Run(0.3f);
            Assert.Equal((Texts.Get(tip!), 150), (Tip, Wallet.Coin.Value));
        }
        // Takes the errors logged for the missing answer, since an error left in the log fails the
        // test.
        TakeTrouble();
        // Sends the name and the player's own ID back, which makes the player the leader. The
        // field still holds "Moonlight" from the last row, so a tap is enough, and the team costs
        // 150 - 50 = 100 coins.
        server.Answers["team/create"] = static message => $$"""{"code":0,"data":{"teamInfo":{"TeamID":"t","Name":"{{message["Name"]}}","CreateUserId":"{{message["UID"]}}","Capacity":1} } }""";
        Robot.Tap("btnCreate");
        Robot.Run(0.5f);
        Assert.Equal(("Moonlight", 50), (TeamService.Instance.GetSelfTeamInfo()!.Name, Wallet.Coin.Value));
        Assert.True(Robot.Sees("myTeamPanel"));
        Assert.Equal("Moonlight", UserInfo.Own().TeamName);
    }

    [Theory]
    [InlineData("team/create")]
    [InlineData("team/join")]
    [InlineData("team/change")]
    [InlineData("team/leave")]
    public void WithoutAnAnswerTheGameAsksWhereThePlayerIsNow(string function)
    {
        ComeHome(hasTeam: function is "team/change" or "team/leave");
        Wallet.Coin.Value = 250;
        // The server does what it is asked but its answer is lost: the record changes and null
        // comes back. Only by asking for the record can the game learn the truth.
        server.Answers[function] = _ =>
        {
            server.Record["TeamInfo"] = function == "team/leave" ? null : Team("new", isLed: function == "team/create");
            return null;
        };
        // A value that no callback gives, to tell a callback that never came from one that reports
        // success with null.
        var told = "nothing";
        Move(function, "new", refusal => told = refusal);
        Robot.Run(1);
        // Success is told in all four cases, and founding alone costs 100 of the 250 coins.
        Assert.Equal((null, function == "team/leave" ? "" : "new", function == "team/create" ? 150 : 250), (told, TeamService.Instance.GetMyTeamID(), Wallet.Coin.Value));
        Assert.Single(TakeTrouble());
    }

    [Theory]
    [InlineData("team/create", "team/change")]
    [InlineData("team/join", "team/change")]
    [InlineData("team/join", "team/leave")]
    [InlineData("team/change", "team/leave")]
    [InlineData("team/leave", "team/join")]
    public void AnAnswerThatComesLateLeavesThePlayerWhereTheNextOneLed(string late, string next)
    {
        ComeHome(hasTeam: late is "team/change" or "team/leave");
        // The late answer names the old team but leaves the server's record alone. The next one
        // writes the record too, so the game and the server should end up agreeing on it.
        server.Answers[late] = _ => Answer(late == "team/leave" ? null : Team("old", isLed: late == "team/create"));
        server.Answers[next] = _ => Answer(server.Record["TeamInfo"] = next == "team/leave" ? null : Team("new", isLed: false));
        List<string?> told = [];
        server.Delay(late);
        Move(late, "old", told.Add);
        Robot.Run(0.5f);
        Move(next, "new", told.Add);
        Robot.Run(0.5f);
        server.Release();
        Robot.Run(0.5f);
        // Both callbacks have to come, even the one whose answer is out of date.
        Assert.Equal((2, next == "team/leave" ? "" : "new"), (told.Count, TeamService.Instance.GetMyTeamID()));

        // In a string with two dollar signs, two closing braces end a hole. The spaces keep the
        // braces of the JSON apart from it.
        static string Answer(JsonNode? team) => $$"""{"code":0,"data":{"teamInfo":{{team?.ToJsonString() ?? "null"}} } }""";
    }

    [Fact]
    public void TermsThatAreTakenLateAreNotThoseOfTheNextTeam()
    {
        ComeHome();
        server.Answers["team/update"] = static _ => FakeServer.Complete;
        server.Delay("team/update");
        TeamService.Instance.TeamUpDateInfo("LogoImg", "Come in!", isOpen: true, 0, static _ => { });
        Robot.Run(0.5f);
        // The player changes teams while the update is held back. Its answer, "Come in!", belongs
        // to the old team and must not overwrite the new one's words.
        TeamService.Instance.SetSelfTeamInfo(new TeamInfo { TeamID = "new", Desc = "Go away!" });
        server.Release();
        Robot.Run(0.5f);
        Assert.Equal("Go away!", TeamService.Instance.GetSelfTeamInfo()!.Desc);
    }

    [Fact]
    public void ItGoesOnAskingUntilTheServerIsBack()
    {
        ComeHome(hasTeam: false);
        var answer = server.Answers["team/getOwn"];
        // The server has taken the player in, as its record says, but neither the join nor the
        // question about the own team gets an answer.
        server.Answers["team/getOwn"] = server.Answers["team/join"] = static _ => null;
        server.Record["TeamInfo"] = Team("t", isLed: false);
        string? told = null;
        TeamService.Instance.JoinTeam("t", refusal => told = refusal);
        Robot.Run(20);
        Assert.Equal(("txt_try_later", ""), (told, TeamService.Instance.GetMyTeamID()));
        // Nothing joins again from here on: the team has to turn up through the game's own
        // repeated question.
        server.Answers["team/getOwn"] = answer;
        Robot.Run(20);
        Assert.Equal("t", TeamService.Instance.GetMyTeamID());
        // Counts the calls of the whole test, the start included. Fewer than three would mean that
        // the game gave up, more than seven that it pressed the server.
        Assert.InRange(server.CountCalls("team/getOwn"), 3, 7);
        TakeTrouble();
    }

    [Theory]
    [InlineData(true, 150)]
    [InlineData(false, 250)]
    public void ATeamThatIsFoundedAsTheGameDiesIsPaidForOnce(bool isHeard, int coins)
    {
        ComeHome(hasTeam: false);
        Wallet.Coin.Value = 250;
        TeamService.Instance.CreateTeam("LogoImg", "Moonlight", "", isOpen: true, 0, static _ => { });
        Robot.Run(0.2f);
        // Whether the request reached the server before the game died. If so, the next start finds
        // a team led by the player and takes the 100 coins; if not, all 250 stay.
        if (isHeard) server.Record["TeamInfo"] = Team("t", isLed: true);
        // The second start shows that the payment isn't taken again.
        for (var start = 0; start < 2; start++)
        {
            Start(server);
            Robot.Run(3);
            Assert.Equal(coins, Wallet.Coin.Value);
        }
        // Nor does a team cost anything that the player joins, and leads one day.
        TeamService.Instance.TakeOver(Team("other", isLed: false));
        TeamService.Instance.TakeOver(Team("other", isLed: true));
        Assert.Equal(coins, Wallet.Coin.Value);
    }

    [Fact]
    public void ALineThatCannotBeOpenedIsTriedLessAndLessOften()
    {
        ComeHome();
        var before = server.CountCalls("chat_init");
        // The line is cut 240 times, every 0.25, over a running time of 60. Trying again after
        // every cut would give far more than the seven calls allowed.
        for (var step = 0; step < 240; step++)
        {
            server.HangUp();
            Robot.Run(0.25f);
        }
        Assert.InRange(server.CountCalls("chat_init") - before, 4, 7);
    }

    [Fact]
    public void ATeamThatWasSavedInPartIsNone()
    {
        // Half a JSON object, as a broken save might leave it. Reading it gives no team and one
        // logged error, which TakeTrouble also clears away.
        new Saved<string>("UserData", "TeamInfo").Value = "{\"TeamID\":\"t\",";
        Assert.Null(TeamService.Instance.GetSelfTeamInfo());
        Assert.Contains("A team can't be read", Assert.Single(TakeTrouble()), StringComparison.Ordinal);
    }

    /// <summary>
    /// The terms are put into the server's answer as they stand. ComeHome brings the player to
    /// level 60, so a required level of 100 is out of reach. A capacity of 50 is refused though the
    /// answer lists just two users.
    /// </summary>
    [Theory]
    [InlineData("\"Type\":\"Open\",\"RequiredLevel\":100", "txt_tips_44")]
    [InlineData("\"Type\":\"Open\",\"Capacity\":50", "txt_tips_45")]
    [InlineData("\"Type\":\"Close\"", "txt_team_closed_tip")]
    [InlineData("\"Type\":\"Open\"", "txt_tips_46")]
    public void ATeamThatCannotTakeThePlayerSaysWhy(string terms, string tip)
    {
        ComeHome(hasTeam: false);
        server.Answers["team/getInfo"] = _ => $$"""{"code":0,"data":{"data":{"TeamID":"t","Name":"<size=300>Moonlight",{{terms}}},"users":[{"ID":"a","Name":"Fern","Level":3},{"ID":"b","Name":"Bo","Level":30}]} }""";
        server.Answers["team/join"] = static _ => """{"code":1001,"data":{"errorCode":12}}""";
        var window = UIManager.OpenUIWindow<TeamInfoWindow>()!;
        window.InitTeamInfoWindow("t");
        Robot.Run(1);
        // Bo, at level 30, heads the list though the answer names Fern, at level 3, first.
        Assert.Equal("Bo", window.Object.GetInChildren<TeamUserInfoListRow>()!.User.Name);
        for (var times = 0; times < 4; times++)
        {
            Robot.Tap("joinTeamBtn");
            Robot.Run(0.3f);
        }
        // Terms the player doesn't meet are refused without a call. With open terms the server
        // refuses, and of four taps only three reach it.
        Assert.Equal((Texts.Get(tip), tip == "txt_tips_46" ? 3 : 0), (Tip, server.CountCalls("team/join")));
    }

    [Fact]
    public void ThePlayerHearsThatNoTeamIsSuggestedAndCanClearTheSearch()
    {
        ComeHome(hasTeam: false);
        OpenWay(1);
        Assert.Equal(Texts.Get("txt_tips_30"), Tip);
        Assert.False(Robot.Sees("btnClear"));
        WriteIn("searchText", "Moon");
        Robot.Run(0.1f);
        Robot.Tap("btnClear");
        Robot.Run(0.3f);
        // Types without tapping the field first, so clearing must leave it empty and with the
        // cursor in it.
        Robot.Type("Sun");
        Assert.Equal("Sun", HomeSceneTeamTab.Instance!.Object.GetInChildren<NoTeamManger>()!.SearchText.Value);
    }

    [Fact]
    public void AnHeirSavesAnotherCrestAndFindsBackToTheLevelOfTheTeam()
    {
        ComeHome();
        server.Answers["team/update"] = static _ => FakeServer.Complete;
        var window = UIManager.OpenUIWindow<TeamEditWindow>()!;
        // The required level of 200 lies far above the player's own 60. One step down and two up
        // have to end at 200 again, not at a limit set by the player's level.
        window.InitData(new TeamInfo { Logo = "LogoImg", RequiredLevel = 200 }, static () => { });
        Robot.Run(0.5f);
        window.Terms.OnClickLevelDown();
        window.Terms.OnClickLevelUp();
        window.Terms.OnClickLevelUp();
        Robot.Tap("btnLogo");
        Robot.Run(0.5f);
        var logos = UIManager.GetUI<ChooseLogoWindow>()!;
        logos.OnClickLogo(logos.Object.GetInChildren<ChooseLogoCell>()!);
        Robot.Run(0.5f);
        Robot.Tap("btnSave");
        Robot.Run(0.5f);
        Assert.Equal(("Common_icon_team_1", 200), (TeamService.Instance.GetSelfTeamInfo()!.Logo, TeamService.Instance.GetSelfTeamInfo()!.RequiredLevel));
    }

    /// <summary>An answer may take long, or never come.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverWaitsForTheServerIsAskedForPatienceAndNotForTooMuchOfIt(bool isAnswered)
    {
        ComeHome();
        server.Answers["team/update"] = static _ => FakeServer.Complete;
        // Holds the answer back, so that the window for waiting can be seen to come late: not yet
        // at 0.3 after the tap, but at 0.8, with the edit window still open.
        server.Delay("team/update");
        var window = UIManager.OpenUIWindow<TeamEditWindow>()!;
        window.InitData(new TeamInfo { RequiredLevel = 50 }, static () => { });
        Robot.Run(0.5f);
        window.Terms.OnClickLevelDown();
        Robot.Tap("btnSave");
        Robot.Run(0.3f);
        Assert.False(Robot.Sees(nameof(LoadingWindow)));
        Robot.Run(0.5f);
        Assert.True(Robot.Sees(nameof(LoadingWindow)) && Robot.Sees(nameof(TeamEditWindow)));
        if (isAnswered) server.Release();
        else
        {
            // By now the wait has lasted long enough to be given up. This tap on btnClose ends the
            // waiting and leaves the edit window, with its unsaved terms, for another try; the
            // same button closes that one further down.
            Robot.Run(8);
            Robot.Tap("btnClose");
        }
        Robot.Run(0.5f);
        Assert.Equal((false, !isAnswered), (Robot.Sees(nameof(LoadingWindow)), Robot.Sees(nameof(TeamEditWindow))));
        if (isAnswered) return;
        Assert.Equal(Texts.Get("txt_try_later"), Tip);
        Robot.Tap("btnClose");
        Robot.Run(0.5f);
        Assert.False(Robot.Sees(nameof(TeamEditWindow)));
    }

    [Fact]
    public void AnAnswerFromBeforeAChangeOfSceneEndsNobodyElsesWait()
    {
        ComeHome();
        List<string> answers = [];
        // Until opens the wait and returns the function that takes the answer. The change of scene
        // below removes the window while this function is still held here.
        var first = LoadingWindow.Until<string>(answers.Add, "given up");
        Robot.Run(1);
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
        Robot.Run(5);
        Assert.False(Robot.Sees(nameof(LoadingWindow)));
        var second = LoadingWindow.Until<string>(answers.Add, "given up");
        Robot.Run(1);
        // The late answer still reaches its own callback, but the window now belongs to the second
        // wait and has to stay.
        first("late");
        Robot.Run(1);
        Assert.True(Robot.Sees(nameof(LoadingWindow)));
        second("in time");
        Robot.Run(1);
        Assert.False(Robot.Sees(nameof(LoadingWindow)));
        Assert.Equal(["late", "in time"], answers);
    }

    [Fact]
    public void WhoeverWantsATeamWhileTheGameConnectsSeesThatItDoes()
    {
        ComeHome(hasTeam: false);
        // With the game's configuration held back, the game goes on connecting until Release.
        // Meanwhile the tap on btnJoin shows the small loading sign, and the panel follows once
        // the answer is there.
        server.Delay("getGameConfig");
        Robot.Tap("btnTeam");
        Robot.Run(0.5f);
        ServicesManager.Instance!.GetGameConfig();
        Robot.Tap("btnJoin");
        Robot.Run(0.5f);
        Assert.True(Robot.Sees("loadingSmall"));
        server.Release();
        Robot.Run(0.5f);
        Assert.True(Robot.Sees("noTeamPanel"));
    }

    [Fact]
    public void OneOddMemberSpoilsNoList()
    {
        ComeHome();
        // The null and the 7 are no users and drop out. Fern's place is taken by "a", whose
        // missing name becomes empty and whose odd numbers don't cost the row. The unknown head
        // and crest fall back to the first picture of their kind.
        server.Answers["team/getInfo"] = static _ => """
            {"code":0,"data":{"data":{"TeamID":"t","Logo":"gone"},"users":[{"ID":"a","Name":null,"Level":90,"Stagelevel":1.5,"Help":"many","DisplayHead":"77"},null,7,{"ID":"b","Level":30}]}}
            """;
        var window = UIManager.OpenUIWindow<TeamInfoWindow>()!;
        window.InitTeamInfoWindow("t");
        Robot.Run(1);
        Assert.Equal([("a", "", 90), ("b", "", 30)], TeamService.Instance.ViewTeamUsers.Select(static user => (user.ID, user.Name, user.Level)));
        Assert.Same(Sprites.Find("Common_head_1"), window.Object.GetInChildren<TeamUserInfoListRow>()!.UserHead.ImgHead.Sprite);
        Assert.Same(Sprites.Find("Common_icon_team_1"), window.TeamLogo.Sprite);
        TakeTrouble();
    }

    [Fact]
    public void AChatThatBreaksOffComesBackInOrderWithNothingTwice()
    {
        messages.AddRange([Text("1", "Hello"), Text("2", "Hi")]);
        ComeHome();
        Robot.Tap("btnTeam");
        Robot.Run(0.5f);
        // The same message comes twice and is shown once. Of the two odd ones that follow, one
        // text that is no JSON and one of type 7, only one is logged as an error.
        server.Say(Text("3", "How are you?"));
        server.Say(Text("3", "How are you?"));
        server.Say("nonsense");
        server.Say("""{"MessageType":7}""");
        Robot.Run(0.3f);
        Assert.Equal(["1", "2", "3"], Read);
        Assert.Single(TakeTrouble());

        // While the line is down, the server's history gains message 4. The chat can't be opened
        // yet, so what has been read must stay as it is.
        messages.AddRange([Text("3", "How are you?"), Text("4", "Anybody?")]);
        server.Answers["chat_init"] = static _ => null;
        server.HangUp();
        Robot.Run(5);
        Assert.Equal(["1", "2", "3"], Read);
        TakeTrouble();
        OpenChat();
        Robot.Run(10);
        // Message 4 is already in the history that came with the new connection, so hearing it
        // again must add nothing.
        server.Say(Text("4", "Anybody?"));
        server.Say(Text("5", "Here!"));
        Robot.Run(0.5f);
        Assert.Equal(["1", "2", "3", "4", "5"], Read);

        // Makes 90 messages with the five before. The list keeps the newest 80, so 1 to 10 go and
        // it runs from 11 to 90.
        for (var number = 6; number <= 90; number++) server.Say(Text($"{number}", "Old times"));
        Robot.Run(0.5f);
        Assert.Equal(Enumerable.Range(11, 80).Select(static number => $"{number}"), Read);

        // The player mends a refused text without another tap.
        WriteIn("messageInputField", "shit");
        Robot.PressKey(Key.Enter);
        // The next text will be refused by the server. The field keeps its focus after a refusal,
        // so SelectAll and typing replace the text, and the refused one stays there to be mended.
        server.Answers[Send] = static _ => """{"code":1001,"data":{"errorCode":17}}""";
        Robot.PressKey(Key.SelectAll);
        Robot.Type("a text of mine");
        Robot.PressKey(Key.Enter);
        Robot.Run(0.3f);
        Assert.Equal((Texts.Get("txt_tips_25"), "a text of mine"), (Tip, HomeSceneTeamTab.Instance!.Object.GetInChildren<MyTeamManger>()!.MessageInputField.Value));

        // Type 104 with the player's own ID puts the player out of the team. The message after it
        // comes too late and must not appear.
        server.Say($$"""{"MessageType":104,"MessageData":"{{LoginService.UserID.Value}}"}""");
        server.Say(Text("91", "Gone"));
        Robot.Run(0.5f);
        Assert.Equal((null, Texts.Get("txt_tips_26")), (TeamService.Instance.GetSelfTeamInfo(), Tip));
        Assert.Empty(Read);
    }

    [Fact]
    public void WhoeverComesBackToTheChatSeesWhatIsNew()
    {
        // Enough lines for the list to scroll; otherwise its place could not leave the end.
        for (var number = 0; number < 40; number++) messages.Add(Text($"{number}", "Old times"));
        ComeHome();
        Robot.Tap("btnTeam");
        Robot.Run(1);
        var list = HomeSceneTeamTab.Instance!.Object.GetInChildren<MyTeamManger>()!.ScrollControl.List;
        list.Place = 0.2f;
        Robot.Run(0.5f);
        Assert.False(list.IsAtEnd);
        HomeSceneBottom.GoToTown();
        Robot.Run(0.5f);
        HomeSceneBottom.Instance!.ChangeHomePage(HomeSceneBottom.TeamPage, init: false);
        Robot.Run(0.5f);
        Assert.True(list.IsAtEnd);
    }

    [Fact]
    public void OnlyWhoeverLeavesNobodyBehindIsToldThatTheTeamEnds()
    {
        ComeHome();
        foreach (var isLast in (bool[])[true, false])
        {
            var window = UIManager.OpenUIWindow<LeaveTeamWindow>()!;
            window.InitCallback(static () => { }, isLast);
            // Compares the key, not the text, so the check doesn't depend on the language.
            Assert.Equal(isLast ? "txt_team_leave_last" : "txt_team_leave_hint", window.TxtHint.Key);
            UIManager.CloseAllUI(isPlayAnim: false);
        }
    }

    [Fact]
    public void ASignThatATeamsNameRefusesLeavesTheCursorWhereItWas()
    {
        ComeHome(hasTeam: false);
        OpenWay(2);
        WriteIn("teamName", "Moonlight");
        // Five steps left from the end of "Moonlight" stand between "Moon" and "light". The
        // refused "!" must not move the cursor, so the "s" gives "Moonslight".
        for (var step = 0; step < 5; step++) Robot.PressKey(Key.Left);
        Robot.Type("!");
        Assert.Equal(Texts.Get("txt_tips_27"), Tip);
        Robot.Type("s");
        Assert.Equal("Moonslight", HomeSceneTeamTab.Instance!.Object.GetInChildren<CreateTeamForm>()!.TeamName.Value);
    }

    /// <param name="given">What the server knows of it when the game comes back; null when the request has got all lives.</param>
    [Theory]
    [InlineData("", 0)]
    [InlineData("x#ME", 5)]
    [InlineData(null, 5)]
    public void ALifeOnItsWayIsPaidOnceWhateverHappensToTheGame(string? given, int coins)
    {
        messages.Add(Request("x"));
        ComeHome();
        // Takes away the answer that ComeHome has set, so the help is still on its way when the
        // game starts again. A second help for the same request is refused meanwhile.
        server.Answers.Remove(Send);
        var before = Wallet.Coin.Value;
        Assert.True(TeamMessageService.Instance!.HelpUserMessage(TeamMessageService.Instance.Messages[0], static _ => { }));
        Assert.False(TeamMessageService.Instance.HelpUserMessage(TeamMessageService.Instance.Messages[0], static _ => { }));
        Robot.Run(0.2f);

        // Sets what the server knows at the restart. An empty list of helpers means the life never
        // arrived and nothing is paid. The player's ID in it, or a request that is gone, pays 5
        // coins.
        messages.Clear();
        if (given is not null) messages.Add(Request(given.Replace("ME", LoginService.UserID.Value)));
        Start(server);
        Robot.Run(3);
        Assert.Equal((before + coins, coins > 0 ? 1 : 0), (Wallet.Coin.Value, UserInfo.Own().HelpsCount));
        // The server's news of the same help comes after the restart has settled it, and must not
        // pay again.
        server.Say($$"""{"MessageID":"help","MessageType":1000,"MessageData":"x#{{LoginService.UserID.Value}}","UserID":"a","ActionUserID":"{{LoginService.UserID.Value}}","MaxHelpCount":5}""");
        Robot.Run(1);
        Assert.Equal(before + coins, Wallet.Coin.Value);
        // The asker "a" is saved as a friend only where the request was found with the player
        // among its helpers. The empty string stands for a paid life whose request was gone, so no
        // friend could be read from it.
        Assert.Equal(given == "" ? [] : [given is null ? "" : "a"], RecordManager.GetStringRecord("UserData", "Friends", "") is { Length: > 0 } friends ? [friends] : coins > 0 ? [""] : Array.Empty<string>());
    }

    /// <summary>Neither another team nor a list of messages from before takes away what the answer says.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void ALifeIsPaidThoughTheAnswerFindsThePlayerElsewhere(bool isElsewhere, bool isAnswered)
    {
        messages.Add(Request(""));
        ComeHome();
        if (!isAnswered) server.Answers[Send] = static _ => null;
        server.Delay(Send);
        var before = Wallet.Coin.Value;
        Assert.True(TeamMessageService.Instance!.HelpUserMessage(TeamMessageService.Instance.Messages[0], static _ => { }));
        Robot.Run(0.2f);
        // Either the player is in another team when the answer comes, or the chat opens again with
        // a history that doesn't yet name the player as a helper.
        if (isElsewhere) TeamService.Instance.SetSelfTeamInfo(new TeamInfo { TeamID = "new" });
        else server.HangUp();
        Robot.Run(3);
        server.Release();
        Robot.Run(3);
        // Only an answer pays the 5 coins; a null answer leaves the purse alone and logs an error.
        Assert.Equal(before + (isAnswered ? 5 : 0), Wallet.Coin.Value);
        if (!isAnswered) TakeTrouble();
    }

    private static string Text(string id, string text) => new JsonObject { ["MessageID"] = id, ["MessageType"] = 100, ["MessageData"] = text, ["UserID"] = "a", ["UserName"] = "Fern" }.ToJsonString();

    /// <summary>
    /// The player leads the team when CreateUserId is their own ID; otherwise "a" does.
    /// </summary>
    private static JsonObject Team(string id, bool isLed) => new() { ["TeamID"] = id, ["Name"] = "Moonlight", ["CreateUserId"] = isLed ? LoginService.UserID.Value : "a" };

    /// <summary>
    /// The helpers' IDs are joined by "#", such as "x#a"; an empty string means nobody has helped
    /// yet.
    /// </summary>
    private static string Request(string helpers) => $$"""{"MessageID":"help","MessageType":101,"MessageData":"{{helpers}}","UserID":"a","UserName":"Fern","MaxHelpCount":5}""";

    /// <summary>
    /// The team counts only for joining and changing. An unknown function does nothing, and then
    /// told is never called.
    /// </summary>
    private static void Move(string function, string team, Action<string?> told)
    {
        var teams = TeamService.Instance;
        if (function == "team/create") teams.CreateTeam("LogoImg", "Moonlight", "", isOpen: true, 0, told);
        if (function == "team/join") teams.JoinTeam(team, told);
        if (function == "team/change") teams.ChangeTeam(team, told);
        if (function == "team/leave") teams.LeaveTeam(told);
    }

    /// <summary>
    /// Leads a player without a team to the tabs for finding one: 1 holds the search and 2 the
    /// founding. It needs the home page open with no window over it.
    /// </summary>
    private void OpenWay(int tab)
    {
        Robot.Tap("btnTeam");
        Robot.Run(0.5f);
        Robot.Tap("btnJoin");
        Robot.Run(0.5f);
        var tabs = HomeSceneTeamTab.Instance!.Object.GetInChildren<TabBar>()!;
        tabs.OnClickTab(tabs.Tabs[tab]);
        Robot.Run(0.2f);
    }

    /// <summary>
    /// The answer is put together at each call, so messages added later are in it. It also replaces
    /// an answer that a test has broken.
    /// </summary>
    private void OpenChat() => server.Answers["chat_init"] = _ => $$"""{"code":0,"data":{"url":"ws://here","mgsList":[{{string.Join(',', messages)}}]} }""";

    /// <summary>
    /// Answers and records come before Start, because the game asks for its team and chat while it
    /// comes up. The windows that open by themselves are closed at the end, so that the next taps
    /// reach the page.
    /// </summary>
    private void ComeHome(bool hasTeam = true)
    {
        Shortcut.ToLevel(60);
        OpenChat();
        server.Answers[Send] = static _ => FakeServer.Complete;
        server.Answers["team/getRandom"] = static _ => """{"code":0,"data":{"data":[]}}""";
        // Reads the record at each call, so a test can change the player's team on the server at
        // any time.
        server.Answers["team/getOwn"] = _ => $$"""{"code":0,"data":{"teamInfo":{{server.Record["TeamInfo"]?.ToJsonString() ?? "null"}} } }""";
        if (hasTeam) server.Record["TeamInfo"] = Team("t", isLed: false);
        server.Record["Level"] = 1;
        Start(server);
        Robot.AwaitHome();
        Robot.Run(0.5f);
        UIManager.CloseAllUI(isPlayAnim: false);
    }
}

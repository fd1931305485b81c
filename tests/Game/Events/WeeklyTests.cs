/*
 * Checks the weekly contest against a fake server, from joining and collecting cups to the prize
 * of the contest that has ended. FakeCup holds the contest on the server's side, and its Id,
 * IsOver, End and Standings are set by the tests to move it along. The game learns of such changes
 * when it asks again, through Begin, ComeHome or its own repeated questions. Claiming a prize and
 * entering the next contest go through the same join call, so much here is about answers that are
 * lost on the way.
 */
namespace Game.Tests;

/// <summary>The contest of the week, whose prize comes with the next one.</summary>
public sealed class WeeklyTests : GameTest
{
    private readonly FakeServer server = new();
    private readonly FakeCup cup;

    public WeeklyTests()
    {
        // With these standings the player has a prize to claim; a test that needs a contest
        // without one replaces them.
        cup = new FakeCup(server, "weekly", "weeklyID", "user") { Standings = static () => FakeCup.People([40, 30, 20, 10, 5], own: 1) };
        server.Answers["rankings/get_main"] = static _ => """{"code":0,"data":{"worldPlayers":[{"UID":"a","Name":"Fern","Level":70}],"regionPlayers":[],"worldTeams":[],"regionTeams":[]}}""";
        Progress.SelectLevel.Value = 60;
        TasksManager.IsShowTaskWindow.Value = true;
    }

    private static ActivitiesWeekly Weekly => ActivitiesWeekly.Instance;

    [Fact]
    public void ItBeginsWithTheSixtiethLevelAndALookAtTheRankings()
    {
        Progress.SelectLevel.Value = 59;
        ComeHome();
        // Below level 60 the server is not even asked.
        Assert.Equal((0, false), (cup.CountCalls("getinfo"), Weekly.IsOpen));
        Progress.SelectLevel.Value = 60;
        Weekly.Begin();
        Robot.Run(0.2f);
        Assert.Equal(ActivitieState.Open, Weekly.GetState());
        ShowPage();
        // Looking at the page is what joins the contest; until then it is merely Open.
        Assert.Equal((ActivitieState.Continue, 1), (Weekly.GetState(), cup.CountCalls("join")));
        LevelResult.Begin();
        LevelResult.Win(new LevelWin(0, 0, Points: 5));
        Robot.Run(0.2f);
        // One win brings one cup, however many points it had.
        Assert.Equal(1, cup.Cups);
    }

    /// <summary>The connection breaks off while the prize is claimed, and the game is closed or goes on.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void ThePrizeIsPaidOnceWhateverBecomesOfTheClaim(bool isHeard, bool isClosed)
    {
        (cup.Id, cup.IsOver) = ("weekly-0", true);
        ComeHome();
        var before = Count();
        // isHeard tells whether the server took the claim before the line broke. If so, the prize
        // must come later without another claim; if not, the contest stays Finished and the player
        // can claim again.
        cup.BreakOff("join", isHeard);
        Claim();
        TakeTrouble();
        Assert.Equal(before, Count());
        // Both a new start and a good minute of waiting must lead the game to ask again and find
        // out what became of the claim.
        if (isClosed) ComeHome();
        else Robot.Run(61);
        Assert.Equal((isHeard ? 1 : 0, isHeard ? ActivitieState.Continue : ActivitieState.Finished), (Count() - before, Weekly.GetState()));
        if (!isHeard) Claim();
        Assert.Equal((1, ActivitieState.Continue), (Count() - before, Weekly.GetState()));
    }

    [Fact]
    public void TheButtonWaitsForTheStandingsOfTheEnd()
    {
        (cup.Id, cup.IsOver) = ("weekly-0", true);
        ComeHome();
        ShowPage();
        // The button is not there at once: the standings are shown first.
        Robot.Run(4);
        Assert.Equal((true, "btn_claim"), (Robot.Sees("btnParent"), Page.TxtBtn.Key));
        Robot.Tap("btnParent");
        Robot.Run(0.3f);
        Assert.Equal((false, ActivitieState.Continue), (Robot.Sees("btnParent"), Weekly.GetState()));
        // The chest is opened and emptied, and the next contest comes in.
        for (var step = 0; step < 3; step++)
        {
            Robot.Run(1.5f);
            Robot.Tap(new Vector2(540, 1100));
        }
        Robot.Run(5);
        Assert.Equal((true, 0f), (Robot.Sees("listContent"), Page.Content.Rect!.AnchoredPosition.X));
    }

    /// <summary>Whoever looks at the rankings sees the chest itself.</summary>
    [Fact]
    public void TheRankingsAreMarkedInTheTownWhileAChestWaitsThere()
    {
        cup.Id = "weekly-0";
        ComeHome();
        Assert.False(IsMarked());
        cup.IsOver = true;
        ComeHome();
        Assert.True(IsMarked());
        ShowPage();
        Assert.False(IsMarked());
        // Looking at the chest takes the mark away for the time of the look. Back in the town it
        // returns, until the claim ends it for good.
        HomeSceneBottom.GoToTown();
        Robot.Run(0.5f);
        Assert.True(IsMarked());
        Claim();
        Robot.Run(0.5f);
        Assert.False(IsMarked());

        static bool IsMarked() => HomeSceneBottom.Instance!.BtnRanks.Get<BottomButton>()!.Badge.ActiveSelf;
    }

    [Fact]
    public void TheButtonComesWithTheEnd()
    {
        cup.Id = "weekly-0";
        ComeHome();
        // Set after ComeHome, so the end comes while the page is open, 10 seconds from now.
        cup.End = (long)TimeServices.Instance.GetTimeStampMilliseconds() + 10_000;
        ShowPage();
        // In this order the player wins nothing, so the button says btn_continue where a prize
        // would give btn_claim.
        cup.Standings = static () => FakeCup.People([40, 39, 38, 30, 5], own: 3);
        Robot.RunUntil(static () => Weekly.GetState() == ActivitieState.Finished, "the end");
        Robot.Run(10 / 60f);
        Assert.Equal((true, "btn_continue"), (Robot.Sees("btnParent"), Page.TxtBtn.Key));
    }

    /// <summary>The computer sleeps over the end, or the connection breaks off at that moment.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheButtonComesSoonWhenTheAnswerAtTheEndIsLost(bool isAsleep)
    {
        cup.Id = "weekly-0";
        ComeHome();
        ShowPage();
        Weekly.Begin();
        Robot.Run(0.2f);
        if (isAsleep)
        {
            // The question goes out before the end and its answer is held back until after it, as
            // when a computer wakes up. The other case loses the answer altogether.
            server.Delay("activities/weekly_getinfo");
            Weekly.Begin();
            Robot.Run(0.1f);
        }
        else cup.BreakOff("getinfo", isHeard: false);
        // One second past the end by the game's own count, so it must see by itself that the
        // contest is over.
        server.Travelled += TimeSpan.FromSeconds(Weekly.SecondsLeft + 1);
        cup.IsOver = true;
        if (isAsleep) server.Release();
        Robot.Run(0.2f);
        // Finished by the clock, but without the final standings, so there is no button yet.
        // Within 3 seconds the game has to ask again and get them.
        Assert.Equal((ActivitieState.Finished, false), (Weekly.GetState(), Robot.Sees("btnParent")));
        Robot.Run(3);
        Assert.True(Robot.Sees("btnParent"));
        TakeTrouble();
    }

    [Fact]
    public void WithoutTheServerTheLastStandingsAreShown()
    {
        cup.Id = "weekly-0";
        ComeHome();
        // No answer at all from here on. The second start has only what the first one stored, and
        // without a result the contest may not count as ended.
        server.Answers["activities/weekly_getinfo"] = static _ => null;
        ComeHome();
        ShowPage();
        Robot.Run(4);
        Assert.Equal([40, 30, 20, 10, 5], Enumerable.Range(1, 5).Select(static place => Page.ListContent.At(place)!.Cups));
        Assert.Equal((ActivitieState.Continue, false), (Weekly.GetState(), Weekly.HasResult));
        TakeTrouble();
    }

    /// <summary>They are no part of the record that comes back from the server.</summary>
    [Fact]
    public void TheLastStandingsMayBeGone()
    {
        cup.Id = "weekly-0";
        ComeHome();
        // Empties the stored standings while the contest itself stays joined; the five users must
        // then come from the server.
        RecordManager.SaveRecord("Cache", "LocalWeeklyList", "");
        ComeHome();
        Assert.Equal((ActivitieState.Continue, 5), (Weekly.GetState(), Weekly.Users.Count));
    }

    private static LeaderboardWeeklyManager Page => HomeScene.Instance!.Object.GetInChildren<LeaderboardWeeklyManager>()!;

    /// <summary>
    /// The prize is counted by this one item, so the standings of the constructor must go on giving
    /// exactly one of it.
    /// </summary>
    private static int Count() => Stock.GetSpecialItemByType(ItemType.RocketH);

    /// <summary>
    /// The wait lets the server's answer arrive. After a broken connection it passes without a
    /// prize.
    /// </summary>
    private void Claim()
    {
        Weekly.Claim(Weekly.GetPrize(), Vector2.Zero, static _ => { });
        Robot.Run(0.2f);
    }

    private void ShowPage()
    {
        HomeScene.Instance!.ChangePage(1, init: false);
        Robot.Run(0.5f);
    }

    /// <summary>
    /// Starts the game anew against the same server, so the contest goes on where it was. Closing
    /// the windows leaves the page free for the robot.
    /// </summary>
    private void ComeHome()
    {
        StartScene.EnterGame.Value = true;
        Start(server);
        Robot.AwaitHome();
        Robot.Run(0.5f);
        UIManager.CloseAllUI(isPlayAnim: false);
    }
}

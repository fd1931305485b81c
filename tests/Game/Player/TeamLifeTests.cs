/*
 * Plays the taking of lives that team mates sent against a fake server, from tapping the buttons
 * down to lost, refused and late answers. ComeHome stores the player's lives, gives the server a
 * list of letters and starts the game, after which a test taps or calls TeamLives and lets time
 * pass with Robot.Run. The outcome is read from Lives.Life, TeamLives.Count and the calls the
 * server noted. ComeHome sets the answer for the list itself and its start needs that answer, so
 * another list, a delay or a break must be set up after it.
 */
namespace Game.Tests;

/// <summary>Lives that team mates sent become the player's when the server gives them away, and never more than fit.</summary>
public sealed class TeamLifeTests : GameTest
{
    private const string Take = "users/delHelpCell", List = "users/getAllHelpList";

    private readonly FakeServer server = new();

    /// <summary>
    /// What is taken is the smaller of the room left up to 5 and the number sent: 0 lives and 7
    /// sent take a to e, 4 lives leave room for a alone, and 3 lives with 1 sent end at 4. At 5
    /// lives no request goes out, so FindLast finds none and the ids are null.
    /// </summary>
    [Theory]
    [InlineData(0, 7, "btnAddLifeFull", "a|b|c|d|e", 5)]
    [InlineData(4, 7, "btnRefill", "a", 5)]
    [InlineData(3, 1, "btnAdd", "a", 4)]
    [InlineData(5, 2, "btnAddNull", null, 5)]
    [InlineData(5, 2, "btnRefillNull", null, 5)]
    public void AsManyAreTakenAsFit(int lives, int sent, string button, string? taken, int livesThen)
    {
        server.Answers[Take] = static _ => FakeServer.Complete;
        ComeHome(lives, sent);
        Robot.Tap("lifeContent");
        Robot.Run(1);
        // The list button is there only in some of the cases, so it is tapped only where it is
        // seen.
        if (Robot.Sees("btnLifeList"))
        {
            Robot.Tap("btnLifeList");
            Robot.Run(1);
        }
        Robot.Tap(button);
        Robot.Run(1.5f);
        Assert.Equal(taken, server.Calls.FindLast(static call => call.Function == Take).Message?["MessageID"]?.ToString());
        Assert.Equal((livesThen, $"{livesThen}"), (Lives.Life.Value, HomeSceneHomeTab.Instance!.LifeContent.LifeTxt.Value));
        // What can be taken is green, be it one or all.
        if (Robot.Sees(nameof(LifeTeamListWindow))) Assert.Equal((livesThen < 5 && sent > 1, false), (Robot.Sees("btnAdd"), Robot.Sees("btnAdd") && Robot.Sees("btnAddNull")));
    }

    [Fact]
    public void ALifeCanBeTakenWhileTheOneAboveItGoes()
    {
        server.Answers[Take] = static _ => FakeServer.Complete;
        ComeHome(lives: 1, sent: 2);
        List<LifeTeamListCell> cells = [];
        UIManager.OpenUIWindow<LifeTeamListWindow>()!.Object.CollectInChildren(cells);
        Robot.Run(1);
        // The places are read before the first tap, since the cells may move once one is taken.
        // The second tap then lands where the second button stood and must still take b.
        var places = cells.ConvertAll(cell => Robot.PlaceOf(cell.Object.FindDeep("btnAdd")!));
        foreach (var place in places) Robot.Tap(place);
        Robot.Run(1);
        Assert.Equal(["a", "b"], server.Calls.Where(static call => call.Function == Take).Select(static call => call.Message?["MessageID"]?.ToString()));
    }

    [Fact]
    public void WhatTheServerRefusesIsNotLost()
    {
        server.Answers[Take] = static _ => """{"code":1001,"data":{"errorCode":"busy"}}""";
        ComeHome(lives: 2, sent: 3);
        // The callback is for lives that were really given, so a refusal must not call it.
        TeamLives.TakeAll(static () => Assert.Fail("nothing was given"));
        Robot.Run(0.5f);
        Assert.Equal((2, 3), (Lives.Life.Value, TeamLives.Count));
        Assert.True(Robot.Sees("GameTipsWindow"));
    }

    /// <summary>The server has given them, and the connection breaks off or the game is closed before its answer comes.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatWasGivenComesAlsoWhenTheAnswerIsLost(bool isClosed)
    {
        server.Answers[Take] = static _ => FakeServer.Complete;
        ComeHome(lives: 2, sent: 3);
        server.BreakOff(Take, isHeard: true);
        // The server has given the lives away, so from now on its list is empty, and the game must
        // credit them without finding them there.
        server.Answers[List] = static _ => """{"code":0,"data":[]}""";
        TeamLives.TakeAll(static () => Assert.Fail("nobody has heard of it"));
        // One step lets the request go out. If the game is closed, the next start follows at once,
        // otherwise the break is noticed first.
        Stage.Step();
        if (!isClosed) Robot.Run(0.5f);
        // The second start shows that 2 + 3 = 5 stands and that nothing is left over from the
        // first.
        for (var times = 0; times < 2; times++)
        {
            Start(server);
            Robot.Run(0.5f);
            Assert.Equal((5, 0), (Lives.Life.Value, TeamLives.Count));
        }
        TakeTrouble();
    }

    [Fact]
    public void AListFromBeforeDoesNotBringBackWhatWasGiven()
    {
        server.Answers[Take] = static _ => FakeServer.Complete;
        ComeHome(lives: 0, sent: 2);
        // The list asked for next is held back while both lives are taken. Released later, it
        // still names a and b, yet the count must stay 0 and the lives 0 + 2.
        server.Delay(List);
        TeamMessageService.Instance!.GetMyMessageLife();
        TeamLives.TakeAll(static () => { });
        Robot.Run(0.5f);
        server.Release();
        Robot.Run(0.5f);
        Assert.Equal((2, 0), (Lives.Life.Value, TeamLives.Count));
    }

    [Fact]
    public void ALifeWithoutAnAnswerComesThoughTheListFailsTooAndAnotherIsTakenMeanwhile()
    {
        server.Answers[Take] = static _ => FakeServer.Complete;
        ComeHome(lives: 0, sent: 2);
        server.Answers[List] = static _ => """{"code":0,"data":[]}""";
        server.BreakOff(Take, isHeard: true);
        server.BreakOff(List, isHeard: true);
        // The list is copied first, since taking a life may change LifeList during the loop. The
        // first request loses its answer and the second gets one, so one life is there at first
        // and the other comes within the 15 seconds.
        foreach (var life in UserService.Instance!.LifeList.Values.ToList())
        {
            TeamLives.Take(life, static () => { });
            Robot.Run(0.5f);
        }
        Assert.Equal(1, Lives.Life.Value);
        Robot.Run(15);
        Assert.Equal(2, Lives.Life.Value);
        TakeTrouble();
    }

    private void ComeHome(int lives, int sent)
    {
        Progress.SelectLevel.Value = 22;
        Lives.Life.Value = lives;
        StartScene.EnterGame.Value = true;
        // The first letters serve as keys, which come back as MessageID: sent = 2 gives a and b.
        // There are seven letters, so a larger number throws.
        var letters = string.Join(',', "abcdefg"[..sent].Select(static key => $$"""{"key":"{{key}}","userName":"Fern"}"""));
        server.Answers[List] = _ => $$"""{"code":0,"data":[{{letters}}]}""";
        Start(server);
        Robot.AwaitHome();
        Robot.Run(0.5f);
    }
}

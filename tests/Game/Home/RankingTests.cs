/*
 * Opens the ranking page with answers from the fake server. One test checks that the list jumps to
 * the player and scrolls without allocating; the other, that a running contest takes the first
 * tab.
 */
namespace Game.Tests;

public sealed class RankingTests : GameTest
{
    [Fact]
    public void PlayersFindThemselvesInALongListThatLeavesNoGarbage()
    {
        var server = new FakeServer();
        server.Answers["rankings/get_main"] = static message =>
        {
            // The player is put at rank 70, far below the first screen. Every second row has a
            // team, so both kinds of row are drawn while scrolling.
            var rows = string.Join(',', Enumerable.Range(1, 100).Select(rank =>
                $$"""{"UID":"{{(rank == 70 ? message["UID"] : rank)}}","Name":"<size=200>Fern {{rank}}","Level":{{200 - rank}},"DisplayHead":"3","TeamName":"{{(rank % 2 == 0 ? "Moonlight" : "")}}"}"""));
            return $$"""{"code":0,"data":{"worldPlayers":[{{rows}}],"regionPlayers":[],"worldTeams":[],"regionTeams":[]} }""";
        };
        Shortcut.ToLevel(60);
        Start(server);
        Robot.ClosePopUps();
        Robot.Tap("btnRanks");
        Robot.Run(1);
        var list = HomeScene.Instance!.Object.GetInChildren<LeaderboardPlayersManager>()!.Jumps.List;
        // Rows count from 0, so rank 70 is row 69. It is there without any scrolling by the test.
        Assert.True(list.RowOf(69)!.Get<LeaderboardPlayerListRow>()!.SelfBg.IsActive);

        list.ScrollTo(0);
        // Two rounds first, so that what is made once and kept doesn't count in the measured
        // third.
        for (var pass = 0; pass < 2; pass++) Scroll();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Scroll();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Scroll()
        {
            for (var step = 0; step <= 100; step++)
            {
                // Goes from 1 at step 0 down to 0 at step 50 and back to 1 at step 100.
                list.Place = Math.Abs(50 - step) / 50f;
                Stage.Step();
            }
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AContestComesFirstWhileItRuns(bool isOpen)
    {
        var server = new FakeServer();
        server.Answers["rankings/get_main"] = static _ => """{"code":0,"data":{"worldPlayers":[{"UID":"a","Name":"Fern","Level":3}],"regionPlayers":[],"worldTeams":[],"regionTeams":[]} }""";
        Shortcut.ToLevel(20);
        Start(server);
        LeaderboardPanelTab.Weekly = new Contest(isOpen);
        Robot.ClosePopUps();
        Robot.Tap("btnRanks");
        Robot.Run(1);
        var page = HomeScene.Instance!.Object.GetInChildren<LeaderboardPanelTab>()!;
        // With a contest its page stands in place of the list of players; without one the first
        // tab is hidden and the list shows.
        Assert.Equal((isOpen, isOpen, !isOpen), (page.Tabs.Tabs[0].Object.IsActive, Robot.Sees("Clock"), page.Object.GetInChildren<LeaderboardPlayersManager>() is not null));
    }

    private sealed record Contest(bool IsOpen) : IContestRanking
    {
        public string Page => "UI/Clock";
    }
}

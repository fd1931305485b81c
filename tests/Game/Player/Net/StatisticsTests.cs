/*
 * Checks what the game fetches and sends beside the player's own record: the rankings, which are
 * requested, shown and kept for a start without a server, and the counts of a level, which are
 * gathered by single calls and sent as one message by UpLevelInfo.
 */
namespace Game.Tests;

public sealed class StatisticsTests : GameTest
{
    private const string GetRankings = "rankings/get_main";

    private readonly FakeServer server = new();

    [Fact]
    public void TheNewestRankingsAreShownAndKept()
    {
        Start(server);
        foreach (var name in new[] { "Mia", "Leo" })
        {
            // The question marks stand for the name, so the player Mia comes with the team Mias.
            // The second round must replace the first and not add to it.
            server.Answers[GetRankings] = _ => """{"code":0,"data":{"worldPlayers":[{"Name":"?","Level":7}],"worldTeams":[{"Name":"?s"}]}}""".Replace("?", name);
            Robot.Run(0.2f);
            LeaderBoardService.Instance!.ReqLeaderBoard(null);
            Robot.Run(0.2f);
            Assert.Equal(name, Assert.Single(LeaderBoardService.Instance.GetWorldPlayers()).Name);
        }
        // This start has no server, so what is shown can only come from what was saved.
        Start();
        Assert.Equal("Leo", Assert.Single(LeaderBoardService.Instance!.GetWorldPlayers()).Name);
        Assert.Equal("Leos", Assert.Single(LeaderBoardService.Instance.GetWorldTeams()).Name);
        Assert.Empty(LeaderBoardService.Instance.GetRegionPlayers());
    }

    [Fact]
    public void RankingsThatNeverComeAreGivenUp()
    {
        server.Answers[GetRankings] = _ => null;
        Start(server);
        Robot.Run(30);
        // Each call breaks off, and the game stops asking after ten of them, well within the 30
        // seconds.
        Assert.Equal(10, server.CountCalls(GetRankings));
        TakeTrouble();
    }

    [Fact]
    public void ALevelTellsHowItWasPlayed()
    {
        server.Answers["levels/updateUsers"] = _ => FakeServer.Complete;
        Start(server);
        Robot.Run(0.5f);
        var level = LevelInfoService.Instance;
        level.InitLevelData();
        level.AddSpecialCount(isFree: true, ItemType.Tnt);
        level.AddBoosterUseCount(BoosterType.Booster2);
        level.AddBoosterUseCount(BoosterType.Booster2);
        level.AddRestartCount(1);
        level.AddRestartCount(2);
        level.AddWinMove(5, restartTimes: 2);
        level.AddPurchaseCount("Coin1000", 0.99f);
        level.AddPurchaseCount("Coin1000", 4.99f);
        level.UpLevelInfo(isWin: true);
        Robot.Run(0.1f);
        var message = server.Calls.Last(call => call.Function == "levels/updateUsers").Message;
        // These members come with the message beside the counts and would spoil the comparison,
        // which is made with the exact text and therefore also with the order of the members.
        foreach (var member in new[] { "UID", "adid", "Version", "Token" }) message.Remove(member);
        Assert.Equal(
            """{"Level":1,"TotalCount":1,"Tnt_Free_Count":1,"Booster2_UseCount":2,"RestartCount_1":1,"RestartCount_2":1,"MoveRestartCount":5,"Purchase_Coin1000_Count":2,"PayTotal":597,"WinCount":1}""",
            message.ToJsonString());
    }
}

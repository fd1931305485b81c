using Game;

namespace Desktop.Tests;

/// <summary>A weekend of contests on the game's own server, whose clock goes on to the Monday after it.</summary>
public sealed class ContestTests : OnlineTest
{
    private static ActivitiesTeamBattle Battle => ActivitiesTeamBattle.Instance;
    private static ActivitiesWeekly Weekly => ActivitiesWeekly.Instance;

    [Fact]
    public void AWeekendIsWonAndPaidOnMonday()
    {
        var toSaturday = DateTime.UtcNow.Date.AddDays(7 + (DayOfWeek.Saturday - DateTime.UtcNow.DayOfWeek)).AddHours(12) - DateTime.UtcNow;
        GoTo(toSaturday);
        Arrive();
        List<TeamInfo>? teams = null;
        TeamService.Instance.GetRandomTeam(found => teams = found ?? []);
        Wait(() => teams is not null, "the teams");
        Do("the team", done => TeamService.Instance.JoinTeam(teams!.First(static team => team is { IsOpen: true, RequiredLevel: <= 60, Capacity: >= 12 and < 50 }).TeamID, refusal => done(refusal is null)));
        Do("the battle", Battle.Join);
        Do("the cup of the week", Weekly.Join);
        var won = 0;
        for (; won < 200; won++)
        {
            LevelResult.Begin();
            LevelResult.Win(new LevelWin(0, 0, Points: 5));
        }
        Wait(() => Weekly.Users.Find(static user => user.IsMine)?.CupNum == won, "the cups of the week");
        Wait(() =>
        {
            Battle.GetList(static _ => { });
            return Battle.Mates.Find(static mate => mate.IsMine)?.CupNum == 5 * won;
        }, "the cups of the battle");
        Assert.Equal((1, 1), (Weekly.Place, Battle.OwnPlace));
        Statics.Reset();

        GoTo(toSaturday + TimeSpan.FromDays(2));
        Arrive();
        Wait(static () => Battle.GetState() == ActivitieState.Finished && Weekly.HasResult, "the end of both");
        Do("the standings", Battle.GetList);
        var (coins, balls, prize) = (Wallet.Coin.Value, Stock.GetSpecialItemByType(ItemType.Lightball), Battle.GetPrize());
        var battleCoins = ActivitiesTeamBattle.FindTeamPrize(Battle.TeamPlace)?.Reward.RewardList[0].Count ?? 0;
        Do("the prize of the battle", done => Battle.Claim(prize, Vector2.Zero, done));
        Do("the prize of the week", done => Weekly.Claim(Weekly.GetPrize(), Vector2.Zero, done));
        Assert.Equal((coins + battleCoins, balls + 3), (Wallet.Coin.Value, Stock.GetSpecialItemByType(ItemType.Lightball)));
        Assert.Equal((ActivitieState.Close, ActivitieState.Continue, 0), (Battle.GetState(), Weekly.GetState(), Weekly.Users.Find(static user => user.IsMine)!.CupNum));
    }

    private void GoTo(TimeSpan ahead)
    {
        Server.Dispose();
        Server = new ServerProcess(ServerFolder, ahead);
    }

    private void Arrive()
    {
        Play();
        Progress.SelectLevel.Value = Math.Max(60, Progress.SelectLevel.Value);
        var isSent = false;
        UserService.Instance!.UpUserInfo(null, () => isSent = true, isInit: false);
        Wait(() => isSent, "the upload");
        Battle.Begin();
        Weekly.Begin();
        Wait(static () => Battle is { IsAsking: false } && Weekly.IsOpen, "the contests");
    }

    private void Do(string what, Action<Action<bool>> begin)
    {
        bool? answer = null;
        begin(isDone => answer = isDone);
        Wait(() => answer.HasValue, what);
        Assert.True(answer, what);
    }
}

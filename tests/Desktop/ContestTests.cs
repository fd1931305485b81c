/*
 * Plays contests against a real server process and checks that cups and prizes count once, even
 * when calls are lost or answers come late. Join moves the server's clock to a day on which the
 * contest can be entered, and enters it. GoTo does the moving by restarting the server, and Arrive
 * restarts the game over a new BadWire. A test then arms the wire with one trouble, acts, and uses
 * Ask to let the contest catch up before it compares. Trouble has to be armed after the last
 * Arrive, which replaces the wire.
 */
using Game;

namespace Desktop.Tests;

/// <summary>Contests on the game's own server, over a wire that breaks when a test wants it.</summary>
public sealed class ContestTests : OnlineTest
{
    /// <summary>
    /// Belongs to the running game: Arrive puts a new one here, and trouble still waiting on the
    /// old one is lost.
    /// </summary>
    private BadWire wire = null!;

    public static TheoryData<string> Contests => ["boat", "airship", "goldencup", "teambattle", "weekly"];

    private static ActivitiesTeamBattle Battle => ActivitiesTeamBattle.Instance;
    private static ActivitiesWeekly Weekly => ActivitiesWeekly.Instance;

    [Fact]
    public void AWeekendIsWonAndPaidOnMonday()
    {
        // Kept so that Monday can be counted from the same Saturday noon.
        var toSaturday = To(DayOfWeek.Saturday);
        Join("teambattle");
        Ask(Weekly);
        Do("the cup of the week", Weekly.Join);
        var won = 0;
        // Each win is one cup of the week but five points for the battle, so 200 wins must show as
        // 200 and 1000.
        for (; won < 200; won++) Win(points: 5);
        Wait(() => Weekly.Users.Find(static user => user.IsMine)?.CupNum == won, "the cups of the week");
        // The standings are asked for again at each step, until they hold the last win as well.
        Wait(() =>
        {
            Battle.GetList(static _ => { });
            return Battle.Mates.Find(static mate => mate.IsMine)?.CupNum == 5 * won;
        }, "the cups of the battle");
        Assert.Equal((1, 1), (Weekly.Place, Battle.OwnPlace));

        GoTo(toSaturday + TimeSpan.FromDays(2));
        Ask(Battle);
        Ask(Weekly);
        Wait(static () => Battle.GetState() == ActivitieState.Finished && Weekly.HasResult, "the end of both");
        Do("the standings", Battle.GetList);
        // Taken before the claims, since the sums below are compared with what the player had
        // until then.
        var (coins, balls, prize) = (Wallet.Coin.Value, Stock.GetSpecialItemByType(ItemType.Lightball), Battle.GetPrize());
        var battleCoins = ActivitiesTeamBattle.FindTeamPrize(Battle.TeamPlace)?.Reward.RewardList[0].Count ?? 0;
        Do("the prize of the battle", done => Battle.Claim(prize, Vector2.Zero, done));
        Do("the prize of the week", done => Weekly.Claim(Weekly.GetPrize(), Vector2.Zero, done));
        Assert.Equal((coins + battleCoins, balls + 3), (Wallet.Coin.Value, Stock.GetSpecialItemByType(ItemType.Lightball)));
        // Once paid, the battle closes, while the week goes on with a new count from zero.
        Assert.Equal((ActivitieState.Close, ActivitieState.Continue, 0), (Battle.GetState(), Weekly.GetState(), Weekly.Users.Find(static user => user.IsMine)!.CupNum));
    }

    [Theory]
    [MemberData(nameof(Contests))]
    public void EveryCupCountsOnceWhateverBecomesOfItsCall(string name)
    {
        Join(name);
        var won = 0;
        // If the server heard the call, sending the win again must not count it twice. If it did
        // not, the win must be sent again. A killed game can only know of the win from what it
        // saved. The count therefore has to be 1, 2, 3 and 4 after the four rounds.
        foreach (var (isHeard, isKilled) in new[] { (true, false), (false, false), (true, true), (false, true) })
        {
            wire.BreakOff($"{name}_addcup", isHeard);
            Win();
            won++;
            // Without this wait the game could be killed before the call was even made.
            Wait(() => wire.HasFailed, "the break");
            if (isKilled) Arrive();
            Ask(Find(name));
            Assert.Equal(won, CountCups(name));
        }
    }

    /// <param name="isLate">The claim is answered, but what the server told before it arrives only afterwards.</param>
    [Theory]
    [InlineData("boat", false)]
    [InlineData("airship", false)]
    [InlineData("goldencup", false)]
    [InlineData("teambattle", false)]
    [InlineData("weekly", false)]
    [InlineData("boat", true)]
    [InlineData("goldencup", true)]
    [InlineData("weekly", true)]
    public void APrizeIsPaidOnceHoweverOftenItIsClaimed(string name, bool isLate)
    {
        GoTo(Join(name) + TimeSpan.FromDays(8));
        var contest = Find(name);
        Ask(contest);
        var coins = Wallet.Coin.Value;
        if (isLate)
        {
            // The server answers the question while the prize is still unclaimed, but that answer
            // is held. The claim overtakes it, and the old news arrives last. It must not make the
            // prize payable again.
            var late = wire.HoldBack($"{name}_getinfo");
            contest.Begin();
            Wait(() => wire.HasFailed, "what is told before the claim");
            Claim();
            late.SetResult();
            Settle();
        }
        else
        {
            // The server hears the claim and the answer is lost, so the contest has to find out by
            // asking. For the week the call to break is weekly_join.
            wire.BreakOff(name == "weekly" ? "weekly_join" : $"{name}_getreward", isHeard: true);
            Claim();
            Ask(contest);
        }
        Assert.Equal(coins + 1000, Wallet.Coin.Value);
        Claim();
        Ask(contest);
        Assert.Equal(coins + 1000, Wallet.Coin.Value);

        // Waits for the wire to fall quiet, so that the coins are compared after the answer. What
        // the claim reports is ignored, as it may have been broken on purpose.
        void Claim()
        {
            contest.Claim("Coin#1000", Vector2.Zero, static _ => { });
            Settle();
        }
    }

    [Fact]
    public void AContestEndsInItsTimeAlsoAfterTheStampsOf32Bits()
    {
        // Signed 32-bit seconds run out in January 2038. In 2030 this would be 52 * 10 = 520
        // weeks, and as 52 weeks are a day or two short of a year, the day may fall a little
        // before 2040, but well after that limit.
        var ahead = Join("weekly", weeksLater: 52 * (2040 - DateTime.UtcNow.Year));
        // From Saturday noon to the end of Sunday it is 36 hours, less the moments that joining
        // took.
        Assert.InRange(TimeSpan.FromSeconds(Weekly.SecondsLeft), TimeSpan.FromHours(35), TimeSpan.FromHours(36));
        GoTo(ahead + TimeSpan.FromDays(2));
        Ask(Weekly);
        Assert.Equal(ActivitieState.Finished, Weekly.GetState());
    }

    private static Contest Find(string name) => name switch
    {
        "boat" => ActivitiesBoatRace.Instance,
        "airship" => ActivitiesAirshipRace.Instance,
        "goldencup" => ActivitiesGoldCup.Instance,
        "teambattle" => Battle,
        _ => Weekly,
    };

    /// <summary>The time until noon of that day, a week or so from now.</summary>
    private static TimeSpan To(DayOfWeek day) => DateTime.UtcNow.Date.AddDays(7 + (day - DateTime.UtcNow.DayOfWeek)).AddHours(12) - DateTime.UtcNow;

    private static void Win(int points = 1)
    {
        LevelResult.Begin();
        LevelResult.Win(new LevelWin(0, 0, Points: points));
    }

    /// <returns>How far the server's clock was set forward, to a day on which one can.</returns>
    private TimeSpan Join(string name, int weeksLater = 0)
    {
        var ahead = To(name == "boat" ? DayOfWeek.Tuesday : DayOfWeek.Saturday) + TimeSpan.FromDays(7 * weeksLater);
        GoTo(ahead);
        if (name == "teambattle")
        {
            // Null means that no answer has come. A null answer becomes an empty list, so the wait
            // ends and First fails at once.
            List<TeamInfo>? teams = null;
            TeamService.Instance.GetRandomTeam(found => teams = found ?? []);
            Wait(() => teams is not null, "the teams");
            // Arrive has raised the player to level 60 at least, which such a team accepts. A
            // refusal of null means success, and Do wants that as true.
            Do("the team", done => TeamService.Instance.JoinTeam(teams!.First(static team => team is { IsOpen: true, RequiredLevel: <= 60, Capacity: >= 12 and < 50 }).TeamID, refusal => done(refusal is null)));
        }
        Ask(Find(name));
        Do("the contest", Find(name).Join);
        return ahead;
    }

    /// <summary>
    /// The time is counted from the real clock, so it replaces an earlier shift and does not add to
    /// it. The old server must be gone before the new one opens the same folder, where the records
    /// live on.
    /// </summary>
    private void GoTo(TimeSpan ahead)
    {
        Statics.Reset();
        Server.Dispose();
        Server = new ServerProcess(ServerFolder, ahead);
        Arrive();
    }

    /// <summary>
    /// Drops what the game holds in memory but keeps the player's folders, as if it had been killed
    /// and started again. The upload is awaited so that the server knows the level before a team is
    /// joined.
    /// </summary>
    private void Arrive()
    {
        Statics.Reset();
        Play(outside: wire = new BadWire(FolderOf("Account")));
        Progress.SelectLevel.Value = Math.Max(60, Progress.SelectLevel.Value);
        var isSent = false;
        UserService.Instance!.UpUserInfo(null, () => isSent = true, isInit: false);
        Wait(() => isSent, "the upload");
    }

    /// <summary>
    /// The first wait lets earlier calls finish, so that their answers are not mixed up with those
    /// to this question.
    /// </summary>
    private void Ask(Contest contest)
    {
        Settle();
        contest.Begin();
        Settle();
    }

    // An answer takes a step or two to lead to the next call.
    private void Settle()
    {
        // Counts steps without a call under way. A new call sets it back to zero, and 21 quiet
        // steps in a row end the wait.
        var quietSteps = 0;
        Wait(() => (quietSteps = wire.IsBusy ? 0 : quietSteps + 1) > 20, "the last answer");
    }

    /// <summary>
    /// Null if the player is not in the standings, which equals no number of cups.
    /// </summary>
    private int? CountCups(string name)
    {
        if (name == "weekly") Ask(Weekly);
        else Do("the standings", Find(name).GetList);
        IEnumerable<ContestUser> users = Find(name) switch { Race race => race.Users, ActivitiesGoldCup cup => cup.Users, ActivitiesTeamBattle => Battle.Mates, _ => Weekly.Users };
        return users.FirstOrDefault(static user => user.IsMine)?.CupNum;
    }

    /// <summary>
    /// Starts a call and steps the game until it reports back. The nullable answer tells a refusal,
    /// which fails at once, from no answer yet.
    /// </summary>
    private void Do(string what, Action<Action<bool>> begin)
    {
        bool? answer = null;
        begin(isDone => answer = isDone);
        Wait(() => answer.HasValue, what);
        Assert.True(answer, what);
    }

    /// <summary>
    /// Holds one trouble at a time. The test sets it, while Post may go on in another thread, hence
    /// the volatile field and the interlocked counter.
    /// </summary>
    private sealed class BadWire(string accountFolder) : Online(accountFolder)
    {
        private volatile Trouble? next;
        private int calls;

        /// <summary>The trouble that was asked for has happened.</summary>
        public bool HasFailed => next is null;

        /// <summary>A call is on its way, other than one whose answer is held back.</summary>
        public bool IsBusy => Volatile.Read(ref calls) > 0;

        /// <summary>The next call of a function gets no answer, whether the server has heard it or not.</summary>
        public void BreakOff(string function, bool isHeard) => next = new(function, isHeard, Task.FromException(new HttpRequestException("The wire is broken.")));

        /// <summary>The next answer of a function arrives when the test lets it.</summary>
        public TaskCompletionSource HoldBack(string function)
        {
            var release = new TaskCompletionSource();
            next = new(function, IsHeard: true, release.Task);
            return release;
        }

        public override async Task<string> Post(string address, HttpContent content)
        {
            var trouble = next is { } wanted && address.EndsWith(wanted.Function, StringComparison.OrdinalIgnoreCase) ? wanted : null;
            Interlocked.Increment(ref calls);
            // An unheard call never goes to the server. The empty answer is not returned either,
            // because the broken way throws first.
            var answer = trouble is { IsHeard: false } ? "" : await base.Post(address, content).ConfigureAwait(false);
            // Must come before the wait for the trouble. A held answer would otherwise count as
            // busy, and Settle could not end while the test claims.
            Interlocked.Decrement(ref calls);
            if (trouble is null) return answer;
            // Cleared before the wait, so that later calls pass and HasFailed is already true
            // while an answer is held back.
            next = null;
            await trouble.Way.ConfigureAwait(false);
            return answer;
        }

        private sealed record Trouble(string Function, bool IsHeard, Task Way);
    }
}

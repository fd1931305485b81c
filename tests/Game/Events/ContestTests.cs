/*
 * Takes the boat race through joining, winning, ending and claiming while requests fail, clocks
 * jump and the game restarts. Two times have to be kept apart: Robot.Run lets the game's frames
 * pass, while the server's clock stands until a test moves it, so tests of longer spans move both.
 * StartAt sets the clock and starts the game, and Join, Win, GetList and Claim each send something
 * and run 0.1 seconds for the answer. The fake race outlives a restart, as the real server would,
 * and its counted calls and prizes are what the wallet and the state are held against.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>What all contests share, on the boat race.</summary>
public sealed class ContestTests : GameTest
{
    private readonly ServerWithClock server = new();
    private readonly FakeRace race;

    public ContestTests()
    {
        race = new FakeRace(server);
        Progress.SelectLevel.Value = 40;
        TasksManager.IsShowTaskWindow.Value = true;
    }

    private static ActivitiesBoatRace Boats => ActivitiesBoatRace.Instance;

    /// <param name="now">In UTC.</param>
    [Theory]
    [InlineData("2027-01-03 12:00", 7, 0, 0, 7, 23, 59, ActivitieState.Open, "11:59:00")]
    [InlineData("2027-01-04 00:00", 7, 0, 0, 7, 23, 59, ActivitieState.Close, null)]
    [InlineData("2027-01-04 00:00", 1, 0, 0, 2, 1, 30, ActivitieState.Open, "1d 1h")]
    [InlineData("2027-01-05 01:30", 1, 0, 0, 2, 1, 30, ActivitieState.Open, "00:00:00")]
    [InlineData("2027-01-05 01:31", 1, 0, 0, 2, 1, 30, ActivitieState.Close, null)]
    [InlineData("2027-01-06 12:00", 5, 0, 0, 2, 0, 0, ActivitieState.Close, null)]
    public void OneCanJoinInTheOpenTimesOfEachWeek(string now, int day, int hour, int minute, int endDay, int endHour, int endMinute, ActivitieState state, string? countdown)
    {
        // Days run from 1 for Monday to 7 for Sunday, and the last minute belongs to the open
        // time: with an end at 1:30 one can still join at 1:30, countdown zero, but not at 1:31.
        // From Monday 0:00 to Tuesday 1:30 are 25.5 hours, shown as "1d 1h". A span from day 5 to
        // day 2 runs over the end of the week, and Wednesday lies outside it.
        race.OpenTime = ((day, hour, minute), (endDay, endHour, endMinute));
        StartAt(now);
        Assert.Equal(state, Boats.GetState());
        // While the contest is closed no countdown is expected, so those rows say nothing of it.
        if (countdown is not null) Assert.Equal(countdown, Boats.GetDateTime());
    }

    [Fact]
    public void TheInvitationComesEvenInTheLastHourAndTheMarkStaysUntilThePlayerJoins()
    {
        // Open on Monday until 23:59, so at 23:30 there are 29 minutes left, and the text starts
        // with "00:2".
        race.OpenTime = ((1, 0, 0), (1, 23, 59));
        // In Unix milliseconds, about 26 hours after the start of the test, so that the race
        // itself outlasts the time for joining.
        race.EndTime = "1799200000000";
        StartScene.EnterGame.Value = true;
        StartAt("2027-01-04 23:30");
        Robot.RunUntil(() => Robot.Sees("BoatRaceStartWindow"), "the invitation");
        Robot.Run(0.1f);
        Assert.StartsWith("Join within 00:2", UIManager.GetUI<BoatRaceStartWindow>()!.Time.TxtTime.Value);
        // Closing the invitation isn't an answer, so the mark on the button has to stay.
        UIManager.CloseUIWindow<BoatRaceStartWindow>(isPlayAnim: false);
        server.Time += TimeSpan.FromSeconds(5);
        Robot.Run(1);
        var mark = HomeScene.Instance!.Object.GetInChildren<BtnBoatRace>()!.SuccIcon;
        Assert.True(mark.ActiveSelf);
        Join();
        Robot.Run(1);
        Assert.False(mark.ActiveSelf);
    }

    [Fact]
    public void ARaceIsJoinedSailedAndWon()
    {
        StartAt("2027-01-04 12:00");
        Join();
        Assert.Equal((ActivitieState.Continue, 5), (Boats.GetState(), Boats.Users.Count));
        for (var win = 0; win < 15; win++) Win();
        // The last cup is seen at home before the race ends there.
        Assert.Equal((15, 1, ActivitieState.Continue), (race.Cups, Boats.Mine!.WinRank, Boats.GetState()));
        // Does what the home page does when it has shown the wins. Until then the race counts as
        // going on, even with all 15 cups.
        WinCounts.Clear();
        Assert.Equal(ActivitieState.Finished, Boats.GetState());
        // What is won after the end doesn't count.
        Win();
        Assert.Equal(15, race.CountCalls("addcup"));
        Assert.Equal(500, Claim());
        // The prize is gone after the first claim, so the second brings 0, and the next race is
        // open.
        Assert.Equal((ActivitieState.Open, 0), (Boats.GetState(), Claim()));
    }

    [Theory]
    [InlineData(15, 3, 3)]
    [InlineData(14, 1, 0)]
    [InlineData(20, 4, 0)]
    public void OnlyTheFirstThreeWhoArriveGetAPrize(int cups, int rank, int prize)
    {
        StartAt("2027-01-04 12:00");
        Join();
        race.Cups = cups;
        // Puts rank - 1 rivals far ahead: rank 3 gives 30, 30, 0, 0.
        race.Others = [.. Enumerable.Range(0, 4).Select(index => index < rank - 1 ? 30 : 0)];
        GetList();
        // A prize needs both the 15 cups and one of the first three places. With 14 cups the first
        // has not arrived, and with 20 the fourth comes too late; both get 0.
        Assert.Equal(prize, Boats.Mine!.WinRank);
    }

    /// <summary>The connection breaks off, and the game is closed or goes on.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void APrizeIsPaidOnceWhateverBecomesOfTheClaim(bool isHeard, bool isClosed)
    {
        StartAt("2027-01-04 12:00");
        Join();
        race.Cups = 15;
        GetList();
        // When heard, the server hands out the prize and only its answer is lost; otherwise it
        // never learns of the claim. The game can't tell the two apart, so it pays nothing yet.
        race.BreakOff("getreward", isHeard);
        Assert.Equal(0, Claim());
        Assert.Single(TakeTrouble());
        // Either the game starts again days later or it simply runs on; both ways it has to find
        // out what became of the claim.
        if (isClosed) StartAt("2027-01-09 12:00");
        else Robot.Run(70);
        Boats.Refresh();
        Robot.Run(0.2f);
        // If the server had heard, the coins have come by now and the next race is open. If not,
        // the prize still waits, and the claim below fetches it. Both end at 500.
        Assert.Equal((isHeard ? 500 : 0, isHeard ? ActivitieState.Open : ActivitieState.Finished), (Wallet.Coin.Value, Boats.GetState()));
        Claim();
        Assert.Equal(500, Wallet.Coin.Value);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TenDaysOfTroublePaysEveryPrizeOnce(int seed)
    {
        // A fixed seed gives the same troubles in the same order, so a run that fails can be
        // repeated.
        var lot = new Random(seed);
        string[] functions = ["getinfo", "join", "addcup", "getlist", "getreward"];
        StartAt("2027-01-04 12:00");
        // Forty rounds, each of which may lose a request, join, win up to 11 times, claim, move
        // the clock and restart.
        for (var hour = 0; hour < 10 * 24; hour += 6)
        {
            if (lot.Next(2) == 0) race.BreakOff(functions[lot.Next(functions.Length)], isHeard: lot.Next(2) == 0);
            // Outside a race, the next one gets an end two days ahead of the server's present
            // time, wherever the clock has gone.
            if (race.Id == "") race.EndTime = $"{server.Time.AddDays(2).ToUnixTimeMilliseconds()}";
            if (Boats.GetState() == ActivitieState.Open) Boats.Join(static _ => { });
            Robot.Run(0.1f);
            for (var win = lot.Next(12); win > 0; win--) Win();
            // Lets a race that is decided count as finished, so that the next line can claim it.
            WinCounts.Clear();
            if (Boats.GetState() == ActivitieState.Finished) Claim();
            // Now and then the clock goes wrong by a day.
            server.Time += TimeSpan.FromHours(lot.Next(10) switch { 0 => -24, 1 => 24, _ => 6 });
            if (lot.Next(4) == 0) StartAt();
            Boats.Begin();
            Robot.Run(0.1f);
        }
        TakeTrouble();
        // Fewer than three prizes would prove little, and more than one a round can't be, as each
        // round claims at most once. What matters is the next line: 500 for each prize the server
        // gave, none lost and none twice.
        Assert.InRange(race.Won, 3, 40);
        Assert.Equal(500 * race.Won, Wallet.Coin.Value);
    }

    [Fact]
    public void CupsWaitWhileTheServerCantBeReached()
    {
        StartAt("2027-01-04 12:00");
        Join();
        // The server never hears of this cup, so the game must keep it and send it again after a
        // minute. The count of 1, and 2 after the next win, shows that it arrived once.
        race.BreakOff("addcup", isHeard: false);
        Win();
        Assert.Equal(0, race.Cups);
        Assert.Single(TakeTrouble());
        Robot.Run(60);
        Boats.Refresh();
        Robot.Run(0.2f);
        Assert.Equal(1, race.Cups);
        Win();
        Assert.Equal(2, race.Cups);
    }

    [Fact]
    public void CupsWaitWhileTheClockIsPutRight()
    {
        var rightEnd = race.EndTime = "1799200000000";
        StartAt("2027-01-04 12:00");
        Join();
        var wrong = TimeSpan.FromDays(-30);
        server.Time += wrong;
        // The clock is now 30 days behind, and the cup that is won under it can't be delivered.
        race.BreakOff("addcup", isHeard: false);
        Win();
        TakeTrouble();
        // Holds back the answer to the request that Begin sends, so that it can arrive after the
        // clock has been put right.
        server.Delay("activities/boat_getinfo");
        Boats.Begin();
        Robot.Run(0.1f);
        // What the server says now holds for the wrong clock.
        race.EndTime = $"{long.Parse(rightEnd, CultureInfo.InvariantCulture) + (long)wrong.TotalMilliseconds}";
        server.Release();
        // The span is negative, so taking it away sets the clock forward again. The answer, whose
        // end is 30 days too early, is handled only in the run below: by the right clock the race
        // would seem long over, and the cup would be lost if the game believed it.
        server.Time -= wrong;
        Robot.Run(0.1f);
        race.EndTime = rightEnd;
        Robot.Run(60);
        Boats.Refresh();
        Robot.Run(0.2f);
        // The cup has arrived, and the race goes on by its right end.
        Assert.Equal((1, ActivitieState.Continue), (race.Cups, Boats.GetState()));
    }

    [Theory]
    [InlineData("""{"code":2001,"data":{}}""")]
    [InlineData("""{"code":0,"data":{"endTime":"soon"}}""")]
    [InlineData("""{"code":0,"data":null}""")]
    [InlineData(null)]
    public void EveryAnswerEndsAJoin(string? answer)
    {
        StartAt("2027-01-04 12:00");
        server.Answers["activities/boat_join"] = _ => answer;
        // Starts as null, so that a false below proves that the callback was called, not just that
        // nobody joined.
        bool? isIn = null;
        Boats.Join(joined => isIn = joined);
        Robot.Run(0.2f);
        // The number isn't checked, as the rows differ in what goes wrong: an error code, an end
        // that is no number, no data, and no answer.
        TakeTrouble();
        Assert.Equal((false, false, ActivitieState.Open), (isIn, Boats.IsJoining, Boats.GetState()));
    }

    [Fact]
    public void AGameThatRunsOverTheEndOfItsTimesLearnsOfTheNext()
    {
        race.OpenTime = ((1, 0, 0), (1, 23, 59));
        StartAt("2027-01-04 23:58");
        Assert.Equal(ActivitieState.Open, Boats.GetState());
        // Set only after the game has read the old times. Four minutes from 23:58 lead to 0:02 on
        // Tuesday, inside the new span, which the game can only know by asking again.
        race.OpenTime = ((2, 0, 0), (3, 23, 59));
        for (var minute = 0; minute < 4; minute++)
        {
            server.Time += TimeSpan.FromMinutes(1);
            Robot.Run(60);
            Boats.Refresh();
        }
        Robot.Run(0.2f);
        Assert.Equal(ActivitieState.Open, Boats.GetState());
        // At least one request besides the first, but fewer than one for each of the minutes, so
        // that a game left running doesn't burden the server.
        Assert.InRange(race.CountCalls("getinfo"), 2, 4);
    }

    [Fact]
    public void ARaceThatOthersDecideEndsInAGameThatIsLeftAlone()
    {
        StartAt("2027-01-04 20:00");
        Join();
        var asked = race.CountCalls("getinfo");
        // Nobody tells the game that the three prizes are gone; it has to notice while only
        // Refresh is called once a minute.
        race.Others = [15, 15, 15, 2];
        for (var minute = 0; minute < 12; minute++)
        {
            server.Time += TimeSpan.FromMinutes(1);
            Robot.Run(60);
            Boats.Refresh();
        }
        Robot.Run(0.2f);
        // One further request must be enough for the whole twelve minutes.
        Assert.Equal((ActivitieState.Finished, asked + 1), (Boats.GetState(), race.CountCalls("getinfo")));
    }

    /// <summary>The server would let the others play on until that time, and couldn't take it back.</summary>
    [Fact]
    public void AClockThatIsSetAheadForAMomentIsNotToldToTheServer()
    {
        StartAt("2027-01-04 12:00");
        Join();
        var asked = race.CountCalls("getinfo");
        Robot.Run(60);
        server.Time += TimeSpan.FromHours(3);
        // Both refreshes, a minute apart, see a clock that is three hours ahead. It is set back
        // before the last run, and the count of requests shows that nothing was sent meanwhile.
        Boats.Refresh();
        Robot.Run(60);
        Boats.Refresh();
        server.Time -= TimeSpan.FromHours(3);
        Robot.Run(0.2f);
        Assert.Equal(asked, race.CountCalls("getinfo"));
    }

    [Fact]
    public void TheCupsThatWereSeenAreKnownAgain()
    {
        // The ids hold signs that a stored text might use to part its entries. The second user
        // must be read correctly even after such a first one.
        Boats.LastCups.Save([new RaceUser { UserID = "a_b|c", CupNum = 3 }, new RaceUser { UserID = "d_7", CupNum = 12 }]);
        Assert.Equal(12, Boats.LastCups.Read()["d_7"]);
        Boats.LastCups.Clear();
        Assert.Empty(Boats.LastCups.Read());
    }

    private void StartAt(string now)
    {
        // The "Z" makes the text UTC; without it the time zone of the machine would shift every
        // case.
        server.Time = DateTimeOffset.Parse(now + "Z", CultureInfo.InvariantCulture);
        StartAt();
    }

    /// <summary>
    /// Leaves the clock as it is, so a test can use it in the middle as a restart at the present
    /// time. The second of running lets the game fetch its first answers.
    /// </summary>
    private void StartAt()
    {
        Start(server);
        Robot.Run(1);
    }

    private void Join()
    {
        Boats.Join(static isIn => Assert.True(isIn));
        Robot.Run(0.1f);
    }

    private void Win()
    {
        LevelResult.Begin();
        LevelResult.Win(new LevelWin(0, 0));
        Robot.Run(0.1f);
    }

    private void GetList()
    {
        Boats.GetList(static isNew => Assert.True(isNew));
        Robot.Run(0.1f);
    }

    /// <summary>Answers how many coins that brought.</summary>
    private int Claim()
    {
        var before = Wallet.Coin.Value;
        // With nothing to claim the wallet stays as it was and the answer is 0, which the tests
        // use to show that a prize isn't paid again.
        Boats.Claim(Boats.GetPrize(), Vector2.Zero, static _ => { });
        Robot.Run(0.1f);
        return Wallet.Coin.Value - before;
    }

    /// <summary>Has the same time as the game, which stands until a test changes it.</summary>
    private sealed class ServerWithClock : FakeServer
    {
        public ServerWithClock()
        {
            // Keeps the answer of the base class and replaces only the time stamp in it. The clock
            // is read anew for each message, so a restarted game gets the time that the test has
            // set by then.
            var settings = Answers["getGameConfig"];
            Answers["getGameConfig"] = message =>
            {
                var answer = JsonNode.Parse(settings(message)!)!;
                answer["data"]!["timeStamp"] = Now.ToUnixTimeMilliseconds();
                return answer.ToJsonString();
            };
        }

        public DateTimeOffset Time { get; set; }

        public override DateTimeOffset Now => Time;
    }
}

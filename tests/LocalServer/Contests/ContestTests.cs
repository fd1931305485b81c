/*
 * Plays the contests through the server's functions as the player Mia, with the clock in Now moved
 * by hand. Most tests wait for the opening day, join, add cups and then compare standings or end
 * times before and after a jump of the clock. Ask is for calls that must succeed, while expected
 * refusals go through Call and are checked for code 1001. Standings are compared as text, so a
 * change in any row counts. The server notices the clock only when it is called, so the order of
 * clock changes and calls matters.
 */
using System.Text.Json.Nodes;

namespace LocalServer.Tests;

/// <summary>The five contests as the game meets them on the wire.</summary>
public sealed class ContestTests : ServerTest
{
    /// <summary>
    /// Each row has the contest's name, the member that holds its id, and its functions for the
    /// list and the reward, split by a space. The team battle is absent because the tests that use
    /// these rows join without a team, which it refuses.
    /// </summary>
    public static TheoryData<string, string, string> Contests => new()
    {
        { "boat", "boatRaceID", "getlist getreward" },
        { "airship", "airshipRaceID", "getlist getreward" },
        { "goldencup", "goldCupID", "getList getReward" },
        { "weekly", "weeklyID", "" },
    };

    /// <summary>
    /// Five contests times three errors make 15 cases. The 5.0 makes the whole array double, as the
    /// test's parameter is.
    /// </summary>
    public static IEnumerable<object[]> WrongClocks =>
        from name in new[] { "boat", "airship", "goldencup", "teambattle", "weekly" } from hours in new[] { 5.0, 3 * 24, 400 * 24 } select new object[] { name, hours };

    [Fact]
    public async Task ABoatRaceFromTheInvitationToThePrize()
    {
        await Call("Mia", "users/getUserInfo", new() { ["Level"] = 30, ["Name"] = "Mia", ["DisplayHead"] = "4" });
        var info = await Ask("boat_getinfo");
        Assert.Equal("""{"index":1,"startDay":1,"startHour":0,"startMin":0,"endDay":4,"endHour":23,"endMin":59}""", info["openTime"]![0]!.ToJsonString());
        // Before joining, the end is the text "0", the id is empty, nobody is listed and the state
        // is 0.
        Assert.Equal(("0", "", 0, 0), ((string)info["endTime"]!, (string)info["boatRaceID"]!, info["users"]!.AsArray().Count, (int)info["state"]!));

        var race = await Ask("boat_join");
        Assert.Equal($"{Now.AddDays(2).ToUnixTimeMilliseconds()}", (string)race["endTime"]!);
        Assert.Equal(["Rank 1", "Rank 2", "Rank 3", "Rank 4", "Rank 5"], race["users"]!.AsArray().Select(static row => $"Rank {row!["Rank"]}"));
        Assert.All(race["users"]!.AsArray(), static row => Assert.Equal(0, (int)row!["CupNum"]!));
        // The prize can't be claimed while the race is still running.
        Assert.Equal(1001, (await Call("Mia", "activities/boat_getreward")).Code);

        JsonNode standings = race;
        // Fifteen cups finish the race: the state stays 1 up to cup 14 and turns 0 with the last.
        // At two minutes a cup this takes half an hour, too short for a rival to be first.
        for (var cup = 1; cup <= 15; cup++)
        {
            Now = Now.AddMinutes(2);
            standings = await Ask("boat_addcup", new() { ["AddCount"] = 1 });
            Assert.Equal((cup, cup < 15 ? 1 : 0), ((int)Own(standings)["CupNum"]!, (int)standings["state"]!));
        }
        Assert.Equal("""{"UserID":"Mia","CupNum":15,"Name":"Mia","DisplayHead":"4","HeadFrame":"1","FarmPassEndTime":0,"Rank":1,"WinRank":0,"GetReward":false}""", Own(standings).ToJsonString());
        Assert.Equal(1001, (await Call("Mia", "activities/boat_addcup", new() { ["AddCount"] = 1 })).Code);

        // However long the player is away, nothing changes, and the race can't be joined over.
        Now = Now.AddDays(30);
        await Restart();
        // The standings must equal the answer to the fifteenth cup, so the rivals stop when the
        // player finishes and not at the end time.
        Assert.Equal(standings.ToJsonString(), (await Ask("boat_getlist")).ToJsonString());
        Assert.Equal((string)race["data"]!, (string)(await Ask("boat_getinfo"))["boatRaceID"]!);
        // Joining again hands back the finished race, since its prize has not been claimed yet.
        Assert.Equal((string)race["data"]!, (string)(await Ask("boat_join"))["data"]!);
        await Ask("boat_getreward");
        // A repeated claim is accepted too, as the game may send it twice; only then is the id
        // checked to be gone.
        await Ask("boat_getreward");
        Assert.Equal("", (string)(await Ask("boat_getinfo"))["boatRaceID"]!);
        // The race is open from day 1 to day 4, Monday to Thursday, so the expected code depends
        // on the weekday the thirty days lead to.
        Assert.Equal(Now.DayOfWeek is DayOfWeek.Friday or DayOfWeek.Saturday or DayOfWeek.Sunday ? 1001 : 0, (await Call("Mia", "activities/boat_join")).Code);
    }

    /// <summary>
    /// Moves the clock by small and huge steps both ways and keeps the highest cups seen for each
    /// person. The contest must keep its id, its people and their cups throughout.
    /// </summary>
    [Theory]
    [MemberData(nameof(Contests))]
    public async Task NobodysCupsFallWhateverTheClockDoes(string name, string idMember, string functions)
    {
        await WaitUntilOpen(name);
        var id = (string)(await Ask(name + "_join"))["data"]!;
        Dictionary<string, int> last = [];
        foreach (var hours in new[] { 0.01, 3, -0.02, 6, 12, -24 * 400, 5, 24 * 400, 1, -24 * 400, 2 })
        {
            Now = Now.AddHours(hours);
            var info = await Ask(name + "_getinfo");
            Assert.Equal(id, (string)info[idMember]!);
            // Nobody waits for a time that was only a mistake.
            Assert.InRange(long.Parse((string)info["endTime"]!), 0, Now.AddDays(7).ToUnixTimeMilliseconds());
            // Some contests list their people in the info as users or user; the list function is
            // asked only if neither is there. The weekly contest has no such function and never
            // gets that far.
            var rows = info["users"] ?? info["user"] ?? (await Ask($"{name}_{functions.Split(' ')[0]}"))["data"]!;
            // The first round has nothing to compare with, so it compares the count with itself;
            // later rounds must show as many people as the first.
            Assert.Equal(last.Count == 0 ? rows.AsArray().Count : last.Count, rows.AsArray().Count);
            foreach (var row in rows.AsArray())
            {
                var (person, cups) = ((string)row!["UserID"]!, (int)row["CupNum"]!);
                Assert.InRange(cups, last.GetValueOrDefault(person), 2000);
                last[person] = cups;
            }
        }
        // Mia adds no cup here, so at least one person stays at zero, while at least one rival
        // must have moved.
        Assert.InRange(last.Values.Count(static cups => cups > 0), 1, last.Count - 1);
    }

    /// <summary>
    /// Joins, notes the standings an hour later, sets the clock back and then right again. The end
    /// and the standings must be as if the error had never happened.
    /// </summary>
    [Theory]
    [MemberData(nameof(WrongClocks))]
    public async Task AClockThatWasBehindCostsNoTime(string name, double hoursBehind)
    {
        var joined = await Join(name);
        Now = Now.AddHours(1);
        var (right, standings) = (Now, await GetStandings(name));
        Now = right.AddHours(-hoursBehind);
        // This call is what lets the server see the wrong clock. Even then the contest must have
        // at least a day left and no more than two weeks.
        Assert.InRange(await GetEnd(name), Now.AddHours(24), Now.AddDays(14));
        Now = right;
        Assert.Equal((EndOf(joined), standings), (await GetEnd(name), await GetStandings(name)));
        await Ask(name + "_addcup", new() { ["AddCount"] = 1 });
    }

    /// <summary>
    /// A contest once seen as over must stay so when the clock returns to four hours before its
    /// end. The weekly one has no claim, hence the null.
    /// </summary>
    [Theory]
    [InlineData("goldencup", "getReward")]
    [InlineData("teambattle", "getreward")]
    [InlineData("weekly", null)]
    public async Task WhatIsOverStaysOverAndIsNotPlayedAgainWhenTheClockGoesBack(string name, string? claim)
    {
        var end = EndOf(await Join(name));
        Now = end.AddHours(1);
        // The answer is not needed, but without the call the server would never see that the end
        // has passed.
        await GetEnd(name);
        Now = end.AddHours(-4);
        Assert.InRange(await GetEnd(name), Now.AddDays(-1), Now);
        if (claim is not null) await Ask($"{name}_{claim}");
        // The new contest must end three to seven days after the old one; a second go at the old
        // one would end at the same time as before.
        Assert.InRange(EndOf(await Ask(name + "_join")), end.AddDays(3), end.AddDays(7));
    }

    [Theory]
    [MemberData(nameof(Contests))]
    public async Task OnlyWhatALevelMayBringCounts(string name, string idMember, string functions)
    {
        await WaitUntilOpen(name);
        Assert.Equal(1001, (await Call("Mia", $"activities/{name}_addcup", new() { ["AddCount"] = 1 })).Code);
        await Ask(name + "_join");
        // None of these is a whole number that a level can bring here: too many, zero, a text, a
        // fraction or nothing.
        foreach (var count in new JsonNode?[] { 2, 0, 1000, "1", 1.5, null })
            Assert.Equal(1001, (await Call("Mia", $"activities/{name}_addcup", new() { ["AddCount"] = count })).Code);
        // In the airship race a lost level costs a cup, so only there is -1 accepted.
        Assert.Equal(name == "airship" ? 0 : 1001, (await Call("Mia", $"activities/{name}_addcup", new() { ["AddCount"] = -1 })).Code);
        await Ask(name + "_addcup", new() { ["AddCount"] = 1 });
        Assert.NotNull((await Ask(name + "_getinfo"))[idMember]);
        // The weekly contest has no list function, so asking for one must be refused.
        Assert.Equal(functions == "" ? 1001 : 0, (await Call("Mia", $"activities/{name}_{(functions == "" ? "getlist" : functions.Split(' ')[0])}")).Code);
    }

    [Fact]
    public async Task WhoWinsAnAirshipRaceMeetsFewerRivalsNextTime()
    {
        Now = new(2027, 3, 5, 8, 0, 0, default);
        // Pairs of the expected stage and the number of people, the player included. The third
        // stage is the last, so another win leaves it at three.
        foreach (var (stage, people) in new[] { (1, 5), (2, 4), (3, 3), (3, 3) })
        {
            var race = await Ask("airship_join");
            Assert.Equal((stage, people), ((int)race["level"]!, race["users"]!.AsArray().Count));
            // A loss at zero cups must leave zero. If it went to -1, the win would come one cup
            // later than winTimes.
            await Ask("airship_addcup", new() { ["AddCount"] = -1 });
            for (var cup = 1; cup <= (int)race["winTimes"]!; cup++)
                Assert.Equal(cup == (int)race["winTimes"]!, (bool)(await Ask("airship_addcup", new() { ["AddCount"] = 1 }))["isWin"]!);
            await Ask("airship_getreward");
        }
        Assert.Equal(3, (int)(await Ask("airship_join"))["level"]!);
        // This race is left without a cup for two days. The claim is accepted, but it counts as no
        // win, and the stage doesn't fall.
        Now = Now.AddDays(2);
        await Ask("airship_getreward");
        Assert.Equal((3, false), ((int)(await Ask("airship_getinfo"))["level"]!, (bool)(await Ask("airship_getinfo"))["isWin"]!));
    }

    /// <summary>
    /// The server learns the player's pace from the rising TotalLevelWin. Three wins a day should
    /// give a race of six to seven days, forty a race of two.
    /// </summary>
    [Theory]
    [InlineData(3, 6, 7)]
    [InlineData(40, 2, 2)]
    public async Task WhoPlaysLittleRacesLongerAndAgainstOthersWhoDo(int winsADay, double fewestDays, double mostDays)
    {
        // 28 days are four whole weeks, so the weekday at the join is the one the test began on.
        for (var day = 0; day < 28; day++)
        {
            await Call("Mia", "users/updateUserInfo", new() { ["TotalLevelWin"] = 100 + day * winsADay });
            Now = Now.AddDays(1);
        }
        var race = await Ask("boat_join");
        Assert.InRange(EndOf(race) - Now, TimeSpan.FromDays(fewestDays), TimeSpan.FromDays(mostDays));
        Now = Now.AddDays(1);
        var cups = (await Ask("boat_getlist"))["users"]!.AsArray().Where(static row => (string?)row!["UserID"] != "Mia").Average(static row => (int)row!["CupNum"]!);
        // After one day, rivals of a slow player may have 2.5 * 3 = 7.5 cups on average; those of
        // a fast one have at least 10 of the 15 that finish the race.
        Assert.InRange(cups, winsADay < 15 ? 0 : 10, winsADay < 15 ? 2.5 * winsADay : 15);
    }

    [Fact]
    public async Task TheNextWeekBeginsWhenThePlayerWantsIt()
    {
        var first = await Ask("weekly_join");
        Assert.Equal((string)first["data"]!, (string)(await Ask("weekly_join"))["data"]!);
        // A minute before the next week
        Now = new(2027, 3, 21, 23, 59, 30, default);
        Assert.Equal((string)first["data"]!, (string)(await Ask("weekly_getinfo"))["weeklyID"]!);
        // At 23:59:30 this Sunday's end at 23:59 has passed, so joining leads to the end a week
        // later. Until then the info still showed the first contest.
        var second = await Ask("weekly_join");
        Assert.NotEqual((string)first["data"]!, (string)second["data"]!);
        Assert.Equal($"{new DateTimeOffset(2027, 3, 28, 23, 59, 0, default).ToUnixTimeMilliseconds()}", (string)second["endTime"]!);
    }

    /// <summary>
    /// The row in the standings must agree with the profile, or tapping a rival would show somebody
    /// else.
    /// </summary>
    [Fact]
    public async Task ARivalIsTheSamePersonInTheProfileAndInTheTeam()
    {
        await Ask("weekly_join");
        Now = Now.AddDays(3);
        foreach (var row in (await Ask("weekly_getinfo"))["user"]!.AsArray().Where(static row => (string?)row!["UserID"] != "Mia"))
        {
            var profile = (await Call("Mia", "users/getUserInfo", new() { ["UID"] = (string?)row!["UserID"] })).Data;
            foreach (var member in new[] { "Name", "DisplayHead", "HeadFrame", "FarmPassEndTime", "TeamID", "TeamName", "TeamLogo" })
                Assert.Equal(profile[member]!.ToJsonString(), row[member]!.ToJsonString());
        }
    }

    [Theory]
    [InlineData("goldencup", "Name")]
    [InlineData("teambattle", "TeamName")]
    public async Task NoTwoInAContestHaveTheSameName(string name, string member)
    {
        await Join(name);
        for (var week = 0; week < 25; week++)
        {
            // Mia's row is left out, since a rival may bear her name. Rows without a UserID read
            // as null and stay in.
            var names = JsonNode.Parse(await GetStandings(name))!["data"]!.AsArray().Where(static row => (string?)row!["UserID"] != "Mia").Select(row => (string?)row![member]);
            Assert.Distinct(names);
            Now = Now.AddDays(7);
            await Ask(name == "goldencup" ? "goldencup_getReward" : "teambattle_getreward");
            await Ask(name + "_join");
        }
    }

    [Fact]
    public async Task AContestThatAnEarlierServerHasCutShortGoesOnToItsEnd()
    {
        // The server is stopped before the store is written and started again afterwards, so that
        // it reads this entry from the folder.
        await DisposeServer();
        using (var store = Store.Open(Folder.FullName))
            store.Set("contests", "weekly Mia", """
                {"Player":"Mia","Number":1,"Start":"2027-03-01T07:00:00+00:00","End":"2027-03-07T23:59:00+00:00","Rivals":[],"Team":null,"Mates":[],"Stage":1,"Pace":12.5,
                "Cups":4,"Counted":"2027-03-01T07:30:00+00:00","IsClaimed":false,"Seen":"2027-03-01T13:00:00+00:00","Ahead":"-05:00:00"}
                """);
        await InitializeAsync();
        Assert.Equal(new DateTimeOffset(2027, 3, 7, 23, 59, 0, default), await GetEnd("weekly"));
        // The four stored cups become five. With no rivals in the entry, the first row is Mia's
        // own.
        Assert.Equal(5, (int)(await Ask("weekly_addcup", new() { ["AddCount"] = 1, ["CupID"] = "a" }))["user"]![0]!["CupNum"]!);
    }

    /// <summary>The game can't read standings in which anything is null.</summary>
    [Fact]
    public async Task WhoJoinsBeforeTheirRecordHasComeLooksLikeANewPlayer() =>
        Assert.DoesNotContain(":null", (await Ask("weekly_join")).ToJsonString());

    /// <summary>
    /// Expects the clock to stand on a Monday, which is day 1: a contest that starts on day 5 moves
    /// it by four days.
    /// </summary>
    private async Task WaitUntilOpen(string name)
    {
        var first = (int)(await Ask(name + "_getinfo"))["openTime"]![0]!["startDay"]!;
        Now = Now.AddDays(first - 1);
    }

    /// <summary>
    /// The team comes before the contest because the team battle refuses a player without one; the
    /// other contests don't mind it.
    /// </summary>
    private async Task<JsonNode> Join(string name)
    {
        await Call("Mia", "users/getUserInfo", new() { ["Level"] = 60, ["Name"] = "Mia" });
        await Call("Mia", "team/join", new() { ["TeamID"] = "SE-1" });
        await WaitUntilOpen(name);
        return await Ask(name + "_join");
    }

    /// <summary>
    /// The function names differ in case and the weekly contest has its standings in the info, so
    /// each gets its own spelling.
    /// </summary>
    private async Task<string> GetStandings(string name) =>
        (await Ask(name switch { "weekly" => "weekly_getinfo", "goldencup" => "goldencup_getList", _ => name + "_getlist" })).ToJsonString();

    private async Task<DateTimeOffset> GetEnd(string name) => EndOf(await Ask(name + "_getinfo"));

    /// <summary>
    /// The end travels as milliseconds since 1970 in a text, not as a number.
    /// </summary>
    private static DateTimeOffset EndOf(JsonNode answer) => DateTimeOffset.FromUnixTimeMilliseconds(long.Parse((string)answer["endTime"]!));

    private static JsonNode Own(JsonNode standings) => standings["users"]!.AsArray().Single(static row => (string?)row!["UserID"] == "Mia")!;

    private async Task<JsonNode> Ask(string function, JsonObject? message = null)
    {
        var (code, data) = await Call("Mia", "activities/" + function, message);
        Assert.Equal(0, code);
        return data;
    }
}

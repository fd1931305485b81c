/*
 * Checks how players find, join, found, lead and leave teams, and how teams of the server's own
 * players fill up around them. The helpers of TeamTest do the asking, and moving Now on lets
 * members come and go. Names such as SE-1 are teams that are there from the start, while Found
 * makes new ones. A player is in one team at a time, so the tests leave a team, or use
 * team/change, before the next.
 */
using System.Text.Json.Nodes;

namespace LocalServer.Tests;

public sealed class TeamTests : TeamTest
{
    [Fact]
    public async Task SuggestedTeamsTakeThePlayer()
    {
        await Arrive("Mia");
        var found = (await Ask("Mia", "team/getRandom"))["data"]!.AsArray();
        Assert.InRange(found.Count, 8, 15);
        foreach (var team in found)
        {
            var joined = (await Ask("Mia", "team/join", new() { ["TeamID"] = (string?)team!["TeamID"] }))["teamInfo"]!;
            // Capacity is the number of members and not a limit, so it grows by one with Mia and
            // equals the length of the list below.
            Assert.Equal((int)team["Capacity"]! + 1, (int)joined["Capacity"]!);
            var info = await Ask("Mia", "team/getInfo", new() { ["TeamID"] = (string?)team["TeamID"], ["IsGetUser"] = true });
            Assert.Equal(joined.ToJsonString(), info["data"]!.ToJsonString());
            Assert.Equal((int)joined["Capacity"]!, info["users"]!.AsArray().Count);
            Assert.Contains(info["users"]!.AsArray(), static user => (string?)user!["ID"] == "Mia");
            Assert.Contains(info["users"]!.AsArray(), user => (string?)user!["ID"] == (string?)joined["CreateUserId"]);
            Assert.Equal(joined.ToJsonString(), (await Ask("Mia", "users/getUserInfo", new() { ["Level"] = 30 }))["TeamInfo"]!.ToJsonString());
            // Without this the next join would be refused, because she would still be in a team.
            await Ask("Mia", "team/leave");
        }
        Assert.False((await Ask("Mia", "users/getUserInfo", new() { ["Level"] = 30 })).AsObject().ContainsKey("TeamInfo"));
        // The search finds a part of a name and ignores case.
        Assert.Equal("Muddy Boots", (string?)(await Ask("Mia", "team/search", new() { ["Search"] = "dy BOO" }))["data"]!.AsArray().Single()!["Name"]);
    }

    /// <summary>
    /// The language in the record goes before the region. It may stand at the top or, as JSON text
    /// within JSON, in the game's settings. Records that are a mere number must do no harm, and
    /// then the region decides.
    /// </summary>
    [Theory]
    [InlineData("US", """{"Language":"Chinese"}""", "CN")]
    [InlineData("CN", """{"Language":"English"}""", "US")]
    [InlineData("US", """{"Records":{"GameSettingData":{"Language":"{\"m_type\":0,\"m_content\":\"Chinese\",\"m_enumType\":\"\"}"}}}""", "CN")]
    [InlineData("SE", """{"Records":7}""", "SE")]
    public async Task SuggestedTeamsSpeakThePlayersLanguage(string region, string record, string home)
    {
        await Arrive("Mia", region: region);
        await Ask("Mia", "users/updateUserInfo", JsonNode.Parse(record)!.AsObject());
        var found = (await Ask("Mia", "team/getRandom"))["data"]!.AsArray();
        Assert.Equal(home, found.CountBy(static team => (string)team!["Region"]!).MaxBy(static teams => teams.Value).Key);
        Assert.InRange(found.Count, 6, 15);
        // Chinese teams and others are not mixed, whichever the player gets.
        Assert.All(found, team => Assert.Equal(home == "CN", (string?)team!["Region"] == "CN"));
    }

    [Fact]
    public async Task AFoundedTeamGrowsAndObeysItsLeader()
    {
        await Arrive("Mia");
        await Arrive("Leo");
        var id = await Found("Mia", "Moonlight");
        Now = Now.AddDays(1.5);
        var members = await MembersOf(id);
        // The team has grown by itself within a day and a half, from Mia alone to at least ten.
        Assert.InRange(members.Length, 10, 30);
        Assert.Contains((await Ask("Leo", "rankings/get_main", new() { ["Region"] = "US" }))["regionTeams"]!.AsArray(), team => (string?)team!["TeamID"] == id);

        await Ask("Leo", "team/join", new() { ["TeamID"] = id });
        Assert.Equal("Moonlight", (string?)(await Ask("Mia", "users/getUserInfo", new() { ["UID"] = "Leo" }))["TeamName"]);
        await Refuse("Leo", "team/kickout", new() { ["KickoutUID"] = "Mia" });
        await Refuse("Leo", "team/update", new() { ["Desc"] = "mine", ["RequiredLevel"] = 0, ["Type"] = "Open" });
        await Refuse("Mia", "team/kickout", new() { ["KickoutUID"] = "Mia" });
        // The list was read before Leo joined, so this is one of the members that the server
        // brought.
        var newcomer = members.First(static name => name != "Mia");
        await Ask("Mia", "team/kickout", new() { ["KickoutUID"] = newcomer });
        Assert.Equal("", (string?)(await Ask("Mia", "users/getUserInfo", new() { ["UID"] = newcomer }))["TeamName"]);
        await Ask("Mia", "team/update", new() { ["Logo"] = "Common_icon_team_5", ["Desc"] = "Just us", ["RequiredLevel"] = 0, ["Type"] = "Close" });
        Assert.Equal("Common_icon_team_5", (string?)(await Ask("Leo", "team/getOwn"))["teamInfo"]!["Logo"]);
        var few = (await MembersOf(id)).Length;
        Now = Now.AddDays(2);
        // Nobody new may come into a closed team. Members may still leave, but Mia and Leo stay,
        // which makes 2 the least.
        Assert.InRange((await MembersOf(id)).Length, 2, few);

        await Ask("Mia", "team/leave");
        // When the leader leaves, the team goes on, and Leo inherits it as the only player from
        // outside.
        Assert.Equal("Leo", (string?)(await Ask("Leo", "team/getInfo", new() { ["TeamID"] = id }))["data"]!["CreateUserId"]);
        // Closed means closed for its founder too.
        await Refuse("Mia", "team/join", new() { ["TeamID"] = id });
    }

    /// <summary>Teams are suggested to players by their language, and ranked by where their computers are.</summary>
    [Fact]
    public async Task PlayersFindTheirTeamInTheRankingsWhereverItIsFrom()
    {
        await Arrive("Mia");
        await Ask("Mia", "users/updateUserInfo", new() { ["Language"] = "Chinese" });
        foreach (var id in (await Ask("Mia", "team/getRandom"))["data"]!.AsArray().Select(static team => (string)team!["TeamID"]!).ToList())
        {
            // Works for a player without a team as well, as in the first round.
            await Ask("Mia", "team/change", new() { ["NewTeamID"] = id });
            var rankings = await Ask("Mia", "rankings/get_main", new() { ["Region"] = "US" });
            // Mia's region is US, though the teams suggested to her are Chinese. Each must still
            // be listed once in both rankings.
            foreach (var name in new[] { "worldTeams", "regionTeams" }) Assert.Single(rankings[name]!.AsArray(), team => (string?)team!["TeamID"] == id);
        }
    }

    /// <summary>
    /// An answer can get lost on its way, so joining the same team twice must give the same answer
    /// and not an error.
    /// </summary>
    [Fact]
    public async Task WhoeverMissedAnAnswerCanAskAgain()
    {
        await Arrive("Mia");
        Assert.Null((await Ask("Mia", "team/getOwn"))["teamInfo"]);
        var joined = (await Ask("Mia", "team/join", new() { ["TeamID"] = "SE-1" })).ToJsonString();
        Assert.Equal(joined, (await Ask("Mia", "team/join", new() { ["TeamID"] = "SE-1" })).ToJsonString());
        Assert.Equal(joined, (await Ask("Mia", "team/getOwn")).ToJsonString());
        // The second join must not announce her again.
        Assert.Single((await Ask("Mia", "chat_init"))["mgsList"]!.AsArray(), static message => (string?)message!["UserID"] == "Mia");
    }

    [Fact]
    public async Task AnHeirMayKeepALevelAboveTheOwnButNotRaiseIt()
    {
        await Arrive("Mia", level: 220);
        await Arrive("Leo");
        var id = await Found("Mia", "Moonlight");
        await Ask("Leo", "team/join", new() { ["TeamID"] = id });
        await Ask("Mia", "team/update", Terms(150));
        await Ask("Mia", "team/leave");
        // Leo is at level 30, so all three terms are above his own level. Raising 150 to 200 is
        // refused, while keeping 150 or lowering it to 100 is allowed. Otherwise he couldn't
        // change anything else without giving up what he inherited.
        await Refuse("Leo", "team/update", Terms(200));
        await Ask("Leo", "team/update", Terms(150));
        await Ask("Leo", "team/update", Terms(100));

        static JsonObject Terms(int level) => new() { ["Desc"] = "Ours", ["RequiredLevel"] = level, ["Type"] = "Open" };
    }

    [Fact]
    public async Task TheFounderIsThereFirstAndNeedsNoWelcome()
    {
        await Arrive("Mia");
        await Found("Mia", "Moonlight");
        Now = Now.AddMinutes(30);
        var messages = (await Ask("Mia", "chat_init"))["mgsList"]!.AsArray();
        // The founder's message has to come before those of the members who follow within the half
        // hour.
        Assert.Equal("Mia", (string?)messages[0]!["UserID"]);
        Assert.InRange(messages.Count(static message => (int)message!["MessageType"]! == 102), 2, 5);
        // No text may mention Mia, as a welcome would.
        Assert.DoesNotContain(messages, static message => ((string)message!["MessageData"]!).Contains("Mia", StringComparison.Ordinal));
    }

    [Fact]
    public async Task WhatATeamIsCalledAndWantsIsCheckedAgain()
    {
        await Arrive("Mia", level: 120);
        await Arrive("Leo", level: 20);
        // Each pair spoils one member of a good wish, so nothing else can be the reason for the
        // refusal. Among the names are one of only invisible characters, one of 21 characters, one
        // that a team already has in other case, and a bad word with a space in it. A required
        // level of 150 is above Mia's own 120.
        foreach (var (member, value) in new (string, JsonNode?)[]
            { ("Name", ""), ("Name", "\u200b "), ("Name", new string('x', 21)), ("Name", "muddy boots"), ("Name", "Ass hole"), ("Name", null), ("Desc", new string('x', 121)),
              ("RequiredLevel", 150), ("RequiredLevel", 30), ("RequiredLevel", -50), ("Logo", "../../Logo"), ("Logo", "Common_icon_team_9") })
        {
            var wish = Wish("Moonlight");
            wish[member] = value;
            await Refuse("Mia", "team/create", wish);
        }
        // The same wish is granted to Mia below, so it is Leo's level of 20 that is too low.
        await Refuse("Leo", "team/create", Wish("Moonlight"));
        var id = await Found("Mia", "Moonlight");
        await Refuse("Mia", "team/create", Wish("Another"));
        await Refuse("Mia", "team/join", new() { ["TeamID"] = "SE-1" });
        // Ids must match exactly, so US-01 is not read as number 1. A refused change must also
        // leave Mia able to make the next one.
        foreach (var nothing in new[] { "", "SE", "US-99", "US-01", "US-101", "Mia" }) await Refuse("Mia", "team/change", new() { ["NewTeamID"] = nothing });
        // Changing does in one step what join refused above, because it leaves the old team too.
        Assert.Equal("SE-1", (string?)(await Ask("Mia", "team/change", new() { ["NewTeamID"] = "SE-1" }))["teamInfo"]!["TeamID"]);
        // Nobody was left in it but those who are to come.
        Assert.NotEqual(id, (string?)(await Ask("Mia", "users/getUserInfo", new() { ["UID"] = "Mia", ["Level"] = 120 }))["TeamInfo"]!["TeamID"]);
    }
}

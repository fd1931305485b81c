/*
 * Sends values, levels and ids that no honest game would send, and checks that other players'
 * answers stay readable. What Leo sends is looked at through Mia's eyes in a profile, the rankings
 * and a team.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Game;

namespace LocalServer.Tests;

/// <summary>Leo plays with a game of his own making, and Mia is not to suffer from it.</summary>
public sealed class StrangerTests : TeamTest
{
    [Theory]
    [InlineData("TotalLevelWin", "2147483647", "0")]
    [InlineData("TotalLevelWin", "-5", "0")]
    [InlineData("Stagelevel", "1.5", "1")]
    [InlineData("Stagelevel", "1e400", "1")]
    [InlineData("FarmPassEndTime", "99999999999", "0")]
    [InlineData("HelpsCount", "[]", "0")]
    [InlineData("DisplayHead", "\"77\"", "\"1\"")]
    [InlineData("Name", "\"Leo\\nthe\\u2028lion\\r\\n\"", "\"Leo the lion\"")]
    public async Task OthersSeeOnlyWhatARecordCanHold(string member, string sent, string seen)
    {
        await Arrive("Mia");
        await Arrive("Leo");
        // Leo must add nothing to the team's score, so it stays 29. Were his -5 counted, it would
        // be 24.
        await Ask("Mia", "users/updateUserInfo", new() { ["TotalLevelWin"] = 29 });
        var id = await Found("Mia", "Moonlight");
        await Ask("Leo", "team/join", new() { ["TeamID"] = id });
        await Ask("Leo", "users/updateUserInfo", new() { [member] = JsonNode.Parse(sent) });
        // The first look tests the check of messages. The second follows a write straight into the
        // store, which no message check sees, so values must be checked when they are read as
        // well.
        await Look();

        // Older servers kept whatever they were sent.
        using (var store = Store.Open(Folder.FullName)) store.Set("records", "Leo", $$"""{"Level":30,"{{member}}":{{sent}}}""");
        await Look();

        async Task Look()
        {
            Assert.Equal(seen, (await Ask("Mia", "users/getUserInfo", new() { ["UID"] = "Leo" }))[member]!.ToJsonString());
            // The whole list is deserialized at once, so a single value that its type can't hold
            // would cost Mia all the rows.
            Assert.Contains((await Ask("Mia", "rankings/get_main", new() { ["Region"] = "US" }))["worldPlayers"].Deserialize<List<UserInfo>>()!, static user => user.UID == "Leo");
            var team = await Ask("Mia", "team/getInfo", new() { ["TeamID"] = id });
            Assert.Equal((29, 2), (team["data"].Deserialize<TeamInfo>()!.Score, team["users"].Deserialize<List<TeamUserBaseInfo>>()!.Count));
        }
    }

    [Theory]
    [InlineData("0")]
    [InlineData("852")]
    [InlineData("30.5")]
    public Task ARecordFromALevelThatIsNoneIsRefused(string level) => Refuse("Leo", "users/updateUserInfo", new() { ["Level"] = JsonNode.Parse(level) });

    /// <summary>
    /// The signs #, | and - separate names, keys and the parts of team ids elsewhere, so an id may
    /// not contain them. The line break at the end is a case that a pattern ending in $ lets
    /// through.
    /// </summary>
    [Theory]
    [InlineData("Leo#Zoe#Max")]
    [InlineData("Leo|Zoe")]
    [InlineData("US-1-0-5")]
    [InlineData("Leo\n")]
    public async Task AnIdIsMadeOfLettersAndDigits(string id) => Assert.Equal(2001, (await Call(id, "getGameConfig")).Code);
}

/*
 * Gives the tests of teams their common steps: players arrive, found a team, and ask for things
 * that must be granted (Ask) or refused (Refuse).
 */
using System.Text.Json.Nodes;

namespace LocalServer.Tests;

/// <summary>Players who look for company.</summary>
public abstract class TeamTest : ServerTest
{
    /// <summary>
    /// This passes every check, and each call makes a new object, so a test can spoil one member of
    /// it.
    /// </summary>
    protected static JsonObject Wish(string name) => new()
    {
        ["Name"] = name, ["Logo"] = "Common_icon_team_3", ["Desc"] = "Come in!", ["Region"] = "US", ["RequiredLevel"] = 0, ["Type"] = "Open",
    };

    /// <summary>
    /// Level 30 is enough to found a team, while 20 is not.
    /// </summary>
    protected Task Arrive(string player, int level = 30, string region = "US") =>
        Ask(player, "users/getUserInfo", new() { ["Level"] = level, ["Name"] = player, ["Region"] = region });

    protected async Task<string> Found(string player, string name) => (string)(await Ask(player, "team/create", Wish(name)))["teamInfo"]!["TeamID"]!;

    /// <summary>After the team has lived on until now.</summary>
    protected async Task<string[]> MembersOf(string team)
    {
        // The answer is dropped. The call is made to bring the team up to the present first.
        await Ask("Mia", "users/getAllHelpList");
        return [.. (await Ask("Mia", "team/getInfo", new() { ["TeamID"] = team, ["IsGetUser"] = true }))["users"]!.AsArray().Select(static user => (string)user!["ID"]!)];
    }

    protected async Task<JsonNode> Ask(string player, string function, JsonObject? message = null)
    {
        var (code, data) = await Call(player, function, message);
        Assert.True(code == 0, $"{function} was refused: {data.ToJsonString()}");
        return data;
    }

    /// <summary>
    /// Only 1001 counts as a refusal, so a request that fails with another code fails the test too.
    /// </summary>
    protected async Task Refuse(string player, string function, JsonObject message)
    {
        var told = message.ToJsonString();
        Assert.True((await Call(player, function, message)).Code == 1001, $"{function} {told} was allowed");
    }
}

/*
 * Follows a team battle that two players of one team share, from refused joins to the claimed
 * prize. Mia starts the battle, Leo enters it five hours later, and both must see the same ten
 * teams with their own cups in them. The clock then passes the end, after which the standings must
 * stand still until Mia claims and Leo leaves the team.
 */
using System.Text.Json.Nodes;

namespace LocalServer.Tests;

public sealed class TeamBattleTests : TeamTest
{
    [Fact]
    public async Task TwoPlayersFightForOneTeam()
    {
        Now = new(2027, 3, 5, 9, 0, 0, default);
        await Arrive("Mia");
        await Arrive("Leo");
        // Refused without a team, and below also with one that Mia has only just founded.
        await Refuse("Mia", "activities/teambattle_join", []);
        var small = await Found("Mia", "Moonlight");
        await Refuse("Mia", "activities/teambattle_join", new() { ["TeamID"] = small });
        await Ask("Mia", "team/change", new() { ["NewTeamID"] = "SE-1" });
        await Ask("Leo", "team/join", new() { ["TeamID"] = "SE-1" });

        var battle = await Ask("Mia", "activities/teambattle_join", new() { ["TeamID"] = "SE-1" });
        // The clock stands on a Friday, and the battle ends that Sunday at 23:59.
        Assert.Equal($"{new DateTimeOffset(2027, 3, 7, 23, 59, 0, default).ToUnixTimeMilliseconds()}", (string)battle["endTime"]!);
        Now = Now.AddHours(5);
        await Ask("Mia", "activities/teambattle_addcup", new() { ["AddCount"] = 5, ["TeamID"] = "SE-1" });
        await Ask("Leo", "activities/teambattle_join", new() { ["TeamID"] = "SE-1" });
        await Ask("Leo", "activities/teambattle_addcup", new() { ["AddCount"] = 3, ["TeamID"] = "SE-1" });
        var last = await GetList("Mia");
        Assert.Equal(last.ToJsonString(), (await GetList("Leo")).ToJsonString());
        Assert.Equal(10, last.Count);
        var own = last.Single(static team => (string?)team!["TeamID"] == "SE-1")!;
        // The team's total must be the sum of its members' cups, the two players' 5 and 3
        // included.
        Assert.Equal((int)own["TotalCupNum"]!, own["Users"]!.AsArray().Sum(static user => (int)user!["CupNum"]!));
        Assert.Equal([5, 3], new[] { "Mia", "Leo" }.Select(name => (int)own["Users"]!.AsArray().Single(user => (string?)user!["UserID"] == name)!["CupNum"]!));

        // It waits for who wants the prize, and ends for who leaves.
        Now = Now.AddDays(9);
        var end = await GetList("Mia");
        // Teams are matched by id, since their order may change with the cups. No total may fall.
        foreach (var team in last) Assert.InRange((int)team!["TotalCupNum"]!, 0, (int)end.Single(later => (string?)later!["TeamID"] == (string?)team["TeamID"])!["TotalCupNum"]!);
        Now = Now.AddDays(1);
        // The end is long past, so another day must change nothing.
        Assert.Equal(end.ToJsonString(), (await GetList("Mia")).ToJsonString());
        Assert.Equal((string)battle["data"]!, (string)(await Ask("Mia", "activities/teambattle_getinfo", new() { ["TeamID"] = "SE-1" }))["teamBattleID"]!);
        await Ask("Mia", "activities/teambattle_getreward", new() { ["TeamID"] = "SE-1" });
        await Ask("Leo", "team/leave");
        // Mia's battle is gone through her claim, Leo's through leaving, though he never claimed.
        foreach (var player in new[] { "Mia", "Leo" }) Assert.Equal("", (string)(await Ask(player, "activities/teambattle_getinfo", new() { ["TeamID"] = null }))["teamBattleID"]!);
    }

    /// <summary>
    /// The BattleID is made up, yet the player's own battle must come back.
    /// </summary>
    private async Task<JsonArray> GetList(string player) => (await Ask(player, "activities/teambattle_getlist", new() { ["BattleID"] = "any" }))["data"]!.AsArray();
}

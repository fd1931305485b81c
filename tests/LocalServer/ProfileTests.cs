/*
 * Checks what the server keeps of a player's record, what it gives back to the owner, and what it
 * shows to others. The tests send records as Mia and read them again, either as herself through
 * OwnRecord, which sees everything, or as Leo, who names her by UID and gets the public part. Code
 * 0 means that a message was accepted and 1001 that it was refused. The rankings and the given
 * lives are checked in the same way, over HTTP.
 */
using System.Text.Json.Nodes;

namespace LocalServer.Tests;

public sealed class ProfileTests : ServerTest
{
    [Fact]
    public async Task ProgressComesBackToADeviceThatLostIt()
    {
        await Call("Mia", "users/getUserInfo", Record(level: 12, coins: 340));
        // The new server has the same folder, so it can know level 12 only from the disk.
        await Restart();
        var record = (await Call("Mia", "users/getUserInfo", Record(level: 1, coins: 0))).Data;
        Assert.Equal(("Mia", 12, 340), ((string)record["UID"]!, (int)record["Level"]!, (int)record["Coin"]!));
    }

    [Fact]
    public async Task AnOlderRecordOverwritesNothing()
    {
        await Call("Mia", "users/updateUserInfo", Record(level: 12, coins: 340));
        Assert.Equal(1001, (await Call("Mia", "users/updateUserInfo", Record(level: 11, coins: 0))).Code);
        Assert.Equal(340, (int)(await OwnRecord())["Coin"]!);
        // At 851, the highest level that is accepted, the level can't tell which record is newer,
        // so Stagelevel decides. The next message has none and is refused, since 3 was already
        // reached.
        await Call("Mia", "users/updateUserInfo", new() { ["Level"] = 851, ["Stagelevel"] = 3 });
        Assert.Equal(1001, (await Call("Mia", "users/updateUserInfo", Record(level: 851, coins: 0))).Code);
    }

    [Fact]
    public async Task APartOfARecordLeavesTheRest()
    {
        var record = Record(level: 12, coins: 340);
        record["FarmData"] = new JsonObject { ["StoreLevel"] = 2, ["BuildingDataList"] = new JsonArray("Building_100|") };
        await Call("Mia", "users/updateUserInfo", record);
        // Records are merged member by member, inside FarmData too. StoreLevel goes from 2 to 3,
        // the null leaves the kept list alone, and Coin stays because it isn't mentioned.
        await Call("Mia", "users/updateUserInfo", new() { ["FarmData"] = new JsonObject { ["StoreLevel"] = 3, ["BuildingDataList"] = null } });
        var kept = await OwnRecord();
        Assert.Equal(340, (int)kept["Coin"]!);
        Assert.Equal("""{"StoreLevel":3,"BuildingDataList":["Building_100|"]}""", kept["FarmData"]!.ToJsonString());
    }

    [Fact]
    public async Task OthersSeeOnlyWhatEverybodyMay()
    {
        await Call("Mia", "users/updateUserInfo", Record(level: 12, coins: 340));
        await Call("Leo", "getGameConfig");
        var seen = (await Call("Leo", "users/getUserInfo", new() { ["UID"] = "Mia" })).Data;
        Assert.Equal((12, null), ((int)seen["Level"]!, seen["Coin"]));
    }

    [Fact]
    public async Task NobodyHasToReadABadName()
    {
        await Call("Mia", "users/updateUserInfo", Record(level: 12, coins: 340));
        await Call("Leo", "getGameConfig");
        // The first name hides a bad word behind a full-width letter, the second is too long. The
        // message is still accepted, and its coins (7, then 500) are stored, so that a bad name
        // costs nobody their progress.
        foreach (var name in new[] { "Ａsshole", new string('x', 500) })
        {
            Assert.Equal(0, (await Call("Mia", "users/updateUserInfo", new() { ["Name"] = name, ["Coin"] = name.Length })).Code);
            var seen = (await Call("Leo", "users/getUserInfo", new() { ["UID"] = "Mia" })).Data;
            Assert.Equal(("Player", name.Length), ((string)seen["Name"]!, (int)(await OwnRecord())["Coin"]!));
        }
    }

    [Fact]
    public async Task ThePlayerStandsInTheRankingsAmongOthersWhoCanBeLookedUp()
    {
        await Call("Mia", "users/updateUserInfo", Record(level: 300, coins: 0));
        var rankings = (await Call("Mia", "rankings/get_main", new() { ["Region"] = "IS" })).Data;
        foreach (var name in new[] { "worldPlayers", "regionPlayers" })
        {
            var levels = rankings[name]!.AsArray().Select(row => (int)row!["Level"]!).ToArray();
            Assert.Equal(levels.OrderDescending(), levels);
            Assert.Single(rankings[name]!.AsArray(), row => (string?)row!["UID"] == "Mia");
            // At least half of the levels must differ, so 50 rows need 25 different ones. A list
            // of equals would pass the check of the order.
            Assert.InRange(levels.Distinct().Count(), levels.Length / 2, levels.Length);
            // A row and the profile behind it must tell the same, or a look at the leader would
            // contradict the list.
            var first = rankings[name]![0]!;
            var profile = (await Call("Mia", "users/getUserInfo", new() { ["UID"] = (string?)first["UID"] })).Data;
            Assert.Equal(((string?)first["Name"], (int)first["Level"]!), ((string?)profile["Name"], (int)profile["Level"]!));
        }
    }

    [Fact]
    public async Task WhoeverIsAheadInTheRegionIsAheadInTheWorld()
    {
        // The levels have to rise, because a record with a lower one would be refused as older and
        // the round would test the former level again.
        foreach (var level in new[] { 5, 35, 60, 150, 400, 700, 851 })
        {
            await Call("Mia", "users/updateUserInfo", new() { ["Level"] = level, ["Region"] = "SE" });
            var rankings = (await Call("Mia", "rankings/get_main", new() { ["Region"] = "SE" })).Data;
            var (world, region) = (rankings["worldPlayers"]!.AsArray(), rankings["regionPlayers"]!.AsArray());
            // The rows from SE in the world's list must be the region's list, with the same
            // players in the same order.
            Assert.Equal(region.Select(NameOf), world.Where(static row => (string?)row!["Region"] == "SE").Select(NameOf));
            Assert.True(world.Count > region.Count);
        }

        static string NameOf(JsonNode? row) => (string)row!["UID"]!;
    }

    [Fact]
    public async Task AGivenLifeCanBeTakenOnce()
    {
        using (var store = Store.Open(Folder.FullName))
        {
            new GivenLives(store).Give("Mia", "Leo");
            new GivenLives(store).Give("Mia", "Zoe");
        }
        var lives = (await Call("Mia", "users/getAllHelpList")).Data.AsArray().Select(life => (string)life!["key"]!).ToArray();
        // Several lives are taken with one message, their keys joined by a bar. Leo can't take
        // what was given to Mia, and the second try finds nothing left to take.
        var take = string.Join('|', lives);
        Assert.Equal(1001, (await Call("Leo", "users/delHelpCell", new() { ["MessageID"] = lives[0] })).Code);
        Assert.Equal(0, (await Call("Mia", "users/delHelpCell", new() { ["MessageID"] = take })).Code);
        Assert.Equal(1001, (await Call("Mia", "users/delHelpCell", new() { ["MessageID"] = take })).Code);
        Assert.Equal(2, lives.Length);
    }

    private static JsonObject Record(int level, int coins) => new() { ["Level"] = level, ["Coin"] = coins, ["Name"] = "Player" };

    /// <summary>
    /// The message names no UID, so it is answered with Mia's whole record. Level 1 is the lowest
    /// that is accepted, so asking doesn't move a kept record on.
    /// </summary>
    private async Task<JsonNode> OwnRecord() => (await Call("Mia", "users/getUserInfo", new() { ["Level"] = 1 })).Data;
}

/*
 * Starts the game on the save of an older version in three ways: from its files, from its files
 * together with a server that has the same record, and from the server's record alone. AssertSame
 * checks chosen values after the start, and AssertHolds compares whole JSON trees while it lets
 * the newer side have more members. WriteFiles and any change to the server's record must come
 * before the Start that is to read them.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>
/// A player whom an older version left on level 14, with some values that this version doesn't know: the record that it sent, and in its
/// "Records" the files that it had.
/// </summary>
public sealed class OldPlayerTests : GameTest
{
    private readonly FakeServer server = new();
    private readonly JsonObject old = JsonSerializer.Deserialize<JsonObject>(typeof(OldPlayerTests).Assembly.GetManifestResourceStream("OldPlayer.json")!)!;

    [Fact]
    public void TheOldFilesOpenWithNothingLost()
    {
        WriteFiles();
        Start();
        AssertSame();
        var sent = UserService.Instance!.GetLocalUserInfo();
        foreach (var (member, value) in sent)
            if (member is not ("Records" or "Setp" or "AdsRewardTimes" or "Language")) AssertHolds(old[member], value, member);
        // A change after the start makes the game write again, and the old keys must still be
        // there afterwards, also those that nothing reads.
        Wallet.Coin.Value++;
        foreach (var (record, values) in old["Records"]!.AsObject())
            foreach (var (key, _) in values!.AsObject())
                Assert.True(RecordManager.GetStringRecord(record, key, null) is not null, $"{record}.{key} is lost");
    }

    [Fact]
    public void TheServerKeepsWhatThisVersionDoesNotKnow()
    {
        WriteFiles();
        // The server joins later messages into its record, so it gets a copy; otherwise the old
        // values would change along with it and the comparison below would prove nothing.
        server.Record = old.DeepClone().AsObject();
        Start(server);
        Robot.Run(0.5f);
        Progress.SelectLevel.Value++;
        Wallet.Coin.Value = 600;
        UserService.Instance!.UpUserInfo(null, null, isInit: false);
        Robot.Run(0.5f);
        Assert.Equal((15, 600), ((int)server.Record["Level"]!, (int)server.Record["Coin"]!));
        foreach (var (member, value) in old)
            if (member is not ("Level" or "Coin" or "Records")) AssertHolds(server.Record[member], value, member);
    }

    [Fact]
    public void TheServersRecordAloneBringsThePlayerBack()
    {
        // The first start only makes an account. Its id then goes into the server's record, which
        // thus belongs to this player, and the second start finds level 14 there against a new
        // player's level 1.
        Start(server);
        Robot.Run(0.5f);
        old.Remove("Records");
        old["UID"] = LoginService.UserID.Value;
        server.Record = old;
        Start(server);
        Robot.Run(0.5f);
        AssertSame();
    }

    private static void AssertSame()
    {
        Assert.Equal((14, 554, 150, "Ann"), (Progress.SelectLevel.Value, Wallet.Coin.Value, Wallet.Star.Value, Profile.UserName.Value));
        Assert.Equal((6, 3, "Good_1501#22,Good_1#4"), (Stock.GetSpecialItemByType(ItemType.Tnt), Stock.GetBoosterCountByType(BoosterType.Booster2), StoreManager.FarmStoreData.Value));
        Assert.Equal((13, 8, 1900000000), (LevelStatistics.TotalLevelWin.Value, Streaks.LongestWinStreaks.Value, Memberships.FarmVIPEnd.Value));
        Assert.Equal(1800, CountDownTimerManager.Instance.GetCountDownTimer(Stock.UnlimitedTntName)!.CoolDownTime);
    }

    /// <summary>As when an update brings a part of the game that the player already knows from another computer.</summary>
    [Fact]
    public void WhatWasNeverSavedHereComesFromTheServer()
    {
        WriteFiles();
        // Without this file the game has no value of its own for the farm's store, and only then
        // may the server's value come in, although both sides are on the same level. The other
        // text shows which side it came from, and the update at the end must not overwrite it.
        File.Delete(Path.Combine(DataFolder, "Record", "FarmData.json"));
        old["FarmData"]!["StoreDataStr"] = "Good_7#7";
        server.Record = old.DeepClone().AsObject();
        Start(server);
        Robot.Run(0.5f);
        Assert.Equal("Good_7#7", StoreManager.FarmStoreData.Value);
        UserService.Instance!.UpUserInfo(null, null, isInit: false);
        Robot.Run(0.5f);
        Assert.Equal("Good_7#7", (string?)server.Record["FarmData"]!["StoreDataStr"]);
    }

    /// <summary>All members of the one are in the other, with the same values.</summary>
    private static void AssertHolds(JsonNode? there, JsonNode? member, string name)
    {
        // Objects are walked member by member, so additional members on the other side don't
        // matter, while arrays and plain values must be equal as a whole. A missing member counts
        // as null and fails unless null was expected.
        if (member is JsonObject part)
            foreach (var (inner, value) in part) AssertHolds(there?[inner], value, $"{name}.{inner}");
        else Assert.True(JsonNode.DeepEquals(there, member), $"{name} was {member} and is {there}");
    }

    private void WriteFiles()
    {
        // The assignment also yields the id, so the account file and the record carry the same
        // one.
        var id = (string)(old["UID"] = "sHA49JJC8")!;
        new LocalAccount(id, "token").Save();
        var folder = Directory.CreateDirectory(Path.Combine(DataFolder, "Record")).FullName;
        foreach (var (record, values) in old["Records"]!.AsObject()) File.WriteAllText(Path.Combine(folder, record + ".json"), values!.ToJsonString());
    }
}

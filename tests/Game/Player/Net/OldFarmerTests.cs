/*
 * Writes the records and the journal of an old save into the data folder, starts the game on them
 * and compares what it then holds with what was saved. WriteFiles has to come before Start,
 * because the game reads the files as it starts. What is expected comes from Merge, which applies
 * the saved steps to the saved records just as the game should.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>
/// A player of level 84 whose game was killed, as the first version with a farm, pets and a town pass left it: records, and in "Steps" what was not
/// yet brought into them.
/// </summary>
public sealed class OldFarmerTests : GameTest
{
    private readonly JsonObject old = JsonSerializer.Deserialize<JsonObject>(typeof(OldFarmerTests).Assembly.GetManifestResourceStream("OldFarmer.json")!)!;
    private readonly FarmClock clock = new();

    /// <summary>What goes on with the time, or grows with the game.</summary>
    private static readonly string[] Passing = ["MaxLevel", "LastLoginTimeStamp", "DayEndTimeStamp", "FarmRoleData", "PetEggCurrCount"];

    [Fact]
    public void NothingIsLost()
    {
        WriteFiles();
        // The clock is moved to a fixed moment, so that what depends on time in the save comes out
        // the same on each run.
        clock.Pass((new DateTimeOffset(2027, 1, 13, 9, 0, 0, TimeSpan.Zero) - clock.Now).TotalMinutes);
        Start(ApplicationManager.HomeScene, clock);
        Robot.Run(1);
        var now = RecordManager.Export();
        // Losses are gathered first, so that one failure names them all.
        List<string> lost = [];
        foreach (var (record, values) in Merge())
            foreach (var (key, value) in values)
                if (record != "CountDownTimer" && !Passing.Contains(key) && now[record]?[key]?.ToString() is var there && there != value) lost.Add($"{record}.{key} was {value} and is {there}");
        Assert.True(lost.Count == 0, string.Join('\n', lost));
        Assert.Equal((84, 64510, 3, true), (Progress.SelectLevel.Value, Wallet.Coin.Value, StoreManager.Instance.GetStoreLevelCurr(), Memberships.IsTownPassVip()));
        Assert.Equal("Pet_1001", Assert.Single(PetsManager.Instance.All).Kind.ID);
    }

    /// <summary>
    /// The records come first and the steps follow in their order, so a key that is written several
    /// times ends with its last value. Values become text, as the comparison with the export needs.
    /// </summary>
    private Dictionary<string, Dictionary<string, string>> Merge()
    {
        Dictionary<string, Dictionary<string, string>> all = [];
        foreach (var step in old["Steps"]!.AsArray().Prepend(old["Records"]))
            foreach (var (record, values) in step!.AsObject())
                foreach (var (key, value) in values!.AsObject())
                {
                    if (!all.TryGetValue(record, out var known)) all[record] = known = [];
                    known[key] = value!.ToString();
                }
        return all;
    }

    private void WriteFiles()
    {
        new LocalAccount((string)old["Account"]!, "token").Save();
        var folder = Directory.CreateDirectory(Path.Combine(DataFolder, "Record")).FullName;
        foreach (var (record, values) in old["Records"]!.AsObject()) File.WriteAllText(Path.Combine(folder, record + ".json"), values!.ToJsonString());
        // The journal holds one step on each line, as JSON without line breaks.
        File.WriteAllLines(Path.Combine(folder, "Steps.journal"), old["Steps"]!.AsArray().Select(static step => step!.ToJsonString()));
    }
}

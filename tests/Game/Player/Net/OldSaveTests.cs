using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>Players as earlier versions left them: records, and in "Steps" what was not yet brought into them.</summary>
public sealed class OldSaveTests : GameTest
{
    /// <summary>What goes on with the time, or grows with the game.</summary>
    private static readonly string[] Passing = ["MaxLevel", "LastLoginTimeStamp", "DayEndTimeStamp", "FarmRoleData", "PetEggCurrCount"];

    private readonly FarmClock clock = new();
    private JsonObject old = [];

    /// <summary>The game was killed, in the first version with a farm, pets and a town pass.</summary>
    [Fact]
    public void AFarmerLosesNothing()
    {
        Open("OldFarmer.json", new DateTime(2027, 1, 13, 9, 0, 0), ApplicationManager.HomeScene);
        Robot.Run(1);
        AssertNothingLost();
        Assert.Equal((84, 64510, 3, true), (Progress.SelectLevel.Value, Wallet.Coin.Value, StoreManager.Instance.GetStoreLevelCurr(), Memberships.IsTownPassVip()));
        Assert.Equal("Pet_1001", Assert.Single(PetsManager.Instance.All).Kind.ID);
    }

    /// <summary>
    /// The game was left in the middle of a level on New Year's Eve, with a log of raids, a team, three contests and steps of a treasure that were
    /// bought. What can be fetched again is gone, as after a restore.
    /// </summary>
    [Fact]
    public void ARaiderLosesNothing()
    {
        Open("OldRaider.json", new DateTime(2026, 12, 31, 10, 10, 0), ApplicationManager.StartScene);
        Robot.AwaitBoard();
        AssertNothingLost();
        Assert.Equal((66, 20, "DE-0"), (LevelDataManage.Instance.SavedBoard?.Level, GameUI.Instance.Move, TeamService.Instance.GetMyTeamID()));
        var log = PetRevengeLog.GetRevengeList();
        Assert.Equal((6, 6), (PetsManager.Instance.All.Count(), log.Count));
        Assert.Equal([(74, 456), (50, 226)], log.Single(static raid => raid.IsRevenged).Attacker.PlayerPets.Select(static pet => (pet.Attack, pet.HP)));

        clock.Pass(24 * 60);
        ActivitiesTownTreasure.Instance.Visit();
        Assert.Equal(5, ActivitiesTownTreasure.Instance.Index);
    }

    private void Open(string save, DateTime utc, string scene)
    {
        old = JsonSerializer.Deserialize<JsonObject>(typeof(OldSaveTests).Assembly.GetManifestResourceStream(save)!)!;
        new LocalAccount((string)old["Account"]!, "token").Save();
        var folder = Directory.CreateDirectory(Path.Combine(DataFolder, "Record")).FullName;
        foreach (var (record, values) in old["Records"]!.AsObject()) File.WriteAllText(Path.Combine(folder, record + ".json"), values!.ToJsonString());
        File.WriteAllLines(Path.Combine(folder, "Steps.journal"), old["Steps"]!.AsArray().Select(static step => step!.ToJsonString()));
        clock.Pass((utc - clock.Now.UtcDateTime).TotalMinutes);
        // Or what every test begins with would be saved over it.
        Statics.Reset();
        Start(scene, clock);
    }

    private void AssertNothingLost()
    {
        var now = RecordManager.Export();
        List<string> lost = [];
        foreach (var (record, values) in Merge())
            foreach (var (key, value) in values)
                if (record is not ("CountDownTimer" or "Board") && !Passing.Contains(key) && now[record]?[key]?.ToString() is var there && there != value)
                    lost.Add($"{record}.{key} was {value} and is {there}");
        Assert.True(lost.Count == 0, string.Join('\n', lost));
    }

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
}

using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>The records of the players: each sends and gets back their own, and sees of others what everybody may.</summary>
internal sealed class Profiles(Store store, TeamRegister teams) : IFeature
{
    /// <summary>The members that others may see, with what stands for a missing one.</summary>
    private static readonly JsonObject Public = new()
    {
        ["Name"] = "", ["DisplayHead"] = "1", ["HeadFrame"] = "1", ["Region"] = "", ["Level"] = 1, ["Stagelevel"] = 1, ["FarmPassEndTime"] = 0,
        ["TotalLevelWin"] = 0, ["FirstTryWins"] = 0, ["LongestWinStreaks"] = 0, ["HelpsCount"] = 0, ["WheatCupTop3"] = 0,
        ["PetSearchWinTimes"] = 0, ["OrdersCompleted"] = 0, ["GuestCompleted"] = 0,
    };

    private const int LongestName = 40;

    private readonly Shelf<JsonObject> records = new(store, "records", KeptJson.Default.JsonObject);
    private readonly Shelf<Pace> paces = new(store, "paces", KeptJson.Default.Pace);

    public void AddTo(Dictionary<string, Function> functions)
    {
        functions["users/getUserInfo"] = call => call.Message.Text("UID") == call.Player ? GetOwn(call) : GetOther(call);
        functions["users/updateUserInfo"] = Update;
    }

    /// <summary>Everybody who has sent a record, as others see them.</summary>
    public IEnumerable<JsonObject> All(DateTimeOffset now) => records.All().Select(player => WithTeam(Show(player.Name, player.Value), now));

    /// <summary>A player, or one of those who exist only here, as others see them; null for unknown names.</summary>
    public JsonObject? Find(string name, DateTimeOffset now) =>
        (records[name] is { } record ? Show(name, record) : Company.Find(name)?.Describe(now)) is { } person ? WithTeam(person, now) : null;

    /// <summary>How many levels a player wins in a day, so that contests find others who play as much.</summary>
    public double PaceOf(string player, DateTimeOffset now) => (paces[player] ?? new Pace()).PerDay(now);

    /// <summary>Where the people come from whom a player meets: from the player's country, if they speak the language of the player's game.</summary>
    public Region HomeOf(string player)
    {
        var record = records[player];
        var home = Region.Of(record?.Text("Region") ?? "");
        var language = (record?["Records"]?["GameSettingData"] as JsonObject)?.Text("Language") switch { "English" => "en", "Chinese" => "zh", _ => home.Language };
        return home.Language == language ? home : Region.All.First(region => region.Language == language);
    }

    /// <summary>Whoever has got at least as far as the kept record brings the newer one, unless the player is to take the kept one.</summary>
    private JsonNode GetOwn(Call call)
    {
        var kept = records[call.Player];
        var isNewer = kept is null || (LevelOf(call.Message) >= LevelOf(kept) && kept["IsRefreshUser"]?.ToString() != "true");
        var record = isNewer ? Keep(call, kept ?? []) : kept!;
        record["UID"] = call.Player;
        return record;
    }

    private JsonNode GetOther(Call call)
    {
        var name = call.Message.Text("UID") ?? throw new RefusalException(Refusal.WrongMember);
        return Find(name, call.Now) ?? throw new RefusalException(Refusal.UnknownPlayer);
    }

    private JsonNode Update(Call call)
    {
        var kept = records[call.Player] ?? [];
        // A device that was offline for long, or that lost its progress, must not undo what another one reached.
        if (call.Message.ContainsKey("Level") && LevelOf(call.Message) < LevelOf(kept)) throw new RefusalException(Refusal.OlderRecord);
        Keep(call, kept);
        return new JsonObject();
    }

    private JsonObject Keep(Call call, JsonObject kept)
    {
        var newer = call.Message;
        newer.Remove("adid");
        newer.Remove("TeamInfo");
        // The progress counts whatever its player is called, but others need not read that.
        if (newer.Text("Name") is { } name && !Writing.IsFit(name, LongestName)) newer.Remove("Name");
        // Outside the town the game doesn't know what its buildings make.
        if (newer["FarmData"] is JsonObject farm && farm["BuildingDataList"] is null) farm.Remove("BuildingDataList");
        if (kept.Number("TotalLevelWin") is { } before && newer.Number("TotalLevelWin") is { } wins && wins > before) CountWins(call, wins - before);
        kept.Join(newer);
        records[call.Player] = kept;
        return kept;
    }

    private void CountWins(Call call, int wins)
    {
        var pace = paces[call.Player] ?? new Pace();
        pace.Count(wins, call.Now);
        paces[call.Player] = pace;
    }

    private static int LevelOf(JsonObject record) =>
        record["Level"] is null ? 0 : record.Number("Level") ?? throw new RefusalException(Refusal.WrongMember);

    private JsonObject WithTeam(JsonObject person, DateTimeOffset now)
    {
        var team = teams.TeamOf(person.Text("UID")!, now);
        (person["TeamID"], person["TeamName"], person["TeamLogo"]) = (team?.Id ?? "", team?.Name ?? "", team?.Logo ?? "");
        return person;
    }

    private static JsonObject Show(string name, JsonObject record)
    {
        var shown = new JsonObject { ["UID"] = name };
        foreach (var (member, fallback) in Public)
            shown[member] = (record[member] is { } value && value.GetValueKind() == fallback!.GetValueKind() ? value : fallback)!.DeepClone();
        return shown;
    }
}

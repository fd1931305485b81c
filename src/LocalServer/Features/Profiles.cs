using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>The records of the players: each sends and gets back their own, and sees of others what everybody may.</summary>
internal sealed class Profiles(Store store, TeamRegister teams) : IFeature
{
    private readonly Shelf<JsonObject> records = new(store, "records", KeptJson.Default.JsonObject);
    private readonly Shelf<Pace> paces = new(store, "paces", KeptJson.Default.Pace);

    public void AddTo(Dictionary<string, Function> functions)
    {
        functions["users/getUserInfo"] = call => call.Message.Text("UID") == call.Player ? GetOwn(call) : GetOther(call);
        functions["users/updateUserInfo"] = Update;
    }

    /// <summary>Everybody who has sent a record, as others see them.</summary>
    public IEnumerable<JsonObject> All(DateTimeOffset now) =>
        records.All().Where(static player => PlayerId.IsProper(player.Name)).Select(player => WithTeam(PublicRecord.Show(player.Name, player.Value), now));

    /// <summary>A player, or one of those who exist only here, as others see them; null for unknown names.</summary>
    public JsonObject? Find(string name, DateTimeOffset now) =>
        (Company.Find(name)?.Describe(now) ?? (records[name] is { } record ? PublicRecord.Show(name, record) : null)) is { } person ? WithTeam(person, now) : null;

    /// <summary>Somebody who is known to take part. A player whose record was lost on its way looks like a new one.</summary>
    public JsonObject Show(string name, DateTimeOffset now) => Find(name, now) ?? WithTeam(PublicRecord.Show(name, []), now);

    /// <summary>How many levels a player wins in a day, so that contests find others who play as much.</summary>
    public double PaceOf(string player, DateTimeOffset now) => (paces[player] ?? new Pace()).PerDay(now);

    /// <summary>Where the people come from whom a player meets: from the player's country, if they speak the language of the player's game.</summary>
    public Region HomeOf(string player)
    {
        var record = records[player];
        var home = Region.Of(record?.Text("Region") ?? "");
        var language = (record?.Text("Language") ?? ChosenLanguage(record)) switch { "English" => "en", "Chinese" => "zh", _ => home.Language };
        return home.Language == language ? home : Region.All.First(region => region.Language == language);
    }

    /// <summary>Whoever has got at least as far as the kept record brings the newer one, unless the player is to take the kept one.</summary>
    private JsonNode GetOwn(Call call)
    {
        var kept = records[call.Player];
        var level = LevelOf(call);
        var isNewer = kept is null || (!IsBehind(call, kept) && kept["IsRefreshUser"]?.ToString() != "true");
        var record = isNewer ? Keep(call, kept ?? []) : kept!;
        // The game compares only levels, and would go on with its own.
        if (!isNewer && level == LevelOf(record)) record["IsRefreshUser"] = true;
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
        if (call.Message.ContainsKey("Level") && IsBehind(call, kept)) throw new RefusalException(Refusal.OlderRecord);
        Keep(call, kept);
        return new JsonObject();
    }

    private JsonObject Keep(Call call, JsonObject kept)
    {
        var newer = call.Message;
        newer.Remove("adid");
        newer.Remove("TeamInfo");
        PublicRecord.Clean(newer);
        // Outside the town the game doesn't know what its buildings make.
        if (newer["FarmData"] is JsonObject farm && farm["BuildingDataList"] is null) farm.Remove("BuildingDataList");
        if ((int?)PublicRecord.Read(kept, "TotalLevelWin") is { } before && newer.Number("TotalLevelWin") is { } wins && wins > before) CountWins(call, wins - before);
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

    /// <summary>After the last level the stages tell who has come further. Older games don't tell the first.</summary>
    private static bool IsBehind(Call call, JsonObject kept)
    {
        var ahead = LevelOf(kept) - LevelOf(call);
        return ahead > 0 || ahead == 0 && ((int?)PublicRecord.Read(call.Message, "Stagelevel") ?? 1) < (int?)PublicRecord.Read(kept, "Stagelevel");
    }

    private static int LevelOf(Call call) => call.Message["Level"] is null || LevelOf(call.Message) > 0 ? LevelOf(call.Message) : throw new RefusalException(Refusal.WrongMember);

    private static int LevelOf(JsonObject record) => (int?)PublicRecord.Read(record, "Level") ?? 0;

    /// <summary>Older games tell it only among their saved values, each of which is JSON inside a text.</summary>
    private static string? ChosenLanguage(JsonObject? record)
    {
        var saved = ((record?["Records"] as JsonObject)?["GameSettingData"] as JsonObject)?.Text("Language");
        return saved is null ? null : Members.TryRead(saved)?.Text("m_content");
    }

    private JsonObject WithTeam(JsonObject person, DateTimeOffset now)
    {
        var team = teams.TeamOf(person.Text("UID")!, now);
        (person["TeamID"], person["TeamName"], person["TeamLogo"]) = (team?.Id ?? "", team?.Name ?? "", team?.Logo ?? "");
        return person;
    }
}

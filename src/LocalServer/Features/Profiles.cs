using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>The records of the players: each sends and gets back their own, and sees of others what everybody may.</summary>
internal sealed class Profiles(Store store) : IFeature
{
    /// <summary>The members that others may see, with what stands for a missing one.</summary>
    private static readonly JsonObject Public = new()
    {
        ["Name"] = "", ["DisplayHead"] = "1", ["HeadFrame"] = "1", ["Region"] = "", ["Level"] = 1, ["Stagelevel"] = 1, ["FarmPassEndTime"] = 0,
        ["TotalLevelWin"] = 0, ["FirstTryWins"] = 0, ["LongestWinStreaks"] = 0, ["HelpsCount"] = 0, ["WheatCupTop3"] = 0,
        ["PetSearchWinTimes"] = 0, ["OrdersCompleted"] = 0, ["GuestCompleted"] = 0, ["TeamName"] = "", ["TeamLogo"] = "", ["TeamID"] = "",
    };

    private readonly Shelf<JsonObject> records = new(store, "records", KeptJson.Default.JsonObject);

    public void AddTo(Dictionary<string, Function> functions)
    {
        functions["users/getUserInfo"] = call => call.Message.Text("UID") == call.Player ? GetOwn(call) : GetOther(call);
        functions["users/updateUserInfo"] = Update;
    }

    /// <summary>Everybody who has sent a record, as others see them.</summary>
    public IEnumerable<JsonObject> All() => records.All().Select(static player => Show(player.Name, player.Value));

    /// <summary>A player, or one of those who exist only here, as others see them; null for unknown names.</summary>
    public JsonObject? Find(string name, DateTimeOffset now) => records[name] is { } record ? Show(name, record) : Company.Find(name)?.Describe(now);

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
        // Outside the town the game doesn't know what its buildings make.
        if (newer["FarmData"] is JsonObject farm && farm["BuildingDataList"] is null) farm.Remove("BuildingDataList");
        kept.Join(newer);
        records[call.Player] = kept;
        return kept;
    }

    private static int LevelOf(JsonObject record) =>
        record["Level"] is null ? 0 : record.Number("Level") ?? throw new RefusalException(Refusal.WrongMember);

    private static JsonObject Show(string name, JsonObject record)
    {
        var shown = new JsonObject { ["UID"] = name };
        foreach (var (member, fallback) in Public)
            shown[member] = (record[member] is { } value && value.GetValueKind() == fallback!.GetValueKind() ? value : fallback)!.DeepClone();
        return shown;
    }
}

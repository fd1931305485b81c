/*
 * Turns the log of attacks into indented JSON and back, as the two converters that PetRevengeLog
 * hands to its Parsed value. Write and Read must agree on every key that Read uses; some keys are
 * written only. Reading is lenient about unknown pets and goods, which are left out one by one,
 * but strict about form: a single malformed record gives an empty log.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>How the log of attacks is written. Pets and players keep all that can be said of them, as other versions expect.</summary>
internal static class PetRevengeJson
{
    private static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };

    public static string Write(IEnumerable<PetRevengeRecordData> records) => new JsonArray([.. records.Select(static record => (JsonNode)new JsonObject
    {
        // Read uses only playerInfo and playerPets of this; the two null entries just keep their
        // keys in the text.
        ["fireData"] = new JsonObject
        {
            ["myInfo"] = null,
            ["playerInfo"] = JsonSerializer.SerializeToNode(record.Attacker.PlayerInfo, WireJson.Default.UserInfo),
            ["myPets"] = null,
            ["playerPets"] = new JsonArray([.. record.Attacker.PlayerPets.Select(Write)])
        },
        ["timeStamp"] = record.TimeStamp,
        ["isResultWin"] = record.IsResultWin,
        ["isNew"] = record.IsNew,
        ["isRevenged"] = record.IsRevenged,
        ["goodList"] = record.GoodList is { } goods ? new JsonArray([.. goods.Select(static good => (JsonNode)new JsonObject { ["goodId"] = good.GoodId, ["count"] = good.Count })]) : null
    })]).ToJsonString(Indented);

    /// <summary>Leaves out what this version doesn't know.</summary>
    public static List<PetRevengeRecordData> Read(string text)
    {
        if (text == "") return [];
        try
        {
            // The list is built inside the try, so errors from the lazy Select are caught here
            // too. A missing key shows up as a NullReferenceException, a value of the wrong type
            // as an InvalidOperationException. OfType drops the nulls that stand for records
            // without a known pet.
            return [.. JsonNode.Parse(text)!.AsArray().Select(static record => Read(record!)).OfType<PetRevengeRecordData>()];
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or NullReferenceException or FormatException)
        {
            EngineLog.Warning($"The log of attacks can't be read: {error.Message}");
            return [];
        }
    }

    /// <summary>
    /// ReadPet takes back the IDs, site, level, attack and hp, and leaves the rest. Quality is
    /// written as its number, S as 0 and C as 3, so the order of PetQuality is part of the format.
    /// </summary>
    private static JsonNode Write(PetObj pet) => new JsonObject
    {
        ["logicID"] = pet.LogicID,
        ["petID"] = pet.Kind.ID,
        ["site"] = pet.Site,
        ["level"] = pet.Level,
        ["Name"] = pet.Name,
        ["quality"] = (int)pet.Quality,
        ["attack"] = pet.Attack,
        ["hp"] = pet.HP,
        ["power"] = pet.Power,
        ["ticketHatchery"] = pet.TicketHatchery,
        ["timeHatch"] = pet.TimeHatch
    };

    private static PetRevengeRecordData? Read(JsonNode record)
    {
        var fight = record["fireData"]!;
        // Comes before the pets, because each of them is made with its owner's level.
        var attacker = fight["playerInfo"]!.Deserialize(WireJson.Default.UserInfo)!;
        List<PetObj> pets = [.. fight["playerPets"]!.AsArray().Select(pet => ReadPet(pet!, attacker.Level)).OfType<PetObj>()];
        if (pets.Count == 0) return null;
        // Null stays null and means that the attackers were chased away. Unknown goods are
        // dropped, so a list of nothing else becomes empty, not null.
        var goods = record["goodList"]?.AsArray().Select(static good => new GoodCountObj((string)good!["goodId"]!, (int)good["count"]!)).Where(static good => GoodListsRow.Find(good.GoodId) is not null).ToList();
        return new(new(attacker, pets), (int)record["timeStamp"]!, goods)
        {
            IsResultWin = (bool)record["isResultWin"]!,
            IsNew = (bool)record["isNew"]!,
            IsRevenged = (bool)record["isRevenged"]!
        };
    }

    /// <summary>
    /// The level is held between 1 and the kind's highest: were that 10, a written 14 would become
    /// 10 and a 0 would become 1. Attack and hp are handed over as written, even when the level was
    /// changed.
    /// </summary>
    private static PetObj? ReadPet(JsonNode pet, int ownerLevel) =>
        PetsListRow.Find((string)pet["petID"]!) is { } kind
            ? new PetObj(kind, Math.Clamp((int)pet["level"]!, 1, kind.LevelMax), (string)pet["logicID"]!, (int)pet["site"]!, ownerLevel, ((int)pet["attack"]!, (int)pet["hp"]!)) : null;
}

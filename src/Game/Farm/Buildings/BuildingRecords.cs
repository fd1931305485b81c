/*
 * Keeps one saved text per building and turns it into a UserBuildingObj when somebody first asks
 * for it. Later requests find the same Parsed entry in the dictionary. For the server, the texts
 * are gathered into one array and, on the way back, sorted by the ID each begins with.
 */
using System.Text.Json.Nodes;

namespace Game;

/// <summary>What each building works on, a text for each. The server has them in one list.</summary>
public sealed class BuildingRecords : ISaved
{
    private const string Wire = "FarmData.BuildingDataList";

    private readonly SavedEach<string, string> texts = new("FarmData", "");
    private readonly Dictionary<string, Parsed<UserBuildingObj>> buildings = [];

    public Parsed<UserBuildingObj> this[string id] => buildings.TryGetValue(id, out var building) ? building : Open(BuildingListsRow.Get(id));

    bool ISaved.Travels => true;

    void ISaved.WriteTo(JsonObject playerRecord)
    {
        // Buildings without a text are left out, and with none left the record isn't touched.
        var saved = BuildingListsRow.Rows.Select(row => texts[row.ID].Value).Where(static text => text != "").Select(static text => (JsonNode)text).ToArray();
        if (saved.Length > 0) playerRecord.SetAt(Wire, new JsonArray(saved));
    }

    void ISaved.ReadFrom(JsonObject playerRecord, Predicate<string>? keeps, List<Action> changes)
    {
        if (playerRecord.FindAt(Wire) is not JsonArray saved) return;
        foreach (var entry in saved)
        {
            // "Building_300|2|540|" gives "Building_300"; unknown IDs are skipped. Where keeps
            // holds for the record, the text here wins, unless it is empty.
            var text = entry?.ToString() ?? "";
            // The list could name anything else that is kept in the same place.
            if (BuildingListsRow.Find(text.Split('|')[0]) is not { ID: var id } || keeps?.Invoke(texts[id].Record) == true && texts[id].Value != "") continue;
            // Only noted here; nothing is altered until the caller runs the changes.
            changes.Add(() => texts[id].Value = text);
        }
    }

    void ISaved.ReadSetting(JsonObject settings, List<Action> changes) { }

    private Parsed<UserBuildingObj> Open(BuildingListsRow row) =>
        buildings[row.ID] = new(texts[row.ID], text => new UserBuildingObj(row, text) { Changed = FarmBuildings.SaveBuildingData }, static building => building.ToString());
}

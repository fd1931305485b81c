using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// Records that are gone together with their copies, while the server has them. The game begins such a record anew as soon as it saves
/// anything there, so the loss is noted at the start and kept until the server's has come back.
/// </summary>
internal static class LostRecords
{
    private static readonly Saved<string> Sent = new("UserData", "RecordsSent"), Lost = new("UserData", "RecordsLost");

    public static bool AreAny => Lost.Value != "";

    public static bool Has(string record) => Lost.HasId(record);

    public static void NoteSent(JsonObject records)
    {
        foreach (var (name, _) in records) Sent.AddId(name);
    }

    public static void Look()
    {
        foreach (var name in Sent.Value.Split(',').Where(RecordFile.IsName).Where(RecordManager.WasMissing)) Lost.AddId(name);
    }

    /// <summary>What is to come back of the server's records: those that are lost, and of the others all values that aren't here.</summary>
    public static JsonObject Pick(JsonObject records)
    {
        var picked = RecordManager.FindUnsaved(records);
        foreach (var (name, values) in records)
            if (Has(name)) picked[name] = values?.DeepClone();
        return picked;
    }

    /// <summary>All that the server had of them is here.</summary>
    public static void End()
    {
        if (AreAny) Lost.Value = "";
    }
}

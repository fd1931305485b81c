using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using SkiaSharp;

namespace Game;

/// <summary>
/// Keeps the player's values between runs: by record, each a file, and by key. A change holds at once; when the game step is over, all
/// changes made in it are saved as one, so that a killed game has afterwards saved the whole step or nothing of it.
/// </summary>
public static class RecordManager
{
    private const double RetrySeconds = 1;

    /// <summary>Records of what can be fetched or made again.</summary>
    private static readonly string[] Temporary = ["Cache", "Board"];

    private static readonly JsonSerializerOptions Objects = new() { IncludeFields = true };

    private static readonly Dictionary<string, Record> Records = [];
    private static readonly List<Record> Changed = [];
    private static readonly Action EndStep = SaveStep;
    private static bool isEndAwaited;

    /// <summary>What the files lacked when the game began; null until somebody asks for a record.</summary>
    private static Dictionary<string, RecordTable>? journal;

    /// <summary>When to try again after the disk took nothing; 0 while it does.</summary>
    private static double retryAt;

    static RecordManager() => Statics.OnReset(static () =>
    {
        Forget();
        isEndAwaited = false;
    });

    /// <summary>The disk doesn't take what the player does, so a part of the progress is only in memory.</summary>
    public static bool IsUnsaved => retryAt > 0;

    /// <inheritdoc cref="RecordFile.IsPartLost"/>
    public static bool IsPartLost => RecordFile.IsPartLost;

    /// <inheritdoc cref="RecordOwners.HaveLeft"/>
    public static bool HaveOthersLeft => RecordOwners.HaveLeft(Folder);

    private static string Folder => Path.Combine(DataFolder.Path, "Record");

    public static void Init()
    {
        RecordOwners.EndChange(Folder);
        ApplicationManager.OnApplicationQuit += static () => Loop.AtEndOfStep(static () =>
        {
            SaveNow();
            RecordJournal.Settle(Folder);
        });
    }

    public static string? GetStringRecord(string recordName, string key, string? defaultValue) =>
        Find(recordName).Table.TryGet(key, out var field) ? field.GetString() : defaultValue;

    public static int GetIntRecord(string recordName, string key, int defaultValue) =>
        Find(recordName).Table.TryGet(key, out var field) ? field.GetInt() : defaultValue;

    public static float GetFloatRecord(string recordName, string key, float defaultValue) =>
        Find(recordName).Table.TryGet(key, out var field) ? field.GetFloat() : defaultValue;

    public static bool GetBoolRecord(string recordName, string key, bool defaultValue) =>
        Find(recordName).Table.TryGet(key, out var field) ? field.GetBool() : defaultValue;

    public static Vector2 GetVector2Record(string recordName, string key, Vector2 defaultValue) =>
        Find(recordName).Table.TryGet(key, out var field) ? field.GetVector2() : defaultValue;

    public static Vector3 GetVector3Record(string recordName, string key, Vector3 defaultValue) =>
        Find(recordName).Table.TryGet(key, out var field) ? field.GetVector3() : defaultValue;

    public static SKColorF GetColorRecord(string recordName, string key, SKColorF defaultValue) =>
        Find(recordName).Table.TryGet(key, out var field) ? field.GetColor() : defaultValue;

    public static void SaveRecord(string recordName, string key, string? value) => Save(recordName, key, new SingleField(value));
    public static void SaveRecord(string recordName, string key, int value) => Save(recordName, key, new SingleField(value));
    public static void SaveRecord(string recordName, string key, float value) => Save(recordName, key, new SingleField(value));
    public static void SaveRecord(string recordName, string key, bool value) => Save(recordName, key, new SingleField(value));
    public static void SaveRecord(string recordName, string key, Vector2 value) => Save(recordName, key, new SingleField(value));
    public static void SaveRecord(string recordName, string key, Vector3 value) => Save(recordName, key, new SingleField(value));
    public static void SaveRecord(string recordName, string key, SKColorF value) => Save(recordName, key, new SingleField(value));

    /// <summary>Keeps all that an object shows to others, as JSON.</summary>
    public static void SaveRecord<T>(string recordName, string key, T value) where T : class =>
        Save(recordName, key, new SingleField(JsonSerializer.Serialize(value, Objects)));

    /// <summary>An object that was kept so, or null.</summary>
    public static T? GetTRecord<T>(string recordName, string key) where T : class =>
        GetStringRecord(recordName, key, null) is { } text ? JsonSerializer.Deserialize<T>(text, Objects) : null;

    /// <summary>Empties one record, and its file at once.</summary>
    /// <exception cref="IOException">The disk doesn't take it. The record stays as it was.</exception>
    public static void CleanRecord(string recordName)
    {
        // Or the journal would bring its values back.
        SaveNow();
        if (IsUnsaved || !RecordJournal.Settle(Folder)) throw new IOException($"{recordName} can't be emptied now");
        journal = [];
        new RecordFile(Folder, recordName).Write(new RecordTable());
        Records[recordName] = new Record(recordName, new RecordTable(), WasMissing: false);
    }

    /// <summary>Deletes everything that was ever saved.</summary>
    public static void CleanAllRecord()
    {
        Forget();
        var folder = new DirectoryInfo(Folder);
        if (!folder.Exists) return;
        foreach (var file in folder.EnumerateFiles()) file.Delete();
        foreach (var inner in folder.EnumerateDirectories()) inner.Delete(recursive: true);
    }

    /// <summary>Puts everything aside until its owner plays again, and brings back what the next one had saved.</summary>
    public static void ChangeOwner(string from, string to)
    {
        SaveNow();
        RecordJournal.Settle(Folder);
        Forget();
        RecordOwners.Change(Folder, from, to);
    }

    /// <summary>All records by their names, as their files have them, without what can be fetched or made again.</summary>
    public static JsonObject Export()
    {
        journal ??= RecordJournal.Read(Folder);
        foreach (var name in journal.Keys) Find(name);
        foreach (var name in RecordFile.NamesIn(Folder)) Find(name);
        var all = new JsonObject();
        foreach (var (name, record) in Records)
            if (record.Table.Count > 0 && !Temporary.Contains(name)) all[name] = JsonNode.Parse(record.Table.Serialize());
        return all;
    }

    /// <summary>Saves records that came from elsewhere. Whatever in them is no value is left out.</summary>
    public static void Import(JsonObject records)
    {
        foreach (var (name, table) in Read(records))
        {
            var record = Find(name);
            record.Table.Join(table);
            record.Changes.Join(table);
            NoteChange(record);
        }
    }

    /// <summary>Of records that came from elsewhere, the values that were never saved here.</summary>
    public static JsonObject FindUnsaved(JsonObject records)
    {
        var unsaved = new JsonObject();
        foreach (var (name, table) in Read(records))
            if (table.Without(Find(name).Table) is { Count: > 0 } rest) unsaved[name] = JsonNode.Parse(rest.Serialize());
        return unsaved;
    }

    /// <summary>Neither its file nor the copy had anything when the game first asked for the record.</summary>
    public static bool WasMissing(string recordName) => Find(recordName).WasMissing;

    /// <summary>Brings what was saved into the records' files, and frees the memory of all that they hold.</summary>
    public static void CleanCache()
    {
        if (!RecordJournal.Settle(Folder)) return;
        journal = [];
        foreach (var (name, record) in Records)
            if (!Changed.Contains(record)) Records.Remove(name);
    }

    private static IEnumerable<(string Name, RecordTable Table)> Read(JsonObject records) =>
        records.Where(static record => record.Value is JsonObject && RecordFile.IsName(record.Key) && !Temporary.Contains(record.Key))
            .Select(static record => (record.Key, RecordTable.Analysis(Encoding.UTF8.GetBytes(record.Value!.ToJsonString()))));

    private static void Save(string recordName, string key, SingleField field)
    {
        var record = Find(recordName);
        if (record.Table.TryGet(key, out var old) && old == field) return;
        record.Set(key, field);
        NoteChange(record);
    }

    private static void NoteChange(Record record)
    {
        if (!Changed.Contains(record)) Changed.Add(record);
        AwaitEnd();
    }

    private static void AwaitEnd()
    {
        if (!isEndAwaited) Loop.AtEndOfStep(EndStep);
        isEndAwaited = true;
    }

    private static void SaveStep()
    {
        isEndAwaited = false;
        if (Clock.RealNow >= retryAt) SaveNow();
        if (Changed.Count > 0) AwaitEnd();
    }

    private static void SaveNow()
    {
        if (Changed.Count == 0) return;
        try
        {
            RecordJournal.Add(Folder, Changed);
            foreach (var record in Changed) record.Changes.Clear();
            Changed.Clear();
            if (retryAt > 0) EngineLog.Info("The progress is saved again.");
            retryAt = 0;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (retryAt == 0) EngineLog.Error("File Create Fail! \n" + error.Message);
            retryAt = Clock.RealNow + RetrySeconds;
        }
    }

    private static Record Find(string recordName)
    {
        if (Records.TryGetValue(recordName, out var record)) return record;
        journal ??= RecordJournal.Read(Folder);
        var file = new RecordFile(Folder, recordName);
        var table = file.Read(EngineLog.Error);
        // A new record is in the journal before it has a file.
        var wasMissing = table.Count == 0 && (file.IsDamaged || !journal.ContainsKey(recordName));
        if (journal.TryGetValue(recordName, out var changes)) table.Join(changes);
        record = Records[recordName] = new Record(recordName, table, wasMissing);
        // Before the good one of the two is damaged as well
        if (file.IsDamaged) NoteChange(record);
        return record;
    }

    private static void Forget()
    {
        RecordJournal.Stop();
        Records.Clear();
        Changed.Clear();
        retryAt = 0;
        journal = null;
    }
}

using System.Text;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// Keeps the player's values between runs: by record, each a file, and by key. What was saved is in its file when the call returns.
/// </summary>
public static class RecordManager
{
    private const double RetrySeconds = 1;
    private const string Temporary = "Cache";

    private static readonly Dictionary<string, RecordFile> Records = [];
    private static double? retryAt;
    private static List<RecordFile>? held;
    private static bool isJournalRead;

    static RecordManager() => Statics.OnReset(static () =>
    {
        Records.Clear();
        retryAt = null;
        held = null;
        isJournalRead = false;
        RecordCopies.Forget();
    });

    private static string Folder => Path.Combine(DataFolder.Path, "Record");

    public static void Init()
    {
        ApplicationManager.s_OnApplicationUpdate += static () =>
        {
            if (Clock.RealNow >= retryAt) WriteUnsaved();
        };
        ApplicationManager.s_OnApplicationQuit += static () =>
        {
            WriteUnsaved();
            RecordCopies.WriteNow();
        };
    }

    public static string? GetStringRecord(string recordName, string key, string? defaultValue) =>
        Find(recordName).Read().TryGet(key, out var field) ? field.GetString() : defaultValue;

    public static int GetIntRecord(string recordName, string key, int defaultValue) =>
        Find(recordName).Read().TryGet(key, out var field) ? field.GetInt() : defaultValue;

    public static float GetFloatRecord(string recordName, string key, float defaultValue) =>
        Find(recordName).Read().TryGet(key, out var field) ? field.GetFloat() : defaultValue;

    public static bool GetBoolRecord(string recordName, string key, bool defaultValue) =>
        Find(recordName).Read().TryGet(key, out var field) ? field.GetBool() : defaultValue;

    public static void SaveRecord(string recordName, string key, string? value) => Save(recordName, key, new SingleField(value));
    public static void SaveRecord(string recordName, string key, int value) => Save(recordName, key, new SingleField(value));
    public static void SaveRecord(string recordName, string key, float value) => Save(recordName, key, new SingleField(value));
    public static void SaveRecord(string recordName, string key, bool value) => Save(recordName, key, new SingleField(value));

    /// <summary>
    /// What the changes save is kept as a whole: a game that is killed meanwhile has afterwards saved all of it or nothing, and so
    /// has one in which a change fails.
    /// </summary>
    public static void SaveTogether(Action changes)
    {
        if (held is not null)
        {
            changes();
            return;
        }
        var changed = held = [];
        try
        {
            changes();
        }
        catch
        {
            foreach (var record in changed) record.TakeBack();
            throw;
        }
        finally
        {
            held = null;
        }
        RecordJournal.Write(Folder, changed);
        foreach (var record in changed)
            if (!record.Write()) retryAt ??= Clock.RealNow + RetrySeconds;
        RecordJournal.Remove(Folder);
    }

    /// <summary>Deletes everything that was ever saved.</summary>
    public static void CleanAllRecord()
    {
        Records.Clear();
        retryAt = null;
        RecordCopies.Forget();
        var folder = new DirectoryInfo(Folder);
        if (!folder.Exists) return;
        foreach (var file in folder.EnumerateFiles()) file.Delete();
        foreach (var inner in folder.EnumerateDirectories()) inner.Delete(recursive: true);
    }

    /// <summary>Puts everything aside until its owner plays again, and brings back what the next one had saved.</summary>
    public static void ChangeOwner(string from, string to)
    {
        WriteUnsaved();
        RecordCopies.WriteNow();
        Records.Clear();
        isJournalRead = false;
        if (Directory.Exists(Folder)) Directory.Move(Folder, FolderOf(from));
        if (Directory.Exists(FolderOf(to))) Directory.Move(FolderOf(to), Folder);

        // Ids are made of letters and digits; whatever else one might hold has no place in a path.
        static string FolderOf(string owner) => $"{Folder}-{Uri.EscapeDataString(owner)}";
    }

    /// <summary>All records by their names, as their files have them, without what can be fetched or made again.</summary>
    public static JsonObject Export()
    {
        var all = new JsonObject();
        foreach (var file in Directory.CreateDirectory(Folder).EnumerateFiles("*.json"))
        {
            var name = Path.GetFileNameWithoutExtension(file.Name);
            if (name != Temporary) all[name] = JsonNode.Parse(Find(name).Read().Serialize());
        }
        return all;
    }

    /// <summary>Saves records that came from elsewhere. Whatever in them is no value is left out.</summary>
    public static void Import(JsonObject records)
    {
        foreach (var (name, values) in records)
        {
            // It becomes the name of a file.
            if (values is not JsonObject || !name.All(char.IsAsciiLetterOrDigit)) continue;
            var record = Find(name);
            record.Read().Join(RecordTable.Analysis(Encoding.UTF8.GetBytes(values.ToJsonString())));
            if (!record.Write()) retryAt ??= Clock.RealNow + RetrySeconds;
        }
    }

    /// <summary>Frees the memory of all records that their files still hold.</summary>
    public static void CleanCache()
    {
        foreach (var (name, record) in Records)
            if (!record.IsUnsaved) Records.Remove(name);
    }

    private static void Save(string recordName, string key, SingleField field)
    {
        var record = Find(recordName);
        var table = record.Read();
        if (table.TryGet(key, out var old) && old == field) return;
        if (held is not null && !held.Contains(record))
        {
            record.Hold();
            held.Add(record);
        }
        table.Set(key, field);
        if (held is not null) return;
        if (!record.Write()) retryAt ??= Clock.RealNow + RetrySeconds;
    }

    private static void WriteUnsaved()
    {
        retryAt = null;
        foreach (var record in Records.Values)
            if (record.IsUnsaved && !record.Write()) retryAt = Clock.RealNow + RetrySeconds;
    }

    private static RecordFile Find(string recordName)
    {
        if (!isJournalRead) RecordJournal.Finish(Folder);
        isJournalRead = true;
        if (!Records.TryGetValue(recordName, out var record)) Records[recordName] = record = new RecordFile(Folder, recordName);
        return record;
    }
}

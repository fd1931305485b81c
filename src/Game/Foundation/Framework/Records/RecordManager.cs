using System.Text;
using System.Text.Json.Nodes;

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

    private static readonly Dictionary<string, RecordFile> Records = [];
    private static readonly List<RecordFile> Changed = [];
    private static readonly Action EndStep = SaveStep;
    private static bool isEndAwaited, isJournalRead;

    /// <summary>When to try again after the disk took nothing; 0 while it does.</summary>
    private static double retryAt;

    static RecordManager() => Statics.OnReset(static () =>
    {
        Forget();
        isEndAwaited = false;
        RecordCopies.Forget();
    });

    /// <summary>The disk doesn't take what the player does, so a part of the progress is only in memory.</summary>
    public static bool IsUnsaved => retryAt > 0;

    private static string Folder => Path.Combine(DataFolder.Path, "Record");

    public static void Init() => ApplicationManager.s_OnApplicationQuit += static () => Loop.AtEndOfStep(static () =>
    {
        SaveNow();
        RecordCopies.WriteNow();
    });

    public static string? GetStringRecord(string recordName, string key, string? defaultValue) =>
        Find(recordName).Table.TryGet(key, out var field) ? field.GetString() : defaultValue;

    public static int GetIntRecord(string recordName, string key, int defaultValue) =>
        Find(recordName).Table.TryGet(key, out var field) ? field.GetInt() : defaultValue;

    public static float GetFloatRecord(string recordName, string key, float defaultValue) =>
        Find(recordName).Table.TryGet(key, out var field) ? field.GetFloat() : defaultValue;

    public static bool GetBoolRecord(string recordName, string key, bool defaultValue) =>
        Find(recordName).Table.TryGet(key, out var field) ? field.GetBool() : defaultValue;

    public static void SaveRecord(string recordName, string key, string? value) => Save(recordName, key, new SingleField(value));
    public static void SaveRecord(string recordName, string key, int value) => Save(recordName, key, new SingleField(value));
    public static void SaveRecord(string recordName, string key, float value) => Save(recordName, key, new SingleField(value));
    public static void SaveRecord(string recordName, string key, bool value) => Save(recordName, key, new SingleField(value));

    /// <summary>Deletes everything that was ever saved.</summary>
    public static void CleanAllRecord()
    {
        Forget();
        RecordCopies.Forget();
        var folder = new DirectoryInfo(Folder);
        if (!folder.Exists) return;
        foreach (var file in folder.EnumerateFiles()) file.Delete();
        foreach (var inner in folder.EnumerateDirectories()) inner.Delete(recursive: true);
    }

    /// <summary>Puts everything aside until its owner plays again, and brings back what the next one had saved.</summary>
    public static void ChangeOwner(string from, string to)
    {
        SaveNow();
        RecordCopies.WriteNow();
        Forget();
        if (Directory.Exists(Folder)) Directory.Move(Folder, FolderOf(from));
        if (Directory.Exists(FolderOf(to))) Directory.Move(FolderOf(to), Folder);

        // Ids are made of letters and digits; whatever else one might hold has no place in a path.
        static string FolderOf(string owner) => $"{Folder}-{Uri.EscapeDataString(owner)}";
    }

    /// <summary>All records by their names, as their files have them, without what can be fetched or made again.</summary>
    public static JsonObject Export()
    {
        if (Directory.Exists(Folder))
            foreach (var file in Directory.EnumerateFiles(Folder, "*.json")) Find(Path.GetFileNameWithoutExtension(file));
        var all = new JsonObject();
        foreach (var (name, record) in Records)
            if (record.Table.Count > 0 && !Temporary.Contains(name)) all[name] = JsonNode.Parse(record.Table.Serialize());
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
            record.Table.Join(RecordTable.Analysis(Encoding.UTF8.GetBytes(values.ToJsonString())));
            NoteChange(record);
        }
    }

    /// <summary>Frees the memory of all records that their files hold.</summary>
    public static void CleanCache()
    {
        foreach (var (name, record) in Records)
            if (!Changed.Contains(record)) Records.Remove(name);
    }

    private static void Save(string recordName, string key, SingleField field)
    {
        var record = Find(recordName);
        if (record.Table.TryGet(key, out var old) && old == field) return;
        record.Table.Set(key, field);
        NoteChange(record);
    }

    private static void NoteChange(RecordFile record)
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
            RecordJournal.Commit(Folder, Changed);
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

    private static RecordFile Find(string recordName)
    {
        if (!isJournalRead)
        {
            isJournalRead = true;
            foreach (var (name, table) in RecordJournal.ReadUnfinished(Folder))
            {
                var unfinished = Find(name);
                unfinished.Table = table;
                NoteChange(unfinished);
            }
        }
        if (!Records.TryGetValue(recordName, out var record)) Records[recordName] = record = new RecordFile(Folder, recordName);
        return record;
    }

    private static void Forget()
    {
        Records.Clear();
        Changed.Clear();
        retryAt = 0;
        isJournalRead = false;
    }
}

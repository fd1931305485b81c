using System.Text;
using System.Text.Json;

namespace Game;

/// <summary>
/// Writes several records as one. First a journal says what they are about to become; a game that is killed after that finishes
/// them at its next start, one that is killed before has changed nothing.
/// </summary>
internal static class RecordJournal
{
    /// <summary>Throws when the disk takes not all. Then the same records have to come again, with or without others.</summary>
    public static void Commit(string folder, List<RecordFile> records)
    {
        Directory.CreateDirectory(folder);
        var contents = records.ConvertAll(static record => record.Table.Serialize());
        // A single file is replaced as a whole anyway.
        if (records.Count > 1) Write(folder, records, contents);
        for (var i = 0; i < records.Count; i++) records[i].Write(contents[i]);
        File.Delete(PathIn(folder));
    }

    /// <summary>What a killed game was about to write, by the names of the records.</summary>
    public static IEnumerable<(string Name, RecordTable Table)> ReadUnfinished(string folder)
    {
        if (!File.Exists(PathIn(folder))) return [];
        try
        {
            var texts = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(PathIn(folder)))!;
            return [.. texts.Select(static text => (text.Key, RecordTable.Analysis(Encoding.UTF8.GetBytes(text.Value))))];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            EngineLog.Error("What was saved last can't be finished: " + error.Message);
            return [];
        }
    }

    private static void Write(string folder, List<RecordFile> records, List<byte[]> contents)
    {
        var texts = new Dictionary<string, string>();
        for (var i = 0; i < records.Count; i++) texts[records[i].Name] = Encoding.ASCII.GetString(contents[i]);
        SafeFile.Write(PathIn(folder), JsonSerializer.SerializeToUtf8Bytes(texts), waitForDisk: false);
    }

    private static string PathIn(string folder) => Path.Combine(folder, "Unfinished.journal");
}

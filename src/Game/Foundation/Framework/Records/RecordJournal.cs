using System.Text;
using System.Text.Json;

namespace Game;

/// <summary>
/// Saves a step by adding one line to a file: that is quick, and a game that is killed has written the whole line or none that counts.
/// About a second later another thread brings the lines into the files of the records, and takes its time for the disk.
/// </summary>
internal static class RecordJournal
{
    private const int Pause = 1000;

    private static readonly Lock Adding = new(), Settling = new();
    private static readonly System.Threading.Timer Later = new(static _ => SettleNow());
    private static string? awaited;
    private static bool isTroubleTold;

    /// <summary>Throws when the disk doesn't take all of it. Then the same changes have to come again.</summary>
    public static void Add(string folder, List<Record> records)
    {
        var line = new MemoryStream();
        // In front, so that a line that was cut short spoils no other
        line.WriteByte((byte)'\n');
        using (var json = new Utf8JsonWriter(line))
        {
            json.WriteStartObject();
            foreach (var record in records)
            {
                json.WritePropertyName(record.Name);
                json.WriteRawValue(record.Changes.Serialize(), skipInputValidation: true);
            }
            json.WriteEndObject();
        }
        lock (Adding)
        {
            Directory.CreateDirectory(folder);
            File.AppendAllBytes(NewIn(folder), line.GetBuffer().AsSpan(0, (int)line.Length));
        }
        SettleLater(folder);
    }

    /// <summary>
    /// All changes that the records' files lack when the game begins, by the names of the records. Later the other thread has the journal
    /// for itself.
    /// </summary>
    public static Dictionary<string, RecordTable> Read(string folder)
    {
        Dictionary<string, RecordTable> changes = [];
        ReadFrom(OldIn(folder), changes);
        ReadFrom(NewIn(folder), changes);
        if (changes.Count > 0) SettleLater(folder);
        return changes;
    }

    /// <summary>Brings everything into the records' files. False when the disk doesn't take it; then it stays here.</summary>
    public static bool Settle(string folder)
    {
        lock (Settling)
        {
            try
            {
                while (File.Exists(OldIn(folder)) || TakeNew(folder)) SettleOld(folder);
                isTroubleTold = false;
                return true;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                if (!isTroubleTold) EngineLog.Warning($"The records' files will be written later: {error.Message}");
                isTroubleTold = true;
                return false;
            }
        }
    }

    /// <summary>When this returns, no other thread writes any more.</summary>
    public static void Stop()
    {
        lock (Settling) awaited = null;
    }

    private static void SettleLater(string folder)
    {
        if (Interlocked.Exchange(ref awaited, folder) is null) Later.Change(Pause, Timeout.Infinite);
    }

    private static void SettleNow()
    {
        lock (Settling)
            if (Interlocked.Exchange(ref awaited, null) is { } folder && !Settle(folder)) SettleLater(folder);
    }

    private static bool TakeNew(string folder)
    {
        lock (Adding)
        {
            if (!File.Exists(NewIn(folder))) return false;
            File.Move(NewIn(folder), OldIn(folder));
            return true;
        }
    }

    private static void SettleOld(string folder)
    {
        // After a power cut, too, either all of it can be done again or nothing has begun.
        using (var journal = File.OpenWrite(OldIn(folder))) journal.Flush(flushToDisk: true);
        Dictionary<string, RecordTable> changes = [];
        ReadFrom(OldIn(folder), changes);
        foreach (var (name, table) in changes)
        {
            var file = new RecordFile(folder, name);
            var whole = file.Read();
            whole.Join(table);
            file.Write(whole);
        }
        File.Delete(OldIn(folder));
    }

    private static void ReadFrom(string path, Dictionary<string, RecordTable> changes)
    {
        if (!File.Exists(path)) return;
        foreach (var line in File.ReadLines(path))
        {
            if (line == "") continue;
            try
            {
                using var step = JsonDocument.Parse(line);
                foreach (var record in step.RootElement.EnumerateObject())
                {
                    if (!RecordFile.IsName(record.Name)) continue;
                    if (!changes.TryGetValue(record.Name, out var table)) changes[record.Name] = table = new RecordTable();
                    table.Join(RecordTable.Analysis(Encoding.UTF8.GetBytes(record.Value.GetRawText())));
                }
            }
            catch (Exception error) when (error is JsonException or InvalidOperationException)
            {
                // The game was killed while it wrote this, or the disk was full; then the step came again. Or it never was a step.
            }
        }
    }

    private static string NewIn(string folder) => Path.Combine(folder, "Steps.journal");
    private static string OldIn(string folder) => Path.Combine(folder, "Settling.journal");
}

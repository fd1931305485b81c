using System.Text.Json;

namespace Game;

/// <summary>One record in its file, with what was read of it.</summary>
internal sealed class RecordFile(string folder, string name)
{
    private readonly string path = Path.Combine(folder, name + ".json");
    private RecordTable? table;
    private DateTime writtenAt;
    private bool isDamaged;
    private byte[]? before;

    public string Name => name;

    /// <summary>The file could not be written, so only the memory holds the newest values.</summary>
    public bool IsUnsaved { get; private set; }

    /// <summary>The values of the file, which is read only when it has changed.</summary>
    public RecordTable Read()
    {
        if (IsUnsaved || before is not null) return table!;
        var changedAt = File.GetLastWriteTimeUtc(path);
        if (table is not null && changedAt == writtenAt) return table;
        writtenAt = changedAt;
        return table = Load();
    }

    /// <summary>Keeps what comes now in memory until it is written or taken back.</summary>
    public void Hold() => before = table!.Serialize().ToArray();

    public void TakeBack()
    {
        table = RecordTable.Analysis(before);
        before = null;
    }

    public string Text() => System.Text.Encoding.ASCII.GetString(table!.Serialize());

    public bool Write()
    {
        before = null;
        try
        {
            var content = table!.Serialize();
            Directory.CreateDirectory(folder);
            SafeFile.Write(path, content, waitForDisk: false, oldTo: isDamaged && File.Exists(path) ? NameForDamaged() : null);
            isDamaged = false;
            MarkWritten();
            RecordCopies.Keep(folder, name, content);
            if (IsUnsaved) EngineLog.Info($"The record {name} is saved again.");
            IsUnsaved = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!IsUnsaved) EngineLog.Error("File Create Fail! \n" + error.Message);
            IsUnsaved = true;
        }
        return !IsUnsaved;
    }

    private RecordTable Load()
    {
        isDamaged = false;
        if (!File.Exists(path)) return new RecordTable();
        try
        {
            var read = RecordTable.Analysis(File.ReadAllBytes(path));
            foreach (var fault in read.Faults) EngineLog.Error($"The record {name} is read without a value. {fault}");
            isDamaged = read.Faults.Count > 0;
            return read;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            EngineLog.Error("Load text fail ! message:" + error.Message);
            isDamaged = true;
            return RecordCopies.Read(folder, name) ?? new RecordTable();
        }
    }

    // Files tell their time so roughly that an edit right after this could bear the same one, so this one is set back.
    private void MarkWritten()
    {
        File.SetLastWriteTimeUtc(path, File.GetLastWriteTimeUtc(path).AddSeconds(-1));
        writtenAt = File.GetLastWriteTimeUtc(path);
    }

    // A file that can't be read may still hold what somebody can rescue, so no other ever takes its place.
    private string NameForDamaged()
    {
        var damaged = Directory.CreateDirectory(Path.Combine(folder, "Damaged")).FullName;
        for (var number = 1;; number++)
        {
            var free = Path.Combine(damaged, $"{name}-{number}.json");
            if (!File.Exists(free)) return free;
        }
    }
}

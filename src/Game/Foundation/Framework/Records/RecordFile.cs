using System.Text.Json;

namespace Game;

/// <summary>One record in its file, with what was read of it and changed since.</summary>
internal sealed class RecordFile(string folder, string name)
{
    private readonly string path = Path.Combine(folder, name + ".json");
    private RecordTable? table;
    private bool isDamaged;

    public string Name => name;

    public RecordTable Table
    {
        get => table ??= Load();
        set => table = value;
    }

    /// <summary>Puts the values into the file. Throws when that can't be done.</summary>
    public void Write(byte[] content)
    {
        SafeFile.Write(path, content, waitForDisk: false, oldTo: isDamaged && File.Exists(path) ? NameForDamaged() : null);
        isDamaged = false;
        RecordCopies.Keep(folder, name, content);
    }

    private RecordTable Load()
    {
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

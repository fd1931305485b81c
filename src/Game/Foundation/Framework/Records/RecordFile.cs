using System.Text.Json;

namespace Game;

/// <summary>The file of a record, and a second one for the day when somebody damages the first.</summary>
internal sealed class RecordFile(string folder, string name)
{
    private readonly string path = Path.Combine(folder, name + ".json");
    private readonly string copy = Path.Combine(folder, "Kept", name + ".json");
    private bool isDamaged;

    /// <summary>The values of the file, or of its copy when it can't be read.</summary>
    /// <param name="tell">Gets what is wrong with them.</param>
    public RecordTable Read(Action<string>? tell = null)
    {
        if (!File.Exists(path)) return new RecordTable();
        try
        {
            var read = RecordTable.Analysis(File.ReadAllBytes(path));
            foreach (var fault in read.Faults) tell?.Invoke($"The record {name} is read without a value. {fault}");
            isDamaged = read.Faults.Count > 0;
            return read;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            tell?.Invoke("Load text fail ! message:" + error.Message);
            isDamaged = true;
            return ReadCopy(tell);
        }
    }

    /// <summary>Replaces the file. One that could not be read as a whole is set aside: it may still hold what somebody can rescue.</summary>
    public void Write(RecordTable table)
    {
        var content = table.Serialize();
        SafeFile.Write(path, content, oldTo: isDamaged && File.Exists(path) ? NameForDamaged() : null);
        isDamaged = false;
        Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
        SafeFile.Write(copy, content);
    }

    private RecordTable ReadCopy(Action<string>? tell)
    {
        if (!File.Exists(copy)) return new RecordTable();
        try
        {
            return RecordTable.Analysis(File.ReadAllBytes(copy));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            tell?.Invoke($"The copy of the record {name} can't be read either: {error.Message}");
            return new RecordTable();
        }
    }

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

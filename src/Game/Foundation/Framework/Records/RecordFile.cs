using System.Text.Json;

namespace Game;

/// <summary>The file of a record, and a good copy for the day when somebody damages the file.</summary>
internal sealed class RecordFile(string folder, string name)
{
    private readonly string path = Path.Combine(folder, name + ".json");
    private readonly string copy = Path.Combine(KeptIn(folder), name + ".json");
    private bool isFileDamaged, isCopyDamaged;

    static RecordFile() => Statics.OnReset(static () => IsPartLost = false);

    /// <summary>Since the game began something was read neither from a file nor from its copy.</summary>
    public static bool IsPartLost { get; private set; }

    /// <summary>The file or its copy was not whole when it was read.</summary>
    public bool IsDamaged => isFileDamaged || isCopyDamaged;

    /// <summary>It may come from a damaged file or another computer, and becomes the name of a file here.</summary>
    public static bool IsName(string name) => name != "" && name.All(char.IsAsciiLetterOrDigit);

    /// <summary>The names of all records that a folder holds.</summary>
    public static IEnumerable<string> NamesIn(string folder) =>
        new[] { folder, KeptIn(folder) }.Where(Directory.Exists).SelectMany(static at => Directory.EnumerateFiles(at, "*.json"))
            .Select(static file => Path.GetFileNameWithoutExtension(file)!).Distinct();

    /// <summary>The values of the file. What is damaged or missing there comes from the copy.</summary>
    /// <param name="tell">Gets what is wrong with them.</param>
    public RecordTable Read(Action<string>? tell = null)
    {
        var (table, kept) = (ReadFrom(path), ReadFrom(copy));
        if (table is null && kept is null) return new RecordTable();
        table ??= RecordTable.Unreadable("The file is gone.");
        foreach (var fault in table.Faults) tell?.Invoke($"Load text fail ! message:{name} {fault.Key} {fault.Value}");

        isCopyDamaged = kept?.Faults.Count > 0;
        isFileDamaged = table.Faults.Count > 0;
        if (kept is not null) isFileDamaged |= table.Mend(kept);
        IsPartLost |= table.Faults.Count > 0;
        return table;
    }

    /// <summary>Replaces the file and then the copy. Whatever could not be read as a whole is set aside: somebody may still rescue something.</summary>
    public void Write(RecordTable table)
    {
        var content = table.Serialize();
        Write(path, content, isFileDamaged);
        Directory.CreateDirectory(KeptIn(folder));
        Write(copy, content, isCopyDamaged);
        isFileDamaged = isCopyDamaged = false;
    }

    private static string KeptIn(string folder) => Path.Combine(folder, "Kept");

    /// <summary>Null when there is no such file.</summary>
    private static RecordTable? ReadFrom(string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            return RecordTable.Analysis(File.ReadAllBytes(path));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            return RecordTable.Unreadable(error.Message);
        }
    }

    private void Write(string to, byte[] content, bool isOldKept) => SafeFile.Write(to, content, oldTo: isOldKept && File.Exists(to) ? NameForDamaged() : null);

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

using System.Text.Json;

namespace Game;

/// <summary>
/// A second file of each record for the day when the first is damaged. A power cut can damage a file whose content the disk has not
/// yet taken; waiting for that would hold up the game, so here another thread waits, about a second behind.
/// </summary>
internal static class RecordCopies
{
    private const int Pause = 1000;

    private static readonly Dictionary<string, byte[]> Waiting = [];
    private static readonly Lock Writing = new();
    private static readonly System.Threading.Timer Delay = new(static _ => WriteNow());

    public static void Keep(string folder, string name, byte[] content)
    {
        lock (Waiting)
        {
            if (Waiting.Count == 0) Delay.Change(Pause, Timeout.Infinite);
            Waiting[PathOf(folder, name)] = content;
        }
    }

    public static RecordTable? Read(string folder, string name)
    {
        WriteNow();
        var path = PathOf(folder, name);
        if (!File.Exists(path)) return null;
        try
        {
            return RecordTable.Analysis(File.ReadAllBytes(path));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            EngineLog.Error($"The copy of the record {name} can't be read either: {error.Message}");
            return null;
        }
    }

    public static void WriteNow()
    {
        lock (Writing)
        {
            foreach (var (path, content) in TakeWaiting())
            {
                try
                {
                    Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                    SafeFile.Write(path, content);
                }
                catch (Exception error) when (error is IOException or UnauthorizedAccessException)
                {
                    EngineLog.Warning($"No copy was kept of {Path.GetFileName(path)}: {error.Message}");
                }
            }
        }
    }

    /// <summary>When this returns, nothing of what was kept before will still be written.</summary>
    public static void Forget()
    {
        TakeWaiting();
        lock (Writing) { }
    }

    private static KeyValuePair<string, byte[]>[] TakeWaiting()
    {
        lock (Waiting)
        {
            var taken = Waiting.ToArray();
            Waiting.Clear();
            return taken;
        }
    }

    private static string PathOf(string folder, string name) => Path.Combine(folder, "Kept", name + ".json");
}

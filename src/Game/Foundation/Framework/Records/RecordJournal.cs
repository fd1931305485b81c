using System.Text.Json;

namespace Game;

/// <summary>Holds what several records are about to become, so that a killed game can finish it at its next start.</summary>
internal static class RecordJournal
{
    public static void Write(string folder, List<RecordFile> records)
    {
        try
        {
            Directory.CreateDirectory(folder);
            SafeFile.Write(PathIn(folder), JsonSerializer.SerializeToUtf8Bytes(records.ToDictionary(static record => record.Name, static record => record.Text())), waitForDisk: false);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The records will have the same trouble, and tell of it.
            EngineLog.Warning(error.Message);
        }
    }

    public static void Finish(string folder)
    {
        if (!File.Exists(PathIn(folder))) return;
        try
        {
            foreach (var (name, text) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(PathIn(folder)))!)
                SafeFile.Write(Path.Combine(folder, name + ".json"), text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            EngineLog.Error("What was saved last can't be finished: " + error.Message);
        }
        Remove(folder);
    }

    public static void Remove(string folder)
    {
        try
        {
            File.Delete(PathIn(folder));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error(error.Message);
        }
    }

    private static string PathIn(string folder) => Path.Combine(folder, "Unfinished.journal");
}

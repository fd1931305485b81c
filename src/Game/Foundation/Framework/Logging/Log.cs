namespace Game;

/// <summary>Copies everything that the game logs into a file in the player's data folder, one file a start.</summary>
public static class Log
{
    private static LogFile? file;

    static Log() => Statics.OnReset(Close);

    private static string Folder => Path.Combine(DataFolder.Path, "Log");

    /// <summary>Without <paramref name="isOpenLog"/> nothing is logged at all.</summary>
    public static void Init(bool isOpenLog)
    {
        EngineLog.Enabled = isOpenLog;
        if (!isOpenLog) return;
        try
        {
            file = new LogFile(Folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error("LogOutPutThread Init Exception:" + error.Message);
            return;
        }
        EngineLog.Written += file.Write;
        // Players look into the file when asked to; developers watch the terminal.
        if (GameEntry.IsOpenDebug) EngineLog.Written += EngineLog.ToTerminal;
        ApplicationManager.OnApplicationQuit += Close;
    }

    /// <summary>The names of the files that this start and earlier ones have written.</summary>
    public static string[] GetLogFileNameList() =>
        Directory.Exists(Folder) ? Array.ConvertAll(Directory.GetFiles(Folder, "*.txt"), static file => Path.GetFileName(file)) : [];

    public static string GetPath(string fileName) => Path.Combine(Folder, fileName);

    /// <summary>What one of those files says so far; nothing when there is none of that name.</summary>
    public static string LoadLogContent(string fileName)
    {
        if (!File.Exists(GetPath(fileName))) return "";
        // That of this start is still being written.
        using var reader = new StreamReader(new FileStream(GetPath(fileName), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }

    private static void Close()
    {
        if (file is null) return;
        EngineLog.Written -= file.Write;
        file.Dispose();
        file = null;
    }
}

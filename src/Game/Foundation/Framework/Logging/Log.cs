namespace Game;

/// <summary>Copies everything that the game logs into a file in the player's data folder, one file a start.</summary>
public static class Log
{
    private static LogFile? file;

    static Log() => Statics.OnReset(Close);

    /// <summary>Without <paramref name="isOpenLog"/> nothing is logged at all.</summary>
    public static void Init(bool isOpenLog)
    {
        EngineLog.Enabled = isOpenLog;
        if (!isOpenLog) return;
        try
        {
            file = new LogFile(Path.Combine(DataFolder.Path, "Log"));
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

    private static void Close()
    {
        if (file is null) return;
        EngineLog.Written -= file.Write;
        file.Dispose();
        file = null;
    }
}

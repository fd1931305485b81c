namespace Game;

/// <summary>Frees what can be read again. The caches fill by themselves when they are next used.</summary>
public static class MemoryManager
{
    /// <summary>Says when resources can be used: at once, since all of them come with the game.</summary>
    public static void LoadRes(IEnumerable<string> paths, Action<LoadState> callBack) => callBack(LoadState.CompleteState);

    public static void FreeMemory()
    {
        GlobalEvent.DispatchEvent(MemoryEvent.FreeMemory);
        FreeHeapMemory();
    }

    public static void FreeHeapMemory()
    {
        GlobalEvent.DispatchEvent(MemoryEvent.FreeHeapMemory);
        DataManager.CleanCache();
        ConfigManager.CleanCache();
        RecordManager.CleanCache();
    }
}

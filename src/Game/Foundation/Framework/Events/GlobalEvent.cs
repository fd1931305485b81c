namespace Game;

/// <summary>Tells everyone who listens that something happened. A change of scene forgets all listeners.</summary>
public static class GlobalEvent
{
    private static readonly Dictionary<Enum, EventHandle> Handlers = [];

    static GlobalEvent() => Statics.OnReset(RemoveAllEvent);

    /// <summary>Keys are any enumeration's members; equal numbers of different enumerations are different keys.</summary>
    public static void AddEvent(Enum key, EventHandle handle) =>
        Handlers[key] = Handlers.TryGetValue(key, out var others) ? others + handle : handle;

    public static void RemoveEvent(Enum key, EventHandle handle)
    {
        if (!Handlers.TryGetValue(key, out var handlers)) return;
        if (handlers - handle is { } left) Handlers[key] = left;
        else Handlers.Remove(key);
    }

    public static void RemoveAllEvent() => Handlers.Clear();

    /// <summary>Runs the handlers at once, in the order in which they were added. A handler that fails ends the round, not the caller.</summary>
    public static void DispatchEvent(Enum key, params object?[] args)
    {
        if (!Handlers.TryGetValue(key, out var handlers)) return;
        try
        {
            handlers(args);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, key);
        }
    }
}

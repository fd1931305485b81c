namespace Game;

/// <summary>
/// Tells everyone who listens that something happened. A key is a member of any enumeration, a text, or the type of a message; equal
/// numbers of different enumerations are different keys.
/// </summary>
public static class GlobalEvent
{
    private static readonly Dictionary<object, Delegate> Handlers = [];
    private static readonly Dictionary<object, Delegate> OnceHandlers = [];

    static GlobalEvent() => Statics.OnReset(static () =>
    {
        Handlers.Clear();
        OnceHandlers.Clear();
    });

    /// <param name="isUseOnce">The handler hears the next event only.</param>
    public static void AddEvent(Enum key, EventHandle handle, bool isUseOnce = false) => Add(key, handle, isUseOnce);
    public static void AddEvent(string key, EventHandle handle, bool isUseOnce = false) => Add(key, handle, isUseOnce);
    public static void AddTypeEvent<T>(EventHandle<T> handle, bool isUseOnce = false) => Add(typeof(T), handle, isUseOnce);

    public static void RemoveEvent(Enum key, EventHandle handle) => Remove(key, handle);
    public static void RemoveEvent(string key, EventHandle handle) => Remove(key, handle);
    public static void RemoveTypeEvent<T>(EventHandle<T> handle) => Remove(typeof(T), handle);

    /// <summary>Forgets all handlers of a key.</summary>
    public static void RemoveEvent(Enum key) => Remove(key);
    public static void RemoveEvent(string key) => Remove(key);
    public static void RemoveTypeEvent<T>() => Remove(typeof(T));

    /// <summary>What a change of scene does. Those who listen to a type stay, and those who wait for a text once.</summary>
    public static void RemoveAllEvent()
    {
        foreach (var key in Handlers.Keys)
            if (key is not Type) Handlers.Remove(key);
        foreach (var key in OnceHandlers.Keys)
            if (key is Enum) OnceHandlers.Remove(key);
    }

    /// <summary>
    /// Runs the handlers at once, in the order in which they were added, and then those that listen once. A lasting handler that fails
    /// ends the round of the lasting ones; the caller never notices.
    /// </summary>
    public static void DispatchEvent(Enum key, params object?[] args) => Dispatch(key, args, Call);
    public static void DispatchEvent(string key, params object?[] args) => Dispatch(key, args, Call);
    public static void DispatchTypeEvent<T>(T message, params object?[] args) =>
        Dispatch(typeof(T), args, (handle, with) => ((EventHandle<T>)handle)(message, with));

    private static void Add(object key, Delegate handle, bool isUseOnce)
    {
        if (!isUseOnce) Handlers.AddHandler(key, handle);
        else if (OnceHandlers.GetValueOrDefault(key)?.GetInvocationList().Contains(handle) != true) OnceHandlers.AddHandler(key, handle);
        else EngineLog.Warning($"already existing EventType: {key} handle: {handle.Method.Name}");
    }

    private static void Remove(object key, Delegate handle)
    {
        OnceHandlers.RemoveHandler(key, handle);
        Handlers.RemoveHandler(key, handle);
    }

    private static void Remove(object key)
    {
        OnceHandlers.Remove(key);
        Handlers.Remove(key);
    }

    private static void Dispatch(object key, object?[] args, Action<Delegate, object?[]> call)
    {
        // They go first, so that a handler can wait for the next event again.
        OnceHandlers.Remove(key, out var once);
        if (Handlers.TryGetValue(key, out var lasting)) Try(lasting);
        foreach (var handle in Delegate.EnumerateInvocationList(once)) Try(handle);

        void Try(Delegate handle)
        {
            try
            {
                call(handle, args);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, key);
            }
        }
    }

    private static void Call(Delegate handle, object?[] args) => ((EventHandle)handle)(args);
}

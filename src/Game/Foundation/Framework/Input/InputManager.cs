namespace Game;

/// <summary>Brings clicks to those who listen for their names.</summary>
public static class InputManager
{
    private static readonly Dictionary<string, InputEventHandle> Listeners = [];

    static InputManager() => Statics.OnReset(Listeners.Clear);

    public static void AddListener(string eventKey, InputEventHandle callBack) =>
        Listeners[eventKey] = Listeners.TryGetValue(eventKey, out var others) ? others + callBack : callBack;

    public static void RemoveListener(string eventKey, InputEventHandle callBack)
    {
        if (!Listeners.TryGetValue(eventKey, out var listeners)) return;
        if (listeners - callBack is { } left) Listeners[eventKey] = left;
        else Listeners.Remove(eventKey);
    }

    /// <summary>A listener that fails doesn't keep the click from the others.</summary>
    public static void Dispatch(InputUIOnClickEvent happened)
    {
        if (!Listeners.TryGetValue(happened.EventKey, out var listeners)) return;
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(happened);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, happened.EventKey);
            }
        }
    }
}

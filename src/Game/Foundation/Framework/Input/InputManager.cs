namespace Game;

/// <summary>Leads what the player does in windows to those who listen: by key, by type, or to everything.</summary>
public static class InputManager
{
    private static readonly Dictionary<string, Action<InputUIEvent>> ByKey = [];
    private static readonly Dictionary<InputUIEventType, Action<InputUIEvent>> ByType = [];

    static InputManager() => Statics.OnReset(static () =>
    {
        ByKey.Clear();
        ByType.Clear();
        OnEveryEventDispatch = null;
    });

    public static event Action<InputUIEvent>? OnEveryEventDispatch;

    public static void AddListener(string eventKey, Action<InputUIEvent> callBack) => ByKey.AddHandler(eventKey, callBack);

    public static void RemoveListener(string eventKey, Action<InputUIEvent> callBack) => ByKey.RemoveHandler(eventKey, callBack);

    public static void AddAllEventListener(InputUIEventType type, Action<InputUIEvent> callBack) => ByType.AddHandler(type, callBack);

    public static void RemoveAllEventListener(InputUIEventType type, Action<InputUIEvent> callBack) => ByType.RemoveHandler(type, callBack);

    /// <summary>Tells the listeners of the key, then those of the type, then those of everything. One that fails stops no other.</summary>
    /// <param name="wired">What the control's template names for it; that comes first.</param>
    public static void Dispatch(InputUIEvent input, Action<InputUIEvent>? wired = null) =>
        Guarded.Call(wired + ByKey.GetValueOrDefault(input.EventKey) + ByType.GetValueOrDefault(input.Type) + OnEveryEventDispatch, input);
}

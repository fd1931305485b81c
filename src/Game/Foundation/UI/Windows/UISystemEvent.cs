namespace Game;

/// <summary>Lets others follow the life of all windows, or of those of one name. They hear of each step before the window does.</summary>
public static class UISystemEvent
{
    /// <summary>Those without a name follow all windows.</summary>
    private static readonly Dictionary<(string? Name, UIEvent Step), Action<UIWindowBase>> CallBacks = [];

    static UISystemEvent() => Statics.OnReset(CallBacks.Clear);

    public static void RegisterAllUIEvent(UIEvent step, Action<UIWindowBase> callBack) => CallBacks.AddHandler((null, step), callBack);

    public static void RemoveAllUIEvent(UIEvent step, Action<UIWindowBase> callBack)
    {
        if (CallBacks.ContainsKey((null, step))) CallBacks.RemoveHandler((null, step), callBack);
        else EngineLog.Warning($"RemoveAllUIEvent don't exits: {step}");
    }

    public static void RegisterEvent(string name, UIEvent step, Action<UIWindowBase> callBack) => CallBacks.AddHandler((name, step), callBack);

    public static void Dispatch(UIWindowBase window, UIEvent step)
    {
        if (CallBacks.Count == 0) return;
        Guarded.Call(CallBacks.GetValueOrDefault((null, step)) + CallBacks.GetValueOrDefault((window.UIName, step)), window);
    }
}

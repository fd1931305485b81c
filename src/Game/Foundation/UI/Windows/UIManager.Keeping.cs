namespace Game;

/// <summary>What else can be done with the windows that there are: find them, hide them for a while, move them, and destroy them.</summary>
public sealed partial class UIManager
{
    /// <summary>The window of a class that was closed last, or null.</summary>
    public static T? GetHideUI<T>() where T : UIWindowBase => (T?)GetHideUI(typeof(T).Name);

    public static UIWindowBase? GetHideUI(string name) => Closed.FindLast(window => window.UIName == name);

    /// <summary>The open window of that <see cref="UIBase.UIEventKey"/>.</summary>
    public static UIWindowBase GetUIWindowByEventKey(string eventKey) => Opened.Find(window => window.UIEventKey == eventKey) ?? throw NoKey(eventKey);

    /// <summary>The open window, or the item in one, from which an <see cref="InputUIEvent.EventKey"/> comes.</summary>
    public static UIBase GetUIBaseByEventKey(string eventKey) =>
        Opened.Select(window => window.FindByKey(eventKey.Split('.')[0])).FirstOrDefault(static found => found is not null) ?? throw NoKey(eventKey);

    /// <summary>Takes a window from the screen. It stays open, and keeps its place among the others.</summary>
    public static UIWindowBase HideUI(UIWindowBase window)
    {
        SetOpenStatus(window, UIWindowBase.WindowStatus.Hide);
        window.Hide();
        window.Reach(UIEvent.OnHide);
        return window;
    }

    public static UIWindowBase ShowUI(UIWindowBase window)
    {
        SetOpenStatus(window, UIWindowBase.WindowStatus.Open);
        window.Show();
        window.Reach(UIEvent.OnShow);
        return window;
    }

    /// <summary>Null when none of that name is open.</summary>
    public static UIWindowBase? HideUI(string name) => GetUI(name) is { } window ? HideUI(window) : null;

    public static UIWindowBase? ShowUI(string name) => GetUI(name) is { } window ? ShowUI(window) : null;

    public static void HideOtherUI(string name)
    {
        foreach (var window in OpenBeside(name)) HideUI(window);
    }

    public static void ShowOtherUI(string name)
    {
        foreach (var window in OpenBeside(name)) ShowUI(window);
    }

    public static string[] GetCameraNames() => [.. UILayerManager.UICameraList.Select(static data => data.Key)];

    public static Camera GetCamera(string cameraKey) => UILayerManager.GetUICameraDataByKey(cameraKey).UICamera;

    /// <summary>Holds until the window is opened again.</summary>
    public static void ChangeUICamera(UIWindowBase window, string cameraKey) => UILayerManager.SetLayer(window, cameraKey);

    public static void ResetUICamera(UIWindowBase window) => UILayerManager.SetLayer(window);

    /// <summary>Off: no part of the interface hears of a finger.</summary>
    public static void SetEventSystemEnable(bool enable) => Pointers.Enabled = enable;

    /// <summary>Destroys a window for good, open or not. The next of its name is made anew.</summary>
    public static void DestroyUI(UIWindowBase window)
    {
        if (!Opened.Remove(window) && !Closed.Remove(window)) return;
        EngineLog.Info($"UIManager DestroyUI {window.UIName}");
        UIAnimManager.Stop(window);
        window.Status = UIWindowBase.WindowStatus.Close;
        // Left on its stack, it would keep others of its name from opening, and the back key from going on.
        UIStackManager.OnUIClose(window);
        UISystemEvent.Dispatch(window, UIEvent.OnDestroy);
        window.TellClosed();
        window.DestroyUI();
    }

    public static void DestroyAllActiveUI() => Array.ForEach([.. Opened], DestroyUI);

    public static void DestroyAllHideUI() => Array.ForEach([.. Closed], DestroyUI);

    public static void DestroyAllUI() => Array.ForEach([.. Opened, .. Closed], DestroyUI);

    private static void SetOpenStatus(UIWindowBase window, UIWindowBase.WindowStatus status)
    {
        if (!window.IsOpen) throw new InvalidOperationException($"{window.UIName} is not open");
        UIAnimManager.Stop(window);
        window.Status = status;
    }

    // Each is looked at when its turn comes, since those before may have closed it.
    private static IEnumerable<UIWindowBase> OpenBeside(string name) => Opened.ToArray().Where(window => window.IsOpen && window.UIName != name);

    private static ArgumentException NoKey(string eventKey) => new($"UIManager: GetUIWindowByEventKey error dont find UI name: ->{eventKey}<-");
}

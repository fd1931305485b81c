namespace Game;

/// <summary>
/// Opens and closes the windows of the game. Each is a class with a template of its name; closed ones wait hidden for their next use.
/// </summary>
public sealed partial class UIManager : Component
{
    /// <summary>In the order in which they were opened.</summary>
    private static readonly List<UIWindowBase> Opened = [];

    /// <summary>In the order in which they were closed.</summary>
    private static readonly List<UIWindowBase> Closed = [];

    private static UIManager? instance;

    static UIManager() => Statics.OnReset(static () =>
    {
        Opened.Clear();
        Closed.Clear();
        instance = null;
        UIStackManager = new UIStackManager();
    });

    public static UIManager Instance
    {
        get
        {
            Init();
            return instance!;
        }
    }

    public static UIStackManager UIStackManager { get; private set; } = new();

    public static UILayerManager UILayerManager => Instance.Get<UILayerManager>()!;

    /// <summary>The camera of all windows that ask for no other.</summary>
    public Camera UICamera => GetCamera("");

    /// <summary>Makes the place where windows lie, above everything that the main camera stacks so far.</summary>
    public static void Init()
    {
        if (instance.Exists()) return;
        var made = Templates.Create("UI/UIManager", Scenes.Persistent.Root) ?? throw new InvalidOperationException("There is no template UI/UIManager");
        instance = made.Get<UIManager>()!;
    }

    /// <summary>Opens the window of a class. Null when it is already the top one.</summary>
    public static T? OpenUIWindow<T>() where T : UIWindowBase => (T?)OpenUIWindow(typeof(T).Name);

    /// <summary>Opens a window by name. Null when it is already the top one.</summary>
    /// <param name="callback">Called as soon as the window stands.</param>
    public static UIWindowBase? OpenUIWindow(string name, Action<UIWindowBase>? callback = null)
    {
        if (IsOnTop(name)) return null;
        var window = GetHideUI(name) ?? CreateUIWindow(name);
        LeaveAfterImage(window);
        Closed.Remove(window);
        Opened.Add(window);
        UILayerManager.SetLayer(window);
        window.Show();
        if (UIStackManager.GetLastUI(window.UIType) is { } below) UIAnimManager.StartPauseAnim(below);
        UIStackManager.OnUIOpen(window);
        window.Status = UIWindowBase.WindowStatus.OpenAnim;
        window.IsClosed = false;
        window.Reach(UIEvent.OnOpen);
        UIAnimManager.StartEnterAnim(window, callback);
        return window;
    }

    /// <summary>Opens a window once its template has been read beside the game.</summary>
    public static void OpenUIAsync<T>(Action<UIWindowBase>? callback = null) where T : UIWindowBase => OpenUIAsync(typeof(T).Name, callback);

    public static void OpenUIAsync(string name, Action<UIWindowBase>? callback = null) => ResourceIOTool.ResourceLoadAsync(PathOf(name), (state, _) =>
    {
        if (state.IsDone) OpenUIWindow(name, callback);
    });

    /// <summary>Makes a window ahead of its use. It waits hidden among the closed ones.</summary>
    public static T CreateUIWindow<T>() where T : UIWindowBase => (T)CreateUIWindow(typeof(T).Name);

    public static UIWindowBase CreateUIWindow(string name)
    {
        var made = Templates.Create(PathOf(name), Instance.Object, active: false) ?? throw new ArgumentException($"There is no window {PathOf(name)}");
        var window = made.Get<UIWindowBase>() ?? throw new ArgumentException($"{PathOf(name)} has no component that is a window");
        UISystemEvent.Dispatch(window, UIEvent.OnInit);
        window.Init(GetUIID(name));
        Closed.Add(window);
        return window;
    }

    /// <summary>The open window of a class, or null.</summary>
    public static T? GetUI<T>() where T : UIWindowBase => (T?)GetUI(typeof(T).Name);

    public static UIWindowBase? GetUI(string name)
    {
        for (var i = Opened.Count - 1; i >= 0; i--)
            if (Opened[i].IsOpen && Opened[i].UIName == name) return Opened[i];
        return null;
    }

    /// <summary>Number of usual windows on the screen, those that others cover included.</summary>
    public static int GetNormalUICount() => UIStackManager.Count(UIType.Normal);

    /// <summary>Closes the open window of a class, if there is one.</summary>
    public static void CloseUIWindow<T>(bool isPlayAnim, Action<UIWindowBase>? callback = null) where T : UIWindowBase =>
        CloseUIWindow(typeof(T).Name, isPlayAnim, callback);

    public static void CloseUIWindow(string name, bool isPlayAnim, Action<UIWindowBase>? callback = null)
    {
        if (GetUI(name) is { } window) CloseUIWindow(window, isPlayAnim, callback);
        else EngineLog.Warning($"CloseUIWindow Error UI ->{name}<-  not Exist!");
    }

    /// <summary>Closes a window. Only with animation does the one below it come back.</summary>
    /// <param name="callback">Called when the animation is over, before the window is hidden.</param>
    public static void CloseUIWindow(UIWindowBase window, bool isPlayAnim, Action<UIWindowBase>? callback = null)
    {
        if (!window.IsOpen) throw new InvalidOperationException($"UIManager: RemoveUI error dont find UI: ->{window.UIName}<-");
        window.RemoveAllListener();
        if (!isPlayAnim)
        {
            LeaveAfterImage(window);
            Guarded.Call(callback, window);
            CloseAtOnce(window);
            return;
        }
        window.Status = UIWindowBase.WindowStatus.CloseAnim;
        UIAnimManager.StartExitAnim(window, exited =>
        {
            if (!exited.IsLeaving) LeaveAfterImage(exited);
            Guarded.Call(callback, exited);
            EndClosing(exited);
            if (!exited.IsLeaving) exited.Hide();
            if (UIStackManager.GetLastUI(exited.UIType) is { Status: UIWindowBase.WindowStatus.Pause } below) UIAnimManager.StartEnterAnim(below);
        });
    }

    /// <summary>Closes every window, also those that others cover: from the top down, so that each still finds the one that opened it.</summary>
    public static void CloseAllUI(bool isPlayAnim)
    {
        foreach (var window in Enumerable.Reverse(Opened.ToArray()))
        {
            if (window.IsOpen) CloseUIWindow(window, isPlayAnim);
            else if (!isPlayAnim && Opened.Contains(window)) CloseAtOnce(window);
        }
    }

    /// <summary>Closes the top window of a kind, as its own close button would.</summary>
    public static void CloseLastUI(UIType type) => UIStackManager.CloseLastUIWindow(type);

    /// <summary>Closes the top window, unless it has to be answered. False when there is none that the back key could mean.</summary>
    public static bool GoBack()
    {
        if (UIStackManager.GetLastUI(UIType.TopBar)?.IsCanCloseByBackKey() == false) return true;
        if (UIStackManager.GetLastUI(UIType.Normal) is not { } window) return false;
        if (window.IsCanCloseByBackKey()) window.OnClickClose();
        return true;
    }

    /// <summary>Lets a line float over the screen for a moment. A known text key is translated.</summary>
    /// <param name="delay">Seconds that it stands still at least; a long one takes the time that it needs.</param>
    public static void ShowTipsFloat(string desc, float delay = 0.5f)
    {
        var window = GetUI<GameTipsWindow>() ?? OpenUIWindow<GameTipsWindow>();
        window?.InitData(Texts.Get(desc), delay);
    }

    // Whatever lies behind a window that the first half of a double tap has closed doesn't hear the second: the town and lists have other buttons, too.
    protected override void Frame()
    {
        if (Pointers.First is not { WentDown: true } finger || !Haste.IsLate(finger)) return;
        finger.CancelClick();
        Haste.Note(finger);
    }

    private static bool IsOnTop(string name) =>
        UIStackManager.GetLastUI(UIType.Normal)?.UIName == name ||
        UIStackManager.GetLastUI(UIType.PopUp)?.UIName == name ||
        UIStackManager.GetLastUI(UIType.TopBar)?.UIName == name;

    private static string PathOf(string name) => $"UI/{name}/{name}";

    // Closed ones count too: they come back with the number that they have.
    private static int GetUIID(string name)
    {
        var taken = Opened.Concat(Closed).Where(window => window.UIName == name).Select(static window => window.UIID).ToList();
        var id = taken.Count;
        while (taken.Contains(id)) id++;
        return id;
    }

    private static void LeaveAfterImage(UIWindowBase window)
    {
        if (Covers(window)) AfterImage.Leave();
    }

    // What floats above all others comes and goes by itself, and the game is played on meanwhile.
    private static bool Covers(UIWindowBase window) => window.UIType != UIType.PopUp;

    private static void CloseAtOnce(UIWindowBase window)
    {
        UIAnimManager.Stop(window);
        EndClosing(window);
        window.Hide();
    }

    private static void EndClosing(UIWindowBase window)
    {
        window.Status = UIWindowBase.WindowStatus.Close;
        if (Covers(window)) Haste.ScreenChanged();
        Opened.Remove(window);
        UIStackManager.OnUIClose(window);
        window.Reach(UIEvent.OnClose);
        window.TellClosed();
        Closed.Add(window);
    }
}

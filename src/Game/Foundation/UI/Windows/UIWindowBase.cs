namespace Game;

/// <summary>
/// Base of every window. Its template stands at "UI/Name/Name". A closed window is kept and opened again,
/// so <see cref="OnOpen"/> has to reset what it shows; data comes after that, through a method of its own.
/// </summary>
public abstract class UIWindowBase : Component
{
    public enum WindowStatus { Create, Open, Close, OpenAnim, CloseAnim, Pause }

    /// <summary>Seconds in which a second tap was meant for what stood there before.</summary>
    protected const double DoubleTapTime = 0.4;

    private readonly List<EventHandRegisterInfo> eventListeners = [];
    private WindowMotion motion = null!;
    private double shownAt;
    private bool hasStayed;
    private Action? whenClosed;

    public UIType UIType = UIType.Normal;

    /// <summary>Darkens what lies behind.</summary>
    public SceneObject? BgMask;

    /// <summary>The window itself, without the mask.</summary>
    public SceneObject? UIRoot;

    /// <summary>The player or the game has closed the window: answers that arrive late are to be ignored.</summary>
    public bool IsClosed;

    public WindowStatus Status { get; internal set; }

    public string UIName => Object.Name;

    /// <summary>Neither closed nor on its way out.</summary>
    public bool IsOpen => Status is WindowStatus.OpenAnim or WindowStatus.Open or WindowStatus.Pause;

    internal Routine? Passage { get; set; }
    internal int PassageNumber { get; set; }

    /// <summary>Each time the window is opened, before it is seen.</summary>
    public virtual void OnOpen() { }

    /// <summary>Each time the window appears: when it is opened, and when the one above it was closed.</summary>
    public virtual void OnShow() { }

    /// <summary>When something happened that the window follows; see <see cref="AddEventListener"/>.</summary>
    public virtual void OnRefresh() { }

    public virtual void OnClose() { }

    /// <summary>
    /// Brings the window in, unless it stayed visible below another one; it counts as open when the steps end. Without the base steps it is just there.
    /// </summary>
    public virtual Steps EnterAnim()
    {
        if (!hasStayed) motion.Appear();
        OnShow();
        yield break;
    }

    /// <summary>Keeps the window from being closed until the steps end. The base lets it fade away afterwards.</summary>
    public virtual Steps ExitAnim()
    {
        motion.Leave();
        yield break;
    }

    /// <summary>Another window opened above. Without the base steps this one stays visible.</summary>
    public virtual Steps PauseAnim()
    {
        Hide();
        yield break;
    }

    public virtual void OnClickClose()
    {
        if (IsClosed || !IsOpen) return;
        IsClosed = true;
        UIManager.CloseUIWindow(this, true);
    }

    /// <summary>The player tapped beside the window. The second half of a double tap doesn't count.</summary>
    public virtual void OnClickNull()
    {
        if (Clock.Now - shownAt > DoubleTapTime) OnClickClose();
    }

    public virtual bool IsCanCloseByBackKey() => true;

    /// <summary>Calls <see cref="OnRefresh"/> at each such event until the window is closed, so it belongs into <see cref="OnOpen"/>.</summary>
    public void AddEventListener(Enum key)
    {
        foreach (var known in eventListeners)
            if (known.Key.Equals(key)) return;
        EventHandle refresh = Refresh;
        GlobalEvent.AddEvent(key, refresh);
        eventListeners.Add(new EventHandRegisterInfo(key, refresh));
    }

    public void DisabledAllBtn() => SetAllButtons(BtnState.Disabled);

    public void EnableAllBtn() => SetAllButtons(BtnState.Normal);

    /// <summary>
    /// For whoever waits for the window: runs once when it closes, be it by its own button or with all others, which can happen at any moment.
    /// Only a change of scene leaves it unsaid, for then nobody waits any more.
    /// </summary>
    protected void WhenClosed(Action? goOn) => whenClosed = goOn;

    protected override void Created() => motion = new WindowMotion(this);

    internal void TellClosed()
    {
        var goOn = whenClosed;
        whenClosed = null;
        if (!GameEntry.IsLoadingScene || LoadingScene.IsLeaving) goOn?.Invoke();
    }

    internal void RemoveAllListener()
    {
        foreach (var listener in eventListeners) listener.RemoveListener();
        eventListeners.Clear();
    }

    internal void Show()
    {
        shownAt = Clock.Now;
        hasStayed = Status == WindowStatus.Pause && Object.ActiveSelf;
        Object.SetActive(true);
        motion.Rest();
    }

    internal void Hide() => Object.SetActive(false);

    /// <summary>Hides the window unless it is fading away by itself.</summary>
    internal void HideAfterExit()
    {
        if (!motion.IsLeaving) Hide();
    }

    private void Refresh(params object?[] args) => OnRefresh();

    private void SetAllButtons(BtnState state)
    {
        List<ButtonAnimation> buttons = [];
        UIRoot?.CollectInChildren(buttons, hiddenToo: true);
        foreach (var button in buttons) button.BtnState = state;
    }
}

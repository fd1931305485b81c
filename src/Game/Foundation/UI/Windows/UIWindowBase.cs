namespace Game;

/// <summary>
/// Base of every window. Its template stands at "UI/Name/Name". A closed window is kept and opened again,
/// so <see cref="OnOpen"/> has to reset what it shows; data comes after that, through a method of its own.
/// </summary>
public abstract class UIWindowBase : UIBase
{
    public enum WindowStatus { Create, Open, Close, OpenAnim, CloseAnim, Pause, Hide }

    private WindowMotion motion = null!;
    private double wholeAt;
    private Action? whenClosed;

    public UIType UIType = UIType.Normal;

    /// <summary>The <see cref="UICameraData.Key"/> of its camera, if that isn't the first.</summary>
    public string CameraKey = "";

    /// <summary>Darkens what lies behind.</summary>
    public SceneObject? BgMask;

    /// <summary>The window itself, without the mask.</summary>
    public SceneObject? UIRoot;

    /// <summary>The player or the game has closed the window: answers that arrive late are to be ignored.</summary>
    public bool IsClosed;

    public WindowStatus Status { get; internal set; }

    /// <summary>Neither closed nor on its way out.</summary>
    public bool IsOpen => Status is WindowStatus.OpenAnim or WindowStatus.Open or WindowStatus.Pause or WindowStatus.Hide;

    /// <summary>Closed, but still moving away by itself.</summary>
    internal bool IsLeaving => motion.IsLeaving;

    internal Routine? Passage { get; set; }
    internal int PassageNumber { get; set; }

    /// <summary>Each time the window is opened, before it is seen.</summary>
    public virtual void OnOpen() { }

    /// <summary>Each time the window appears: when it is opened, and when the one above it was closed.</summary>
    public virtual void OnShow() { }

    /// <summary>When something happened that the window follows; see <see cref="AddEventListener"/>.</summary>
    public virtual void OnRefresh() { }

    public virtual void OnClose() { }

    /// <summary>When <see cref="UIManager.HideUI(UIWindowBase)"/> has taken it from the screen.</summary>
    public virtual void OnHide() { }

    public virtual void OnCompleteEnterAnim() { }

    public virtual void OnCompleteExitAnim() { }

    public virtual void OnCompletePauseAnim() { }

    /// <summary>
    /// Brings the window in; it counts as open when the steps end. One that comes back from below another is just there, as are all without the base steps.
    /// </summary>
    public virtual Steps EnterAnim()
    {
        if (Status != WindowStatus.Pause) wholeAt = Clock.RealNow + motion.Appear();
        OnShow();
        yield break;
    }

    /// <summary>Keeps the window from being closed until the steps end. Afterwards it fades away, or moves away by itself.</summary>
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

    /// <summary>
    /// The player tapped beside the window. While it comes up that was meant for what lay there before, and so are those that follow at once.
    /// </summary>
    public virtual void OnClickNull()
    {
        if (Clock.RealNow > wholeAt + Haste.DoubleTapTime && !Haste.IsInRow(Pointers.First, wholeAt)) OnClickClose();
        else Haste.Note(Pointers.First);
    }

    public virtual bool IsCanCloseByBackKey() => true;

    /// <summary>Calls <see cref="OnRefresh"/> at each such event until the window is closed, so it belongs into <see cref="OnOpen"/>.</summary>
    public void AddEventListener(Enum key)
    {
        if (!IsListening(key, Refresh)) AddEventListener(key, Refresh);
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
        if (!GameEntry.IsLoadingScene || LoadingScene.IsLeaving) Guarded.Call(_ => goOn?.Invoke(), this);
    }

    /// <summary>Tells of a step: those who follow windows, then this one. A mistake in it keeps no window from being opened and closed.</summary>
    internal void Reach(UIEvent step)
    {
        UISystemEvent.Dispatch(this, step);
        Guarded.Call<UIWindowBase>(step switch
        {
            UIEvent.OnOpen => static window => window.OnOpen(),
            UIEvent.OnClose => static window => window.OnClose(),
            UIEvent.OnHide => static window => window.OnHide(),
            UIEvent.OnShow => static window => window.OnShow(),
            UIEvent.OnRefresh => static window => window.OnRefresh(),
            UIEvent.OnCompleteEnterAnim => static window => window.OnCompleteEnterAnim(),
            UIEvent.OnCompleteExitAnim => static window => window.OnCompleteExitAnim(),
            UIEvent.OnCompletePauseAnim => static window => window.OnCompletePauseAnim(),
            _ => null,
        }, this);
    }

    internal void Show()
    {
        wholeAt = Clock.RealNow;
        Object.SetActive(true);
        motion.Rest();
    }

    internal void Hide() => Object.SetActive(false);

    private void Refresh(params object?[] args) => Reach(UIEvent.OnRefresh);

    private void SetAllButtons(BtnState state)
    {
        List<ButtonAnimation> buttons = [];
        UIRoot?.CollectInChildren(buttons, hiddenToo: true);
        foreach (var button in buttons) button.BtnState = state;
    }
}

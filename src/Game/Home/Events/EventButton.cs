namespace Game;

/// <summary>
/// The button of a timed event at a side of the home page. It is a template around the frame <c>Scenes/Home/Buttons/Event</c>, which the event
/// names; where it stands follows from what else is open.
/// </summary>
public abstract class EventButton : Component
{
    private const float SlideTime = 0.4f;

    private Tween? move;
    private long shownSeconds = -1;

    /// <summary>How long it still lasts, or how far the player has come.</summary>
    public Text TxtTime = null!;

    /// <summary>Fills the sign behind the text, for events that count something.</summary>
    public Image Bar = null!;

    /// <summary>Something waits behind the button: to be joined, or to be taken.</summary>
    public SceneObject SuccIcon = null!;

    /// <summary>There is something behind the button now. It slides in and out by that.</summary>
    public bool IsOpen { get; protected set; }

    /// <summary>What ends first stands on top.</summary>
    public virtual long SecondsLeft => long.MaxValue;

    /// <summary>About six times a second: tells whether the event is open, and counts down with it.</summary>
    public abstract void CheckData();

    /// <summary>Points that the last won level brought, while the event runs.</summary>
    public virtual int GetWinCount() => 0;

    /// <summary>Shows new points on the button. Answers how many seconds others should wait for it.</summary>
    public virtual float ShowAddAni(int count) => 0;

    /// <summary>Writes <see cref="SecondsLeft"/> on the sign, whenever it has changed.</summary>
    protected void ShowTimeLeft()
    {
        if (shownSeconds == SecondsLeft) return;
        shownSeconds = SecondsLeft;
        TxtTime.Value = TimeServices.Instance.GetCurrTimeDHMS((int)Math.Max(0, shownSeconds));
    }

    /// <summary>Belongs somewhere else from now on, and hasn't appeared there yet.</summary>
    internal void Enter(SceneObject place)
    {
        Object.SetActive(false);
        Object.SetParent(place, keepWorld: false);
    }

    /// <summary>Moves to its place; one that wasn't shown comes from elsewhere.</summary>
    internal void Slide(Vector2 from, Vector2 to, bool atOnce)
    {
        var rect = Object.Rect!;
        if (!Object.ActiveSelf) rect.AnchoredPosition = from;
        Object.SetActive(true);
        move?.Kill();
        if (atOnce) rect.AnchoredPosition = to;
        else move = rect.MoveTo(to, SlideTime).Ease(Ease.OutBack);
    }

    internal void SlideOut(Vector2 to)
    {
        move?.Kill();
        move = Object.Rect!.MoveTo(to, SlideTime).Ease(Ease.InBack).OnComplete(() => Object.SetActive(false));
    }
}

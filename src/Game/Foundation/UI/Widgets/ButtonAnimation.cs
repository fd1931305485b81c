namespace Game;

/// <summary>Every button of the game: one at a time gives under the finger, clicks, and acts when it has sprung back.</summary>
public sealed class ButtonAnimation : Button
{
    private static ButtonAnimation? held, last;

    /// <summary>Seconds from the click to what it does.</summary>
    private float upBtnTime = 0.1f;

    private BtnState state;
    private double shownAt;

    /// <summary>What became of the present or last press: the button heard it, and it is the one button that answers.</summary>
    private bool isHeard, isTaken;

    private Routine? answering;

    static ButtonAnimation() => Statics.OnReset(static () => (held, last) = (null, null));

    /// <summary>A finger rests on some button, so the board should leave it alone.</summary>
    public static bool IsAnyHeld => held.Exists();

    /// <summary>A finger rests on some button, or has just been lifted from it, and it is about to act.</summary>
    public static bool IsAnyBusy => IsAnyHeld || last is { answering.IsDone: false };

    /// <summary>The art that moves, if there is any.</summary>
    public Skeleton? Animation;

    public BtnType BtnType { get; private set; }

    public bool IsSound { get; set; } = true;

    /// <summary>
    /// It pays, sells, delivers, throws away or skips. Nobody does that with the second half of a double tap, so it is deaf for a moment when it has
    /// come up, and a little longer to a finger that goes on tapping. It looks as ever.
    /// </summary>
    public bool IsCostly { get; set; }

    /// <summary>Seconds for which a costly button is deaf at most to a finger that goes on tapping.</summary>
    public double MostPatience { get; set; } = Haste.LongestWait;

    /// <summary>Seconds after it has come up in which it is deaf, since taps there still mean what stood in its place before.</summary>
    public float ListensAfter { get; set; }

    /// <summary>It acts when the finger is lifted and not a moment later, so that no tap is lost where players tap as fast as they can.</summary>
    public bool IsPrompt { get; set; }

    /// <summary>Whoever taps there before it has come already means it.</summary>
    public bool IsAwaited { get; set; }

    public override bool IsDeaf =>
        base.IsDeaf || state == BtnState.Disabled || Clock.RealNow < shownAt + ListensAfter || IsUnread && Clock.RealNow <= CameUpAt + Haste.DoubleTapTime;

    public BtnState BtnState
    {
        get => state;
        set
        {
            state = value;
            if (value == BtnState.Disabled) LetGo();
        }
    }

    private double CameUpAt => Math.Max(shownAt, Haste.ScreenChangedAt);

    /// <summary>Nobody should press it before it could be read.</summary>
    private bool IsUnread => IsCostly || Haste.IsSurprise(shownAt);

    /// <summary>Lets a button with animated art draw attention in another way. Others stay as they are.</summary>
    /// <param name="animName">What its art plays from now on; without a name a static one stands still.</param>
    public void SetType(BtnType type, string animName)
    {
        if (Animation is null || type == BtnType) return;
        BtnType = type;
        Gives = type != BtnType.None;
        upBtnTime = type == BtnType.Breathe ? 0.03f : 0.045f;
        if (type == BtnType.Breathe) Object.GetOrAdd<Breathe>().Enabled = true;
        else Get<Breathe>()?.Enabled = false;
        if (animName != "") Animation.Play(animName, loop: true);
        else if (type == BtnType.Static) Animation.Play("stand", loop: false);
    }

    public override void PointerDown(Pointer pointer)
    {
        isTaken = false;
        isHeard = !IsDeaf && !Haste.IsLate(pointer, IsAwaited ? Haste.ScreenChangedAt : CameUpAt) && !(IsUnread && Haste.IsInRow(pointer, CameUpAt, MostPatience));
        if (isHeard) base.PointerDown(pointer);
        else Haste.Note(pointer);
    }

    public override void PointerClick(Pointer pointer)
    {
        if (isHeard && state == BtnState.Normal) base.PointerClick(pointer);
    }

    protected override void Shown() => shownAt = Clock.RealNow;

    protected override bool TakesPress()
    {
        if (IsAnyHeld || answering is { IsDone: false }) return false;
        held = last = this;
        return isTaken = true;
    }

    protected override void Answer()
    {
        if (IsSound) Audio.Play("UI/button_click");
        if (!isTaken) return;
        isTaken = false;
        if (IsPrompt) Act();
        else answering = Run(AnswerAfterRelease());
    }

    protected override void LetGo()
    {
        base.LetGo();
        if (held == this) held = null;
    }

    protected override void Hidden()
    {
        base.Hidden();
        answering?.Stop();
    }

    private Steps AnswerAfterRelease()
    {
        // Fights have slow moments, and fingers don't.
        yield return Wait.RealSeconds(upBtnTime);
        Act();
    }

    // Meanwhile another button may have closed the window or switched this one off.
    private void Act()
    {
        if (state == BtnState.Normal && Object.GetInParents<UIWindowBase>() is not { IsOpen: false }) InputUIEventProxy.Click(Object, base.Answer);
    }
}

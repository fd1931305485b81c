namespace Game;

/// <summary>Every button of the game: one at a time gives under the finger, clicks, and acts when it has sprung back.</summary>
public sealed class ButtonAnimation : Button
{
    /// <summary>Seconds from the click to what it does.</summary>
    private const float UpBtnTime = 0.1f;

    private static ButtonAnimation? held;

    private BtnState state;
    private bool isTaken;
    private Routine? answering;

    static ButtonAnimation() => Statics.OnReset(static () => held = null);

    /// <summary>A finger rests on some button, so the board should leave it alone.</summary>
    public static bool IsAnyHeld => held.Exists();

    public bool IsSound { get; set; } = true;

    public BtnState BtnState
    {
        get => state;
        set
        {
            state = value;
            if (value == BtnState.Disabled) LetGo();
        }
    }

    public override void PointerDown(Pointer pointer)
    {
        isTaken = false;
        if (state == BtnState.Normal) base.PointerDown(pointer);
    }

    public override void PointerClick(Pointer pointer)
    {
        if (state == BtnState.Normal) base.PointerClick(pointer);
    }

    protected override bool TakesPress()
    {
        if (IsAnyHeld || answering is { IsDone: false }) return false;
        held = this;
        return isTaken = true;
    }

    protected override void Answer()
    {
        if (IsSound) Audio.Play("UI/button_click");
        if (!isTaken) return;
        isTaken = false;
        answering = Run(AnswerAfterRelease());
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
        if (held == this) held = null;
    }

    // Meanwhile another button may have closed the window or switched this one off.
    private Steps AnswerAfterRelease()
    {
        yield return UpBtnTime;
        if (state == BtnState.Normal && Object.GetInParents<UIWindowBase>() is not { IsOpen: false }) InputUIEventProxy.Click(Object, base.Answer);
    }
}

namespace Engine;

/// <summary>Can be pressed and clicked. It gives a little under the finger.</summary>
public class Button : Component, IPointerDown, IPointerUp, IPointerClick
{
    private const float PressedScale = 0.9f;
    private const float PressTime = 0.1f;
    private const float ReleaseTime = 0.22f;

    private bool disabled;
    private bool isHeld;

    /// <summary>The finger came down.</summary>
    public event Action? Press;

    /// <summary>The finger was lifted while it was still on the button.</summary>
    public event Action? Click;

    /// <summary>False for buttons that don't move when pressed.</summary>
    public bool Gives { get; set; } = true;

    /// <summary>Shown in grey, and deaf.</summary>
    public bool Disabled
    {
        get => disabled;
        set
        {
            disabled = value;
            if (Object.Get<Image>() is { } image) image.Grey = value;
            if (value) LetGo();
        }
    }

    /// <summary>A press that begins now would do nothing.</summary>
    public virtual bool IsDeaf => disabled;

    public virtual void PointerDown(Pointer pointer)
    {
        if (IsDeaf) return;
        Press?.Invoke();
        if (isHeld || !TakesPress()) return;
        isHeld = true;
        if (Gives) Object.GiveTo(PressedScale, PressTime, Ease.OutQuad);
    }

    public void PointerUp(Pointer pointer) => LetGo();

    public virtual void PointerClick(Pointer pointer)
    {
        if (!disabled) Answer();
    }

    protected internal override void Hidden() => LetGo();

    /// <summary>False when the button shouldn't give to this press.</summary>
    protected virtual bool TakesPress() => true;

    protected virtual void Answer() => Click?.Invoke();

    /// <summary>The finger is gone, or the button doesn't want it any more.</summary>
    protected virtual void LetGo()
    {
        if (!isHeld) return;
        isHeld = false;
        if (Gives) Object.GiveTo(1, ReleaseTime, Ease.OutBack);
    }
}

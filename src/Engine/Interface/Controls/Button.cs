namespace Engine;

/// <summary>Can be pressed and clicked. It gives a little under the finger.</summary>
public class Button : Component, IPointerDown, IPointerUp, IPointerClick
{
    private const float PressedScale = 0.9f;

    private bool disabled;
    private bool isHeld;
    private Vector2 restScale;
    private Tween? give;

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

    public void PointerDown(Pointer pointer)
    {
        if (disabled) return;
        Press?.Invoke();
        if (!Gives || isHeld) return;
        isHeld = true;
        if (give is not { IsDone: false }) restScale = Object.LocalScale;
        GiveTo(PressedScale, 0.08f, Ease.OutQuad);
    }

    public void PointerUp(Pointer pointer) => LetGo();

    public void PointerClick(Pointer pointer)
    {
        if (!disabled) Click?.Invoke();
    }

    protected internal override void Hidden()
    {
        if (!isHeld && give is not { IsDone: false }) return;
        isHeld = false;
        give?.Kill();
        Object.LocalScale = restScale;
    }

    private void LetGo()
    {
        if (!isHeld) return;
        isHeld = false;
        GiveTo(1, 0.22f, Ease.OutBack);
    }

    private void GiveTo(float scale, float seconds, Ease ease)
    {
        give?.Kill();
        give = Object.ScaleTo(restScale * scale, seconds).Ease(ease);
    }
}

namespace Engine;

/// <summary>Tells when a finger rests here for a while. Such a press is no click of the button that it may stand on.</summary>
public sealed class LongPress : Component, IPointerDown, IPointerUp, IPointerHover
{
    private Pointer? finger;
    private double since;

    public event Action? Pressed;
    public event Action? Held;
    public event Action? Released;

    /// <summary>Seconds until it counts.</summary>
    public float After { get; set; } = 1;

    public void PointerDown(Pointer pointer)
    {
        (finger, since) = (pointer, Clock.Now);
        Pressed?.Invoke();
    }

    public void PointerUp(Pointer pointer)
    {
        finger = null;
        Released?.Invoke();
    }

    public void PointerExit(Pointer pointer) => finger = null;

    protected internal override void Hidden() => finger = null;

    protected internal override void Frame()
    {
        if (finger is not { } holding || Clock.Now - since < After) return;
        finger = null;
        holding.CancelClick();
        Held?.Invoke();
    }
}

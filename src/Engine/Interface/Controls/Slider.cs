namespace Engine;

/// <summary>Shows a value between 0 and 1 as a bar, and lets the finger change it. Switched off, it only shows.</summary>
public sealed class Slider : Component, IPointerDown, IPointerDrag
{
    private float value;

    public event Action<float>? Changed;

    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (this.value == value) return;
            this.value = value;
            ShowValue();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Reaches from the left end to the value.</summary>
    public RectTransform? Fill { get; set; }

    /// <summary>Sits at the value.</summary>
    public RectTransform? Handle { get; set; }

    public void PointerDown(Pointer pointer) => Follow(pointer);

    public void Drag(Pointer pointer) => Follow(pointer);

    protected internal override void Created() => ShowValue();

    private void Follow(Pointer pointer)
    {
        if (Object.Rect is not { Size.X: > 0 } rect) return;
        Value = (Object.ToLocal(pointer.World).X - rect.Min.X) / rect.Size.X;
    }

    private void ShowValue()
    {
        if (Fill is not null)
        {
            Fill.AnchorMin = Vector2.Zero;
            Fill.AnchorMax = new Vector2(value, 1);
        }
        if (Handle is null) return;
        Handle.AnchorMin = new Vector2(value, Handle.AnchorMin.Y);
        Handle.AnchorMax = new Vector2(value, Handle.AnchorMax.Y);
    }
}

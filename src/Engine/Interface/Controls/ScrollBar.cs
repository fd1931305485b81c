namespace Engine;

/// <summary>Shows beside a scroll view how much there is and what of it is seen. Its handle can be pulled. Without more than the view it isn't there.</summary>
public sealed class ScrollBar : Component, IPointerDown, IPointerDrag
{
    /// <summary>Parts of the bar that its handle takes at least and at most.</summary>
    private const float SmallestHandle = 0.1f, LargestHandle = 1;

    /// <summary>Where in the handle the finger holds it, as a part of the way that the handle has.</summary>
    private float grip;

    /// <summary>The view that it belongs to.</summary>
    public ScrollView View { get; set; } = null!;

    public RectTransform Handle { get; set; } = null!;

    private bool IsRow => !View.Vertical;
    private float Free => Math.Max(1, Length(Object.Rect!.Size) - Length(Handle.Size));

    public void PointerDown(Pointer pointer)
    {
        // A press beside the handle brings it there.
        var (at, own) = (PlaceOf(pointer), Length(Handle.Size) / Free);
        var isOnHandle = at >= Place && at <= Place + own;
        grip = isOnHandle ? at - Place : own / 2;
        if (!isOnHandle) MoveTo(pointer);
    }

    public void Drag(Pointer pointer) => MoveTo(pointer);

    protected internal override void LateFrame()
    {
        if (View.Content is not { } content) return;
        var seen = Length(View.Object.Rect!.Size) / Math.Max(1, Length(content.Size));
        Handle.Object.SetActive(seen < 1);
        var (rect, size) = (Object.Rect!, Object.Rect!.Size);
        var part = Math.Clamp(seen, SmallestHandle, LargestHandle);
        Handle.SetSize(IsRow ? size with { X = size.X * part } : size with { Y = size.Y * part });
        Handle.Object.LocalPosition = IsRow
            ? new Vector2(rect.Min.X + Place * Free + Handle.Size.X * Handle.Pivot.X, Handle.Object.LocalPosition.Y)
            : new Vector2(Handle.Object.LocalPosition.X, rect.Max.Y - Place * Free - Handle.Size.Y * (1 - Handle.Pivot.Y));
    }

    /// <summary>What the view shows: 0 is the left or upper end.</summary>
    private float Place
    {
        get => IsRow ? View.Place.X : 1 - View.Place.Y;
        set => View.Place = IsRow ? View.Place with { X = value } : View.Place with { Y = 1 - value };
    }

    private void MoveTo(Pointer pointer) => Place = Math.Clamp(PlaceOf(pointer) - grip, 0, 1);

    private float PlaceOf(Pointer pointer)
    {
        var (rect, at) = (Object.Rect!, Object.ToLocal(pointer.World));
        return (IsRow ? at.X - rect.Min.X : rect.Max.Y - at.Y) / Free;
    }

    private float Length(Vector2 size) => IsRow ? size.X : size.Y;
}

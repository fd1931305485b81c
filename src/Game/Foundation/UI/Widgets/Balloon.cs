namespace Game;

/// <summary>
/// A bubble that points at something, from above or below as there is room. The next press anywhere else puts it away, and still
/// does what it was meant for.
/// </summary>
public sealed class Balloon : Component
{
    private const float PopTime = 0.2f;

    /// <summary>How far it keeps from what it points at, and from the edges of the screen.</summary>
    private const float Gap = 34, Edge = 20;

    /// <summary>The tail doesn't leave from a rounded corner.</summary>
    private const float Corner = 70;

    /// <summary>Above the other parts of its window.</summary>
    private const int Above = 20;

    /// <summary>All that is seen of it.</summary>
    public RectTransform Body = null!;

    public Image Tail = null!;

    private SceneObject? target;
    private Vector2 targetPlace;

    /// <summary>What it pointed at until the present press; a tap there means that it should stay away.</summary>
    private SceneObject? pressed;

    public bool IsShown => target is not null;

    /// <summary>Shows it beside a thing; a second tap on the same thing hides it again. False when that was the case.</summary>
    public bool PointAt(SceneObject thing)
    {
        if (thing == pressed) return false;
        if (thing == target) return true;
        Hide();
        (target, targetPlace) = (thing, thing.Position);
        Object.SetAsLast();
        Get<Canvas>()!.Order = (Object.Parent?.GetInParents<Canvas>()?.Order ?? 0) + Above;
        Place(thing);
        Body.Object.SetActive(true);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_tool_tip_open);
        Body.Object.PopFrom(0.1f, PopTime);
        return true;
    }

    public void Hide()
    {
        target = pressed = null;
        Body.Object.SetActive(false);
    }

    protected override void Hidden() => Hide();

    protected override void Frame()
    {
        foreach (var pointer in Pointers.Known)
            if (pointer.WentDown) Press(pointer, Pointers.At(pointer.Position));
        // A list took its target along.
        if (target is not null && (!target.IsActive || target.Position != targetPlace)) Hide();
    }

    private void Press(Pointer pointer, SceneObject? at)
    {
        // The second half of a double tap wants what the first did.
        if (Haste.IsDoubleTap(pointer)) return;
        pressed = null;
        if (target is not { } shown || at?.IsWithin(Object) == true) return;
        AfterImage.Leave();
        Hide();
        if (at?.IsWithin(shown) == true) pressed = shown;
    }

    // It grows out of the point of its tail, so that is its pivot.
    private void Place(SceneObject thing)
    {
        var screen = TopRect();
        var (low, high) = (Local(screen, screen.Rect!.Min), Local(screen, screen.Rect.Max));
        var (min, max) = thing.Rect is { } rect ? (Local(thing, rect.Min), Local(thing, rect.Max)) : (Object.ToLocal(thing.Position), Object.ToLocal(thing.Position));
        var size = Body.Size;
        var isAbove = max.Y + Gap + size.Y < high.Y - Edge;
        var x = (min.X + max.X) / 2;
        var left = Math.Clamp(x - size.X / 2, low.X + Edge, Math.Max(low.X + Edge, high.X - Edge - size.X));
        var tail = Math.Clamp(x - left, Corner, size.X - Corner);
        Body.Pivot = new Vector2(tail / size.X, isAbove ? 0 : 1);
        Body.Object.LocalPosition = new Vector2(left + tail, isAbove ? max.Y + Gap : min.Y - Gap);
        Tail.Sprite = Sprites.Find(isAbove ? "bubble-tail" : "bubble-tail-up");
        Tail.Object.LocalPosition = new Vector2(0, isAbove ? -12 : 12);
        Tail.Object.LocalScale = new Vector2(1, isAbove ? 1 : -1);

        Vector2 Local(SceneObject from, Vector2 point) => Object.ToLocal(from.ToWorld(point));
    }

    private SceneObject TopRect()
    {
        var top = Object;
        while (top.Parent is { Rect: not null } parent) top = parent;
        return top;
    }
}

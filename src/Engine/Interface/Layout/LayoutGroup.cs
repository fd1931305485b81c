using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What a layout does with the size of its children.</summary>
public enum ChildSize
{
    /// <summary>Leaves it as it is.</summary>
    Own,

    /// <summary>As much as the text, picture or inner layout needs.</summary>
    Preferred,

    /// <summary>All the room there is, shared where they stand in a line.</summary>
    Fill,
}

/// <summary>
/// Puts its shown children in order. It does so only after something about them changed, so what moves them otherwise is free to
/// do so in between.
/// </summary>
public abstract class LayoutGroup : Component
{
    private readonly List<SceneObject> parts = [];
    private int arranged;

    public Border Padding { get; set; }

    /// <summary>Room between the children, sideways and downwards.</summary>
    public Vector2 Spacing { get; set; }

    public Align Align { get; set; }
    public VerticalAlign VerticalAlign { get; set; }

    /// <summary>Makes the layout itself as wide as its content.</summary>
    public bool FitWidth { get; set; }
    public bool FitHeight { get; set; }

    /// <summary>Size of the content with its padding.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            Collect();
            return MeasureParts() + Around;
        }
    }

    /// <summary>Puts everything in place at once, inner layouts too, instead of at the end of the step.</summary>
    public void Rebuild()
    {
        arranged = 0;
        Refresh();
        RebuildBelow(Object);
    }

    protected internal override void Shown() => Refresh();

    protected internal override void LateFrame() => Refresh();

    protected List<SceneObject> Parts => parts;

    protected Vector2 Room => Object.Rect!.Size - Around;

    private Vector2 Around => new(Padding.Left + Padding.Right, Padding.Top + Padding.Bottom);

    /// <summary>Size of all children together.</summary>
    protected abstract Vector2 MeasureParts();

    /// <summary>Sizes and places the children; the room begins at the upper left corner within the padding.</summary>
    protected abstract void Arrange(Vector2 room);

    /// <summary>Size of one child, before any room is shared.</summary>
    protected abstract Vector2 WantedSize(SceneObject part);

    /// <summary>Changes whenever the settings do.</summary>
    protected abstract int Settings { get; }

    protected static Vector2 SizeOf(SceneObject part, ChildSize width, ChildSize height, float roomX)
    {
        var size = part.Rect!.Size;
        var inner = part.Get<LayoutGroup>();
        if (inner is not null)
        {
            var wanted = inner.PreferredSize;
            if (width != ChildSize.Own || inner.FitWidth) size.X = wanted.X;
            if (height != ChildSize.Own || inner.FitHeight) size.Y = wanted.Y;
        }
        else if (part.Get<Text>() is { } text)
        {
            if (width != ChildSize.Own) size.X = text.PreferredWidth;
            if (text.Wrap && width != ChildSize.Own) size.X = MathF.Min(size.X, roomX);
            if (height != ChildSize.Own) size.Y = text.Measure(text.Wrap ? width == ChildSize.Fill ? roomX : size.X : float.PositiveInfinity).Y;
        }
        else if (part.Get<Image>()?.Sprite is { } sprite)
        {
            if (width != ChildSize.Own) size.X = sprite.Size.X;
            if (height != ChildSize.Own) size.Y = sprite.Size.Y;
        }
        return size;
    }

    /// <summary>Puts a child's upper left corner at a place measured right and down from where the room begins.</summary>
    protected void Put(SceneObject part, Vector2 at, Vector2 size)
    {
        var (own, rect) = (Object.Rect!, part.Rect!);
        rect.SetSize(size);
        part.LocalPosition = new Vector2(
            own.Min.X + Padding.Left + at.X + size.X * rect.Pivot.X,
            own.Max.Y - Padding.Top - at.Y - size.Y * (1 - rect.Pivot.Y));
    }

    private void Refresh()
    {
        if (Object.Rect is not { } rect) return;
        Collect();
        var state = State(rect);
        if (state == arranged) return;
        if (FitWidth || FitHeight)
        {
            var wanted = MeasureParts() + Around;
            rect.SetSize(new Vector2(FitWidth ? wanted.X : rect.Size.X, FitHeight ? wanted.Y : rect.Size.Y));
            // A new width may break lines elsewhere, which asks for another height.
            if (FitWidth && FitHeight) rect.SetSize(MeasureParts() + Around);
        }
        Arrange(Room);
        arranged = State(rect);
    }

    private int State(RectTransform rect)
    {
        var hash = new HashCode();
        hash.Add(rect.Size);
        hash.Add(Padding);
        hash.Add(Spacing);
        hash.Add(((int)Align, (int)VerticalAlign, FitWidth, FitHeight, Settings));
        foreach (var part in parts)
        {
            hash.Add(RuntimeHelpers.GetHashCode(part));
            hash.Add(part.Rect!.Size);
            hash.Add(WantedSize(part));
        }
        return hash.ToHashCode() | 1;
    }

    private void Collect()
    {
        parts.Clear();
        foreach (var child in Object.ChildList)
            if (child is { ActiveSelf: true, Rect.IsFree: false }) parts.Add(child);
    }

    private static void RebuildBelow(SceneObject obj)
    {
        foreach (var child in obj.ChildList)
        {
            if (!child.ActiveSelf) continue;
            if (child.Get<LayoutGroup>() is { Enabled: true } inner) inner.Rebuild();
            else RebuildBelow(child);
        }
    }
}

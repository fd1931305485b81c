namespace Engine;

/// <summary>The rectangle of an interface object: anchors on the parent's rectangle, a pivot, and a size that may stretch with the parent.</summary>
public sealed class RectTransform
{
    private static readonly Vector2 Middle = new(0.5f, 0.5f);

    private readonly SceneObject owner;
    private Vector2 anchorMin = Middle;
    private Vector2 anchorMax = Middle;
    private Vector2 pivot = Middle;
    private Vector2 sizeDelta = new(100, 100);
    private Vector2 anchored;
    private bool placing;

    internal RectTransform(SceneObject owner)
    {
        this.owner = owner;
        anchored = owner.LocalPosition - AnchorPoint;
        Size = ComputeSize();
    }

    public SceneObject Object => owner;

    /// <summary>Counts up with each change of size, so that layouts notice.</summary>
    public int Version { get; private set; }

    public Vector2 Size { get; private set; }

    /// <summary>Rows, columns and grids leave this one where it is, such as a background.</summary>
    public bool IsFree { get; set; }

    public Vector2 AnchorMin { get => anchorMin; set { anchorMin = value; Apply(); } }
    public Vector2 AnchorMax { get => anchorMax; set { anchorMax = value; Apply(); } }
    public Vector2 Pivot { get => pivot; set { pivot = value; Apply(true); } }

    /// <summary>The size, less what the anchors stretch over.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set { if (sizeDelta == value) return; sizeDelta = value; Apply(); } }

    /// <summary>The pivot's place relative to the anchors.</summary>
    public Vector2 AnchoredPosition { get => anchored; set { if (anchored == value) return; anchored = value; Place(); } }

    /// <summary>Distance of the lower left corner from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchored - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            sizeDelta -= change;
            anchored += change * (Vector2.One - pivot);
            Apply();
        }
    }

    /// <summary>Distance of the upper right corner from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchored + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            sizeDelta += change;
            anchored += change * pivot;
            Apply();
        }
    }

    /// <summary>Lower left corner in the owner's own space.</summary>
    public Vector2 Min => -pivot * Size;
    public Vector2 Max => (Vector2.One - pivot) * Size;

    /// <summary>Sets the size whatever the anchors are.</summary>
    public void SetSize(Vector2 size) => SizeDelta = size - ParentSize * (anchorMax - anchorMin);

    /// <summary>Fills the parent, less the given margins.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        sizeDelta = new Vector2(-left - right, -bottom - top);
        anchored = new Vector2(left, bottom) + sizeDelta * pivot;
        Apply();
    }

    /// <summary>True when a place of the world lies in the rectangle.</summary>
    public bool Contains(Vector2 position)
    {
        if (!Matrix3x2.Invert(owner.World, out var inverse)) return false;
        var at = Vector2.Transform(position, inverse);
        var (min, max) = (Min, Max);
        return at.X >= min.X && at.X <= max.X && at.Y >= min.Y && at.Y <= max.Y;
    }

    private Vector2 ParentSize => owner.Parent?.Rect?.Size ?? Vector2.Zero;

    private Vector2 AnchorPoint
    {
        get
        {
            if (owner.Parent?.Rect is not { } parent) return Vector2.Zero;
            return parent.Min + parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        }
    }

    internal void OwnerMoved()
    {
        if (!placing) anchored = owner.LocalPosition - AnchorPoint;
    }

    internal void ParentChanged(bool keepWorld)
    {
        if (keepWorld) anchored = owner.LocalPosition - AnchorPoint;
        Apply();
    }

    private void Apply(bool pivotMoved = false)
    {
        var size = ComputeSize();
        var resized = size != Size;
        Size = size;
        Place();
        if (!resized && !pivotMoved) return;
        Version++;
        foreach (var child in owner.Children) child.Rect?.Apply();
    }

    private void Place()
    {
        placing = true;
        owner.LocalPosition = AnchorPoint + anchored;
        placing = false;
    }

    private Vector2 ComputeSize() => Vector2.Max(Vector2.Zero, sizeDelta + ParentSize * (anchorMax - anchorMin));
}

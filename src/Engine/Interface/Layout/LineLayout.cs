/*
 * Lines children up along one axis, which IsColumn picks, so Row and Column share the same
 * measuring and placing. The base class hashes WantedSize and Settings to notice changes, then has
 * Arrange place the parts. A Fill size counts as what the content wants while measuring; only
 * Arrange replaces it with room.
 */
namespace Engine;

/// <summary>Children in one line, a row or a column.</summary>
public abstract class LineLayout : LayoutGroup
{
    public ChildSize ChildWidth { get; set; }
    public ChildSize ChildHeight { get; set; }

    private protected abstract bool IsColumn { get; }

    /// <summary>
    /// ChildSize has three values, so the factor 3 keeps all pairs apart: Fill with Own is 6,
    /// Preferred with Fill is 5.
    /// </summary>
    protected override int Settings => (int)ChildWidth * 3 + (int)ChildHeight;

    // While the layout follows its content there is no width yet that lines could be broken at.
    protected override Vector2 WantedSize(SceneObject part) =>
        SizeOf(part, ChildWidth, ChildHeight, FitWidth ? float.PositiveInfinity : Room.X);

    protected override Vector2 MeasureParts()
    {
        var (along, across) = (0f, 0f);
        foreach (var part in Parts)
        {
            var size = WantedSize(part);
            along += IsColumn ? size.Y : size.X;
            across = MathF.Max(across, IsColumn ? size.X : size.Y);
        }
        // There is one gap fewer than parts; without the Max an empty line would measure minus one
        // gap.
        along += Gap * Math.Max(0, Parts.Count - 1);
        return IsColumn ? new Vector2(across, along) : new Vector2(along, across);
    }

    protected override void Arrange(Vector2 room)
    {
        var total = MeasureParts();
        // Room for 320 with a gap of 10 and 3 parts leaves 300, so 100 each.
        var share = ((IsColumn ? room.Y : room.X) - Gap * Math.Max(0, Parts.Count - 1)) / Math.Max(1, Parts.Count);
        var filled = (IsColumn ? ChildHeight : ChildWidth) == ChildSize.Fill;
        var (left, middle) = ((int)Align / 2f, (int)VerticalAlign / 2f);
        // Equal shares use up the length of the line, which leaves nothing to align.
        var along = filled ? 0 : IsColumn ? (room.Y - total.Y) * middle : (room.X - total.X) * left;
        foreach (var part in Parts)
        {
            var size = WantedSize(part);
            if (ChildWidth == ChildSize.Fill) size.X = IsColumn ? room.X : share;
            if (ChildHeight == ChildSize.Fill) size.Y = IsColumn ? share : room.Y;
            Put(part, IsColumn ? new Vector2((room.X - size.X) * left, along) : new Vector2(along, (room.Y - size.Y) * middle), size);
            along += (IsColumn ? size.Y : size.X) + Gap;
        }
    }

    private float Gap => IsColumn ? Spacing.Y : Spacing.X;
}

/// <summary>Children side by side.</summary>
public sealed class Row : LineLayout
{
    /// <summary>
    /// Only a starting value, which setting VerticalAlign later replaces.
    /// </summary>
    public Row() => VerticalAlign = VerticalAlign.Middle;

    private protected override bool IsColumn => false;
}

/// <summary>Children one below the other.</summary>
public sealed class Column : LineLayout
{
    public Column() => Align = Align.Center;

    private protected override bool IsColumn => true;
}

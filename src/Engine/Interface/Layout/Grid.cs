/*
 * Lays equal cells out in rows; measuring and placing both take their column count from ColumnsIn,
 * and the base class arranges anew once its hash, Settings included, changes.
 */
namespace Engine;

/// <summary>Children of one size in rows, filled from the upper left.</summary>
public sealed class Grid : LayoutGroup
{
    public Vector2 CellSize { get; set; } = new(100, 100);

    /// <summary>0 takes as many as fit.</summary>
    public int Columns { get; set; }

    protected override int Settings => HashCode.Combine(CellSize, Columns);

    protected override Vector2 WantedSize(SceneObject part) => CellSize;

    protected override Vector2 MeasureParts()
    {
        var columns = Math.Min(ColumnsIn(FitWidth ? float.PositiveInfinity : Room.X), Math.Max(1, Parts.Count));
        // Rounds up: 7 parts in 3 columns take 9 / 3 = 3 rows.
        var rows = (Parts.Count + columns - 1) / columns;
        return Vector2.Max(Vector2.Zero, (CellSize + Spacing) * new Vector2(columns, rows) - Spacing);
    }

    protected override void Arrange(Vector2 room)
    {
        var columns = ColumnsIn(room.X);
        var start = (room - MeasureParts()) * new Vector2((int)Align / 2f, (int)VerticalAlign / 2f);
        for (var i = 0; i < Parts.Count; i++)
        {
            // The last row may be shorter, and is aligned as well.
            var missing = Parts.Count > columns ? Math.Max(0, (i / columns + 1) * columns - Parts.Count) : 0;
            // With 5 parts in 3 columns the last row lacks 1, so an Align of 1 shifts it by half a
            // column.
            Put(Parts[i], start + (CellSize + Spacing) * new Vector2(i % columns + missing * (int)Align / 2f, i / columns), CellSize);
        }
    }

    private int ColumnsIn(float width)
    {
        if (Columns > 0) return Columns;
        if (float.IsPositiveInfinity(width)) return int.MaxValue / 2;
        // n cells have n - 1 gaps, hence the extra one: width 320, cells 100 and spacing 10 give
        // 330.01 / 110, so 3. The 0.01 absorbs rounding.
        return Math.Max(1, (int)((width + Spacing.X + 0.01f) / (CellSize.X + Spacing.X)));
    }
}

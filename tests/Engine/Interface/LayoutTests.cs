/*
 * Checks the sizes and places that columns, rows and grids give to their children, and when they
 * do so. Fill builds a layout with equal children, the test then changes its settings, and the
 * next step or an explicit Rebuild applies them. Places are the children's local positions, with y
 * upwards from the middle of the layout. The last test checks that steady frames don't allocate.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class LayoutTests : InterfaceTest
{
    [Fact]
    public void AColumnGrowsWithItsContentAndPlacesItFromTheTop()
    {
        var column = Fill<Column>(new Vector2(200, 50), 3, new Vector2(100, 40));
        (column.Padding, column.Spacing, column.FitHeight) = (new Border(10, 20, 30, 40), new Vector2(0, 5), true);
        column.Object.Children[1].SetActive(false);
        Loop.Step();
        // Top padding, two rows of 40 with one gap of 5, and bottom padding make 145. The hidden
        // child takes neither room nor a gap.
        Assert.Equal(new Vector2(200, 20 + 40 + 5 + 40 + 40), column.Object.Rect!.Size);
        // Between 10 on the left and 30 on the right the middle is at -10. The first row's is 72.5
        // - 20 - 20 = 32.5, the next one 45 lower.
        Assert.Equal([new(-10, 32.5f), new(-10, -12.5f)], Shown(column));
    }

    [Fact]
    public void ARowSharesItsRoomAndWrapsTextsToIt()
    {
        var row = Fill<Row>(new Vector2(420, 100), 2, new Vector2(10, 10));
        (row.Spacing, row.ChildWidth, row.ChildHeight) = (new Vector2(20, 0), ChildSize.Fill, ChildSize.Fill);
        Loop.Step();
        // The gap of 20 is taken off first, and the remaining 400 are shared by two.
        Assert.All(row.Object.Children, child => Assert.Equal(new Vector2(200, 100), child.Rect!.Size));
        Assert.Equal([new(-110, 0), new(110, 0)], Shown(row));
    }

    [Fact]
    public void ABubbleFollowsItsTextThroughAllLayouts()
    {
        var outer = Fill<Column>(new Vector2(600, 10), 0, default);
        outer.FitHeight = true;
        var inner = Make("inner", Vector2.Zero, new Vector2(300, 10), outer.Object).Add<Column>();
        (inner.FitHeight, inner.ChildWidth, inner.ChildHeight) = (true, ChildSize.Fill, ChildSize.Preferred);
        var text = Make("text", Vector2.Zero, default, inner.Object).Add<Text>();
        text.Wrap = true;
        text.Value = "short";
        outer.Rebuild();
        // One line of text is 48 high. The outer column only gets this if the inner one has been
        // fitted to the text first, in the same Rebuild.
        Assert.Equal(48, outer.Object.Rect!.Size.Y, 0.01f);
        text.Value = "long enough to need more than one line";
        outer.Rebuild();
        Assert.Equal(text.PreferredHeight, outer.Object.Rect!.Size.Y, 0.01f);
        Assert.True(text.PreferredHeight >= 96);
    }

    [Fact]
    public void AGridBreaksIntoRows()
    {
        var grid = Fill<Grid>(new Vector2(250, 10), 3, default);
        (grid.CellSize, grid.Spacing, grid.FitHeight) = (new Vector2(100, 60), new Vector2(10, 10), true);
        Loop.Step();
        // Two cells and a gap need 210 of the 250, a third would need 320. So there are two rows:
        // 60 + 10 + 60.
        Assert.Equal(130, grid.Object.Rect!.Size.Y);
        Assert.Equal([new(-75, 35), new(35, 35), new(-75, -35)], Shown(grid));
    }

    [Fact]
    public void AMovingChildIsLeftAloneUntilSomethingChanges()
    {
        var row = Fill<Row>(new Vector2(300, 100), 2, new Vector2(100, 100));
        Loop.Step();
        var child = row.Object.Children[0];
        child.LocalPosition = new Vector2(500, 0);
        Loop.Step();
        // A step without a change to the layout must not pull the child back, or animations of
        // children couldn't run.
        Assert.Equal(500, child.LocalPosition.X);
        row.Object.Children[1].SetActive(false);
        Loop.Step();
        // Hiding the other child causes a new layout. The one left goes to the row's left end:
        // -150 + 50.
        Assert.Equal(-100, child.LocalPosition.X);
    }

    [Fact]
    public void AQuietFrameAllocatesNothing()
    {
        var column = Fill<Column>(new Vector2(400, 10), 3, new Vector2(100, 40));
        column.FitHeight = true;
        var text = column.Object.Children[0].Add<Text>();
        (text.Wrap, text.Outline, text.Depth, text.Shadow) = (true, 4, 4, 6);
        column.Object.Children[1].Add<Image>().Sprite = Sprites.Find("panel-cream");
        column.Object.Children[2].Add<ScrollView>();
        using var canvas = new SKCanvas(new SKBitmap(270, 480));
        // The first frames may allocate for layout, glyphs and drawing; the count begins after
        // them.
        for (var i = 0; i < 60; i++) Frame();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 60; i++) Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Frame()
        {
            // Writes the same text each frame, so this also measures that setting an unchanged
            // text costs nothing.
            text.Set($"{12:00}:{34:00}");
            Stage.Step();
            Stage.Draw(canvas, 270, 480);
        }
    }

    /// <summary>
    /// The layout is added after its children, but its settings follow only when the caller has it
    /// back. Callers must let a step or a Rebuild pass before they check.
    /// </summary>
    private T Fill<T>(Vector2 size, int count, Vector2 childSize) where T : LayoutGroup, new()
    {
        var obj = Make("layout", Vector2.Zero, size);
        for (var i = 0; i < count; i++) Make($"{i}", Vector2.Zero, childSize, obj);
        return obj.Add<T>();
    }

    private static IEnumerable<Vector2> Shown(LayoutGroup layout) =>
        layout.Object.Children.Where(child => child.IsActive).Select(child => child.LocalPosition);
}

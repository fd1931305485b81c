/*
 * Checks lookups by point and by box, and the areas that report the colliders they meet. The
 * constructor lays a board of 9 by 9 cells, named row_column, with the column along X and the row
 * along Y. `Put` adds further colliders to that board, and `Launch` adds a small moving area that
 * writes the names it meets into a list. Lookups are made directly after a change, whereas areas
 * need `Run` to notice anything.
 */
namespace Engine.Tests;

public sealed class ColliderTests : EngineTest
{
    /// <summary>
    /// Spacing and size of a cell are the same, so neighbours share their edges without a gap.
    /// </summary>
    private const float Cell = 1.14f;

    private readonly List<Collider> found = [];
    private readonly SceneObject board;

    public ColliderTests()
    {
        board = new SceneObject("board");
        for (var row = 0; row < 9; row++)
            for (var column = 0; column < 9; column++)
                Put($"{row}_{column}", "Cell", new Vector2(column, row) * Cell, Cell);
    }

    [Fact]
    public void APointFindsTheThingOfItsLayerAsItIsNow()
    {
        var item = Put("item", "Item", new Vector2(2, 3) * Cell, 1);
        // A cell reaches half a cell to each side of its centre, so 2.4 and 3.4 still belong to
        // column 2 and row 3.
        Assert.Equal("3_2", Colliders.At(new Vector2(2.4f, 3.4f) * Cell, "Cell")?.Object.Name);
        Assert.Same(item, Colliders.At(item.Object.Position, "Item"));

        item.Object.LocalPosition = new Vector2(20, 0);
        Assert.Null(Colliders.At(new Vector2(2, 3) * Cell, "Item"));
        Assert.Same(item, Colliders.At(new Vector2(20.4f, 0)));
        item.Enabled = false;
        Assert.Null(Colliders.At(new Vector2(20.4f, 0)));
        item.Enabled = true;
        item.Object.SetActive(false);
        Assert.Null(Colliders.At(new Vector2(20.4f, 0)));
    }

    [Theory]
    [InlineData(1.026f, 1)]
    [InlineData(1.14f, 1)]
    [InlineData(1.2f, 9)]
    public void ABoxFindsWhatItOverlapsButNotWhatItTouches(float size, int count)
    {
        // A mirrored board must answer like any other.
        board.LocalScale = new Vector2(1, -1);
        Colliders.InBox(new Vector2(4, -4) * Cell, new Vector2(size), found, "Cell");
        Assert.Equal(count, found.Count);
        Assert.Contains("4_4", found.Select(collider => collider.Object.Name));
    }

    [Fact]
    public void ACircleHasNoCorners()
    {
        var ball = Put("ball", "Ball", Vector2.Zero, 2);
        ball.Shape = ColliderShape.Circle;
        // An area of 2 gives a radius of 1. (0.9, 0.9) is 1.27 away and outside, though a square
        // would contain it; (0.7, 0.7) is 0.99 away and inside.
        Assert.Null(Colliders.At(new Vector2(0.9f, 0.9f), "Ball"));
        Assert.Same(ball, Colliders.At(new Vector2(0.7f, 0.7f), "Ball"));
        // The nearest corner of this box, (0.8, 0.8), is 1.13 from the centre. The larger box
        // below comes as near as (0.6, 0.6), which is 0.85.
        Colliders.InBox(new Vector2(1, 1), new Vector2(0.4f), found, "Ball");
        Assert.Empty(found);
        Colliders.InBox(new Vector2(1, 1), new Vector2(0.8f), found, "Ball");
        Assert.Single(found);
    }

    [Theory]
    [InlineData(23)]
    [InlineData(200)]
    public void AFastAreaMeetsEveryCellOfItsRowOnceAndInOrder(float speed)
    {
        var names = new List<string>();
        var area = Launch(new Vector2(4, 2), names);
        Run(0.05f);
        for (var step = 0; step < 60; step++)
        {
            // At 200 a step covers 3.3 units, nearly three cells and far more than the area's
            // width of 0.4. The cells jumped over must be met too, nearest first.
            area.Object.LocalPosition -= new Vector2(speed / 60, 0);
            Run(1 / 60f);
        }
        Assert.Equal(["2_4", "2_3", "2_2", "2_1", "2_0"], names);
    }

    [Fact]
    public void AnAreaAlsoMeetsWhatAppearsUnderItAndStopsWhenItIsHidden()
    {
        var names = new List<string>();
        var cell = Colliders.At(Vector2.Zero, "Cell")!;
        cell.Enabled = false;
        var area = Launch(Vector2.Zero, names);
        Run(0.1f);
        Assert.Empty(names);
        cell.Enabled = true;
        Run(0.1f);
        Assert.Equal(["0_0"], names);

        // Added after the handler from `Launch`, so the name is noted before the area hides. Of
        // the cells on the way to column 5 only the first is then reported.
        area.Met += _ => area.Object.SetActive(false);
        area.Object.LocalPosition = new Vector2(5, 0) * Cell;
        Run(0.1f);
        Assert.Equal(["0_0", "0_1"], names);
    }

    private Collider Put(string name, string layer, Vector2 at, float size)
    {
        var collider = new SceneObject(name, board) { Layer = layer, LocalPosition = at }.Add<Collider>();
        collider.Area = new Vector2(size);
        return collider;
    }

    private TriggerArea Launch(Vector2 cell, List<string> names)
    {
        var area = new SceneObject("rocket", board) { LocalPosition = cell * Cell }.Add<TriggerArea>();
        area.Area = new Vector2(0.4f, 0.4f);
        area.Watches = "Cell";
        area.Met += collider => names.Add(collider.Object.Name);
        return area;
    }
}

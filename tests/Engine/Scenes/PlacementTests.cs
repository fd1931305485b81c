/*
 * Checks how local and world places convert into each other, and how rectangles follow their
 * anchors when the surrounding one changes size. The expected numbers are worked out by hand, and
 * `AssertNear` forgives rounding errors below 0.001.
 */
namespace Engine.Tests;

public sealed class PlacementTests : EngineTest
{
    [Fact]
    public void WorldPlacesFollowTurnedAndScaledParents()
    {
        var parent = new SceneObject("parent") { LocalPosition = new(1, 2), Turn = 90, LocalScale = new(2, 2) };
        var child = new SceneObject("child", parent) { LocalPosition = new(3, 0) };
        // (3, 0) doubled is (6, 0), turned by 90 degrees (0, 6), and moved by (1, 2) it is (1, 8).
        // The next check goes the reverse way: (5, 2) is (4, 0) from the parent, turned back (0,
        // -4), halved (0, -2).
        AssertNear(new(1, 8), child.Position);

        child.Position = new Vector2(5, 2);
        AssertNear(new(0, -2), child.LocalPosition);

        // Leaving the parent keeps the place, turn and size in the world, so the parent's turn and
        // scale move into the child's own values.
        child.SetParent(null);
        AssertNear(new(5, 2), child.LocalPosition);
        Assert.Equal(90, child.Turn, 0.001f);
        Assert.Equal(2, child.LocalScale.X, 0.001f);

        parent.LocalPosition = new Vector2(9, 9);
        AssertNear(new(5, 2), child.Position);
    }

    [Fact]
    public void AMirroredParentKeepsPlacesWhenAChildMovesIn()
    {
        var mirrored = new SceneObject("mirrored") { LocalScale = new(1, -1) };
        var child = new SceneObject("child") { LocalPosition = new(2, 3), Turn = 30 };
        // A corner is compared rather than the position, because only it reveals a wrong turn or a
        // lost mirroring.
        var corner = child.ToWorld(new(1, 1));
        child.SetParent(mirrored);
        AssertNear(corner, child.ToWorld(new(1, 1)));
    }

    [Fact]
    public void RectanglesHoldOnToTheirAnchors()
    {
        var screen = new SceneObject("screen").AddRect();
        screen.SizeDelta = new Vector2(1000, 2000);
        var corner = Under(new(1, 1), new(1, 1));
        corner.AnchoredPosition = new Vector2(-50, -60);
        var bar = Under(new(0, 0), new(1, 0));
        bar.SizeDelta = new Vector2(-100, 80);

        screen.SizeDelta = new Vector2(1200, 2400);

        // The upper right anchor lies at (600, 1200) from the middle; adding (-50, -60) gives
        // (550, 1140). The bar spans the width, so 1200 - 100 = 1100.
        AssertNear(new(550, 1140), Owner(1).LocalPosition);
        AssertNear(new(1100, 80), bar.Size);

        Owner(1).LocalPosition = new Vector2(0, 0);
        AssertNear(new(-600, -1200), corner.AnchoredPosition);

        bar.Stretch(10, 20, 30, 40);
        // Left and right take 10 + 30, bottom and top 20 + 40. The uneven margins shift the middle
        // by (10 - 30) / 2 and (20 - 40) / 2, both -10.
        AssertNear(new(1160, 2340), bar.Size);
        AssertNear(new(-10, -10), Owner(2).LocalPosition);

        // Counts from 1 in the order in which `Under` added the parts: the corner, then the bar.
        SceneObject Owner(int index) => Scenes.Active.Root.Children[0].Children[index - 1];

        RectTransform Under(Vector2 min, Vector2 max)
        {
            var rect = new SceneObject("part", Scenes.Active.Root.Children[0]).AddRect();
            (rect.AnchorMin, rect.AnchorMax) = (min, max);
            return rect;
        }
    }

    private static void AssertNear(Vector2 wanted, Vector2 got) =>
        Assert.True(Vector2.Distance(wanted, got) < 0.001f, $"wanted {wanted}, got {got}");
}

/*
 * Checks a Still, which draws the objects below it from a picture taken earlier. Moving, scaling
 * or fading its own object acts at once on that picture, whereas a change to a child shows only
 * after Refresh. The tests therefore change things first, look, refresh and look again.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class StillTests : DrawingTest
{
    [Fact]
    public void ItMovesTurnsAndFadesWithItsObjectAndChangesWhenTold()
    {
        var floor = new SceneObject("floor");
        floor.Add<FadeGroup>();
        var still = floor.Add<Still>();
        var tile = Add(floor, new(-2, 1));
        Add(floor, new(2, 1));
        using (var first = Picture())
        {
            Assert.Equal(SKColors.White, At(first, -2, 1));
            Assert.Equal(SKColors.White, At(first, 2, 1));
            Assert.Equal(0, At(first, 0, 1).Alpha);
        }

        floor.LocalPosition = new(0, -3);
        tile.LocalPosition = new(0, 1);
        using (var moved = Picture())
        {
            // The floor's move takes the tile from y = 1 to -2. The tile's own move to x = 0 isn't
            // seen until the refresh below.
            Assert.Equal(SKColors.White, At(moved, -2, -2));
            Assert.Equal(0, At(moved, -2, 1).Alpha);
        }

        still.Refresh();
        using (var refreshed = Picture())
        {
            Assert.Equal(SKColors.White, At(refreshed, 0, -2));
            Assert.Equal(0, At(refreshed, -2, -2).Alpha);
        }

        floor.LocalScale = new(1, -1);
        floor.Get<FadeGroup>()!.Alpha = 0.5f;
        using var turned = Picture();
        // Turned over around the floor at y = -3, the tile at local y = 1 lands on -4. Half of 255
        // is about 128.
        Assert.InRange(At(turned, 2, -4).Alpha, 126, 129);
        Assert.Equal(0, At(turned, 2, -2).Alpha);
    }

    [Fact]
    public void ItKeepsWhatLiesInItsAreaAndNeedsNoAtlasForThat()
    {
        var floor = new SceneObject("floor");
        var still = floor.Add<Still>();
        // Four units wide around the middle, the area ends at x = 2 and cuts the tile there in
        // half: 1.8 is kept, 2.2 is lost.
        still.Area = new(4, 4);
        Add(floor, new(2, 0));
        for (var time = 0; time < 3; time++)
        {
            using var picture = Picture();
            Assert.Equal(SKColors.White, At(picture, 1.8f, 0));
            Assert.Equal(0, At(picture, 2.2f, 0).Alpha);
            // The second picture is drawn without the atlas, the third from what was unpacked anew.
            if (time == 0) Sprites.Unload("Test");
            else still.Refresh();
        }
    }

    private static SceneObject Add(SceneObject? parent, Vector2 at)
    {
        var tile = new SceneObject("tile", parent) { LocalPosition = at };
        tile.Add<SpriteRenderer>().Sprite = Square;
        return tile;
    }
}

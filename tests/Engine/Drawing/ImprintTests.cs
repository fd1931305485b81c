/*
 * Checks that an object which stands still looks the same after many pictures, when it may come
 * from a kept copy, and that no old copy shows once it fades, changes colour or moves.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class ImprintTests : DrawingTest
{
    [Fact]
    public void NobodySeesThatWhatStandsStillIsOnlyCopied()
    {
        var behind = Add(SKColors.Blue, order: 0);
        // A turned tile at a crooked place has edges between pixels, where a copy that is slightly
        // off would show.
        var front = Add(SKColors.Orange, order: 1);
        (front.LocalPosition, front.LocalScale, front.Turn) = (new(0.333f, 0.777f), new(3, 2), 20);
        using var first = Picture();
        // Nothing changes during these pictures, which gives the copy time to be made and used.
        for (var i = 0; i < 40; i++) Picture().Dispose();
        using (var later = Picture()) AssertAlike(first, later);

        // What lies below may go on, and both may fade, change and leave.
        behind.LocalPosition = new(3, 3);
        front.Get<SpriteRenderer>()!.Alpha = 0.5f;
        using (var faded = Picture())
        {
            Assert.Equal(SKColors.Blue, At(faded, 3, 3));
            // The blue tile now starts at 1.5, so nothing lies below here and the alpha is the
            // tile's own: half of 255.
            Assert.InRange(At(faded, 0, 1).Alpha, 126, 129);
        }
        front.Get<SpriteRenderer>()!.Colour = SKColors.Lime;
        using (var green = Picture()) Assert.Equal(SKColors.Lime, At(green, 0, 1));
        front.LocalPosition = new(-3, -3);
        using (var moved = Picture())
        {
            Assert.Equal(SKColors.Lime, At(moved, -3, -3));
            // A copy left at the old place would still show here.
            Assert.Equal(0, At(moved, 0, 1).Alpha);
        }
    }

    private static SceneObject Add(SKColor colour, int order)
    {
        var tile = new SceneObject("tile") { LocalScale = new(3) };
        var picture = tile.Add<SpriteRenderer>();
        (picture.Sprite, picture.Colour, picture.Order) = (Square, colour, order);
        return tile;
    }
}

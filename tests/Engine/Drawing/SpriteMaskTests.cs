/*
 * Places squares under one mask and reads pixels above and below the mask's lower edge. Whether a
 * piece is cut depends on its mask mode, its order and where it lies, and the pieces differ in one
 * of these at a time.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class SpriteMaskTests : DrawingTest
{
    [Fact]
    public void AMaskHidesWhatAsksForItWithinItsOrders()
    {
        var mask = new SceneObject("mask") { LocalPosition = new(0, 1) }.Add<SpriteMask>();
        (mask.FromOrder, mask.ToOrder) = (10, 20);
        // The area is relative to the mask's object at y = 1, so it covers y from 1 to 2. Each
        // piece is centred on that edge: 1.3 probes the masked half, 0.7 the free one.
        mask.Areas.Add(new SKRect(-4, 0, 4, 1));
        var hidden = Add(10, MaskMode.Outside, -3);
        Add(10, MaskMode.None, 0);
        Add(21, MaskMode.Outside, 3);
        // In a group it is the order of that which counts.
        Add(1, MaskMode.Outside, 1.5f).Add<SortingGroup>().Order = 15;
        using (var picture = Picture())
        {
            Assert.Equal(0, At(picture, -3, 1.3f).Alpha);
            Assert.Equal(255, At(picture, -3, 0.7f).Alpha);
            Assert.Equal(255, At(picture, 0, 1.3f).Alpha);
            Assert.Equal(255, At(picture, 3, 1.3f).Alpha);
            Assert.Equal((0, 255), (At(picture, 1.5f, 1.3f).Alpha, At(picture, 1.5f, 0.7f).Alpha));
        }

        hidden.LocalPosition = new(-3, -2);
        using var below = Picture();
        // The piece has left the area, so its upper half shows again with mode and order
        // unchanged.
        Assert.Equal(255, At(below, -3, -1.7f).Alpha);

        SceneObject Add(int order, MaskMode mode, float x)
        {
            var sprite = new SceneObject("piece") { LocalPosition = new(x, 1) }.Add<SpriteRenderer>();
            (sprite.Sprite, sprite.Order, sprite.Mask) = (Square, order, mode);
            return sprite.Object;
        }
    }
}

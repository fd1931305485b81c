/*
 * Checks that a FadeGroup's opacity is held between 0 and 1 before it multiplies that of a sprite
 * below it. White at 0.5 over black gives about 128; a group at 1.08 must leave that, not raise it
 * to 138.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class FadeGroupTests : DrawingTest
{
    [Theory]
    [InlineData(1.08f, 128)]
    [InlineData(0.5f, 64)]
    [InlineData(-0.08f, 0)]
    public void AnOpacityThatOvershootsStopsAtItsEnds(float alpha, int expected)
    {
        Camera.Background = SKColors.Black;
        var group = new SceneObject("group");
        group.Add<FadeGroup>().Alpha = alpha;
        var sprite = new SceneObject("sprite", group).Add<SpriteRenderer>();
        sprite.Sprite = Square;
        sprite.Alpha = 0.5f;
        Assert.InRange((int)At(Picture(), 0, 0).Red, expected - 2, expected + 2);
    }
}

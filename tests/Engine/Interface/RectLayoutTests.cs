/*
 * Checks where a rectangle ends up on a screen of 1080 by 1920 after each way of laying it along a
 * side, and whether points and other rectangles touch it. One rectangle is reused throughout, so
 * each call must also undo the one before.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class RectLayoutTests : InterfaceTest
{
    [Fact]
    public void ARectangleLiesAlongASideAndIsFoundOnTheScreen()
    {
        var rect = Make("bar", new Vector2(70, 90), new Vector2(10, 20)).Rect!;
        void LiesAt(float left, float top, float right, float bottom) => Assert.Equal(SKRectI.Round(new SKRect(left, top, right, bottom)), SKRectI.Round(rect.GetScreenRect()));

        rect.SetSizeFromLeft(0.25f);
        LiesAt(0, 0, 270, 1920);
        rect.SetSizeFromRight(0.25f);
        LiesAt(810, 0, 1080, 1920);
        rect.SetSizeFromBottom(0.25f);
        LiesAt(0, 1440, 1080, 1920);
        rect.SetFullSize();
        rect.SetOffset(10, 20, 30, 40);
        // The offsets are insets from left, top, right and bottom: 1080 - 30 = 1050 and 1920 - 40
        // = 1880.
        LiesAt(10, 20, 1050, 1880);
        rect.SetSizeFromTop(0.25f);
        LiesAt(0, 0, 1080, 480);

        Assert.True(rect.InScreenRect(new Vector2(500, 470)));
        Assert.False(rect.InScreenRect(new Vector2(500, 490)));
        // Places count upwards from the centre, screen rectangles downwards from the top. At 450
        // the square spans 460 to 560 and meets the bar ending at 480; at 400 it begins at 510.
        Assert.True(rect.InScreenRect(Make("near", new Vector2(0, 450), new Vector2(100)).Rect!));
        Assert.False(rect.InScreenRect(Make("far", new Vector2(0, 400), new Vector2(100)).Rect!));
        Assert.Equal(SKRect.Empty, new SceneObject("loose").AddRect().GetScreenRect());
    }
}

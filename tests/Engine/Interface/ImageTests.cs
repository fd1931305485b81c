/*
 * Checks which part of an image is drawn when it is only partly filled, and which part of it
 * answers to touch. The first is read from pixels of a picture, the second by asking Pointers
 * about a place.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class ImageTests : InterfaceTest
{
    [Theory]
    [InlineData(ImageMode.Horizontal, false, "#.#.")]
    [InlineData(ImageMode.Horizontal, true, ".#.#")]
    [InlineData(ImageMode.Vertical, false, "..##")]
    [InlineData(ImageMode.Vertical, true, "##..")]
    [InlineData(ImageMode.Radial, false, ".#.#")]
    [InlineData(ImageMode.Radial, true, "#.#.")]
    public void HalfAnImageShowsTheRightHalf(ImageMode mode, bool backwards, string shown)
    {
        var image = Make("image", Vector2.Zero, new Vector2(200, 200)).Add<Image>();
        (image.Mode, image.Backwards, image.Amount) = (mode, backwards, 0.5f);
        using var picture = new Robot(Stage).Picture();
        // The quarters are read as top left, top right, bottom left, bottom right. "#.#." thus
        // means that the left half is shown.
        Assert.Equal(shown, string.Concat(Quarter(-50, 50), Quarter(50, 50), Quarter(-50, -50), Quarter(50, -50)));

        char Quarter(float x, float y) => picture.GetPixel((int)Pixel(x, y).X, (int)Pixel(x, y).Y) == SKColors.White ? '#' : '.';
    }

    [Fact]
    public void AnExactImageIsTouchedOnlyWhereItIsOpaque()
    {
        var image = Make("image", Vector2.Zero, new Vector2(300, 300)).Add<Image>();
        (image.Sprite, image.CatchesPointer) = (Sprites.Find("badge-red"), true);
        // Four pixels in from the top left corner, inside the rectangle but where the round badge
        // is transparent.
        Assert.True(Pointers.IsCovered(Pixel(-146, 146)));
        image.Exact = true;
        Assert.False(Pointers.IsCovered(Pixel(-146, 146)));
        Assert.True(Pointers.IsCovered(Pixel(0, 0)));
    }
}

/*
 * Checks where Letterbox puts the picture in a window, how large it is drawn, and that points are
 * translated to match in both directions.
 */
using System.Numerics;
using Engine;

namespace Desktop.Tests;

public class LetterboxTests
{
    /// <summary>
    /// A window of 1000 by 960 gets a picture 540 wide, with (1000 - 540) / 2 = 230 left over on
    /// each side. At 3840 the half is 1312.5 and becomes 1312.
    /// </summary>
    [Theory]
    //          window      picture in it        drawn at
    [InlineData(540, 960, 0, 0, 540, 960, 540, 960)]
    [InlineData(450, 1000, 0, 0, 450, 1000, 450, 1000)]
    [InlineData(1000, 960, 230, 0, 540, 960, 540, 960)]
    [InlineData(450, 1200, 0, 100, 450, 1000, 450, 1000)]
    [InlineData(1440, 2560, 0, 0, 1440, 2560, 1215, 2160)]
    [InlineData(3840, 2160, 1312, 0, 1215, 2160, 1215, 2160)]
    [InlineData(1, 1, 0, 0, 1, 1, 1, 1)]
    public void FitsThePictureAndFindsThePointerInIt(
        int windowWidth, int windowHeight, int left, int top, int width, int height, int drawnWidth, int drawnHeight)
    {
        var box = Letterbox.Fit(windowWidth, windowHeight);

        Assert.Equal((left, top, width, height), (box.Area.Left, box.Area.Top, box.Area.Width, box.Area.Height));
        Assert.Equal((drawnWidth, drawnHeight), (box.Width, box.Height));
        Assert.Equal(Vector2.Zero, box.ToPicture(new Vector2(left, top)));
        // Shown at 1440 by 2560 but drawn at 1215 by 2160, the far corner is the point where a
        // wrong scale would show.
        Assert.Equal(new Vector2(drawnWidth, drawnHeight), box.ToPicture(new Vector2(left + width, top + height)));
        Assert.Equal(new Vector2(left + width, top + height), box.ToWindow(new Vector2(drawnWidth, drawnHeight)));
    }
}

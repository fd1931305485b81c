/*
 * Checks that AfterImage.Leave keeps the picture last drawn and lets it fade over the following
 * ones. One tile of nine units fills most of the picture, so its colour is what the middle pixel
 * shows. Next takes one step, draws and reads that pixel, and the tests follow the fade step by
 * step.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class AfterImageTests : DrawingTest
{
    private const float Time = 0.1f;

    private readonly SpriteRenderer tile;

    public AfterImageTests()
    {
        Camera.Background = SKColors.Black;
        tile = new SceneObject("tile") { LocalScale = new(9) }.Add<SpriteRenderer>();
        (tile.Sprite, tile.Colour) = (Square, SKColors.Red);
    }

    [Fact]
    public void TheLastPictureFadesOverWhatComes()
    {
        Assert.Equal(SKColors.Red, Next());
        AfterImage.Leave(Time);
        tile.Colour = SKColors.Lime;
        // What nobody has seen yet doesn't show.
        AfterImage.Leave(Time);
        tile.Colour = SKColors.Blue;

        var last = SKColors.Red;
        // At sixty steps a second 0.1 s are six steps: five mixtures, each with less red and more
        // blue, then pure blue.
        for (var step = 1; step < Time * 60; step++)
        {
            var now = Next();
            Assert.True(now.Red < last.Red && now.Blue > last.Blue && now.Green == 0, $"{now} after {last}");
            last = now;
        }
        Assert.Equal(SKColors.Blue, Next());
    }

    [Fact]
    public void SeveralFadeAtOnceWithoutAJump()
    {
        Next();
        AfterImage.Leave(Time);
        tile.Colour = SKColors.Lime;
        Next();
        // The second picture of the fade from red to lime, so both colours are still in it when
        // the next fade begins.
        var before = Next();
        AfterImage.Leave(Time);
        tile.Colour = SKColors.Blue;
        var after = Next();
        // An even fade moves a full channel by 255 / 6, about 42 a step. More than 60 would be a
        // visible jump.
        Assert.InRange(before.Red - after.Red, 1, 60);
        Assert.InRange(before.Green - after.Green, 1, 60);
        Assert.InRange(after.Blue, 1, 60);
    }

    [Fact]
    public void APictureOfAnotherSizeOrFromLongAgoIsNotKept()
    {
        Next();
        AfterImage.Leave(Time);
        tile.Colour = SKColors.Blue;
        // The kept picture has 200 pixels each way and this one 300, so blue must show unmixed at
        // once.
        using (var larger = new Robot(Stage, 300, 300).Picture()) Assert.Equal(SKColors.Blue, larger.GetPixel(150, 150));

        Next();
        // A second passes after the last picture, which is then too old to be left over the lime
        // one.
        Run(1);
        AfterImage.Leave(Time);
        tile.Colour = SKColors.Lime;
        Assert.Equal(SKColors.Lime, Next());
    }

    /// <summary>The middle of the picture after one more step.</summary>
    private SKColor Next()
    {
        Loop.Step();
        using var picture = Picture();
        return At(picture, 0, 0);
    }
}

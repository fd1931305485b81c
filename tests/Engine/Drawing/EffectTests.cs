/*
 * Checks the effects that change what an object and those below it have drawn: grey, flash and
 * sweep, alone, on a camera, and inside each other and a clip. Put places squares on the middle
 * line, and the tests read single pixels at places of the world. Where nothing is drawn the alpha
 * is 0, unless a test gives the camera a background.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class EffectTests : DrawingTest
{
    [Fact]
    public void GreyTakesTheColoursOfAllThatLiesBelowAndNothingElse()
    {
        var parent = Put(SKColors.Red, -2, null);
        Put(SKColors.Blue, 2, parent);
        Put(SKColors.Red, 4, null);
        parent.Add<GreyEffect>();
        using var picture = Picture();
        Assert.True(IsGrey(At(picture, -2, 0)));
        Assert.True(IsGrey(At(picture, 2, 0)));
        Assert.Equal(SKColors.Red, At(picture, 4, 0));
    }

    [Fact]
    public void ACameraWorksOnItsWholePictureAsMuchAsItIsTold()
    {
        Put(SKColors.Red, 0, null);
        Camera.Background = new SKColor(0, 0, 200);
        var grey = Camera.Object.Add<GreyEffect>();
        // The second place lies outside the square, so the background must turn grey too.
        using (var whole = Picture()) Assert.True(IsGrey(At(whole, 0, 0)) && IsGrey(At(whole, 4, 4)));
        grey.Strength = 0.5f;
        // Halfway between red and a grey g, red is (255 + g) / 2 and blue is g / 2. They differ by
        // about 127, whatever grey is chosen.
        using (var half = Picture()) Assert.InRange(At(half, 0, 0).Red - At(half, 0, 0).Blue, 100, 150);
        grey.Strength = 7;
        Assert.Equal(1, grey.Strength);
        // Strength stays between 0 and 1: 7 became 1, and -1 must draw as if there were no effect.
        grey.Strength = -1;
        using var none = Picture();
        Assert.Equal(SKColors.Red, At(none, 0, 0));
    }

    [Fact]
    public void AFlashKeepsTheShape()
    {
        var flash = Put(SKColors.Red, 0, null).Add<FlashEffect>();
        flash.Strength = 1;
        flash.Colour = SKColors.Yellow;
        using var picture = Picture();
        Assert.Equal(SKColors.Yellow, At(picture, 0, 0));
        // The square ends at 0.5, so at 0.7 a flash that filled more than the shape would show.
        Assert.Equal(0, At(picture, 0.7f, 0).Alpha);
    }

    [Fact]
    public void ASweepRunsAcrossAndLeavesNothingBehind()
    {
        var sweep = Put(SKColors.Black, 0, null).Add<SweepEffect>();
        (sweep.Every, sweep.Seconds) = (2, 1);
        var lit = new List<int>();
        // Twenty pictures 0.1 s apart cover one round of two seconds. The light takes the first
        // second to cross, so it may pass the middle only in pictures 2 to 8, that is 0.3 to 0.9
        // s.
        for (var i = 0; i < 20; i++)
        {
            Run(0.1f);
            using var picture = Picture();
            if (At(picture, 0, 0).Red > 60) lit.Add(i);
            Assert.Equal(0, At(picture, 0.7f, 0).Alpha);
        }
        Assert.NotEmpty(lit);
        Assert.All(lit, moment => Assert.InRange(moment, 2, 8));
    }

    [Fact]
    public void EffectsLieInsideEachOtherAndInsideClips()
    {
        var grey = new SceneObject("grey");
        grey.Add<GreyEffect>();
        var clip = new SceneObject("clip", grey);
        // The clip reaches from -0.5 to 0.5 and the square to 2, so at 1 only the clip can keep
        // the picture empty.
        clip.AddRect().SizeDelta = new Vector2(1, 10);
        clip.Add<ClipArea>();
        var square = Put(SKColors.Red, 0, clip);
        square.LocalScale = new Vector2(4);
        square.Add<FlashEffect>().Strength = 0.5f;
        using var picture = Picture();
        Assert.True(IsGrey(At(picture, 0, 0)));
        Assert.True(At(picture, 0, 0).Red > 150, "the flash must be there before the colours go");
        Assert.Equal(0, At(picture, 1, 0).Alpha);
    }

    private static SceneObject Put(SKColor colour, float x, SceneObject? parent)
    {
        var obj = new SceneObject("square", parent);
        // A place in the world, not relative to the parent: the child put at 2 under a parent at
        // -2 is looked for at 2.
        obj.Position = new Vector2(x, 0);
        var sprite = obj.Add<SpriteRenderer>();
        (sprite.Sprite, sprite.Colour) = (Square, colour);
        return obj;
    }

    /// <summary>
    /// Asks for full alpha as well, since an empty pixel has equal channels and would pass as grey.
    /// </summary>
    private static bool IsGrey(SKColor colour) => colour.Alpha == 255 && Math.Abs(colour.Red - colour.Blue) < 3 && Math.Abs(colour.Red - colour.Green) < 3;
}

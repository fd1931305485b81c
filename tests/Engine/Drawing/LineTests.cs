/*
 * Draws a tapering line and a moving trail, then reads single pixels back at world positions. Each
 * test builds one object and, where time matters, steps the loop before it takes the picture. An
 * alpha of 0 means that nothing was drawn at that place.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class LineTests : DrawingTest
{
    [Fact]
    public void ALineRunsFromOneWidthAndColourToTheOther()
    {
        var line = new SceneObject("line") { LocalPosition = new(0, 1) }.Add<LineRenderer>();
        line.Points.AddRange([new(-4, 0), new(4, 0)]);
        line.Widths = new Vector2(2, 0.5f);
        line.StartColour = SKColors.Red;
        line.EndColour = SKColors.Blue;
        using var picture = Picture();
        Assert.True(At(picture, -3.8f, 1) is { Red: > 230, Blue: < 20, Alpha: 255 });
        Assert.True(At(picture, 3.8f, 1) is { Red: < 20, Blue: > 230, Alpha: 255 });
        Assert.Equal(255, At(picture, -3.5f, 1.5f).Alpha);
        // The width falls from 2 to 0.5 over 8 units, so here it is about 0.6. Half of that
        // doesn't reach the 0.5 above the middle, while at -3.5 half of 1.9 does.
        Assert.Equal(0, At(picture, 3.5f, 1.5f).Alpha);
        Assert.True(At(picture, -4.5f, 1).Alpha > 200, "the end must be round");
        Assert.Equal(0, At(picture, -4.9f, 1.9f).Alpha);
    }

    [Fact]
    public void ATrailFollowsFadesAndCanBeEmptied()
    {
        var trail = new SceneObject("comet") { LocalPosition = new(-4, 0) }.Add<Trail>();
        trail.Seconds = 0.5f;
        trail.Widths = new Vector2(1, 1);
        // Twenty steps take a third of a second and end at x = 2. The trail lasts half a second,
        // so its oldest part is faded but not yet gone.
        Fly(new(0.3f, 0));
        using (var flying = Picture())
        {
            Assert.True(At(flying, 1.5f, 0).Alpha > 200);
            Assert.InRange(At(flying, -3, 0).Alpha, 20, 150);
        }

        Run(0.6f);
        using (var resting = Picture()) Assert.Equal(0, At(resting, 0, 0).Alpha);

        Fly(new(-0.3f, 0));
        trail.Clear();
        trail.Object.LocalPosition = new Vector2(0, 4);
        Run(0.1f);
        using var jumped = Picture();
        Assert.Equal(0, At(jumped, 0, 2).Alpha);

        void Fly(Vector2 step)
        {
            for (var i = 0; i < 20; i++)
            {
                trail.Object.LocalPosition += step;
                Run(1 / 60f);
            }
        }
    }
}

/*
 * Counts how often something under a red cover is asked to draw, since the pixels alone can't tell
 * whether it was skipped. The constructor makes the cover just as large as the picture and opaque.
 * Each test then changes the cover or puts a camera in its place, and CountDrawings tells by 0 or
 * 1 whether the counter was reached.
 */
using SkiaSharp;

namespace Engine.Tests;

/// <summary>What lies wholly under something opaque isn't drawn, and all else is.</summary>
public sealed class HiddenDrawingTests : DrawingTest
{
    private sealed class Counter : Renderer
    {
        public int Count { get; private set; }
        protected override void Draw(Painter painter) => Count++;
    }

    private readonly Counter below;
    private readonly Image cover;

    public HiddenDrawingTests()
    {
        below = new SceneObject("below").Add<Counter>();
        cover = new SceneObject("cover").Add<Image>();
        // Ten units are the whole picture with nothing to spare, so the smallest change below
        // opens a gap.
        cover.Object.AddRect().SetSize(new Vector2(10, 10));
        cover.Colour = SKColors.Red;
    }

    [Fact]
    public void AFullColourOrPictureHidesAll()
    {
        Assert.Equal(0, CountDrawings());
        cover.Sprite = Square;
        Assert.Equal(0, CountDrawings());
        Assert.Equal(SKColors.Red, At(Picture(), 0, 0));
    }

    [Theory]
    [InlineData("opacity")]
    [InlineData("size")]
    [InlineData("place")]
    [InlineData("group")]
    [InlineData("part")]
    public void WhatLeavesAnythingToBeSeenHidesNothing(string what)
    {
        switch (what)
        {
            case "opacity": cover.Alpha = 0.99f; break;
            // Leaves 0.05 units, one pixel, free at the top and at the bottom.
            case "size": cover.Object.Rect!.SetSize(new Vector2(10, 9.9f)); break;
            // Leaves two pixels free at the left.
            case "place": cover.Object.LocalPosition = new Vector2(0.1f, 0); break;
            case "group": cover.Object.Add<FadeGroup>().Alpha = 0.5f; break;
            case "part": (cover.Mode, cover.Amount) = (ImageMode.Vertical, 0.5f); break;
        }
        Assert.Equal(1, CountDrawings());
    }

    [Fact]
    public void ACameraThatFadesAwayShowsThoseBelow()
    {
        // The cover would hide the counter by itself, whatever the camera does.
        cover.Object.SetActive(false);
        // The camera views only its own object, which has nothing to draw, so it is the red
        // background that hides.
        var above = new SceneObject("above").Add<Camera>();
        (above.View, above.Background) = (above.Object, SKColors.Red);
        Camera.Stack.Add(above);
        Assert.Equal(0, CountDrawings());
        above.Alpha = 0.5f;
        Assert.Equal(1, CountDrawings());
    }

    private int CountDrawings()
    {
        var before = below.Count;
        Picture().Dispose();
        return below.Count - before;
    }
}

/*
 * Draws one crowded scene twice, through Robot and by the canvas alone, and compares the two.
 * AssertAlike lets a byte differ by up to 5, and one byte in 200 by more, so edges may vary but a
 * wrong colour, order or shape over a larger area fails.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class BrushTests : DrawingTest
{
    /// <summary>Turned, coloured, glowing, soft, half outside, cut, and all above each other.</summary>
    [Fact]
    public void ItDrawsWhatTheCanvasWould()
    {
        Camera.Background = SKColors.DarkSlateGray;
        Add(SKColors.Orange, new(-2, 1), scale: 4, turn: 20);
        // Its centre is half a unit from the right edge at 5, so part of it falls outside the
        // picture.
        Add(SKColors.White, new(4.5f, 4), scale: 3, turn: 100);
        Add(SKColors.SkyBlue.WithAlpha(120), new(-1, -1), scale: 3, turn: 0);
        Add(SKColors.Crimson.WithAlpha(200), new(1, 0), scale: 2.5f, turn: -45).Glows = true;
        var line = new SceneObject("line") { LocalPosition = new(0, -2), Turn = 10 }.Add<LineRenderer>();
        line.Points.AddRange([new(-4, 0), new(0, 2), new(4, 0)]);
        (line.Widths, line.Order) = (new(2.5f, 0.8f), 5);
        (line.StartColour, line.EndColour) = (SKColors.Gold, SKColors.Purple.WithAlpha(90));
        var cut = new SceneObject("mask") { LocalPosition = new(-2, 2) }.Add<SpriteMask>();
        // Covers -3 to -1 across and 1 to 3 up in the world. The lime tile may only show around
        // that, while the pink one lies wholly inside it.
        cut.Areas.Add(new SKRect(-1, -1, 1, 1));
        Add(SKColors.Lime, new(-2, 2), scale: 2.5f, turn: 30).Mask = MaskMode.Outside;
        Add(SKColors.Pink, new(-2, 2), scale: 0.5f, turn: 30);

        using var drawn = Picture();
        using var expected = CanvasPicture();
        AssertAlike(drawn, expected);
    }

    private static SpriteRenderer Add(SKColor colour, Vector2 at, float scale, float turn)
    {
        // The square is one unit wide, so the scale is also the size in units: 4 gives 80 pixels.
        var picture = new SceneObject("tile") { LocalPosition = at, LocalScale = new(scale), Turn = turn }.Add<SpriteRenderer>();
        (picture.Sprite, picture.Colour) = (Square, colour);
        return picture;
    }
}

/*
 * Draws the caret and the selection over a text for the input field that has focus. Follow
 * measures both ends of the selection and stores them; Draw paints from those stored places, so
 * Follow has to be called again after each change of text or selection.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The blinking line where typed letters go, and the selection.</summary>
internal sealed class Caret : Graphic
{
    public const float Width = 4;

    private static readonly SKPaint Ink = new();

    private float from;
    private float to;
    private float middle;
    private double movedAt;

    public InputField Field { get; set; } = null!;
    public Text Text { get; set; } = null!;

    public void Follow(int at, int anchor)
    {
        var place = Text.PlaceOf(at);
        (from, to, middle) = (Text.PlaceOf(anchor).X, place.X, place.Y);
        movedAt = Clock.RealNow;
    }

    protected internal override void Draw(Painter painter)
    {
        if (!Field.HasFocus) return;
        painter.SetSpace(Object.World);
        var half = Text.FontSize * 0.6f;
        if (from != to)
        {
            Ink.Color = new SKColor(0x3f, 0x97, 0xe6, 90);
            painter.Canvas.DrawRect(new SKRect(MathF.Min(from, to), -middle - half, MathF.Max(from, to), -middle + half), Ink);
        }
        // Lit for the first 0.55 of each second since the last Follow, so it shows at once after a
        // move.
        if ((Clock.RealNow - movedAt) % 1 > 0.55) return;
        Ink.Color = Text.Colour.WithAlpha(255);
        painter.Canvas.DrawRect(new SKRect(to, -middle - half, to + Width, -middle + half), Ink);
    }
}

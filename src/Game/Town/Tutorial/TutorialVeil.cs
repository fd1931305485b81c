using SkiaSharp;

namespace Game;

/// <summary>Keeps fingers from everything but what lies in one place.</summary>
public sealed class TutorialVeil : Graphic
{
    public TutorialVeil() => CatchesPointer = true;

    public SKRect Hole { get; set; }

    protected override bool Hits(Vector2 position) => !Hole.Contains(position.X, position.Y);

    protected override void Draw(Painter painter) { }
}

namespace Engine;

/// <summary>An unseen graphic that only catches the pointer.</summary>
public sealed class TouchArea : Graphic
{
    public TouchArea() => CatchesPointer = true;

    protected internal override void Draw(Painter painter) { }
}

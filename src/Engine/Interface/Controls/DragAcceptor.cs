namespace Engine;

/// <summary>Tells of a finger that is dragged from here, and at which pixel it is.</summary>
public sealed class DragAcceptor : Component, IPointerDrag
{
    public event Action<Vector2>? Begun;
    public event Action<Vector2>? Dragged;
    public event Action<Vector2>? Ended;

    public void DragBegin(Pointer pointer) => Begun?.Invoke(pointer.Position);

    public void Drag(Pointer pointer) => Dragged?.Invoke(pointer.Position);

    public void DragEnd(Pointer pointer) => Ended?.Invoke(pointer.Position);
}

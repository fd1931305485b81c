namespace Engine;

/// <summary>Gives whatever presses the picture the lowest free pointer number, so that the first finger is always 0.</summary>
internal sealed class Fingers
{
    private readonly ulong?[] ids = new ulong?[10];
    private readonly Vector2[] positions = new Vector2[10];

    public void Down(ulong id, Vector2 position, IShow show)
    {
        int pointer = Array.IndexOf(ids, id);
        if (pointer >= 0)
            return;
        pointer = Array.IndexOf(ids, null);
        if (pointer < 0)
            return;
        ids[pointer] = id;
        Tell(InputKind.PointerDown, pointer, position, show);
    }

    /// <param name="hovers">It points without a press as well, as a mouse does, with the number it would press with.</param>
    public void Move(ulong id, Vector2 position, IShow show, bool hovers = false)
    {
        int pointer = Array.IndexOf(ids, id);
        if (pointer < 0 && hovers && ids[0] is null)
            pointer = 0;
        if (pointer >= 0)
            Tell(InputKind.PointerMove, pointer, position, show);
    }

    public void Up(ulong id, Vector2 position, IShow show)
    {
        int pointer = Array.IndexOf(ids, id);
        if (pointer < 0)
            return;
        ids[pointer] = null;
        Tell(InputKind.PointerUp, pointer, position, show);
    }

    /// <summary>Lifts a finger where it was last, when the desktop will no longer tell.</summary>
    public void Lift(ulong id, IShow show)
    {
        int pointer = Array.IndexOf(ids, id);
        if (pointer >= 0)
            Up(id, positions[pointer], show);
    }

    public void LiftAll(IShow show)
    {
        foreach (var id in ids)
            if (id is { } pressing)
                Lift(pressing, show);
    }

    private void Tell(InputKind kind, int pointer, Vector2 position, IShow show)
    {
        positions[pointer] = position;
        show.Handle(new InputEvent(kind) { Pointer = pointer, Position = position });
    }
}

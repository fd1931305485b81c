namespace Game;

/// <summary>Something that is done to every bed over which the finger sweeps. A finger that means something else pulls the map or list around this.</summary>
public abstract class BedSweep : Component, IPointerDrag
{
    /// <summary>Half of a bed. A hasty finger goes further in a frame, and must miss none.</summary>
    private const float Stride = 0.5f;

    private bool isSweeping;
    private Vector2 last;

    private ScrollView? Around => Object.GetInParents<ScrollView>() is { Enabled: true } scroll ? scroll : null;

    public void DragPrepare(Pointer pointer) => Around?.DragPrepare(pointer);

    public void DragBegin(Pointer pointer)
    {
        // A card that is pulled isn't tapped, though both happen to itself.
        pointer.CancelClick();
        last = pointer.DragStart;
        isSweeping = Begin(pointer);
        if (!isSweeping) Around?.DragBegin(pointer);
    }

    public void Drag(Pointer pointer)
    {
        if (!isSweeping)
        {
            Around?.Drag(pointer);
            return;
        }
        var (from, to) = (last, pointer.World);
        last = to;
        Carry(to);
        var strides = (int)(Vector2.Distance(from, to) / Stride) + 1;
        for (var i = 1; i <= strides && isSweeping; i++)
        {
            var place = Vector2.Lerp(from, to, (float)i / strides);
            if (LandView.All.FirstOrDefault(land => land.Touch.Rect!.Contains(place)) is { } land) isSweeping = Reach(land);
        }
        if (!isSweeping) End();
    }

    public void DragEnd(Pointer pointer)
    {
        if (isSweeping) End();
        else Around?.DragEnd(pointer);
        isSweeping = false;
    }

    /// <summary>Whether this is what the finger means that begins to move.</summary>
    protected abstract bool Begin(Pointer pointer);

    /// <summary>The finger is over a bed. False when there is no use in going on.</summary>
    protected abstract bool Reach(LandView land);

    protected virtual void Carry(Vector2 place) { }

    protected virtual void End() { }
}

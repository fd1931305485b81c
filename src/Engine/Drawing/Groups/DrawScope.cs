namespace Engine;

/// <summary>A component that changes how everything at and below its object is drawn.</summary>
public abstract class DrawScope : Component
{
    internal abstract void Enter(ref DrawState state, DrawList list);
}

internal struct DrawState
{
    public int Layer;
    public int CanvasOrder;
    public float Alpha;
    public int Clip;
    public bool Touchable;

    /// <summary>The place of the sorting group that everything below keeps together in; 0 outside of groups.</summary>
    public ulong Group;
    public ulong GroupPlace;
}

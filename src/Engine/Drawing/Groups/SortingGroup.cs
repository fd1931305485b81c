namespace Engine;

/// <summary>Keeps all drawings below together: no foreign sprite gets between them.</summary>
public sealed class SortingGroup : DrawScope
{
    public int Order { get; set; }
    public SortingLayer Layer { get; set; }

    internal override void Enter(ref DrawState state, DrawList list)
    {
        // A group inside of a group is one more member of the outer one.
        if (state.Group != 0) return;
        if (Layer != SortingLayer.Default) state.Layer = (int)Layer;
        state.Group = DrawList.Key(state.Layer, Order);
        state.GroupPlace = list.NextPlace();
    }
}

/// <summary>Coarse layers above the orders.</summary>
public enum SortingLayer { Default, Guide }

namespace Engine;

/// <summary>A drawing of the interface, inside of its object's rectangle.</summary>
public abstract class Graphic : Renderer
{
    /// <summary>False lets the pointer through to what lies below.</summary>
    public bool CatchesPointer { get; set; }

    protected internal override bool FollowsCanvas => true;

    /// <summary>True when a place of the world belongs to this graphic.</summary>
    protected internal virtual bool Hits(Vector2 position) => Object.Rect?.Contains(position) ?? false;
}

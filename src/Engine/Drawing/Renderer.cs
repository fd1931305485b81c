using SkiaSharp;

namespace Engine;

/// <summary>A component that draws. All share one order, sprites and interface alike.</summary>
public abstract class Renderer : Component
{
    /// <summary>Higher orders are drawn above lower ones; equal orders follow the tree of objects.</summary>
    public int Order { get; set; }

    /// <summary>How sprite masks cut this renderer.</summary>
    public MaskMode Mask { get; set; }

    /// <summary>True for interface graphics, whose order is that of the canvas above them.</summary>
    protected internal virtual bool FollowsCanvas => false;

    /// <summary>How far the drawing reaches from the object's place, in its own units; null is never skipped.</summary>
    protected internal virtual float? Reach => null;

    /// <summary>The area of the world that is drawn on, as closely as it is known; null is anywhere.</summary>
    internal virtual SKRect? Covers => Reach is { } reach ? Bounds.Around(Object.World, Vector2.Zero, new Vector2(reach * 2)).ToRect() : null;

    /// <summary>True when nothing below it can be seen anywhere in the view, as long as neither a group nor a clip makes less of it.</summary>
    internal virtual bool Hides(SKRect view) => false;

    protected internal abstract void Draw(Painter painter);
}

public enum MaskMode { None, Outside }

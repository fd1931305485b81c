namespace Engine;

public enum ColliderShape { Box, Circle }

/// <summary>Lets queries and trigger areas find an object. The group it belongs to is the layer of the object.</summary>
public sealed class Collider : Component
{
    public ColliderShape Shape { get; set; }

    /// <summary>Width and height in units of the object; a circle takes its width for both.</summary>
    public Vector2 Area { get; set; } = Vector2.One;

    public Vector2 Offset { get; set; }

    /// <summary>Read anew each time, so that a moved object counts at once.</summary>
    internal Bounds Bounds => Bounds.Around(Object.World, Offset, Shape == ColliderShape.Box ? Area : new Vector2(Area.X));

    protected internal override void Shown() => Colliders.Active.Add(this);

    protected internal override void Hidden() => Colliders.Active.Remove(this);

    /// <summary>For a circle: whether it reaches a rectangle whose bounds overlap its own.</summary>
    internal bool Reaches(in Bounds own, in Bounds other)
    {
        if (Shape == ColliderShape.Box) return true;
        var nearest = Vector2.Clamp(own.Centre, other.Centre - other.Half, other.Centre + other.Half);
        return Vector2.DistanceSquared(nearest, own.Centre) < own.Half.X * own.Half.X;
    }
}

namespace Engine;

/// <summary>
/// Answers which colliders are at a place. A board has a few hundred at most, so every question looks at all of them: nothing
/// to keep up to date, and whatever moved or was switched off counts at once.
/// </summary>
public static class Colliders
{
    internal static readonly List<Collider> Active = [];

    static Colliders() => Statics.OnReset(Active.Clear);

    /// <summary>The collider at a place; where several meet, the one whose middle is nearest.</summary>
    public static Collider? At(Vector2 position, string? layer = null)
    {
        Collider? found = null;
        var least = float.MaxValue;
        foreach (var collider in Active)
        {
            if (layer is not null && collider.Object.Layer != layer) continue;
            var bounds = collider.Bounds;
            var apart = Vector2.Abs(position - bounds.Centre);
            var distance = apart.LengthSquared();
            if (distance >= least || apart.X > bounds.Half.X || apart.Y > bounds.Half.Y) continue;
            if (collider.Shape == ColliderShape.Circle && distance > bounds.Half.X * bounds.Half.X) continue;
            (found, least) = (collider, distance);
        }
        return found;
    }

    /// <summary>Fills a list with all colliders that overlap an upright box, oldest first.</summary>
    public static void InBox(Vector2 centre, Vector2 size, List<Collider> into, string? layer = null)
    {
        into.Clear();
        var box = new Bounds(centre, size / 2);
        foreach (var collider in Active)
        {
            if (layer is not null && collider.Object.Layer != layer) continue;
            var bounds = collider.Bounds;
            if (bounds.Overlaps(box) && collider.Reaches(bounds, box)) into.Add(collider);
        }
    }
}

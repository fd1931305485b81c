/*
 * Lays out the way when the first step calls ReadStart, with the length covered up to each point,
 * and then places the object by distance rather than by point, so that one ease runs evenly over
 * segments of unequal length.
 */
namespace Engine;

/// <summary>Moves an object along a way that is laid out from where the object stands at the start, at one ease over the whole.</summary>
internal sealed class PathTween(SceneObject target, bool isLocal, Func<Vector2, Vector2[]> layOut, float seconds) : Tween(target, seconds)
{
    private Vector2[] points = [];
    private float[] distances = [];
    private int segment;

    private protected override void ReadStart()
    {
        points = layOut(isLocal ? target.LocalPosition : target.Position);
        distances = new float[points.Length];
        for (var i = 1; i < points.Length; i++) distances[i] = distances[i - 1] + Vector2.Distance(points[i - 1], points[i]);
    }

    private protected override void Show(float progress)
    {
        var at = At(progress * distances[^1]);
        if (isLocal) target.LocalPosition = at;
        else target.Position = at;
    }

    private Vector2 At(float distance)
    {
        // Eases that swing beyond 0 or 1 stop at the ends of the way.
        if (distance <= 0) return points[0];
        if (distance >= distances[^1]) return points[^1];
        while (distance < distances[segment]) segment--;
        while (distance >= distances[segment + 1]) segment++;
        // With distances 0, 3, 7 a distance of 5 gives segment 1 and part 0.5.
        var part = (distance - distances[segment]) / (distances[segment + 1] - distances[segment]);
        return Vector2.Lerp(points[segment], points[segment + 1], part);
    }
}

namespace Game;

/// <summary>Points along curved flights, for tweens that follow a path.</summary>
public static class Bezier
{
    /// <summary>A curve that bends towards one point, without its start.</summary>
    public static Vector2[] GetBeizerList(int segmentNum, Vector2 startPoint, Vector2 controlPoint, Vector2 endPoint)
    {
        var points = new Vector2[segmentNum];
        for (var i = 1; i <= segmentNum; i++) points[i - 1] = CalculateCubicBezierPoint(i / (float)segmentNum, startPoint, controlPoint, endPoint);
        return points;
    }

    /// <summary>One place on a curve from <paramref name="p0"/> to <paramref name="p2"/> that bends towards <paramref name="p1"/>.</summary>
    public static Vector2 CalculateCubicBezierPoint(float t, Vector2 p0, Vector2 p1, Vector2 p2) =>
        (1 - t) * (1 - t) * p0 + 2 * t * (1 - t) * p1 + t * t * p2;

    /// <summary>A curve that bends towards two points, one after the other. Both of its ends are in the list.</summary>
    public static Vector2[] CreatThreeBezierCurve(int nultiple, Vector2 startPoint, Vector2 endPoint, Vector2 middlePoint1, Vector2 middlePoint2)
    {
        var points = new Vector2[nultiple + 1];
        for (var i = 0; i < nultiple; i++)
        {
            var t = i / (float)nultiple;
            var between = Vector2.Lerp(middlePoint1, middlePoint2, t);
            points[i] = Vector2.Lerp(
                Vector2.Lerp(Vector2.Lerp(startPoint, middlePoint1, t), between, t),
                Vector2.Lerp(between, Vector2.Lerp(middlePoint2, endPoint, t), t), t);
        }
        points[nultiple] = endPoint;
        return points;
    }
}

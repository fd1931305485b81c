namespace Engine;

/// <summary>Directions, and lists of points for curved ways.</summary>
public static class Ways
{
    /// <summary>Segments that a curve gets between two of its points.</summary>
    private const int Fineness = 20;

    /// <summary>A direction, of length 1.</summary>
    /// <param name="degrees">0 leads to the right, 90 up.</param>
    public static Vector2 Towards(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(cos, sin);
    }

    /// <summary>A quadratic Bézier curve, the arc of a throw, as the ends of its segments: the start is left out.</summary>
    public static Vector2[] Bezier(Vector2 start, Vector2 control, Vector2 end, int segments)
    {
        var points = new Vector2[segments];
        for (var i = 0; i < segments; i++)
        {
            var t = (float)(i + 1) / segments;
            var u = 1 - t;
            points[i] = u * u * start + 2 * u * t * control + t * t * end;
        }
        return points;
    }

    /// <summary>A cubic Bézier curve as one point more than segments, both ends included.</summary>
    public static Vector2[] Bezier(Vector2 start, Vector2 control1, Vector2 control2, Vector2 end, int segments)
    {
        var points = new Vector2[segments + 1];
        for (var i = 0; i < segments; i++)
        {
            var t = (float)i / segments;
            var u = 1 - t;
            points[i] = u * u * u * start + 3 * u * u * t * control1 + 3 * u * t * t * control2 + t * t * t * end;
        }
        points[segments] = end;
        return points;
    }

    /// <summary>A smooth curve through all points.</summary>
    public static Vector2[] Smooth(ReadOnlySpan<Vector2> through)
    {
        if (through.Length < 3) return through.ToArray();
        var points = new Vector2[(through.Length - 1) * Fineness + 1];
        for (var i = 0; i < points.Length - 1; i++)
        {
            var at = i / Fineness;
            var (b, c) = (through[at], through[at + 1]);
            // Beyond both ends the curve goes on as if mirrored.
            var a = at > 0 ? through[at - 1] : 2 * b - c;
            var d = at + 2 < through.Length ? through[at + 2] : 2 * c - b;
            var t = i % Fineness / (float)Fineness;
            points[i] = (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t)) / 2;
        }
        points[^1] = through[^1];
        return points;
    }

    public static float Length(ReadOnlySpan<Vector2> points)
    {
        var length = 0f;
        for (var i = 1; i < points.Length; i++) length += Vector2.Distance(points[i - 1], points[i]);
        return length;
    }
}

namespace Engine;

/// <summary>Starts tweens along a way. Each begins where the object stands and then visits the points, with one ease over the whole.</summary>
public static class PathMoves
{
    /// <summary>Through places of the world in straight lines, or smoothly.</summary>
    public static Tween MoveAlong(this SceneObject obj, Vector2[] points, float seconds, bool smooth = false) =>
        new PathTween(obj, false, start => LayOut(start, points, smooth), seconds);

    public static Tween MoveLocalAlong(this SceneObject obj, Vector2[] points, float seconds, bool smooth = false) =>
        new PathTween(obj, true, start => LayOut(start, points, smooth), seconds);

    /// <summary>As long as the way takes at a speed, measured from where the object stands now.</summary>
    public static Tween MoveAlongAtSpeed(this SceneObject obj, Vector2[] points, float unitsPerSecond, bool smooth = false) =>
        obj.MoveAlong(points, Ways.Length(LayOut(obj.Position, points, smooth)) / unitsPerSecond, smooth);

    /// <summary>Along one cubic Bézier curve through the world.</summary>
    public static Tween MoveCurvedTo(this SceneObject obj, Vector2 end, Vector2 control1, Vector2 control2, float seconds) =>
        new PathTween(obj, false, start => Ways.Bezier(start, control1, control2, end, 40), seconds);

    /// <summary>Throws the object about its place, less and less, and back to it.</summary>
    /// <param name="strength">How far at most, in the object's local units.</param>
    /// <param name="swings">How often it changes direction.</param>
    public static Tween Shake(this SceneObject obj, float strength, float seconds, int swings = 10) =>
        new PathTween(obj, true, start => Shaken(start, strength, swings), seconds);

    private static Vector2[] LayOut(Vector2 start, Vector2[] points, bool smooth)
    {
        Vector2[] way = [start, .. points];
        return smooth ? Ways.Smooth(way) : way;
    }

    private static Vector2[] Shaken(Vector2 start, float strength, int swings)
    {
        var points = new Vector2[swings + 1];
        var angle = Dice.Range(0, MathF.Tau);
        for (var i = 1; i < swings; i++)
        {
            points[i] = start + strength * (1 - (float)i / swings) * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            // Roughly to the other side, so that every swing shows.
            angle += MathF.PI + Dice.Range(-MathF.PI / 2, MathF.PI / 2);
        }
        points[0] = points[swings] = start;
        return points;
    }
}

using SkiaSharp;

namespace Engine;

/// <summary>An upright rectangle of the world.</summary>
internal readonly record struct Bounds(Vector2 Centre, Vector2 Half)
{
    /// <summary>Neighbours that merely touch don't overlap, whatever rounding says.</summary>
    private const float Tolerance = 1e-4f;

    /// <summary>The rectangle around an area of an object, turned or not.</summary>
    public static Bounds Around(in Matrix3x2 world, Vector2 offset, Vector2 area)
    {
        var half = new Vector2(
            MathF.Abs(world.M11) * area.X + MathF.Abs(world.M21) * area.Y,
            MathF.Abs(world.M12) * area.X + MathF.Abs(world.M22) * area.Y) / 2;
        return new Bounds(Vector2.Transform(offset, world), half);
    }

    public SKRect ToRect() => new(Centre.X - Half.X, Centre.Y - Half.Y, Centre.X + Half.X, Centre.Y + Half.Y);

    public bool Overlaps(in Bounds other)
    {
        var apart = Vector2.Abs(Centre - other.Centre);
        var reach = Half + other.Half - new Vector2(Tolerance);
        return apart.X < reach.X && apart.Y < reach.Y;
    }

    /// <summary>The part of a move, 0 to 1, after which this rectangle meets another; null when it misses it.</summary>
    public float? Meets(in Bounds other, Vector2 move)
    {
        var reach = Half + other.Half - new Vector2(Tolerance);
        var way = other.Centre - Centre;
        var (enter, leave) = (0f, 1f);
        return Narrow(way.X, reach.X, move.X) && Narrow(way.Y, reach.Y, move.Y) ? enter : null;

        bool Narrow(float distance, float near, float speed)
        {
            if (near <= 0) return false;
            if (speed == 0) return MathF.Abs(distance) < near;
            var first = (distance - near) / speed;
            var last = (distance + near) / speed;
            enter = MathF.Max(enter, MathF.Min(first, last));
            leave = MathF.Min(leave, MathF.Max(first, last));
            return enter < leave;
        }
    }
}

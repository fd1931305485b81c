using SkiaSharp;

namespace Engine;

/// <summary>A line through points, from one width and colour to another.</summary>
public sealed class LineRenderer : Renderer, IReadsContent
{
    /// <summary>Pieces between two points of a smooth line.</summary>
    private const int SmoothSteps = 8;

    private readonly Ribbon ribbon = new();

    public List<Vector2> Points { get; } = [];

    /// <summary>The points are places of the world, whatever the object does.</summary>
    public bool InWorld { get; set; }

    /// <summary>In units: at the start, at the end.</summary>
    public Vector2 Widths { get; set; } = new(0.1f);

    public SKColor StartColour { get; set; } = SKColors.White;
    public SKColor EndColour { get; set; } = SKColors.White;

    /// <summary>Stretched along the line, its left edge at the start. Without one the line is plain and round at its ends.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Draws out only the middle of the sprite, and keeps its halves as ends.</summary>
    public bool Caps { get; set; }

    /// <summary>Runs in curves through the points.</summary>
    public bool Smooth { get; set; }

    /// <summary>Adds light instead of covering.</summary>
    public bool Glows { get; set; }

    /// <summary>Reads &lt;point at="1 2"/&gt;.</summary>
    public bool Read(TemplateNode node)
    {
        if (node.Kind != "point") return false;
        Points.Add(Values.Pair(node["at"] ?? throw node.Mistake("<point> needs a place")));
        return true;
    }

    protected internal override void Draw(Painter painter)
    {
        if (Points.Count < 2) return;
        ribbon.Clear();
        var steps = Smooth && Points.Count > 2 ? SmoothSteps : 1;
        var last = (Points.Count - 1) * steps;
        for (var i = 0; i <= last; i++)
        {
            var along = i / (float)last;
            ribbon.Add(PointAt(i / steps, i % steps / (float)steps), float.Lerp(Widths.X, Widths.Y, along), Mix(StartColour, EndColour, along));
        }
        ribbon.Draw(painter, InWorld ? Matrix3x2.Identity : Object.World, Sprite, Caps, Glows);
    }

    internal static SKColor Mix(SKColor from, SKColor to, float part)
    {
        return new SKColor(Part(from.Red, to.Red), Part(from.Green, to.Green), Part(from.Blue, to.Blue), Part(from.Alpha, to.Alpha));

        byte Part(byte a, byte b) => (byte)(a + (b - a) * part);
    }

    private Vector2 PointAt(int index, float part)
    {
        var from = Points[index];
        if (part == 0) return from;
        var to = Points[index + 1];
        var before = Points[Math.Max(index - 1, 0)];
        var after = Points[Math.Min(index + 2, Points.Count - 1)];
        return 0.5f * (2 * from + (to - before) * part + (2 * before - 5 * from + 4 * to - after) * (part * part) +
                       (3 * from - before - 3 * to + after) * (part * part * part));
    }
}

using SkiaSharp;

namespace Gallery;

/// <summary>What was seen of a drawing last.</summary>
internal sealed class Trace(Seen seen)
{
    private SceneObject? parent;
    private SceneObject[] path = [];

    public long Step { get; set; }

    /// <summary>Its place in the order of drawing.</summary>
    public int Order { get; set; }

    public SKRect Area { get; set; } = seen.Area;
    public float Opacity { get; set; }

    /// <summary>How far it moved in its last step, in pixels, and by which part it grew.</summary>
    public float Way { get; set; }
    public float Growth { get; set; }

    /// <summary>The last step in which it moved on as in the one before, more or less.</summary>
    public long WentOn { get; set; }

    /// <summary>The object and all above it, from the top. What is gone has no parents any more, so they are kept.</summary>
    public SceneObject[] Path => path;

    public void Follow(SceneObject obj)
    {
        if (path.Length > 0 && obj.Parent == parent) return;
        parent = obj.Parent;
        List<SceneObject> above = [];
        for (var at = obj; at is not null; at = at.Parent) above.Add(at);
        above.Reverse();
        path = [.. above];
    }
}

namespace Game;

/// <summary>The land that the town stands on: a large panel, of which the screen shows a part.</summary>
public sealed class TownMap : Component
{
    /// <summary>Parent of all waypoints.</summary>
    public SceneObject PathNodes = null!;

    private readonly Dictionary<(int X, int Y), PathNode> nodes = [];

    /// <summary>The order in which something at this place of the world is drawn.</summary>
    public int OrderAt(Vector2 position) => MapDepth.OrderOf(Object.ToLocal(position).Y, Object.Rect!.Size.Y);

    public PathNode? NodeAt(int x, int y) => nodes.GetValueOrDefault((x, y));

    protected override void Created()
    {
        foreach (var child in PathNodes.Children)
            if (child.Get<PathNode>() is { } node) nodes.Add(node.Key, node);
    }
}

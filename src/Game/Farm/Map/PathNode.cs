namespace Game;

/// <summary>A waypoint of the town's lanes. Its name "3-5" is its place in a grid, and neighbours in the grid are joined.</summary>
public sealed class PathNode : Component
{
    /// <summary>Whether the way to the neighbour in this direction is open; it must be so from both ends.</summary>
    public bool Up { get; set; } = true;
    public bool Down { get; set; } = true;
    public bool Left { get; set; } = true;
    public bool Right { get; set; } = true;

    /// <summary>The step of the town's restoration that opens the way here; 0 when it is always open.</summary>
    public int EnableIndex { get; set; }

    /// <summary>Walkers may stop here.</summary>
    public bool IsStay { get; set; }

    /// <summary>Knows the town's restoration.</summary>
    public static Func<int, bool> IsStepFinished { get; set; } = static _ => true;

    public (int X, int Y) Key
    {
        get
        {
            var dash = Object.Name.IndexOf('-');
            return (int.Parse(Object.Name.AsSpan(0, dash)), int.Parse(Object.Name.AsSpan(dash + 1)));
        }
    }

    public bool CheckIsEnable() => EnableIndex == 0 || IsStepFinished(EnableIndex);

    /// <summary>Adds the waypoints that one can walk to from here.</summary>
    public void CollectNeighbours(GameMapManager map, List<PathNode> into)
    {
        var (x, y) = Key;
        if (Up && map.NodeAt(x, y + 1) is { Down: true } above) into.Add(above);
        if (Down && map.NodeAt(x, y - 1) is { Up: true } below) into.Add(below);
        if (Left && map.NodeAt(x - 1, y) is { Right: true } left) into.Add(left);
        if (Right && map.NodeAt(x + 1, y) is { Left: true } right) into.Add(right);
    }
}

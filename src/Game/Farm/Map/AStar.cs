namespace Game;

/// <summary>Finds the shortest way along the lanes, counted in waypoints. Searching leaves no garbage.</summary>
public sealed class AStar
{
    private sealed class Node(PathNode place)
    {
        public readonly PathNode Place = place;
        public readonly (int X, int Y) Key = place.Key;
        public readonly List<Node> Neighbours = [], SkewNeighbours = [];
        public Node? Parent;
        public bool IsSeen;

        /// <summary>Steps to here, and those with the straight ones that are left at least.</summary>
        public float G, F;
    }

    private static readonly float SkewStep = MathF.Sqrt(2);

    private readonly Dictionary<PathNode, Node> nodes = [];
    private readonly List<Node> openList = [];

    public AStar(GameMapManager map, IReadOnlyCollection<PathNode> places)
    {
        foreach (var place in places) nodes.Add(place, new Node(place));
        var neighbours = new List<PathNode>();
        foreach (var node in nodes.Values)
        {
            neighbours.Clear();
            node.Place.CollectNeighbours(map, neighbours);
            foreach (var neighbour in neighbours) node.Neighbours.Add(nodes[neighbour]);
            neighbours.Clear();
            node.Place.CollectSkewNeighbours(map, neighbours);
            foreach (var neighbour in neighbours) node.SkewNeighbours.Add(nodes[neighbour]);
        }
        openList.Capacity = nodes.Count;
    }

    /// <param name="path">Becomes the way from start to end, both included; empty when there is none or nowhere to go.</param>
    /// <param name="isSkew">The way may cut corners of the grid, where there are no lanes.</param>
    public bool FindPaths(PathNode start, PathNode end, List<PathNode> path, bool isSkew = false)
    {
        path.Clear();
        if (start == end || !nodes.TryGetValue(start, out var goal) || !nodes.TryGetValue(end, out var first)) return false;
        foreach (var node in nodes.Values) node.IsSeen = false;
        openList.Clear();

        // Backwards, so that the parents lead the right way round.
        Open(first, null, 0, goal);
        while (openList.Count > 0 && !goal.IsSeen)
        {
            var nearest = TakeNearest();
            Reach(nearest.Neighbours, nearest, nearest.G + 1, goal);
            if (isSkew) Reach(nearest.SkewNeighbours, nearest, nearest.G + SkewStep, goal);
        }
        for (var node = goal.IsSeen ? goal : null; node is not null; node = node.Parent) path.Add(node.Place);
        return path.Count > 0;
    }

    private void Reach(List<Node> neighbours, Node parent, float steps, Node goal)
    {
        foreach (var neighbour in neighbours)
            if (!neighbour.IsSeen || neighbour.G > steps && openList.Contains(neighbour)) Open(neighbour, parent, steps, goal);
    }

    private void Open(Node node, Node? parent, float steps, Node goal)
    {
        if (!node.IsSeen) openList.Add(node);
        (node.IsSeen, node.Parent, node.G) = (true, parent, steps);
        node.F = node.G + Math.Abs(goal.Key.X - node.Key.X) + Math.Abs(goal.Key.Y - node.Key.Y);
    }

    // Of equally near ones the oldest.
    private Node TakeNearest()
    {
        var nearest = openList[0];
        foreach (var node in openList)
            if (node.F < nearest.F) nearest = node;
        openList.Remove(nearest);
        return nearest;
    }
}

namespace Game;

/// <summary>Finds the shortest way along the lanes, counted in waypoints. Searching leaves no garbage.</summary>
public sealed class AStar
{
    private sealed class Node(PathNode place)
    {
        public readonly PathNode Place = place;
        public readonly (int X, int Y) Key = place.Key;
        public readonly List<Node> Neighbours = [];
        public Node? Parent;
        public bool IsSeen;

        /// <summary>Steps to here, and those and at least as many as are left.</summary>
        public int G, F;
    }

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
        }
        openList.Capacity = nodes.Count;
    }

    /// <param name="path">Becomes the way from start to end, both included; empty when there is none or nowhere to go.</param>
    public bool FindPaths(PathNode start, PathNode end, List<PathNode> path)
    {
        path.Clear();
        if (start == end) return false;
        foreach (var node in nodes.Values) node.IsSeen = false;
        openList.Clear();

        // Backwards, so that the parents lead the right way round.
        var goal = nodes[start];
        Open(nodes[end], null, goal);
        while (openList.Count > 0 && !goal.IsSeen)
        {
            var nearest = TakeNearest();
            foreach (var neighbour in nearest.Neighbours)
                if (!neighbour.IsSeen || openList.Contains(neighbour) && neighbour.G > nearest.G + 1) Open(neighbour, nearest, goal);
        }
        for (var node = goal.IsSeen ? goal : null; node is not null; node = node.Parent) path.Add(node.Place);
        return path.Count > 0;
    }

    private void Open(Node node, Node? parent, Node goal)
    {
        if (!node.IsSeen) openList.Add(node);
        (node.IsSeen, node.Parent, node.G) = (true, parent, parent is null ? 0 : parent.G + 1);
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

using SkiaSharp;

namespace Game;

/// <summary>Shows developers the waypoints of the town: yellow where people come in, green where they can go, blue where they may stay, and red where no way leads yet.</summary>
public static class PathNodeMarks
{
    private const string Mark = "Map/Fx/PathNode";

    private static readonly SKColor Start = new(255, 235, 4), Open = new(0, 255, 0), Stay = new(0, 90, 255), Closed = new(255, 0, 0);

    /// <summary>Shows them, or hides them again.</summary>
    public static void Toggle(GameMapManager map)
    {
        var gate = map.NodeAt(0, 0)!;
        var way = new List<PathNode>();
        foreach (var place in map.PathNodes.Children)
        {
            if (place.Find("PathNode") is { } shown)
            {
                shown.Destroy();
                continue;
            }
            var node = place.Get<PathNode>()!;
            var mark = Templates.Create(Mark, place)!;
            var isOpen = map.Lanes.Contains(node) && (node == gate || map.FindPaths(gate, node, way));
            mark.Find("mark")!.Get<SpriteRenderer>()!.Colour = node == gate ? Start : !isOpen ? Closed : node.IsStay ? Stay : Open;
            foreach (var (name, isFree) in ((string, bool)[])[("up", node.Up), ("down", node.Down), ("left", node.Left), ("right", node.Right)]) mark.Find(name)!.SetActive(isFree);
        }
    }
}

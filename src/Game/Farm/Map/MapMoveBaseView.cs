namespace Game;

/// <summary>Goes along the lanes of the town, on the right-hand side: people, animals, and the truck.</summary>
public abstract class MapMoveBaseView : Component
{
    /// <summary>Nearer than this a waypoint on the way counts as passed, which rounds the corners.</summary>
    private const float Passed = 0.3f;

    /// <summary>Running is so many times as fast as walking.</summary>
    private const float RunScale = 1.5f;

    private readonly List<PathNode> pathList = [];
    private int next;
    private bool isThere;
    private Vector2 target, lane;

    /// <summary>Units a second, when it walks as usual.</summary>
    public float InitSpeed { get; set => field = Speed = value; } = 1;

    /// <summary>That of this way: no two are quite the same.</summary>
    public float Speed { get; private set; } = 1;

    /// <summary>How far beside the middle of the lane it keeps.</summary>
    public float Aside { get; set; } = 0.16f;

    /// <summary>Where it stands, or the waypoint that it comes to next.</summary>
    public PathNode CurrNode { get; private set; } = null!;

    /// <summary>Its own place within the waypoint where it stays, or is going to.</summary>
    public Vector2 Spot { get; private set; }

    /// <summary>How far to the right of the middle of the lane it is.</summary>
    protected float Astray => Vector2.Dot(Object.LocalPosition - CurrNode.Object.LocalPosition, RightOf(lane));

    /// <summary>Where it goes, of length 1.</summary>
    protected Vector2 Heading { get; private set; }

    /// <summary>The part of its speed that the others on the way allow.</summary>
    protected float Pace { get; set; } = 1;

    protected GameMapManager Map { get; private set; } = null!;

    public void PlaceAt(PathNode node)
    {
        (CurrNode, isThere) = (node, true);
        pathList.EnsureCapacity(Map.Lanes.Length);
        Object.LocalPosition = Spot = FindSpot(node);
    }

    /// <summary>Chooses the way to a waypoint. False when it is there or no lane leads there.</summary>
    public bool SetViewMoveTo(PathNode end, bool isRun = false)
    {
        if (!Map.FindPaths(CurrNode, end, pathList))
        {
            if (isThere) return false;
            pathList.Add(CurrNode);
        }
        Speed = InitSpeed * (isRun ? RunScale : 1) + Dice.Range(-8, 8) / 100f;
        Spot = FindSpot(pathList[^1]);
        next = isThere ? 1 : 0;
        Aim();
        return true;
    }

    protected override void Created() => Map = Object.GetInParents<GameMapManager>()!;

    /// <summary>Goes as far as it gets in a frame. True when it has arrived.</summary>
    protected bool Walk()
    {
        var isLast = next == pathList.Count - 1;
        // Whoever steps aside for somebody at the waypoint passes it all the same.
        if (!StepTo(target) && (isLast || Vector2.Dot(target - Object.LocalPosition, lane) > Passed)) return false;
        isThere = true;
        if (isLast) return true;
        next++;
        Aim();
        return false;
    }

    /// <summary>Goes straight to a place. True when it is there.</summary>
    protected bool StepTo(Vector2 place)
    {
        var way = place - Object.LocalPosition;
        var (left, step) = (way.Length(), Speed * Pace * Clock.Delta);
        if (left <= step)
        {
            Object.LocalPosition = place;
            return true;
        }
        var direction = Steer(way / left, left);
        Heading = direction;
        if (MathF.Abs(direction.X) > 0.35f) Face(direction.X);
        Object.LocalPosition += direction * step;
        return false;
    }

    /// <summary>Leads around what is in the way.</summary>
    /// <param name="direction">Of length 1, as is the answer.</param>
    protected virtual Vector2 Steer(Vector2 direction, float distance) => direction;

    protected virtual Vector2 FindSpot(PathNode node) => node.GetNodeVec();

    protected virtual void Face(float direction) { }

    protected static Vector2 RightOf(Vector2 direction) => new(direction.Y, -direction.X);

    private void Aim()
    {
        var place = pathList[next].Object.LocalPosition;
        var from = next > 0 ? pathList[next - 1].Object.LocalPosition : Object.LocalPosition;
        var to = next + 1 < pathList.Count ? pathList[next + 1].Object.LocalPosition : place;
        (CurrNode, isThere) = (pathList[next], false);
        var isLast = next == pathList.Count - 1;
        // Whoever stays at a mere point leaves the middle of the lane to the others.
        var aside = isLast ? Aside + 0.16f : Aside;
        target = isLast && CurrNode.IsRectSize ? Spot : from == to ? place : place + RightOf(Vector2.Normalize(to - from)) * aside;
        lane = from == place ? Vector2.Zero : Vector2.Normalize(place - from);
    }
}

namespace Game;

/// <summary>
/// The land that the town stands on: one painted world, larger than the screen, that the finger pulls about. It knows what stands on it and
/// leads there; what things do is their own affair. Points are design pixels from the middle of the map.
/// </summary>
public sealed class GameMapManager : SingletonComponent<GameMapManager>
{
    /// <summary>Frames between two looks at what has changed.</summary>
    private const int UpkeepEvery = 10;

    private const float MoveTime = 0.5f;

    private readonly Dictionary<(int X, int Y), PathNode> nodes = [];
    private readonly List<GoodBaseView> goods = [];
    private int frames;
    private AStar lanes = null!;
    private Tween? move;
    private Action? arrived;

    /// <summary>Parents of the waypoints, of what stands on the ground, and of visitors and flying things.</summary>
    public SceneObject PathNodes = null!, GoodNodes = null!, RoleNodes = null!, FxNodes = null!;

    /// <summary>Points at what was searched.</summary>
    public SceneObject FxArrow = null!;

    /// <summary>What the farm and its people do every tenth frame.</summary>
    public static Moment Upkeep { get; } = new();

    /// <summary>Everything that was placed on the map, in the order of its numbers.</summary>
    public IReadOnlyList<GoodBaseView> Goods => goods;

    private ScrollView? ScrollRect => Object.GetInParents<ScrollView>();

    /// <summary>The order in which something at this place of the world is drawn.</summary>
    public int OrderAt(Vector2 position) => MapDepth.OrderOf(Object.ToLocal(position).Y, Object.Rect!.Size.Y);

    public PathNode? NodeAt(int x, int y) => nodes.GetValueOrDefault((x, y));

    /// <inheritdoc cref="AStar.FindPaths"/>
    public bool FindPaths(PathNode start, PathNode end, List<PathNode> path) => lanes.FindPaths(start, end, path);

    /// <summary>All waypoints of the lanes.</summary>
    public IReadOnlyCollection<PathNode> Lanes => nodes.Values;

    public Vector2 PointOf(SceneObject thing) => Object.ToLocal(thing.Position);

    public T? FindGood<T>(Func<T, bool> isIt) where T : GoodBaseView => goods.OfType<T>().FirstOrDefault(isIt);

    /// <summary>Brings a point of the map to the middle of the screen, or as near as the edges allow.</summary>
    /// <param name="callBack">Runs when the map stands, also when something else moves it meanwhile.</param>
    public void SetMapMoveByVec(Vector2 point, bool isAni = true, Action? callBack = null)
    {
        Arrive();
        arrived = callBack;
        if (ScrollRect is not { } scroll)
        {
            Arrive();
            return;
        }
        scroll.Stop();
        var target = scroll.Nearest(-point * Object.LocalScale);
        if (!isAni || Vector2.Distance(target, Object.LocalPosition) < 1)
        {
            Object.LocalPosition = target;
            Arrive();
            return;
        }
        move = Object.MoveLocalTo(target, MoveTime).Ease(Ease.InOutQuad).OnComplete(Arrive);
    }

    /// <summary>Brings a thing on the map to the middle of the screen, with an arrow above it if asked.</summary>
    public void SetMapMoveTo(SceneObject thing, bool isShowArrow = false, Action? callBack = null) => SetMapMoveByVec(PointOf(thing), callBack: () =>
    {
        callBack?.Invoke();
        if (isShowArrow) ShowArrow(thing);
    });

    /// <summary>Plays an effect once, above everything on the land.</summary>
    public void ShowFx(string path, Vector2 position)
    {
        var fx = SceneObjectPool.CreateObject(path, FxNodes);
        fx.Position = position;
        fx.Destroy(2);
    }

    /// <summary>Keeps the finger from pulling the map while something is presented or explained.</summary>
    public void SetIsGuide(bool isGuide)
    {
        if (ScrollRect is not { } scroll) return;
        scroll.Stop();
        scroll.Enabled = !isGuide;
    }

    protected override void Created()
    {
        base.Created();
        FxArrow.SetActive(false);
        foreach (var child in PathNodes.Children)
            if (child.Get<PathNode>() is { } node) nodes.Add(node.Key, node);
        lanes = new AStar(this, nodes.Values);
        GoodNodes.CollectInChildren(goods, hiddenToo: true);
        goods.Sort(static (one, other) => one.ShowID.CompareTo(other.ShowID));
        foreach (var good in goods) good.SetIsShow(good.CheckIsStanding());
    }

    protected override void Frame()
    {
        if (frames++ % UpkeepEvery != 0) return;
        Upkeep.Happen();
        foreach (var good in goods)
            if (good.GoodIsShow) good.RefreshState();
    }

    private void ShowArrow(SceneObject thing)
    {
        FxArrow.Position = thing.Position + new Vector2(0, 1.6f);
        FxArrow.SetActive(true);
        Timer.DelayCallBack(3, _ => FxArrow.SetActive(false));
    }

    private void Arrive()
    {
        move?.Kill();
        (move, var whatFollows, arrived) = (null, arrived, null);
        whatFollows?.Invoke();
    }
}

namespace Game;

/// <summary>
/// The land that the town stands on: one painted world, larger than the screen, that the finger pulls about. It knows what stands on it and
/// leads there; what things do is their own affair. Points are design pixels from the middle of the map.
/// </summary>
public sealed partial class GameMapManager : SingletonComponent<GameMapManager>
{
    /// <summary>Frames between two looks at what has changed.</summary>
    private const int UpkeepEvery = 10;

    private const float MoveTime = 0.5f, ScaleTime = 0.7f;

    /// <summary>How large the map may be while something on it is presented.</summary>
    private const float FarScale = 0.8f, NearScale = 1.5f;

    /// <summary>Room for what stands at a point that has to be seen.</summary>
    private static readonly Vector2 ThingSize = new(180, 340);

    private readonly Dictionary<(int X, int Y), PathNode> nodes = [];
    private readonly List<GoodBaseView> goods = [];
    private int frames;
    private AStar lanes = null!;
    private Tween? move;
    private Action? arrived;

    /// <summary>Parents of the waypoints, of what stands on the ground, and of visitors and flying things.</summary>
    public SceneObject PathNodes = null!, GoodNodes = null!, RoleNodes = null!, FxNodes = null!;

    /// <summary>Points at what was searched, until the next touch.</summary>
    public SceneObject FxArrow = null!;

    /// <summary>How far the land goes on above, where nothing stands: the highest roofs can be pulled out from behind the counters.</summary>
    public float Woods { get; set; }

    /// <summary>What the player's farm and its people do every tenth frame.</summary>
    public static Moment Upkeep { get; } = new();

    /// <summary>Everything that was placed on the map, in the order of its numbers.</summary>
    public IReadOnlyList<GoodBaseView> Goods => goods;

    private ScrollView? ScrollRect => Object.GetInParents<ScrollView>();

    /// <summary>The order in which something at this place of the world is drawn.</summary>
    // The town reaches as far up from the middle as down; nothing stands in the woods above.
    public int OrderAt(Vector2 position) => MapDepth.OrderOf(Object.ToLocal(position).Y, -2 * Object.Rect!.Min.Y);

    public PathNode? NodeAt(int x, int y) => nodes.GetValueOrDefault((x, y));

    /// <inheritdoc cref="AStar.FindPaths"/>
    public bool FindPaths(PathNode start, PathNode end, List<PathNode> path, bool isSkew = false) => lanes.FindPaths(start, end, path, isSkew);

    /// <summary>All waypoints to which a way is open.</summary>
    public PathNode[] Lanes { get; private set; } = [];

    /// <summary>Opens the ways that the restored town has, such as that over the bridge.</summary>
    public void RefreshLanes()
    {
        nodes.Clear();
        foreach (var child in PathNodes.Children)
            if (child.Get<PathNode>() is { } node && node.CheckIsEnable() && !nodes.TryAdd(node.Key, node)) EngineLog.Error($"The waypoint {node.Key} stands twice.");
        Lanes = [.. nodes.Values];
        lanes = new AStar(this, Lanes);
    }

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

    /// <summary>Brings a thing on the map to the middle of the screen.</summary>
    public void SetMapMoveTo(SceneObject thing, Action? callBack = null) => SetMapMoveByVec(PointOf(thing), callBack: callBack);

    /// <summary>Brings a thing on the map to the middle of the screen, and points at it.</summary>
    public void PointOut(GoodBaseView good) => SetMapMoveTo(good.Object, callBack: () =>
    {
        FxArrow.Position = good.Object.Position + new Vector2(0, good.ArrowHeight);
        FxArrow.SetActive(true);
    });

    /// <summary>Brings a point to the middle of the screen, and a map that is seen from afar to the size at which its panels can be read.</summary>
    /// <param name="callBack">Runs when the map stands, unless something else moves it meanwhile.</param>
    public void SetMapReadable(Vector2 point, Action? callBack = null)
    {
        if (Object.LocalScale.X >= 1) SetMapMoveByVec(point, callBack: callBack);
        else move = SetMapScale(point, 1).OnComplete(() => callBack?.Invoke());
    }

    /// <summary>Looks at a point from so near or far that others can be seen too, unless they are so far that nothing could be made out.</summary>
    public Tween SetMapLookAt(Vector2 point, IEnumerable<Vector2> others)
    {
        var (view, size) = (ScrollRect!.Object.Rect!.Size, Object.Rect!.Size);
        var away = others.Aggregate(Vector2.Zero, (far, other) => Vector2.Max(far, Vector2.Abs(other - point)));
        var fitting = view / 2 / (away + ThingSize);
        // On a tall screen the town has to be larger to fill it.
        return SetMapScale(point, Math.Clamp(MathF.Min(fitting.X, fitting.Y), MathF.Max(FarScale, view.Y / size.Y), NearScale));
    }

    /// <summary>Brings a point to the middle of the screen and the map to a size.</summary>
    public Tween SetMapScale(Vector2 point, float scale)
    {
        Arrive();
        var scroll = ScrollRect!;
        scroll.Stop();
        var before = Object.LocalScale;
        // How far it may go depends on its size.
        Object.LocalScale = new Vector2(scale);
        var target = scroll.Nearest(-point * scale);
        Object.LocalScale = before;
        return new Sequence(Object)
            .Append(Object.ScaleTo(scale, ScaleTime).Ease(Ease.InOutSine))
            .Join(Object.MoveLocalTo(target, ScaleTime).Ease(Ease.InOutSine));
    }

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
        Cover(Object.Rect!.Min, Object.Rect.Max + new Vector2(0, Woods));
        FxArrow.SetActive(false);
        if (ScrollRect is { } scroll) scroll.DragBegun += () => move?.Kill();
        LaidOut.Happen(this);
        GoodNodes.CollectInChildren(areaGroups, hiddenToo: true);
        RefreshLanes();
        GoodNodes.CollectInChildren(goods, hiddenToo: true);
        goods.Sort(static (one, other) => one.ShowID.CompareTo(other.ShowID));
        foreach (var good in goods) good.SetIsShow(good.CheckIsStanding());
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Farm = Own;
    }

    protected override void Started() => Run(PlayMapBgSound());

    protected override void Frame()
    {
        // A zoom or the finger has taken over.
        if (move is { IsDone: true }) Arrive();
        if (frames++ % UpkeepEvery != 0) return;
        if (!IsPetSearchMode) Upkeep.Happen();
        foreach (var good in goods)
            if (good.GoodIsShow) good.RefreshState();
    }

    private void Arrive()
    {
        move?.Kill();
        (move, var whatFollows, arrived) = (null, arrived, null);
        whatFollows?.Invoke();
    }
}

namespace Game;

/// <summary>
/// A piece on the board: its place, its state and its look. What differs between kinds is up to its <see cref="Item"/>; whether
/// it may move or match, its cover and its cell have a say in too.
/// </summary>
public sealed partial class ItemObj : Component
{
    private const int ImageOrder = 150;

    private readonly List<int> explodeIndexList = [];
    private readonly List<int> matchIndexList = [];

    /// <summary>The look. In a fight against a monster it stands on its head, as the board does.</summary>
    public SceneObject MainParent = null!;

    /// <summary>Moves with every animation, while the node stays in its place on the board.</summary>
    public SceneObject AniParent = null!;

    /// <summary>For whatever a kind adds.</summary>
    public SceneObject ItemChildObjParent = null!;

    public SpriteRenderer ItemShadowImg = null!;
    public SpriteRenderer ItemImg = null!;
    public SpriteRenderer ItemShineImg = null!;
    public SpriteRenderer ItemBrightImg = null!;

    /// <summary>By it the cells find the pieces that are over them.</summary>
    public Collider Collider2D => Get<Collider>()!;

    /// <summary>Paper planes that aim at the piece.</summary>
    public int PlaneNum;

    /// <summary>The place of the piece when a light ball orders what it takes.</summary>
    public int CurrRowCount;

    public Point Point;
    public Item Item { get; private set; } = null!;
    public ItemState ItemState;
    public GoalType GoalType;

    /// <summary>The place below the piece, as of the last <see cref="IsCanFall"/>.</summary>
    public GridObj? GridObj;

    /// <summary>Hits that the piece still takes before the last one.</summary>
    public int Level;

    /// <summary>False while the piece is part of a match that turns into a special piece.</summary>
    public bool IsCanChange;

    /// <summary>When the piece became a special one.</summary>
    public double SpecialItemCreateTime;

    public FallComponent FallComponent { get; private set; } = null!;
    public ItemHint Hint { get; private set; } = null!;
    public ItemTouch Touch { get; private set; } = null!;

    protected override void Created() => (FallComponent, Hint, Touch) = (Get<FallComponent>()!, Get<ItemHint>()!, Get<ItemTouch>()!);

    public void Init(int row, int col, string key, int level, bool isMatchCreate, int group)
    {
        PlaneNum = 0;
        InitAssets();
        InitData(row, col, key, level, isMatchCreate, group);
        CheckVecPve();
    }

    public void InitAssets()
    {
        AniParent.LocalScale = Vector2.One;
        SetOrder(ImageOrder);
        ItemShineImg.Alpha = ItemBrightImg.Alpha = 0;
    }

    public void InitData(int row, int col, string key, int level, bool isMatchCreate, int group)
    {
        IsCanChange = true;
        Collider2D.Enabled = true;
        SpecialItemCreateTime = double.NegativeInfinity;
        CurrRowCount = 0;
        IsLightballLock = IsRemainingMovesLock = false;
        Touch.Reset();
        explodeIndexList.Clear();
        matchIndexList.Clear();
        lockTime = 0;
        Point = new Point(row, col);
        Level = level;
        Item = NewKind(key);
        Item.GroupID = group;
        Item.ItemIndex = LevelCell.GetItemIndexByID(LevelDataManage.Instance.Obj[row, col]);
        Item.Init(row, col, key, this, isMatchCreate ? CreateItemType.Create : CreateItemType.InitCreate);
        if (Item.IsSpecialItem()) Item.ExplodeIndex = DataManage.Instance.GetExplodeIndex();
        ItemState = ItemState.Normal;
        InitFall();
        GoalType = GoalOf(key);
        Item.RefreshOrderLayer();
    }

    public void CheckVecPve() =>
        MainParent.LocalScale = new Vector2(1, LevelDataManage.Instance.CheckIsPVE() && !Item.IsFlat() ? -1 : 1);

    public void InitRefresh() => Item.InitRefresh();
    public void InitFall() => FallComponent.InitFallComponent(this);

    public static ItemObj? GetItemObjByPoint(Point point) => GameManager.Instance.GetItem(point);

    public ItemObj? GetUpItemObj() => GetItemObjByPoint(Point.Step(FindDir.Up));
    public ItemObj? GetDownItemObj() => GetItemObjByPoint(Point.Step(FindDir.Down));
    public ItemObj? GetLeftItemObj() => GetItemObjByPoint(Point.Step(FindDir.Left));
    public ItemObj? GetRightItemObj() => GetItemObjByPoint(Point.Step(FindDir.Right));

    public CellObj GetCellObj() => GameManager.Instance.GetCellObj(Point)!;
    public GridObj GetGridObj() => GameManager.Instance.GetGridObj(Point)!;
    public TopItemObj GetTopObj() => GameManager.Instance.GetTopObj(Point)!;
    public ItemObj? GetMainItem() => Item.MainItem;

    /// <summary>The parts of a large piece have the level of its main part.</summary>
    public int GetLevel()
    {
        var at = this;
        while (at.Item.MainItem is { } main && main != at) at = main;
        return at.Level;
    }

    public int SetLevel(int level) => Level = level;

    public string GetKey() => Item.GetKey();
    public ItemType GetItemType() => Item.GetItemType();
    public MatchType GetMatchType() => Item.GetMatchType();
    public Vector2 GetViewPosition() => Item.GetViewPosition();
    public FallState GetFallState() => FallComponent.FallState;
    public bool IsFalling() => FallComponent.FallState != FallState.Steady;

    /// <summary>The cell over which the piece is right now.</summary>
    public Point GetPointByLocalVec()
    {
        var at = Object.LocalPosition;
        const float Pitch = DataManage.GridVectorSize;
        var left = -0.5f * DataManage.GridWidth * Pitch + Pitch / 2;
        return new Point((int)MathF.Round((at.Y - Pitch) / Pitch), (int)MathF.Round((at.X - left) / Pitch));
    }

    public void RefreshOrderLayer(Point? nextPoint = null) => Item.RefreshOrderLayer(nextPoint);

    /// <summary>Puts the shadow right below the picture and the lights right above it.</summary>
    internal void SetOrder(int order)
    {
        ItemImg.Order = order;
        ItemShineImg.Order = ItemBrightImg.Order = order + 1;
        ItemShadowImg.Order = order - 1;
    }

    private static Item NewKind(string key) =>
        ItemMgr.Instance.CreateItem(ItemsRow.Get(key).ItemType) ?? throw new ArgumentException($"No class makes pieces of the kind \"{key}\".", nameof(key));

    private static GoalType GoalOf(string key) => Enum.TryParse<GoalType>(DataManage.GetGoalNameByKey(key), out var goal) ? goal : GoalType.None;
}

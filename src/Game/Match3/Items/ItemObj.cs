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
    public SceneObject mainParent = null!;

    /// <summary>Moves with every animation, while the node stays in its place on the board.</summary>
    public SceneObject aniParent = null!;

    /// <summary>For whatever a kind adds.</summary>
    public SceneObject itemChildObjParent = null!;

    public SpriteRenderer itemShadowImg = null!;
    public SpriteRenderer itemImg = null!;
    public SpriteRenderer itemShineImg = null!;
    public SpriteRenderer itemBrightImg = null!;

    /// <summary>By it the cells find the pieces that are over them.</summary>
    public Collider collider2D => Get<Collider>()!;

    /// <summary>Paper planes that aim at the piece.</summary>
    public int planeNum;

    /// <summary>The place of the piece when a light ball orders what it takes.</summary>
    public int currRowCount;

    public Point point;
    public Item item = null!;
    public ItemState itemState;
    public GoalType goalType;

    /// <summary>The place below the piece, as of the last <see cref="IsCanFall"/>.</summary>
    public GridObj? gridObj;

    /// <summary>Hits that the piece still takes before the last one.</summary>
    public int level;

    /// <summary>False while the piece is part of a match that turns into a special piece.</summary>
    public bool isCanChange;

    /// <summary>When the piece became a special one.</summary>
    public double specialItemCreteTime;

    public FallComponent fallComponent { get; private set; } = null!;
    public ItemHint hint { get; private set; } = null!;
    public ItemTouch touch { get; private set; } = null!;

    protected override void Created() => (fallComponent, hint, touch) = (Get<FallComponent>()!, Get<ItemHint>()!, Get<ItemTouch>()!);

    public void Init(int row, int col, string key, int level, bool isMatchCreate, int group)
    {
        planeNum = 0;
        InitAssets();
        InitData(row, col, key, level, isMatchCreate, group);
        CheckVecPve();
    }

    public void InitAssets()
    {
        aniParent.LocalScale = Vector2.One;
        SetOrder(ImageOrder);
        itemShineImg.Alpha = itemBrightImg.Alpha = 0;
    }

    public void InitData(int row, int col, string key, int level, bool isMatchCreate, int group)
    {
        isCanChange = true;
        collider2D.Enabled = true;
        specialItemCreteTime = double.NegativeInfinity;
        currRowCount = 0;
        isLigthballLock = isRemainingMovesLock = false;
        touch.Reset();
        explodeIndexList.Clear();
        matchIndexList.Clear();
        flyObj.Clear();
        lockTime = 0;
        point = new Point(row, col);
        this.level = level;
        item = NewKind(key);
        item.groupID = group;
        item.itemIndex = LevelCell.GetItemIndexByID(LevelDataManage.Instance.obj[row, col]);
        item.Init(row, col, key, this, isMatchCreate ? CreateItemType.Create : CreateItemType.InitCreate);
        if (item.IsSpecialItem()) item.explodeIndex = DataManage.Instance.GetExplodeIndex();
        itemState = ItemState.Normal;
        InitFall();
        goalType = GoalOf(key);
        item.RefreshOrderLayer();
    }

    public void CheckVecPve() =>
        mainParent.LocalScale = new Vector2(1, LevelDataManage.Instance.CheckIsPVE() && !item.IsFlat() ? -1 : 1);

    public void InitRefresh() => item.InitRefresh();
    public void InitFall() => fallComponent.InitFallComponent(this);

    public static ItemObj? GetItemObjByPoint(Point point) => GameManager.Instance.GetItem(point);

    public ItemObj? GetUpItemObj() => GetItemObjByPoint(point.Step(FIND_DIR.UP));
    public ItemObj? GetDownItemObj() => GetItemObjByPoint(point.Step(FIND_DIR.DOWN));
    public ItemObj? GetLeftItemObj() => GetItemObjByPoint(point.Step(FIND_DIR.LEFT));
    public ItemObj? GetRightItemObj() => GetItemObjByPoint(point.Step(FIND_DIR.RIGHT));

    public CellObj GetCellObj() => GameManager.Instance.GetCellObj(point)!;
    public GridObj GetGridObj() => GameManager.Instance.GetGridObj(point)!;
    public TopItemObj GetTopObj() => GameManager.Instance.GetTopObj(point)!;
    public ItemObj? GetMainItem() => item.mainItem;

    /// <summary>The parts of a large piece have the level of its main part.</summary>
    public int GetLevel()
    {
        var at = this;
        while (at.item.mainItem is { } main && main != at) at = main;
        return at.level;
    }

    public int SetLevel(int level) => this.level = level;

    public string GetKey() => item.GetKey();
    public ItemType GetItemType() => item.GetItemType();
    public MatchType GetMatchType() => item.GetMatchType();
    public Vector2 GetViewPosition() => item.GetViewPosition();
    public FallState GetFallState() => fallComponent.fallState;
    public bool IsFalling() => fallComponent.fallState != FallState.Steady;

    /// <summary>The cell over which the piece is right now.</summary>
    public Point GetPointByLocalVec()
    {
        var at = Object.LocalPosition;
        const float pitch = DataManage.GridVectorSize;
        var left = -0.5f * DataManage.iGridWidth * pitch + pitch / 2;
        return new Point((int)MathF.Round((at.Y - pitch) / pitch), (int)MathF.Round((at.X - left) / pitch));
    }

    public void RefreshOrderLayer(Point? nextPoint = null) => item.RefreshOrderLayer(nextPoint);

    /// <summary>Puts the shadow right below the picture and the lights right above it.</summary>
    internal void SetOrder(int order)
    {
        itemImg.Order = order;
        itemShineImg.Order = itemBrightImg.Order = order + 1;
        itemShadowImg.Order = order - 1;
    }

    private static Item NewKind(string key) =>
        ItemMgr.Instance.CreateItem(ItemsRow.Get(key).ItemType);

    private static GoalType GoalOf(string key) => Enum.TryParse<GoalType>(DataManage.GetGoalNameByKey(key), out var goal) ? goal : GoalType.None;
}

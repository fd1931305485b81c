namespace Game;

/// <summary>Holds the cover over one place, if there is any, and answers for it. An open place allows everything.</summary>
public sealed class TopItemObj : PoolObject
{
    /// <summary>Paper planes that aim at the cover.</summary>
    public int PlaneNum;

    public TopItem? TopItem;

    /// <summary>The look of the cover.</summary>
    public SceneObject? Look;

    public TopItemType TopsKey;
    public string TopItemKey = "";

    /// <summary>What a board that is left keeps of the cover: the level that hits have left it.</summary>
    public int Level;

    public Point Point;

    /// <summary>What an ice cake waits for at first; 1 for honey that looks like honey, and not like a cloud.</summary>
    public int Count;
    public int Group;
    public GoalType GoalType;

    public void Init(int row, int col, string key, int level, int count, int group)
    {
        GoalType = GoalType.None;
        InitData(row, col, key, level, count, group);
    }

    public void InitData(int row, int col, string key, int level, int count, int group) =>
        (Point, TopItemKey, Level, Count, Group) = (new Point(row, col), key, level, count, group);

    /// <summary>Puts on the cover that the level has here.</summary>
    public void InitTopItem()
    {
        TopsKey = Enum.Parse<TopItemType>(TopItemKey);
        Look?.DestroyNow();
        (TopItem, Look) = (null, null);
        if (TemplateOf(TopsKey, Count) is not { } template) return;
        if (TopsKey == TopItemType.Honey) GoalType = GoalType.Honey;
        if (TopsKey == TopItemType.Tile) GoalType = GoalType.Tile;
        // The look brings the rules.
        Look = SceneObjectPool.CreateObject(TopManager.Folder + template, Object);
        Look.Name += $"-{Point}";
        TopItem = Look.Get<TopItem>();
        TopItem!.InitData(Point, Level, this, Group);
    }

    /// <summary>True when there is a cover, which takes the tap then.</summary>
    public bool OnTapItem()
    {
        TopItem?.OnTapItem();
        return TopItem is not null;
    }

    /// <summary>A cover has to be broken first.</summary>
    public bool IsNeedExplode() => TopItem is not null;
    public bool IsTargetValid() => TopItem is not null;
    public bool IsNull() => TopItem is null;
    public bool CheckKeyIsIceCake() => TopsKey == TopItemType.IceCake;

    public bool IsCanExplodeWithNearMatch() => TopItem?.IsCanExplodeWithNearMatch() ?? true;
    public bool IsCanExplodeWithSwapMatch() => TopItem?.IsCanExplodeWithSwapMatch() ?? true;
    public bool IsCanSwap(bool isSwap) => TopItem?.IsCanSwap(isSwap) ?? true;
    public bool IsCanFall() => TopItem?.IsCanFall() ?? true;
    public bool IsCanCross() => TopItem?.IsCanCross() ?? true;
    public bool IsCanExplodeWithSideExplode() => TopItem?.IsCanExplodeWithSideExplode() ?? true;

    public void TryExplode(ExplodeType explodeType, int explodeIndex = 0, float delay = 0)
    {
        if (TopItem is null) return;
        TopItem.TryExplode(explodeType);
        Level = TopItem?.Level ?? 0;
    }

    public void AddPlaneNum() => PlaneNum++;
    public void DelPlaneNum() => PlaneNum--;
    public int GetMaxPlaneNum() => TopItem?.GetPlaneMaxCount() ?? 0;
    public bool IsMaxPlan() => TopItem is not null && PlaneNum >= GetMaxPlaneNum();
    public bool IsCanLockByPlane() => !IsMaxPlan();

    /// <summary>The cover is gone: the piece below is free, and may have arrived where it is collected.</summary>
    public void CleanTopData()
    {
        GameGoalManager.Instance.RefreshGoal(this);
        GoalType = GoalType.None;
        TopItem = null;
        TopsKey = TopItemType.N;
        TopItemKey = "";
        Look?.Destroy();
        Look = null;
        ItemManager.Instance.CheckItemsArriveEnd(true);
        TopManager.RefreshTop();
    }

    private static string? TemplateOf(TopItemType type, int count) => type switch
    {
        TopItemType.Honey when count > 0 => "HoneyItem/HoneyItemObj",
        TopItemType.Honey => "CloudItem/CloudItemObj",
        TopItemType.Chain => "ChainItem/ChainItem",
        TopItemType.IceCake => "IceCakeItem/IceCakeItem",
        TopItemType.Tile => "TileItem/TileItem",
        _ => null
    };
}

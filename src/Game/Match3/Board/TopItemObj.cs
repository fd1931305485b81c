namespace Game;

/// <summary>Holds the cover over one place, if there is any, and answers for it. An open place allows everything.</summary>
public sealed class TopItemObj : PoolObject
{
    /// <summary>Paper planes that aim at the cover.</summary>
    public int planeNum;

    public TopItem? topItem;

    /// <summary>The look of the cover.</summary>
    public SceneObject? topItemObj;

    public TopItemType topsKey;
    public string topItemKey = "";

    /// <summary>What a board that is left keeps of the cover: the level that hits have left it.</summary>
    public int level;

    public Point point;

    /// <summary>What an ice cake waits for at first.</summary>
    public int count;
    public int group;
    public GoalType goalType;

    public void Init(int row, int col, string key, int level, int count, int group)
    {
        goalType = GoalType.None;
        InitData(row, col, key, level, count, group);
    }

    public void InitData(int row, int col, string key, int level, int count, int group) =>
        (point, topItemKey, this.level, this.count, this.group) = (new Point(row, col), key, level, count, group);

    /// <summary>Puts on the cover that the level has here.</summary>
    public void InitTopItem()
    {
        topsKey = Enum.Parse<TopItemType>(topItemKey);
        topItemObj?.DestroyNow();
        (topItem, topItemObj) = (null, null);
        if (TemplateOf(topsKey) is not { } template) return;
        if (topsKey == TopItemType.Honey) goalType = GoalType.Honey;
        if (topsKey == TopItemType.Tile) goalType = GoalType.Tile;
        topItemObj = SceneObjectPool.CreateObject(TopManager.Folder + template, Object);
        topItemObj.Name += $"-{point}";
        topItem = topItemObj.Get<TopItem>();
        topItem!.InitData(point, level, this, group);
    }

    /// <summary>True when there is a cover, which takes the tap then.</summary>
    public bool OnTapItem()
    {
        topItem?.OnTapItem();
        return topItem is not null;
    }

    /// <summary>A cover has to be broken first.</summary>
    public bool IsNeedExplode() => topItem is not null;
    public bool IsTargetValid() => topItem is not null;
    public bool IsNull() => topItem is null;
    public bool IsProtectItem() => topsKey == TopItemType.IceCake;
    public bool CheckKeyIsIceCake() => topsKey == TopItemType.IceCake;

    public bool IsCanExplodeWithNearMatch() => topItem?.IsCanExplodeWithNearMatch() ?? true;
    public bool IsCanExplodeWithSwapMatch() => topItem?.IsCanExplodeWithSwapMatch() ?? true;
    public bool IsCanSwap(bool isSwap) => topItem?.IsCanSwap(isSwap) ?? true;
    public bool IsCanFall() => topItem?.IsCanFall() ?? true;
    public bool IsCanCross() => topItem?.IsCanCross() ?? true;
    public bool IsCanExplodeWithSideExplode() => topItem?.IsCanExplodeWithSideExplode() ?? true;

    public void TryExplode(ExplodeType explodeType, int explodeIndex = 0, float delay = 0)
    {
        if (topItem is null) return;
        topItem.TryExplode(explodeType);
        level = topItem?.level ?? 0;
    }

    public void AddPlaneNum() => planeNum++;
    public void DelPlaneNum() => planeNum--;
    public int GetMaxPlaneNum() => topItem?.GetPlaneMaxCount() ?? 0;
    public bool IsMaxPlan() => topItem is not null && planeNum >= GetMaxPlaneNum();
    public bool IsCanLockByPlane() => !IsMaxPlan();

    /// <summary>The cover is gone: the piece below is free, and may have arrived where it is collected.</summary>
    public void CleanTopData()
    {
        GameGoalManager.Instance.RefreshGoal(this);
        goalType = GoalType.None;
        topItem = null;
        topsKey = TopItemType.N;
        topItemKey = "";
        topItemObj?.Destroy();
        topItemObj = null;
        ItemManager.Instance.CheckItemsArriveEnd(true);
    }

    private static string? TemplateOf(TopItemType type) => type switch
    {
        TopItemType.Honey => "CloudItem/CloudItemObj",
        TopItemType.Chain => "ChainItem/ChainItem",
        TopItemType.IceCake => "IceCakeItem/IceCakeItem",
        TopItemType.Tile => "TileItem/TileItem",
        _ => null
    };
}

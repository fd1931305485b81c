namespace Game;

/// <summary>What the board knows of one place besides its piece: whether pieces enter or leave here, what lies on the floor, what is on its way.</summary>
public sealed partial class GridObj : PoolObject
{
    /// <summary>Longer delays of a hit are waited for.</summary>
    private const float ShortDelay = 0.1f;

    private double lockGridFallStartTime;
    private float lockGridFallTime;

    /// <summary>Paper planes that aim at the floor here.</summary>
    public int planeNum;

    public Point point;

    /// <summary>The piece that is on its way to this place, which is taken by it.</summary>
    public ItemObj? fallingItem;

    /// <summary>The code of what lies on the floor.</summary>
    public string gridKey = "N";

    /// <summary>New pieces enter the board here.</summary>
    public bool isStartPoint;

    /// <summary>Pieces vanish here and come out of <see cref="transferOutGrid"/>.</summary>
    public bool isTransferInPoint;
    public bool isTransferOutPoint;

    /// <summary>Pieces that have to get down are collected here.</summary>
    public bool isBirdEndPoint;

    /// <summary>The two ends of a portal have the same.</summary>
    public int transferIndex;
    public GridObj? transferOutGrid;
    public GridObj? transferInGrid;

    public GrassItem? grassItem;
    public GridWaterItem? waterItem;
    public GoalType goalType;

    /// <summary>The look of grass or water.</summary>
    public SceneObject? grassObj;

    public bool IsNullGrid() => GameManager.Instance.IsNullCell(point);

    /// <summary>Pieces fall through this hole.</summary>
    public bool IsCanPenetrate() => GetCellObj().IsCanPenetrate();

    public CellObj GetCellObj() => GameManager.Instance.GetCellObj(point)!;
    public ItemObj? GetItemObj() => GameManager.Instance.GetItem(point);
    public TopItemObj? GetTopObj() => GameManager.Instance.GetTopObj(point);

    public static GridObj? GetGridObjByPoint(Point point) => GameManager.Instance.GetGridObj(point);

    public GridObj? GetDownGrid() => GetGridObjByPoint(point.Step(FIND_DIR.DOWN));
    public GridObj? GetUpGrid() => GetGridObjByPoint(point.Step(FIND_DIR.UP));
    public GridObj? GetLeftUpGrid() => GetGridObjByPoint(point.Step(FIND_DIR.LEFT_UP));
    public GridObj? GetRightGrid() => GetGridObjByPoint(point.Step(FIND_DIR.RIGHT));
    public GridObj? GetRightUpGrid() => GetGridObjByPoint(point.Step(FIND_DIR.RIGHT_UP));

    /// <summary>The piece of a place, if it may fall now.</summary>
    public static ItemObj? GetItemCellByPoint(Point point) => GameManager.Instance.GetItem(point) is { } item && item.IsCanFall() ? item : null;

    public ItemObj? GetLeftUpItem() => GetItemCellByPoint(point.Step(FIND_DIR.LEFT_UP));
    public ItemObj? GetRightUpItem() => GetItemCellByPoint(point.Step(FIND_DIR.RIGHT_UP));

    /// <summary>For some seconds nothing falls into this place or out of it. A shorter lock never cuts a longer one.</summary>
    public void LockGridFall(float time)
    {
        if (Clock.Now + time < lockGridFallStartTime + lockGridFallTime) return;
        (lockGridFallStartTime, lockGridFallTime) = (Clock.Now, time);
    }

    public void UnLockGridFall() => (lockGridFallStartTime, lockGridFallTime) = (0, 0);

    public bool IsLockGridFall() => Clock.Now - lockGridFallStartTime < lockGridFallTime;

    /// <summary>The grass here takes a hit.</summary>
    public void TryExplodeGrid(ExplodeType explodeType, float delay)
    {
        if (delay > ShortDelay) Run(ExplodeLater(explodeType, delay));
        else TryExplode(explodeType);
    }

    public void TryExplode(ExplodeType explodeType) => grassItem?.TryExplode();

    private Steps ExplodeLater(ExplodeType explodeType, float delay)
    {
        yield return delay;
        TryExplode(explodeType);
    }
}

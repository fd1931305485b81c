namespace Game;

/// <summary>What the board knows of one place besides its piece: whether pieces enter or leave here, what lies on the floor, what is on its way.</summary>
public sealed partial class GridObj : PoolObject
{
    /// <summary>Longer delays of a hit are waited for.</summary>
    private const float ShortDelay = 0.1f;

    private double lockGridFallStartTime;
    private float lockGridFallTime;

    /// <summary>Paper planes that aim at the floor here.</summary>
    public int PlaneNum;

    public Point Point;

    /// <summary>The piece that is on its way to this place, which is taken by it.</summary>
    public ItemObj? FallingItem;

    /// <summary>The code of what lies on the floor.</summary>
    public string GridKey = "N";

    /// <summary>New pieces enter the board here.</summary>
    public bool IsStartPoint;

    /// <summary>Pieces vanish here and come out of <see cref="TransferOutGrid"/>.</summary>
    public bool IsTransferInPoint;
    public bool IsTransferOutPoint;

    /// <summary>Pieces that have to get down are collected here.</summary>
    public bool IsBirdEndPoint;

    /// <summary>How many have gone home from here.</summary>
    public int FallIndex;

    /// <summary>The two ends of a portal have the same.</summary>
    public int TransferIndex;
    public GridObj? TransferOutGrid;
    public GridObj? TransferInGrid;

    public GrassItem? GrassItem;
    public GridWaterItem? WaterItem;
    public GoalType GoalType;

    /// <summary>The look of grass or water.</summary>
    public SceneObject? GrassObj;

    public bool IsNullGrid() => GameManager.Instance.IsNullCell(Point);

    /// <summary>Pieces fall through this hole.</summary>
    public bool IsCanPenetrate() => GetCellObj().IsCanPenetrate();

    public CellObj GetCellObj() => GameManager.Instance.GetCellObj(Point)!;
    public ItemObj? GetItemObj() => GameManager.Instance.GetItem(Point);
    public TopItemObj? GetTopObj() => GameManager.Instance.GetTopObj(Point);

    public static GridObj? GetGridObjByPoint(Point point) => GameManager.Instance.GetGridObj(point);

    public GridObj? GetDownGrid() => GetGridObjByPoint(Point.Step(FindDir.Down));
    public GridObj? GetUpGrid() => GetGridObjByPoint(Point.Step(FindDir.Up));
    public GridObj? GetLeftUpGrid() => GetGridObjByPoint(Point.Step(FindDir.LeftUp));
    public GridObj? GetRightGrid() => GetGridObjByPoint(Point.Step(FindDir.Right));
    public GridObj? GetRightUpGrid() => GetGridObjByPoint(Point.Step(FindDir.RightUp));

    /// <summary>The piece of a place, if it may fall now.</summary>
    public static ItemObj? GetItemCellByPoint(Point point) => GameManager.Instance.GetItem(point) is { } item && item.IsCanFall() ? item : null;

    public ItemObj? GetLeftUpItem() => GetItemCellByPoint(Point.Step(FindDir.LeftUp));
    public ItemObj? GetRightUpItem() => GetItemCellByPoint(Point.Step(FindDir.RightUp));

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

    public void TryExplode(ExplodeType explodeType)
    {
        if (!IsSprouting) GrassItem?.TryExplode();
    }

    private Steps ExplodeLater(ExplodeType explodeType, float delay)
    {
        yield return delay;
        TryExplode(explodeType);
    }
}

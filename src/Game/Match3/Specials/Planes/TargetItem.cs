namespace Game;

/// <summary>What a paper plane flies to: a piece, the floor of a cell, or a cover.</summary>
public sealed class TargetItem
{
    private readonly ItemObj? targetItem;
    private readonly GridObj? targetGrid;
    private readonly TopItemObj? targetTop;

    /// <summary>Tells the piece from a later one that uses its node.</summary>
    private readonly int use;

    /// <summary>The plane has been added to those that aim at the target.</summary>
    private bool isCounted;

    public TargetItem(ItemObj item)
    {
        targetItem = item;
        use = UseOf(item);
    }

    public TargetItem(GridObj grid) => targetGrid = grid;

    public TargetItem(TopItemObj top) => targetTop = top;

    public bool IsTargetValid() => IsThere() && (targetItem?.IsTargetValid() ?? targetGrid?.IsTargetValid() ?? targetTop!.IsTargetValid());

    /// <summary>The piece has gone, or something else has destroyed it.</summary>
    public bool IsTargetExplode() => !IsThere() || targetItem is { ItemState: ItemState.Explode };

    /// <summary>So many planes aim at the piece that another one would find nothing left.</summary>
    public bool IsMaxPlan() => targetItem is not null && targetItem.IsMaxPlan();

    public int GetPlanCount() => targetItem?.PlaneNum ?? targetGrid?.PlaneNum ?? targetTop!.PlaneNum;

    public Point GetPoint() => targetItem?.Point ?? targetGrid?.Point ?? targetTop!.Point;

    /// <summary>Where on the board the plane has to arrive. Large pieces are hit in their middle, unless a blast needs their cell.</summary>
    public Vector2 GetViewPosition(PlaneTargetType planeTargetType)
    {
        if (targetTop is not null) return targetTop.Object.LocalPosition;
        var item = targetItem ?? (targetGrid!.GetItemObj() is { } above && above.IsStaticItem() ? above : null);
        if (item is null) return targetGrid!.Object.LocalPosition;
        return planeTargetType == PlaneTargetType.Single ? item.GetViewPosition() : item.Object.LocalPosition;
    }

    public void AddPlaneNum()
    {
        isCounted = true;
        targetItem?.AddPlaneNum();
        targetGrid?.AddPlaneNum();
        targetTop?.AddPlaneNum();
    }

    public void DelPlaneNum()
    {
        if (!isCounted) return;
        isCounted = false;
        if (!IsThere()) return;
        targetItem?.DelPlaneNum();
        targetGrid?.DelPlaneNum();
        targetTop?.DelPlaneNum();
    }

    /// <summary>A plane that carries nothing hits what it was sent to.</summary>
    public void TryPlaneExplode(bool isWater)
    {
        DelPlaneNum();
        if (targetItem is { } item)
        {
            if (isWater) GameManager.Instance.AddGridWaterByPoint(item.Point, 0, DirType.None);
            var info = new GoalInfoObj(GameGoalManager.Instance.GetIsCanFlyTo(item), item, 0, null, GoalDirection.Horizontal);
            item.TryExplode(new ExplodeData(ExplodeType.PlaneTarget, item.Point, info, explodeIndex: DataManage.Instance.GetExplodeIndex()));
        }
        else GameManager.Instance.GetCellObj(GetPoint())!.TryExplode(ExplodeType.PlaneTarget, 0, 0, isWater && targetGrid is not null);
    }

    // What sinks into a portal has left the board: another piece like it comes out at the other end.
    private bool IsThere() => targetItem is null || UseOf(targetItem) == use && !FallManager.Instance.CheckFakeItem(targetItem);

    private static int UseOf(ItemObj item) => item.Get<ItemPool>()!.Uses;
}

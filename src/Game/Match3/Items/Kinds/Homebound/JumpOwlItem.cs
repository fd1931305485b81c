namespace Game;

/// <summary>
/// A frog that wants down too, but jumps a cell up for each move and changes places with the piece there. A move that stirs
/// something below it takes its jumps away.
/// </summary>
public sealed class JumpOwlItem() : HomeboundItem(ItemType.JumpOwl, "JumpOwlItem/JumpOwlItemObj")
{
    private const float LookTime = 0.1f, JumpTime = 0.6f, MakeWayTime = 0.3f;

    /// <summary>So often it looks in vain whether a piece comes into an empty cell above, before it gives up.</summary>
    private const int MostLooks = 6;

    /// <summary>Above its neighbours.</summary>
    private const int JumpOrder = 135;

    /// <summary>Jumps that it has yet to make.</summary>
    private int moveCount;

    private bool isJump;
    private Routine? climbing;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        base.Init(row, col, key, itemObj, createItemType);
        GlobalEvent.AddEvent(GameEventEnum.GameReduceMove, MoveMade);
    }

    public override void Released()
    {
        GlobalEvent.RemoveEvent(GameEventEnum.GameReduceMove, MoveMade);
        climbing?.Stop();
    }

    public override bool IsCanSwap() => !IsActing();

    public override bool IsActing() => climbing is { IsDone: false };

    /// <summary>Whoever falls or is pulled somewhere has lost the wish to jump.</summary>
    public override void CheckArriveEnd(bool isTop)
    {
        if (!isJump) moveCount = 0;
        base.CheckArriveEnd(isTop);
    }

    protected override void PlayHome() => AudioPlayManager.PlaySFX2D(AudioKey.JumpOwl_Collect);

    private void MoveMade(params object?[] args)
    {
        moveCount++;
        climbing?.Stop();
        climbing = GameManager.Instance.Run(CheckMoveUp());
    }

    private Steps CheckMoveUp()
    {
        while (true)
        {
            do yield return LookTime;
            while (CheckNextStepState());
            // A quick move may have cut its last jump short.
            RefreshOrderLayer();
            if (!CheckDownItemIsOK() || !ItemObj.GetTopObj().IsCanFall()) moveCount = 0;
            ItemObj? above = null;
            for (var looks = 0; moveCount > 0 && above is null; looks++)
            {
                yield return LookTime;
                above = CheckUpItem(looks);
            }
            if (above is null) yield break;
            SetMoveUp(above);
            yield return JumpTime;
        }
    }

    /// <summary>Blasts and planes may still take its ground away.</summary>
    private bool CheckNextStepState() => GameManager.Instance.CheckSpecialItemChange() || ItemObj.GetGridObj().IsLockGridFall() || ItemObj.IsLockItem();

    /// <summary>Nothing stirs below it, down to the first piece that stands firm.</summary>
    private bool CheckDownItemIsOK()
    {
        for (var row = ItemObj.Point.Row - 1; row >= 0; row--)
        {
            var grid = GameManager.Instance.GetGridObj(row, ItemObj.Point.Col);
            if (!grid.IsNullGrid() && grid.IsLockGridFall()) return false;
            if (grid.GetItemObj() is not { } item) continue;
            if (!CheckPointIsNormal(item)) return false;
            if (item.IsHaveTopLock() || item.IsStaticItem()) break;
        }
        return true;
    }

    /// <summary>The piece to change places with, or null. Where none will come, the jumps are dropped.</summary>
    private ItemObj? CheckUpItem(int looks)
    {
        if (moveCount == 0 || !CheckPointIsNormal(ItemObj)) return null;
        var grid = GameManager.Instance.GetGridObj(ItemObj.Point.Step(FindDir.Up));
        if (grid is null || grid.IsNullGrid()) return GiveUp();
        if (grid.GetItemObj() is not { } above) return grid.FallingItem is null && looks >= MostLooks ? GiveUp() : null;
        if (!CheckPointIsNormal(above)) return null;
        return above.IsStaticItem() || above.Item is JumpOwlItem ? GiveUp() : above;

        ItemObj? GiveUp()
        {
            moveCount = 0;
            return null;
        }
    }

    private void SetMoveUp(ItemObj above)
    {
        var (from, to) = (ItemObj.Point, above.Point);
        moveCount--;
        AudioPlayManager.PlaySFX2D(AudioKey.JumpOwl_up);
        above.MoveToNewPoint(from, MakeWayTime, LookTime);
        isJump = true;
        ItemObj.MoveToNewPoint(to, 0, 0);
        isJump = false;
        Anim?.PlayAniByName("OwlJump");
        SetSortingGroupOrder(GetSortNumByPoint() + JumpOrder);
    }

    private static bool CheckPointIsNormal(ItemObj item) => item.ItemState == ItemState.Normal && !item.IsFalling() && !item.IsLockItem() && !item.IsLightballLock;
}

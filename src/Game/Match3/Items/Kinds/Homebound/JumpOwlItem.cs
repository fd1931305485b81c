namespace Game;

/// <summary>A frog that wants down too, but jumps a cell up after each move and changes places with the piece there.</summary>
public sealed class JumpOwlItem() : HomeboundItem(ItemType.JumpOwl, "JumpOwlItem/JumpOwlItemObj")
{
    private const float LookTime = 0.1f, JumpTime = 0.6f, MakeWayTime = 0.3f;

    /// <summary>So often it looks whether a piece comes into an empty cell above.</summary>
    private const int MostLooks = 6;

    /// <summary>Above its neighbours.</summary>
    private const int JumpOrder = 135;

    /// <summary>Jumps for moves that were made since it last had its feet on the ground.</summary>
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

    public override void NextMove()
    {
        if (!IsActing() && moveCount > 0 && ItemObj.ItemState != ItemState.Explode) climbing = GameManager.Instance.Run(Climb());
    }

    /// <summary>Whoever falls or is pulled somewhere has lost the wish to jump.</summary>
    public override void CheckArriveEnd(bool isTop)
    {
        if (!isJump) moveCount = 0;
        base.CheckArriveEnd(isTop);
    }

    protected override void PlayHome() => AudioPlayManager.PlaySFX2D(AudioKey.JumpOwl_Collect);

    private void MoveMade(params object?[] args) => moveCount++;

    private Steps Climb()
    {
        for (var looks = 0; moveCount > 0 && looks < MostLooks; looks++)
        {
            if (IsResting(ItemObj) && ItemObj.GetUpItemObj() is { } above && IsResting(above))
            {
                if (above.IsStaticItem() || above.Item is JumpOwlItem || !ItemObj.GetTopObj().IsCanFall()) break;
                JumpOver(above);
                looks = 0;
                yield return JumpTime;
                RefreshOrderLayer();
            }
            else yield return LookTime;
        }
        moveCount = 0;
    }

    private void JumpOver(ItemObj above)
    {
        var (from, to) = (ItemObj.Point, above.Point);
        moveCount--;
        AudioPlayManager.PlaySFX2D(AudioKey.JumpOwl_up);
        above.MoveToNewPoint(from, MakeWayTime, LookTime);
        isJump = true;
        ItemObj.MoveToNewPoint(to, 0, 0);
        isJump = false;
        // The level must not end between two jumps.
        if (moveCount > 0) GameManager.Instance.SetLockGridObj(to, JumpTime + 2 * LookTime);
        Anim?.PlayAniByName("OwlJump");
        SetSortingGroupOrder(GetSortNumByPoint() + JumpOrder);
    }

    private static bool IsResting(ItemObj item) => item.ItemState == ItemState.Normal && !item.IsFalling() && !item.IsLockItem() && !item.IsLightballLock;
}

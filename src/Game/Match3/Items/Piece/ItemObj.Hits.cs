namespace Game;

/// <summary>Hits, and the end of a piece.</summary>
public sealed partial class ItemObj
{
    private const float ShrinkTime = 0.15f;

    /// <summary>Tells one use of the node from the next, so that what was to end the last piece never ends this one.</summary>
    private int life;

    /// <summary>Takes a hit, unless the piece may not be hit now. Whoever sent it need not ask first.</summary>
    public void TryExplode(ExplodeData data)
    {
        if (GameStateManager.Instance.GameState == GameState.Over) return;
        if (GetFallState() == FallState.NewItemFalling || IsCreating() || IsLockItem() || ItemState != ItemState.Normal) return;
        if (!IsNew(explodeIndexList, data.ExplodeIndex)) return;
        if (!Item.IsHitByEachSide() && !IsNew(matchIndexList, data.MatchIndex)) return;

        Item.SpecialLockGrid();
        ItemState = ItemState.Explode;
        if (data.ExplodeType == ExplodeType.SpecialSwap)
        {
            Item.DestroyAnimPoolObject();
            ExplodeEnd(0, true);
            return;
        }
        if (!Item.IsHitThroughCover() && IsTakenByCover()) return;
        if (Item.IsNowResetState()) ItemState = ItemState.Normal;
        if (data.ExplodeType == ExplodeType.Drill && Item.IsExplodeByDrill()) Level = 0;
        Item.IsHaveWater = data.IsHaveWater || GameManager.Instance.CheckHaveWaterByPoint(Point);
        Item.WaitExplode(data);
    }

    /// <summary>A cover takes the hit, and the piece stays as it was. False when there is none.</summary>
    public bool IsTakenByCover()
    {
        if (!IsHaveTopLock()) return false;
        GetTopObj().TryExplode(ExplodeType.Simple);
        ItemState = ItemState.Normal;
        IsCanChange = true;
        return true;
    }

    /// <summary>A blast may pick the piece.</summary>
    public bool IsCanExplodeBySkill(ExplodeType explodeType)
    {
        if (IsCreating() || IsLockItem() || ItemState != ItemState.Normal) return false;
        if (IsLightballLock && explodeType != ExplodeType.Lightball) return false;
        return explodeType is not (ExplodeType.PlaneTarget or ExplodeType.Lightball) || !IsFalling();
    }

    public bool IsCanExplodeWithSideExplode() => ItemState == ItemState.Normal && Item.IsCanExplodeWithSideExplode();

    /// <summary>A match removes the piece: whatever stands beside it feels that.</summary>
    public void TrySideExplode(int matchIndex)
    {
        TrySideExplodeItem(GetUpItemObj(), matchIndex);
        TrySideExplodeItem(GetDownItemObj(), matchIndex);
        TrySideExplodeItem(GetLeftItemObj(), matchIndex);
        TrySideExplodeItem(GetRightItemObj(), matchIndex);
    }

    public void TrySideExplodeItem(ItemObj? side, int matchIndex) => side?.GetCellObj().SideExplode(Item.MatchType, matchIndex);

    /// <summary>A special piece makes way for the combo that it is part of.</summary>
    public void ComboExplodeSelf(float delay) => TryExplode(new ExplodeData(ExplodeType.SpecialSwap, Point, null, delay));

    /// <summary>Goes off because the level is won.</summary>
    public void WinTypeExplode(ExplodeData data) => TryExplode(data);

    /// <summary>The grass takes the hit too, wherever the piece is on its way.</summary>
    public void ExplodeGrass(ExplodeType explodeType)
    {
        if (Item.IsCanExplodeGrass()) GameManager.Instance.GetCellObj(GetPointByLocalVec())?.TryExplodeGrid(explodeType, 0);
    }

    /// <summary>The piece shrinks away.</summary>
    public void ExplodeNormalAni()
    {
        Touch.SelectItemAni(false);
        Tween.Kill(AniParent);
        AniParent.ScaleTo(0.01f, ShrinkTime);
        Item.PlayExplodeFX(ExplodeType.Simple);
    }

    public void ExplodeByLightball() => PlayLightballLockAni();

    /// <summary>The piece leaves the board, after a time or at once.</summary>
    /// <param name="isRemoveNowPointData">False when its place already belongs to another.</param>
    public void ExplodeEnd(float delay, bool isRemoveNowPointData)
    {
        Collider2D.Enabled = false;
        if (delay > 0) GameManager.Instance.Run(ExplodeLater(delay, isRemoveNowPointData));
        else CleanItemData(isRemoveNowPointData);
    }

    /// <summary>Takes away the copy that sinks into a portal.</summary>
    public void CleanFakeItem()
    {
        CleanAllAnimations();
        Leave();
    }

    private Steps ExplodeLater(float delay, bool isRemoveNowPointData)
    {
        var ending = life;
        yield return delay;
        if (life == ending) CleanItemData(isRemoveNowPointData);
    }

    private void CleanItemData(bool isRemoveNowPointData)
    {
        ItemState = ItemState.Explode;
        ClearFall();
        CleanAllAnimations();
        IsCanChange = true;
        if (isRemoveNowPointData)
        {
            GetGridObj().FallingItem = null;
            if (GameManager.Instance.GetItem(Point) == this) GameManager.Instance.SetItemNullByPoint(Point);
        }
        // A match without anything above it is over before the board is next seen to move.
        ShuffleManager.Instance.ResetShuffle();
        Leave();
    }

    private void Leave()
    {
        life++;
        IsLightballLock = IsRemainingMovesLock = false;
        ShowWhole();
        Item.Released();
        Item.DestroyAnimPoolObject();
        AniParent.LocalScale = Vector2.One;
        SceneObjectPool.DestroyPoolObject(Get<ItemPool>()!);
    }

    private static bool IsNew(List<int> taken, int index)
    {
        if (index <= 0) return true;
        if (taken.Contains(index)) return false;
        taken.Add(index);
        return true;
    }
}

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
        if (GameStateManager.Instance.gameState == GameState.Over) return;
        if (GetFallState() == FallState.NewItemFalling || IsCreating() || IsLockItem() || itemState != ItemState.Normal) return;
        if (!IsNew(explodeIndexList, data.explodeIndex)) return;
        if (!item.IsHitByEachSide() && !IsNew(matchIndexList, data.matchIndex)) return;

        item.SpecialLockGrid();
        itemState = ItemState.Explode;
        if (data.explodeType == ExplodeType.SpecialSwap)
        {
            item.DestroyAnimPoolObject();
            ExplodeEnd(0, true);
            return;
        }
        if (!item.IsHitThroughCover() && IsTakenByCover()) return;
        if (item.IsNowResetState()) itemState = ItemState.Normal;
        if (data.explodeType == ExplodeType.Drill && item.IsExplodeByDrill()) level = 0;
        item.isHaveWater = data.isHaveWater || GameManager.Instance.CheckHaveWaterByPoint(point);
        item.WaitExplode(data);
    }

    /// <summary>A cover takes the hit, and the piece stays as it was. False when there is none.</summary>
    public bool IsTakenByCover()
    {
        if (!IsHaveTopLock()) return false;
        GetTopObj().TryExplode(ExplodeType.Simple);
        itemState = ItemState.Normal;
        isCanChange = true;
        return true;
    }

    /// <summary>A blast may pick the piece.</summary>
    public bool IsCanExlodeBySkill(ExplodeType explodeType)
    {
        if (IsCreating() || IsLockItem() || itemState != ItemState.Normal) return false;
        if (isLigthballLock && explodeType != ExplodeType.Lightball) return false;
        return explodeType is not (ExplodeType.PlaneTarget or ExplodeType.Lightball) || !IsFalling();
    }

    public bool IsCanExplodeWithSideExplode() => itemState == ItemState.Normal && item.IsCanExplodeWithSideExplode();

    /// <summary>A match removes the piece: whatever stands beside it feels that.</summary>
    public void TrySideExplode(int matchIndex)
    {
        TrySideExplodeItem(GetUpItemObj(), matchIndex);
        TrySideExplodeItem(GetDownItemObj(), matchIndex);
        TrySideExplodeItem(GetLeftItemObj(), matchIndex);
        TrySideExplodeItem(GetRightItemObj(), matchIndex);
    }

    public void TrySideExplodeItem(ItemObj? side, int matchIndex) => side?.GetCellObj().SideExplode(item.matchType, matchIndex);

    /// <summary>A special piece makes way for the combo that it is part of.</summary>
    public void ComboExplodeSelf(float delay) => TryExplode(new ExplodeData(ExplodeType.SpecialSwap, point, null, delay));

    /// <summary>Goes off because the level is won.</summary>
    public void WinTypeExplode(ExplodeData data) => TryExplode(data);

    /// <summary>The grass takes the hit too, wherever the piece is on its way.</summary>
    public void ExplodeGrass(ExplodeType explodeType)
    {
        if (item.IsCanExplodeGrass()) GameManager.Instance.GetCellObj(GetPointByLocalVec())?.TryExplodeGrid(explodeType, 0);
    }

    /// <summary>The piece shrinks away.</summary>
    public void ExplodeNormalAni()
    {
        touch.SelectItemAni(false);
        Tween.Kill(aniParent);
        aniParent.ScaleTo(0.01f, ShrinkTime);
        item.PlayExplodeFX(ExplodeType.Simple);
    }

    public void ExplodeByLightball() => PlayLightballLockAni();

    /// <summary>The piece leaves the board, after a time or at once.</summary>
    /// <param name="isRemoveNowPointData">False when its place already belongs to another.</param>
    public void ExplodeEnd(float delay, bool isRemoveNowPointData)
    {
        collider2D.Enabled = false;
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
        itemState = ItemState.Explode;
        ClearFall();
        CleanAllAnimations();
        isCanChange = true;
        if (isRemoveNowPointData)
        {
            GetGridObj().fallingItem = null;
            if (GameManager.Instance.GetItem(point) == this) GameManager.Instance.SetItemNullByPoint(point);
        }
        // A match without anything above it is over before the board is next seen to move.
        ShuffleManager.Instance.ResetShuffle();
        Leave();
    }

    private void Leave()
    {
        life++;
        isLigthballLock = isRemainingMovesLock = false;
        ShowWhole();
        item.Released();
        item.DestroyAnimPoolObject();
        aniParent.LocalScale = Vector2.One;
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

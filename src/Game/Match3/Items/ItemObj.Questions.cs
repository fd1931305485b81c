namespace Game;

/// <summary>What a piece may do right now.</summary>
public sealed partial class ItemObj
{
    /// <summary>A special piece can't be touched in its first moment.</summary>
    private const float CreatingTime = 0.25f;

    public bool IsSpecialItem() => !IsHaveTopLock() && item.IsSpecialItem();
    public bool IsCreating() => IsSpecialItem() && Clock.Now - specialItemCreteTime < CreatingTime;
    public bool IsSpecialItemCreating() => Clock.Now - specialItemCreteTime < item.aniCreatTime * 2 / 3;

    /// <summary>A cover lies over the piece.</summary>
    public bool IsHaveTopLock() => GetTopObj().IsNeedExplode();

    public bool IsStaticItem() => !GetTopObj().IsCanFall() || item.IsStaticItem();

    public bool IsCanFall()
    {
        if (!GetTopObj().IsCanFall()) return false;
        gridObj = GetGridObj();
        return !gridObj.IsLockGridFall() && !IsStaticItem() && !isLigthballLock && !IsLockItem() && itemState == ItemState.Normal && !IsFalling();
    }

    public bool IsCanCross() => GetTopObj().IsCanCross() && item.IsCanCross();

    /// <param name="isSwap">The player does try it; otherwise the board only asks.</param>
    public bool IsCanSwap(bool isSwap) => GetTopObj().IsCanSwap(isSwap) && IsCanFall() && item.IsCanSwap() && !IsCreating() && !IsLockItem();

    public bool IsCheckMatch() => GetTopObj().IsCanExplodeWithNearMatch() && !item.IsStaticItem();

    public bool IsMatchItem(bool isSwap) => GetItemType() == ItemType.Match && (isSwap ? IsCanExplodeWithSwapMatch() : IsCanExplodeWithNearMatch());

    /// <summary>The piece may be part of a match that a swap makes.</summary>
    public bool IsCanExplodeWithSwapMatch() =>
        GetTopObj().IsCanExplodeWithSwapMatch() && CanMatch() && itemState != ItemState.Explode;

    /// <summary>The piece may be part of a match that comes about by itself.</summary>
    public bool IsCanExplodeWithNearMatch() =>
        GetTopObj().IsCanExplodeWithNearMatch() && CanMatch() && !GetGridObj().IsLockGridFall() && itemState == ItemState.Normal;

    /// <summary>A flying piece may turn this one into its own kind.</summary>
    public bool IsCanChangeType() =>
        GetItemType() == ItemType.Match && GetMatchType() != MatchType.Pink && isCanChange && itemState == ItemState.Normal && !IsFalling()
        && !IsLockItem() && !GetGridObj().IsLockGridFall() && !IsHaveTopLock() && !isLigthballLock;

    private bool CanMatch() =>
        GetItemType() == ItemType.Match && !(IsFalling() && GetGridObj().isStartPoint) && !IsLockItem() && !isLigthballLock;
}

namespace Game;

/// <summary>What a piece may do right now.</summary>
public sealed partial class ItemObj
{
    /// <summary>A special piece can't be touched in its first moment.</summary>
    private const float CreatingTime = 0.25f;

    public bool IsSpecialItem() => !IsHaveTopLock() && Item.IsSpecialItem();
    public bool IsCreating() => IsSpecialItem() && Clock.Now - SpecialItemCreateTime < CreatingTime;
    public bool IsSpecialItemCreating() => Clock.Now - SpecialItemCreateTime < Item.AniCreateTime * 2 / 3;

    /// <summary>A cover lies over the piece.</summary>
    public bool IsHaveTopLock() => GetTopObj().IsNeedExplode();

    public bool IsStaticItem() => !GetTopObj().IsCanFall() || Item.IsStaticItem();

    public bool IsCanFall()
    {
        if (!GetTopObj().IsCanFall()) return false;
        GridObj = GetGridObj();
        return !GridObj.IsLockGridFall() && !IsStaticItem() && !IsLightballLock && !IsLockItem() && ItemState == ItemState.Normal && !IsFalling();
    }

    public bool IsCanCross() => GetTopObj().IsCanCross() && Item.IsCanCross();

    /// <param name="isSwap">The player does try it; otherwise the board only asks.</param>
    public bool IsCanSwap(bool isSwap) => GetTopObj().IsCanSwap(isSwap) && IsCanFall() && Item.IsCanSwap() && !IsCreating() && !IsLockItem();

    public bool IsCheckMatch() => GetTopObj().IsCanExplodeWithNearMatch() && !Item.IsStaticItem();

    public bool IsMatchItem(bool isSwap) => GetItemType() == ItemType.Match && (isSwap ? IsCanExplodeWithSwapMatch() : IsCanExplodeWithNearMatch());

    /// <summary>The piece may be part of a match that a swap makes.</summary>
    public bool IsCanExplodeWithSwapMatch() =>
        GetTopObj().IsCanExplodeWithSwapMatch() && CanMatch() && ItemState != ItemState.Explode;

    /// <summary>The piece may be part of a match that comes about by itself.</summary>
    public bool IsCanExplodeWithNearMatch() =>
        GetTopObj().IsCanExplodeWithNearMatch() && CanMatch() && !GetGridObj().IsLockGridFall() && ItemState == ItemState.Normal;

    /// <summary>A flying piece may turn this one into its own kind.</summary>
    public bool IsCanChangeType() =>
        GetItemType() == ItemType.Match && GetMatchType() != MatchType.Pink && IsCanChange && ItemState == ItemState.Normal && !IsFalling()
        && !IsLockItem() && !GetGridObj().IsLockGridFall() && !IsHaveTopLock() && !IsLightballLock;

    private bool CanMatch() =>
        GetItemType() == ItemType.Match && !(IsFalling() && GetGridObj().IsStartPoint) && !IsLockItem() && !IsLightballLock;
}

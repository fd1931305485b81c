namespace Game;

/// <summary>What many ask of the board as a whole.</summary>
public sealed partial class GameManager
{
    private readonly List<ItemObj> candidates = [];
    private readonly List<ItemObj> alike = [];
    private readonly List<Renderer> drawings = [];

    /// <summary>Colours that the rays of light balls are sweeping up right now.</summary>
    private readonly List<MatchType> nowLightballLineMatchType = [];

    /// <summary>For a time nothing falls into or out of a cell.</summary>
    public void SetLockGridObj(Point point, float lockTime)
    {
        if (lockTime != 0) GetGridObj(point)?.LockGridFall(lockTime);
    }

    public void SetUnLockGridObj(Point? point)
    {
        if (point is { } at) GetGridObj(at)?.UnLockGridFall();
    }

    /// <summary>Something on the board moves or is about to.</summary>
    public bool CheckItemsChange()
    {
        foreach (var grid in GridObjs)
            if (grid!.IsLockGridFall()) return true;
        foreach (var item in ItemObjs)
            if (item is not null && (item.ItemState != ItemState.Normal || item.IsFalling() || item.IsLightballLock)) return true;
        return false;
    }

    /// <summary>Some piece is being swapped or hit.</summary>
    public bool CheckNextStepItemsChange()
    {
        foreach (var grid in GridObjs)
            if (grid!.IsLockGridFall()) return true;
        foreach (var item in ItemObjs)
            if (item is not null && (item.ItemState != ItemState.Normal || item.IsLightballLock)) return true;
        return false;
    }

    /// <summary>A plane or the effect of a special piece is on its way.</summary>
    public bool CheckSpecialItemChange() => PlaneParent.Children.Count > 0 || SpecialParent.Children.Count > 0;

    /// <summary>An effect is on the board. One that was nothing but sparks is over when the last of them is out, though it leaves a while later.</summary>
    public bool IsAnyEffectShown()
    {
        for (var i = 0; i < FXParent.Children.Count; i++)
        {
            drawings.Clear();
            FXParent.Children[i].CollectInChildren(drawings, hiddenToo: true);
            if (drawings.Count == 0) return true;
            foreach (var drawing in drawings)
                if (drawing is not Particles { IsQuiet: true }) return true;
        }
        return false;
    }

    /// <summary>Some piece is about to move by itself, though all may lie still just now.</summary>
    public bool IsAnyActing()
    {
        foreach (var item in ItemObjs)
            if (item is not null && item.Item.IsActing()) return true;
        return false;
    }

    public bool CheckGridHaveWaterByPoint(Point point) => GetGridObj(point)?.CheckGridHaveWater() ?? false;

    /// <summary>There is water, and what stands in it lets it through.</summary>
    public bool CheckHaveWaterByPoint(Point point)
    {
        if (GetTopObj(point) is { } top && top.IsNeedExplode()) return false;
        return (GetItem(point) is not { } item || item.GetItemType() == ItemType.Match || item.IsSpecialItem()) && CheckGridHaveWaterByPoint(point);
    }

    public bool CheckWaterSpreadByPoint(Point point)
    {
        if (GetGridObj(point) is not { } grid || grid.IsNullGrid() || GetTopObj(point) is { } top && top.IsNeedExplode()) return false;
        var item = GetItem(point);
        var isOpen = item is null || item.ItemState != ItemState.Normal || item.Item.IsCanExplodeGrass();
        return isOpen && !CheckHaveWaterByPoint(point);
    }

    public void AddGridWaterByPoint(Point point, float delay, DirType dir) => GetGridObj(point)?.AddGridWater(delay, dir);

    /// <summary>Pieces that count for a goal and are not on their way out.</summary>
    public int GetItemCountByKey(GoalType goal)
    {
        var count = 0;
        foreach (var item in ItemObjs)
            if (item is not null && item.ItemState != ItemState.Explode && item.GoalType == goal) count++;
        return count;
    }

    /// <summary>Draws a plain piece by lot, one of the colour if there is any, and never the same one twice.</summary>
    public ItemObj? GetRandomMatchItem(MatchType matchType)
    {
        candidates.Clear();
        alike.Clear();
        foreach (var item in ItemObjs)
        {
            if (item is not { IsRemainingMovesLock: false } || item.GetItemType() != ItemType.Match || item.IsHaveTopLock() || item.IsLockItem()) continue;
            candidates.Add(item);
            if (item.GetMatchType() == matchType) alike.Add(item);
        }
        if (candidates.Count == 0) return null;
        var picked = Dice.Pick(alike.Count > 0 ? alike : candidates);
        picked.SetRemainingMovesLock(true);
        return picked;
    }

    public void AddLightballLineMatchType(MatchType type)
    {
        if (!nowLightballLineMatchType.Contains(type)) nowLightballLineMatchType.Add(type);
    }

    public void RemoveLightballLineMatchType(MatchType type) => nowLightballLineMatchType.Remove(type);
    public List<MatchType> GetLightballLineMatchType() => nowLightballLineMatchType;
}

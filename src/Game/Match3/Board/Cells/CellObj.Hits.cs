namespace Game;

/// <summary>How hits go on from a cell to what lies on it.</summary>
public sealed partial class CellObj
{
    /// <summary>A little less than a cell, so that no piece at rest next to it is hit.</summary>
    private const float BlastSize = 1.026f, SideSize = 1.083f;

    private static readonly List<Collider> Found = [];

    /// <summary>False when this explosion has been here before.</summary>
    public bool CheckIsCanExplode(int explodeIndex) => explodeIndex <= 0 || !explodeIndexList.Contains(explodeIndex);

    public List<ItemObj> GetItemsByOverlapBox() => FindItems(SideSize);

    /// <summary>A blast reaches the cell. False when nothing here took it.</summary>
    public bool TryExplode(ExplodeType explodeType, int explodeIndex, float delay = 0, bool isWater = false, DirType waterDir = DirType.None)
    {
        var game = GameManager.Instance;
        if (!CheckIsCanExplode(explodeIndex))
        {
            if (isWater && game.CheckWaterSpreadByPoint(Point)) game.AddGridWaterByPoint(Point, 0, waterDir);
            return false;
        }
        if (explodeIndex > 0) explodeIndexList.Add(explodeIndex);

        var items = FindItems(BlastSize);
        items.RemoveAll(item => !item.IsCanExplodeBySkill(explodeType));
        if (game.GetTopObj(Point) is { } top && top.IsNeedExplode())
        {
            top.TryExplode(explodeType);
            foreach (var item in items) item.CleanAllAnimations();
            return true;
        }
        if (items.Count == 0)
        {
            if (isWater) game.AddGridWaterByPoint(Point, 0, waterDir);
            else TryExplodeGrid(explodeType, delay);
            return true;
        }
        var isTaken = false;
        foreach (var item in items)
        {
            // One piece may have taken another with it.
            if (!item.IsCanExplodeBySkill(explodeType)) continue;
            var info = new GoalInfoObj(GameGoalManager.Instance.GetIsCanFlyTo(item), item, 0, null, GoalDirection.Horizontal);
            isTaken |= !item.IsSpecialItem() || !item.IsCreating() && !item.IsLockItem();
            if (isWater && game.CheckWaterSpreadByPoint(Point)) game.AddGridWaterByPoint(Point, 0, waterDir);
            item.TryExplode(new ExplodeData(explodeType, Point, info, delay, MatchType.None, explodeIndex) { IsHaveWater = isWater });
        }
        return isTaken;
    }

    /// <summary>A match happens next to the cell.</summary>
    public void SideExplode(MatchType matchType, int matchIndex)
    {
        if (GameManager.Instance.GetTopObj(Point) is { } top && top.IsNeedExplode())
        {
            if (top.IsCanExplodeWithSideExplode()) top.TryExplode(ExplodeType.Simple);
            return;
        }
        foreach (var item in GetItemsByOverlapBox())
        {
            if (!item.IsCanExplodeWithSideExplode()) continue;
            item.TryExplode(new ExplodeData(ExplodeType.Simple, Point, null, 0, matchType) { MatchIndex = matchIndex });
        }
    }

    /// <summary>The grass here takes a hit.</summary>
    public void TryExplodeGrid(ExplodeType explodeType, float delay) => GameManager.Instance.GetGridObj(Point)?.TryExplodeGrid(explodeType, delay);

    private List<ItemObj> FindItems(float size)
    {
        Colliders.InBox(Object.Position, new Vector2(size), Found, "Item");
        var items = new List<ItemObj>(Found.Count);
        foreach (var collider in Found)
            if (collider.Get<ItemObj>() is { } item) items.Add(item);
        return items;
    }
}

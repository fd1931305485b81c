namespace Game;

/// <summary>Makes all pieces, and chooses the colours of those that have none given.</summary>
public sealed class ItemManager : LevelComponent<ItemManager>
{
    /// <summary>What the throwing pieces still have to produce, and what of it is on its way.</summary>
    public int pumpkinCount, pinkCount, grassCount, pumpkinFlyCount, pinkFlyCount, grassFlyCount;

    public void InitManager() => throw new NotImplementedException();
    public void InitItem() => throw new NotImplementedException();
    public void RefreshItem() => throw new NotImplementedException();
    public ItemObj InstantiateItem(int row, int col, string key, string excludeKey = "", int level = 0, bool noExplode = false, int group = 0) => throw new NotImplementedException();
    public string GetRandomItem(int row, int col, string excludeKey, bool noExplode) => throw new NotImplementedException();
    public void AddGroupCell(int group, ItemObj item) => throw new NotImplementedException();
    public List<ItemObj>? GetListByGroup(int group) => throw new NotImplementedException();
    public ItemObj? GetGroupMainItem(int group) => throw new NotImplementedException();
    public void CheckGroupExplodeAll(int group, ExplodeType explodeType) => throw new NotImplementedException();
    public bool CheckIsMonsterPoint(int row, int col) => throw new NotImplementedException();
    public List<ItemObj> GetItemsByType(ItemType type, ItemState state) => throw new NotImplementedException();
    public void CheckItemsArriveEnd(bool isTop) => throw new NotImplementedException();
    public bool CheckIsGoalKey(string key) => throw new NotImplementedException();
    public bool ShowDuckFly(Vector2 position) => throw new NotImplementedException();
    public bool CheckCanFallEnd(int col) => throw new NotImplementedException();
    public bool CheckPointIsEnd(Point point) => throw new NotImplementedException();
}

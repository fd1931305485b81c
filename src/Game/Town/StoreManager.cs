namespace Game;

/// <summary>The warehouse of the farm: how much the player has of each good.</summary>
public sealed class StoreManager : Singleton<StoreManager>
{
    public static readonly Saved<string> FarmStoreData = new("FarmData", "FarmStoreData", "Good_1501#20") { Wire = "FarmData.StoreDataStr" };

    /// <summary>Puts goods in, also when the warehouse is full.</summary>
    public void AddGood(string id, int count)
    {
        var goods = FarmStoreData.Value.Split(',', StringSplitOptions.RemoveEmptyEntries).ToList();
        var at = goods.FindIndex(good => good.StartsWith(id + '#', StringComparison.Ordinal));
        if (at < 0) goods.Add($"{id}#{count}");
        else goods[at] = $"{id}#{StaticFuns.StrToInt(goods[at][(id.Length + 1)..]) + count}";
        FarmStoreData.Value = string.Join(',', goods);
        GlobalEvent.DispatchEvent(GameEventEnum.StoreRefresh);
    }
}

namespace Game;

/// <summary>The warehouse of the farm: how much the player has of each good.</summary>
public sealed class StoreManager : Singleton<StoreManager>
{
    /// <summary>Puts goods in, also when the warehouse is full.</summary>
    public void AddGood(string id, int count)
    {
        var goods = UserData.Instance.GetUserStoreData().Split(',', StringSplitOptions.RemoveEmptyEntries).ToList();
        var at = goods.FindIndex(good => good.StartsWith(id + '#', StringComparison.Ordinal));
        if (at < 0) goods.Add($"{id}#{count}");
        else goods[at] = $"{id}#{StaticFuns.StrToInt(goods[at][(id.Length + 1)..]) + count}";
        UserData.Instance.SaveUserStoreData(string.Join(',', goods));
        GlobalEvent.DispatchEvent(GameEventEnum.StoreRefresh);
    }
}

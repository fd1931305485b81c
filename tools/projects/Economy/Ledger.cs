namespace Economy;

/// <summary>Keeps count of all goods apart from the game, so that none comes from nowhere and none gets lost.</summary>
internal sealed class Ledger
{
    private readonly Dictionary<string, int> goods = Count();

    /// <summary>Work on it has begun, or it was a gift.</summary>
    public void Add(string good, int count) => goods[good] = goods.GetValueOrDefault(good) + count;

    public void Take(IEnumerable<GoodCountObj> taken)
    {
        foreach (var good in taken) Add(good.GoodId, -good.Count);
    }

    public IEnumerable<string> Compare()
    {
        var there = Count();
        foreach (var good in goods.Keys.Union(there.Keys))
            if (there.GetValueOrDefault(good) != goods.GetValueOrDefault(good) || there.GetValueOrDefault(good) < 0)
                yield return $"there should be {goods.GetValueOrDefault(good)} of {good}, but there are {there.GetValueOrDefault(good)}";
    }

    /// <summary>What lies in the warehouse, grows, is digested or made.</summary>
    public static Dictionary<string, int> Count()
    {
        GoodCountObj[] all =
        [
            .. StoreManager.Instance.GetAllGoods(),
            .. Enumerable.Range(1, FarmLands.Count).Select(FarmLands.Instance.FindLandObjById).OfType<UserLandObj>().Select(static land => land.Seed.OutPut),
            .. Farm.Pens.Select(static pen => new GoodCountObj(pen.OutGoodId, pen.List.Count - pen.GetNeedFeedCount())),
            .. Farm.Workshops.SelectMany(static building => building.GoodsList.Select(building.YieldOf))
        ];
        return all.GroupBy(static good => good.GoodId).ToDictionary(static good => good.Key, static good => good.Sum(static part => part.Count));
    }
}

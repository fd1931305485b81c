namespace Economy;

/// <summary>How much there is of each good. What isn't there can't be taken.</summary>
internal sealed class Stock
{
    private readonly Dictionary<string, int> counts = [];

    /// <summary>Goods that take up room in the warehouse.</summary>
    public int Used { get; private set; }

    public int this[string good] => counts.GetValueOrDefault(good);

    public bool Has(GoodCountObj[] goods) => goods.All(good => this[good.GoodId] >= good.Count);

    public void Add(string good, int count)
    {
        counts[good] = this[good] + count;
        if (GoodListsRow.Get(good).IsCapacity) Used += count;
    }

    public bool Take(GoodCountObj[] goods)
    {
        if (!Has(goods)) return false;
        foreach (var good in goods) Add(good.GoodId, -good.Count);
        return true;
    }
}

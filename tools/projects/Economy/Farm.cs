namespace Economy;

/// <summary>A farm that keeps the rules of the tables, without anything to see.</summary>
internal sealed class Farm(Random random)
{
    public const int FirstVisitorLevel = 8;
    private const int MostVisitors = 2;
    private const int MinutesAVisitor = 10;

    private readonly HashSet<string> built = [];
    private readonly Dictionary<string, List<Work>> pens = [];
    private readonly Dictionary<string, List<Work>> queues = [];
    private readonly List<Work> fields = [];
    private double nextVisitor;
    private readonly HashSet<int> steps = [.. AreaBuildingRow.Rows.Where(static row => row.Star == 0).Select(static row => row.Index)];

    public int Level { get; set; } = 1;
    public double Now { get; set; }
    public Stock Stock { get; } = new();
    public List<Order> Orders { get; } = [];
    public List<GoodCountObj> Wishes { get; } = [];
    public int StoreLevel { get; private set; } = 1;

    public int Capacity => Store.Slots![StoreLevel - 1];
    public int UpgradePrice => StoreLevel <= Store.Upgrades!.Length ? Store.Upgrades[StoreLevel - 1] : int.MaxValue;
    public IEnumerable<Work> EmptyFields => fields.Where(static bed => bed.Good is null);
    private IEnumerable<Work> Works => fields.Concat(pens.Values.SelectMany(static pen => pen)).Concat(queues.Values.SelectMany(static queue => queue));
    public int Fields => fields.Count;

    private static BuildingListsRow Store => BuildingListsRow.Get("Building_102");
    private bool IsFull => Stock.Used >= Capacity;

    /// <summary>All that stars can buy now and stands or lives on for good.</summary>
    public IEnumerable<Purchase> Offers() =>
    [
        .. AreaBuildingRow.Rows.Where(step => !steps.Contains(step.Index) && step.ShowID.AreMet(steps)).Select(step => new Purchase(step.ID, step.Star, () => steps.Add(step.Index))),
        .. BuildingListsRow.Rows.Where(IsForSale).Select(row => new Purchase(row.ID, row.Price, () => Build(row))),
        .. pens.Where(static pen => pen.Value.Count < BuildingListsRow.Get(pen.Key).GoodMaxCount)
            .Select(pen => new Purchase(BuildingListsRow.Get(pen.Key).Good, GoodListsRow.Get(BuildingListsRow.Get(pen.Key).Good).BuyPrice, () => pen.Value.Add(new Work())))
    ];

    /// <summary>What lies in the warehouse or is on its way there.</summary>
    public int Expected(string good) => Stock[good] + Works.Sum(work => work.Good?.GoodId == good ? work.Good.Count : 0);

    public bool IsBuilt(string building) => building is "" or "Building_100" || built.Contains(building);

    public int Animals(string pen) => pens[pen].Count;

    public void UpgradeStore() => StoreLevel++;

    /// <summary>Opens what the level brings, and lets orders and visitors come.</summary>
    public void Refresh()
    {
        while (fields.Count < Open(BuildingListsRow.Get("Building_100"))) fields.Add(new Work());
        while (Orders.Count < Open(BuildingListsRow.Get("Building_103")) && DrawOrder() is { } order) Orders.Add(new Order(order, Now));
        if (Level < FirstVisitorLevel) return;
        for (; nextVisitor <= Now; nextVisitor += MinutesAVisitor)
            if (Wishes.Count < MostVisitors && DrawWish() is { } wish) Wishes.Add(wish);
    }

    /// <summary>Brings home all that is ready, as long as there is room.</summary>
    public void Harvest()
    {
        foreach (var work in Works.Where(work => work.Good is not null && work.Ready <= Now && !IsFull))
        {
            Stock.Add(work.Good!.GoodId, work.Good.Count);
            work.Clear();
        }
        foreach (var queue in queues.Values) queue.RemoveAll(static work => work.Good is null);
    }

    public void Feed(Func<GoodListsRow, bool> isWanted)
    {
        foreach (var (building, pen) in pens)
        {
            var yields = BuildingListsRow.Get(building).OutPut![0];
            if (!isWanted(GoodListsRow.Get(yields.GoodId))) continue;
            var feed = new GoodCountObj($"{GoodListsRow.Get(yields.GoodId).Need![0].GoodId}#1");
            foreach (var animal in pen.Where(static animal => animal.Good is null))
                if (Stock.Take([feed])) animal.Start(yields, Now);
        }
    }

    /// <summary>Puts a good into the queue of its building, behind all others. False when there is no room or something is lacking.</summary>
    public bool Make(GoodListsRow good)
    {
        if (!queues.TryGetValue(good.Building, out var queue) || good.Level > Level || queue.Count >= Open(BuildingListsRow.Get(good.Building)) || !Stock.Take(good.Need!)) return false;
        var work = new Work();
        work.Start(BuildingListsRow.Get(good.Building).OutPut!.Single(output => output.GoodId == good.ID), Math.Max(Now, queue.LastOrDefault()?.Ready ?? 0));
        queue.Add(work);
        return true;
    }

    private bool IsForSale(BuildingListsRow row) => row.Type is FarmBuildingType.Poul or FarmBuildingType.Building && Level >= row.Level && !built.Contains(row.ID);

    private void Build(BuildingListsRow row)
    {
        built.Add(row.ID);
        if (row.Type is FarmBuildingType.Poul) pens[row.ID] = [];
        else queues[row.ID] = [];
    }

    private int Open(BuildingListsRow row) => row.Slots!.Count(level => level <= Level);

    private OrdersRow? DrawOrder()
    {
        var open = OrdersRow.Rows.Where(row => Level >= row.Level && (row.MaxLV == 0 || Level <= row.MaxLV) && Orders.TrueForAll(order => order.Row != row)).ToArray();
        var number = random.Next(open.Sum(static row => row.Feed));
        return Array.Find(open, row => (number -= row.Feed) < 0);
    }

    private GoodCountObj? DrawWish()
    {
        var role = RoleListRow.Rows.Where(row => Level >= row.UnlockLv).ToArray() is [_, ..] roles ? roles[random.Next(roles.Length)] : null;
        if (role is null) return null;
        var goods = GoodListsRow.Rows.Where(good => good.Level <= Level && Wishes.TrueForAll(wish => wish.GoodId != good.ID) && !(role.Excludes ?? []).Contains(good.ID)
            && (role.GoodTypes.Contains(good.Type) || (role.GoodsNeed ?? []).Contains(good.ID))).ToArray();
        if (goods.Length == 0) return null;
        var wanted = goods[random.Next(goods.Length)];
        var coins = VisitorNeedsRow.Rows.Last(row => row.Level <= Level);
        return new GoodCountObj($"{wanted.ID}#{Math.Clamp(random.Next(coins.RewardMin, coins.RewardMax) / wanted.SellPrice, 1, Capacity / 3)}");
    }
}

namespace Economy;

/// <summary>
/// Someone sensible without a plan: wins twelve levels a day in four visits, looks after the farm after each, makes what is asked for, and buys
/// what is cheapest.
/// </summary>
internal sealed class Player
{
    public const int LastLevel = 850;
    private const int LevelsAVisit = 3;
    private const double MinutesALevel = 5;
    private static readonly double[] Breaks = [4 * 60, 4 * 60, 4 * 60, 11 * 60];

    /// <summary>An order that lies on the board for longer is thrown away.</summary>
    public const double Patience = 2 * 24 * 60;

    /// <summary>What is kept of each good for orders to come.</summary>
    private const int Spare = 3;

    /// <summary>More than this share of the warehouse is only filled for someone.</summary>
    private const float Roomy = 0.7f;

    private readonly Farm farm;
    private readonly Diary diary = new();
    private int stars, coins;

    private Player(int seed) => farm = new Farm(new Random(seed));

    public static Diary Play(int seed)
    {
        var player = new Player(seed);
        for (var level = 1; level <= LastLevel; level++) player.Win(level);
        return player.diary;
    }

    private void Win(int level)
    {
        farm.Now += MinutesALevel + (level % LevelsAVisit == 0 ? Breaks[level / LevelsAVisit % Breaks.Length] : 0);
        farm.Level = level + 1;
        var won = LevelStarRow.Get(level < 35 ? "Usual" : (level % 10) switch { 9 => "VeryHard", 5 => "Hard", _ => "Usual" }).Stars;
        stars += won;
        diary.Days.Add(new Day(farm.Level, farm.Now) { Won = won });
        farm.Refresh();
        farm.Harvest();
        Deliver();
        Sell();
        Spend();
        Produce();
        diary.Today.Stars = stars;
        diary.Today.Fullness = (float)farm.Stock.Used / farm.Capacity;
    }

    private void Deliver()
    {
        for (var i = farm.Orders.Count - 1; i >= 0; i--)
        {
            var order = farm.Orders[i];
            if (farm.Stock.Take(order.Row.Need))
            {
                Earn(order.Coins);
                diary.Today.Waits.Add(farm.Now - order.Since);
            }
            else if (farm.Now - order.Since > Patience) diary.Today.GivenUp.Add(order.Row);
            else continue;
            farm.Orders.RemoveAt(i);
        }
    }

    private void Sell()
    {
        foreach (var wish in farm.Wishes.ToArray())
        {
            var kept = farm.Orders.SelectMany(static order => order.Row.Need).Where(need => need.GoodId == wish.GoodId).Sum(static need => need.Count);
            if (farm.Stock[wish.GoodId] >= wish.Count + kept && farm.Stock.Take([wish])) Earn(GoodListsRow.Get(wish.GoodId).SellPrice * wish.Count);
            else if (farm.IsBuilt(GoodListsRow.Get(wish.GoodId).Building)) continue;
            farm.Wishes.Remove(wish);
        }
    }

    private void Earn(int pay)
    {
        coins += pay;
        diary.Today.Coins += pay;
    }

    /// <summary>Keeps enough for seeds.</summary>
    private void Spend()
    {
        while (farm.Offers().OrderByDescending(IsAskedFor).ThenBy(static offer => offer.Stars).FirstOrDefault() is { } offer && offer.Stars <= stars - farm.Fields)
        {
            offer.Take();
            stars -= offer.Stars;
            diary.Today.Bought.Add(offer);
        }
        foreach (var good in GoodListsRow.Rows.Where(good => good.IsCapacity && farm.Stock[good.ID] > 2 * Spare).OrderByDescending(good => farm.Stock[good.ID]))
        {
            if (farm.Stock.Used < Roomy * farm.Capacity) break;
            var count = farm.Stock[good.ID] - 2 * Spare;
            farm.Stock.Take([new GoodCountObj($"{good.ID}#{count}")]);
            Earn(Math.Max(1, good.SellPrice / 5) * count);
        }
        while (farm.UpgradePrice <= coins)
        {
            coins -= farm.UpgradePrice;
            farm.UpgradeStore();
        }
    }

    /// <summary>For the orders first, then for those to come.</summary>
    private void Produce()
    {
        var plan = PlanOrders();
        Produce(plan);
        if (farm.Stock.Used > Roomy * farm.Capacity) return;
        plan = PlanOrders();
        foreach (var good in GoodListsRow.Rows.Where(IsWorthKeeping)) plan.Want(good, Spare);
        Produce(plan);
    }

    private Plan PlanOrders()
    {
        var plan = new Plan(farm);
        foreach (var order in farm.Orders) plan.Want(order.Row.Need);
        return plan;
    }

    private void Produce(Plan plan)
    {
        farm.Feed(good => plan.Lacking.GetValueOrDefault(good) > 0);
        foreach (var (good, count) in plan.Lacking.Where(static lack => lack.Key.Type is GoodType.Made or GoodType.Feed))
            for (var left = count; left > 0 && farm.Make(good); left--) diary.Made.Add(good.ID);
        foreach (var bed in farm.EmptyFields)
        {
            if (SeedsRow.Rows.Where(seed => seed.Level <= farm.Level && seed.Price <= stars).MaxBy(Lack) is not { } seed || Lack(seed) <= 0) break;
            plan.Lacking[GoodListsRow.Get(seed.OutPut.GoodId)] -= seed.OutPut.Count;
            stars -= seed.Price;
            diary.Today.Seeds += seed.Price;
            bed.Start(seed.OutPut, farm.Now);
        }

        int Lack(SeedsRow seed) => plan.Lacking.GetValueOrDefault(GoodListsRow.Get(seed.OutPut.GoodId));
    }

    /// <summary>An order can't be met without this building, or its first animals.</summary>
    private bool IsAskedFor(Purchase offer) => PlanOrders().Lacking.Keys.Any(good => good.Building == offer.Id || BuildingListsRow.Find(good.Building)?.Good == offer.Id && farm.Animals(good.Building) < 2);

    private bool IsWorthKeeping(GoodListsRow good) => good.IsCapacity && good.Level <= farm.Level && farm.IsBuilt(good.Building);
}

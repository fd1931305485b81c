namespace Game;

/// <summary>The warehouse of the farm: how much the player has of each good, and how much has room.</summary>
public sealed class StoreManager : Singleton<StoreManager>
{
    public const string BuildingID = "Building_102";

    /// <summary>Makes things ready at once.</summary>
    public const string SpeedTicket = "Good_1501";

    /// <summary>Buys eggs in the hatchery.</summary>
    public const string HatcheryTicket = "Good_1401";

    public static readonly Saved<string> FarmStoreData = new("FarmData", "FarmStoreData", $"{SpeedTicket}#20") { Wire = "FarmData.StoreDataStr" };
    public static readonly Saved<int> FarmStoreLevel = new("FarmData", "FarmStoreLevel", 1) { Wire = "FarmData.StoreLevel", Merge = Merge.AtLeast(1) };

    /// <summary>How much more has room while the farm is a member.</summary>
    public static readonly Saved<int> FarmStoreCapacityAddVIP = new("FarmData", "FarmStoreCapacityAddVIP", 50) { Setting = "farmConfig.FarmStoreCapacityAddVIP" };

    private readonly Parsed<List<GoodCountObj>> goods = new(FarmStoreData, Read, static goods => string.Join(',', goods));

    private static BuildingListsRow Row => BuildingListsRow.Get(BuildingID);
    private static int[] Capacities => Row.Slots!;

    /// <summary>Keeps speed tickets that are given as a reward. False for all others.</summary>
    public static bool TakeReward(RewardCellData reward)
    {
        if (reward.RewardType != RewardType.SpeedTicket) return false;
        Instance.AddGood(SpeedTicket, reward.Count);
        return true;
    }

    public int GetStoreLevelCurr() => Math.Clamp(FarmStoreLevel.Value, 1, GetStoreLevelMax());

    public int GetStoreLevelMax() => Capacities.Length;

    public bool CheckStoreLevelMax() => GetStoreLevelCurr() == GetStoreLevelMax();

    /// <summary>How much of the room is taken. Some goods take none.</summary>
    public int GetStoreCurrCount()
    {
        var used = 0;
        foreach (var good in goods.Value)
            if (GoodListsRow.Find(good.GoodId)?.IsCapacity == true) used += good.Count;
        return used;
    }

    public int GetStoreTotalCount() => Capacities[GetStoreLevelCurr() - 1] + GetAddCountVIP();

    public int GetNextLevelTotalCount() => Capacities[Math.Min(GetStoreLevelCurr(), GetStoreLevelMax() - 1)] + GetAddCountVIP();

    public bool CheckStoreIsFull() => GetStoreCurrCount() >= GetStoreTotalCount();

    /// <summary>The coins that the next level costs.</summary>
    public int GetUpgradePrice() => Row.Upgrades![Math.Min(GetStoreLevelCurr(), Row.Upgrades.Length) - 1];

    /// <summary>Takes the coins and adds a level. Without enough of them the shop opens, and the answer is false.</summary>
    public bool StoreUpgrade()
    {
        if (CheckStoreLevelMax() || !Wallet.PayByCoin(GetUpgradePrice(), "Upgrade warehouse", isSound: false)) return false;
        FarmStoreLevel.Value = GetStoreLevelCurr() + 1;
        UserService.UpdateFarmData();
        return true;
    }

    /// <summary>The coins that the player gets for one without an order.</summary>
    public static int GetSellPrice(string id) => Math.Max(1, (int)(GoodListsRow.Get(id).SellPrice * 0.2f));

    /// <summary>Everything that the player ever had, also what is used up.</summary>
    public IReadOnlyList<GoodCountObj> GetAllGoods() => goods.Value;

    /// <summary>Leaves no garbage, since signs on the map ask all the time.</summary>
    public int CountOf(string id)
    {
        foreach (var good in goods.Value)
            if (good.GoodId == id) return good.Count;
        return 0;
    }

    /// <summary>Puts goods in. What is accepted has room as a whole, so a harvest isn't torn apart.</summary>
    /// <param name="isCheck">A full warehouse takes nothing and says so; the answer is false then. Otherwise there is always room.</param>
    public bool AddGood(string id, int count, bool isCheck = false)
    {
        if (isCheck && CheckStoreIsFull())
        {
            UIManager.OpenUIWindow<StoreFullWindow>();
            return false;
        }
        Change(goods.Value, id, count);
        Save();
        return true;
    }

    public void AddGoodByList(IEnumerable<GoodCountObj> list)
    {
        foreach (var good in list) AddGood(good.GoodId, good.Count);
    }

    /// <param name="isShowGet">Shows what is missing, and the way to it.</param>
    public bool CheckCountByList(IReadOnlyCollection<GoodCountObj> need, bool isShowGet)
    {
        var lack = Lack(need);
        if (lack.Count > 0 && isShowGet) UIManager.OpenUIWindow<GoodsLackWindow>()?.InitData(lack);
        return lack.Count == 0;
    }

    public bool ReduceGood(string id, int count) => ReduceGoodByList([new GoodCountObj(id, count)]);

    /// <summary>Takes goods out, all of them or none. When some are missing they are shown, and the answer is false.</summary>
    public bool ReduceGoodByList(IReadOnlyCollection<GoodCountObj> need)
    {
        if (!CheckCountByList(need, isShowGet: true)) return false;
        foreach (var good in need) Change(goods.Value, good.GoodId, -good.Count);
        Save();
        return true;
    }

    private static int GetAddCountVIP() => Memberships.GetFarmIsVIP() ? FarmStoreCapacityAddVIP.Value : 0;

    /// <summary>What there is too little of.</summary>
    private List<GoodCountObj> Lack(IEnumerable<GoodCountObj> need) => [.. GoodCountObj.Sum(need).Where(good => CountOf(good.GoodId) < good.Count)];

    private void Save()
    {
        goods.Save();
        UserService.UpdateFarmData();
        GlobalEvent.DispatchEvent(GameEventEnum.StoreRefresh);
    }

    private static List<GoodCountObj> Read(string text)
    {
        List<GoodCountObj> read = [];
        foreach (var entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            try
            {
                var good = new GoodCountObj(entry);
                Change(read, good.GoodId, Math.Max(0, good.Count));
            }
            catch (FormatException error)
            {
                EngineLog.Warning($"The warehouse holds \"{entry}\": {error.Message}");
            }
        }
        return read;
    }

    private static void Change(List<GoodCountObj> goods, string id, int by)
    {
        var at = goods.FindIndex(good => good.GoodId == id);
        if (at < 0) goods.Add(new GoodCountObj(id, by));
        else goods[at] = new GoodCountObj(id, goods[at].Count + by);
    }
}

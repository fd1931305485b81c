namespace Game;

/// <summary>What the townspeople want to buy from the farm. Every ten minutes somebody thinks of something, also while the game is closed.</summary>
public static class RoleNeeds
{
    public const int ShowLevel = 8;
    private const int RefreshTime = 600;

    /// <summary>After so many seconds a wish is forgotten.</summary>
    private const int StayTime = 86400;

    /// <summary>More people don't want something at the same time.</summary>
    private const int MaxCount = 2;

    /// <summary>What customers bring along where the table names nothing for so low a level.</summary>
    private const int FewestCoins = 20;

    private const string RefreshTimer = "FarmRoleRefresh";

    /// <summary>How many wishes were fulfilled.</summary>
    public static readonly Saved<int> GuestCompleted = new("UserData", "GuestCompleted") { Wire = "GuestCompleted" };

    public static readonly Saved<float> FarmRoleVipPriceSacle = new("FarmData", "FarmRoleVipPriceSacle", 2) { Setting = "farmConfig.FarmRoleVipPriceSacle" };

    private static readonly Saved<string> FarmRoleData = new("FarmData", "FarmRoleData") { Wire = "FarmData.FarmRoleData" };

    /// <summary>Of a hundred wishes so many are those of rich customers, for members and for others.</summary>
    private static readonly Saved<int> FarmRoleVipChanceVIP = new("FarmData", "FarmRoleVipChanceVIP", 10) { Setting = "farmConfig.FarmRoleVipChanceVIP" };
    private static readonly Saved<int> FarmRoleVipChanceNormal = new("FarmData", "FarmRoleVipChanceNormal", 30) { Setting = "farmConfig.FarmRoleVipChanceNormal" };

    private static readonly Parsed<List<RoleNeedGoodObj>> Needs = new(FarmRoleData, Read, static needs => string.Join('|', needs));

    private static int Level => Progress.SelectLevel.Value;
    private static int Now => TimeServices.Instance.GetTimeStampSeconds();

    public static RoleNeedGoodObj? Find(int roleID)
    {
        foreach (var need in Needs.Value)
            if (need.RoleId == roleID) return need;
        return null;
    }

    /// <summary>Lets old wishes go and new ones come, as the time demands.</summary>
    public static void RefreshNewRole()
    {
        if (Level < ShowLevel) return;
        ForgetOld();
        var timer = CountDownTimerManager.Instance.GetCountDownTimer(RefreshTimer);
        if (timer?.IsTimeUp() == false) return;
        if (timer is null && Needs.Value.Count == 0) AddNewRole(GetFirst());
        for (var passed = timer?.GetCoolDownCount() ?? 0; passed > 0 && Needs.Value.Count < MaxCount; passed--) AddNewRole(GetRandomRoleObj());

        // A clock that was set back begins anew, or nobody would come until it has caught up.
        if (timer is null) CountDownTimerManager.Instance.AddCountDownTimer(RefreshTimer, RefreshTime);
        else timer.RestartCurrentTime(clearTime: Now < timer.StartTime);
    }

    /// <summary>Takes the goods and pays for them, in one go. False when something is missing, which is shown, or when the wish is no more.</summary>
    public static bool Sell(RoleNeedGoodObj need)
    {
        if (!Needs.Value.Contains(need) || !StoreManager.Instance.ReduceGood(need.GoodId, need.Count)) return false;
        Wallet.AddCoin(need.GetTotalCoin(), notify: false);
        GuestCompleted.Value++;
        Remove(need);
        return true;
    }

    public static void Remove(RoleNeedGoodObj need)
    {
        if (Needs.Value.Remove(need)) Save();
    }

    private static void ForgetOld()
    {
        var now = Now;
        for (var i = Needs.Value.Count - 1; i >= 0; i--)
        {
            var need = Needs.Value[i];
            if (now - need.TimeStamp >= StayTime) Remove(need);
            if (need.TimeStamp <= now) continue;
            // Whoever set the clock back would never see it go.
            need.TimeStamp = now;
            Save();
        }
    }

    private static void AddNewRole(RoleNeedGoodObj? need)
    {
        if (need is null) return;
        Needs.Value.Add(need);
        Save();
    }

    // The first customer is always the same, and easily pleased.
    private static RoleNeedGoodObj GetFirst() => new(1005, "Good_1200", 2, Now, GetPriceScale(RoleListRow.Get("1005")));

    private static RoleNeedGoodObj? GetRandomRoleObj()
    {
        var candidates = RoleListRow.Rows
            .Where(static role => Level >= role.UnlockLv && Find(role.ID) is null)
            .Select(static role => (Role: role, Goods: GoodListsRow.Rows.Where(good => IsWanted(good, role)).ToList()))
            .Where(static candidate => candidate.Goods.Count > 0).ToList();
        if (candidates.Count == 0) return null;
        var (role, goods) = Dice.Pick(candidates, static candidate => candidate.Role.ShowChance);
        var good = Dice.Pick(goods);
        return new(role.ID, good.ID, GetCount(good), Now, GetPriceScale(role), GetRandomVIP());
    }

    private static bool IsWanted(GoodListsRow good, RoleListRow role) =>
        good.Level <= Level && role.Excludes?.Contains(good.ID) != true && Needs.Value.TrueForAll(need => need.GoodId != good.ID) &&
        (role.GoodTypes.Contains(good.Type) || role.GoodsNeed?.Contains(good.ID) == true);

    // As many as the coins are enough for, but not more than the warehouse can well hold; more of what lies there anyway.
    private static int GetCount(GoodListsRow good)
    {
        var count = Math.Min(StoreManager.Instance.GetStoreTotalCount() / 3, GetTotalCoinByLv() / Math.Max(1, good.SellPrice));
        return Math.Max(Math.Max(1, count), (int)(Dice.Range(0.25f, 0.65f) * StoreManager.Instance.CountOf(good.ID)));
    }

    private static int GetTotalCoinByLv() => VisitorNeedsRow.Rows.LastOrDefault(static row => row.Level <= Level) is { } row ? Dice.Range(row.RewardMin, row.RewardMax) : FewestCoins;

    private static float GetPriceScale(RoleListRow role) => Dice.Range(role.PriceMin, role.PriceMax);

    private static bool GetRandomVIP() =>
        Memberships.GetIsUnlockFarmVIP() && !Needs.Value.Exists(static need => need.IsVIP) &&
        Dice.Range(0, 100) < (Memberships.GetFarmIsVIP() ? FarmRoleVipChanceVIP : FarmRoleVipChanceNormal).Value;

    private static void Save()
    {
        Needs.Save();
        UserService.UpdateFarmData();
    }

    private static List<RoleNeedGoodObj> Read(string text) => [.. text.Split('|').Select(RoleNeedGoodObj.Read).OfType<RoleNeedGoodObj>().DistinctBy(static need => need.RoleId)];
}

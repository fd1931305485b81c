/*
 * Keeps a set of names met on the farm and compares it with a fixed list made of three economy
 * tables, window names and deeds. LookAround reads what it can off the current game state, while
 * deeds have to be reported through Add. Entries are matched as plain text, so a caller's string
 * must equal the listed one exactly.
 */
using Economy;

namespace Soak;

/// <summary>Ticks off what there is to meet on the farm.</summary>
internal sealed class Sights
{
    private static readonly string[] Windows =
    [
        nameof(BuildingListWindow), nameof(BuildingInfoWindow), nameof(BuildingUpgradeWindow), nameof(BuildingProduceWindow), nameof(BuildingProduceRemoeWindow),
        nameof(FarmAddSpeedWindow), nameof(SeedListWindow), nameof(StoreWindow), nameof(StoreSellWindow), nameof(StoreFullWindow), nameof(StoreUpgradeWindow), nameof(GoodsLackWindow),
        nameof(OrderListWindow), nameof(RoleNeedGoodWindow), nameof(FarmVipBuyWindow), nameof(FarmVipEndWindow)
    ];

    /// <summary>
    /// LookAround finds none of these. A deed added in another spelling would stay in Missing.
    /// </summary>
    private static readonly string[] Deeds =
    [
        "an order for 1 good", "an order for 2 goods", "an order for 3 goods", "an order for 4 goods", "a golden order", "an order taken down", "a visitor served", "a visitor refused",
        "a bed hurried", "a pen hurried", "a workshop hurried"
    ];

    private readonly HashSet<string> met = [];

    private static IEnumerable<string> All =>
    [
        .. BuildingListsRow.Rows.Select(static row => row.ID), .. SeedsRow.Rows.Select(static row => row.ID), .. GoodListsRow.Rows.Select(static row => row.ID), .. Windows, .. Deeds
    ];

    /// <summary>
    /// Worked out anew at each enumeration, so it follows later additions.
    /// </summary>
    public IEnumerable<string> Missing => All.Where(sight => !met.Contains(sight));

    public IEnumerable<string> Met => met;

    public bool Has(string sight) => met.Contains(sight);

    public void Add(string sight) => met.Add(sight);

    /// <summary>Looks at the windows on the screen, and into the warehouse and the pens.</summary>
    public void LookAround()
    {
        // Sees only the last window of each type, so one covered by another of its type is not
        // noted.
        foreach (var type in Enum.GetValues<UIType>())
            if (UIManager.UIStackManager.GetLastUI(type) is { } window) met.Add(window.UIName);
        foreach (var good in StoreManager.Instance.GetAllGoods())
            if (good.Count > 0) met.Add(good.GoodId);
        foreach (var pen in Farm.Pens)
            if (pen.List.Count > 0) met.Add(pen.AnimalId);
    }
}

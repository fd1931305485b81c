/*
 * Brings the warehouse into a certain state and opens the window that shows it. The goods and the
 * level are put into the shared StoreManager before the window opens, because the windows read
 * them from there. Goods add up when several of these are called in turn.
 */
namespace Game;

/// <summary>What tools/gallery shows of the warehouse.</summary>
internal static class WarehouseStates
{
    public static void Filled() => Open<StoreWindow>();

    public static void Full() => Open<StoreFullWindow>();

    public static void Growing() => Open<StoreUpgradeWindow>();

    public static void Grown()
    {
        StoreManager.FarmStoreLevel.Value = StoreManager.Instance.GetStoreLevelMax();
        UIManager.OpenUIWindow<StoreUpgradeWindow>();
    }

    public static void Largest()
    {
        StoreManager.FarmStoreLevel.Value = StoreManager.Instance.GetStoreLevelMax();
        // Added without isCheck, so 1234 of each good go in whatever the room is.
        StoreManager.Instance.AddGoodByList(GoodListsRow.Rows.Select(static row => new GoodCountObj(row.ID, 1234)));
        UIManager.OpenUIWindow<StoreWindow>();
    }

    public static void LargestFull()
    {
        StoreManager.FarmStoreLevel.Value = StoreManager.Instance.GetStoreLevelMax();
        UIManager.OpenUIWindow<StoreFullWindow>();
    }

    public static void Selling()
    {
        Fill();
        // As many as Fill adds of this good. The window begins at 7 of them, as 14 * 0.51 is 7.14.
        UIManager.OpenUIWindow<StoreSellWindow>()!.InitData(new GoodCountObj("Good_1000", 14));
    }

    private static void Open<T>() where T : UIWindowBase
    {
        Fill();
        UIManager.OpenUIWindow<T>();
    }

    private static void Fill() => StoreManager.Instance.AddGoodByList([new("Good_1000", 14), new("Good_1001", 9), new("Good_1200", 4), new("Good_1300", 2), new("Good_1304", 3), new("Good_1401", 15)]);
}

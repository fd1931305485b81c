namespace Gallery;

/// <summary>The farm at work: its buildings on the map, and the windows around them.</summary>
internal static class FarmPictures
{
    public static IEnumerable<Picture> All() =>
    [
        new("farm/warehouse-full", Farmer, Window<StoreFullWindow>("")),
        new("farm/warehouse-grow", Farmer, Window<StoreUpgradeWindow>("")),
        new("farm/warehouse-grown", data => RewardPictures.Home(data, static () => StoreManager.FarmStoreLevel.Value = 10), Window<StoreUpgradeWindow>("")),
        new("farm/lack", Farmer, new Moment("", static robot =>
        {
            robot.Run(2);
            StoreManager.Instance.ReduceGoodByList([new("Good_1200", 5), new("Good_1300", 3), new("Good_1000", 900), new("Good_1307", 2)]);
            robot.Run(1);
        })),
    ];

    private static Stage Farmer(string data) => RewardPictures.Home(data, static () =>
    {
        Progress.SelectLevel.Value = 22;
        (Wallet.Star.Value, Wallet.Coin.Value) = (160, 900);
        FarmBuildings.FarmBuildingComStr.Value = "Building_100,Building_101,Building_102,Building_103,Building_104,Building_200,Building_300,Building_301";
        StoreManager.Instance.AddGoodByList([new("Good_1000", 14), new("Good_1001", 9), new("Good_1200", 4), new("Good_1300", 2), new("Good_1304", 3), new("Good_1306", 0), new("Good_1401", 15)]);
    });

    private static Moment Window<T>(string suffix) where T : UIWindowBase => new(suffix, static robot =>
    {
        robot.Run(2);
        UIManager.OpenUIWindow<T>();
        robot.Run(1);
    });
}

/*
 * Plays scenes on a farm prepared by Farmer, so that each picture starts from the same level,
 * purse, buildings and stock. The moments of a picture run one after another on that farm: the
 * first lets 2 seconds pass, then changes data or opens a window, and later ones carry on from
 * there. Work fills a building's list of goods, Search and Window make ready moments, and Hen
 * supplies the figures for the raid.
 */
namespace Gallery;

/// <summary>The farm at work: its buildings on the map, and the windows around them.</summary>
internal static class FarmPictures
{
    public static IEnumerable<Picture> All() =>
    [
        new("farm/lack", Farmer, new Moment("", static robot =>
        {
            robot.Run(2);
            // Each amount is beyond what Farmer puts in store: 5 against 4, 3 against 2, 900
            // against 14, and 2 of Good_1307, which it doesn't add.
            StoreManager.Instance.ReduceGoodByList([new("Good_1200", 5), new("Good_1300", 3), new("Good_1000", 900), new("Good_1307", 2)]);
            robot.Run(1);
        })),
        new("farm/edge", Farmer, new Moment("", static robot =>
        {
            robot.Run(2);
            GameMapManager.Instance!.SetMapMoveByVec(new(0, -1300));
            robot.Run(1);
        }), new("-hidden", static robot =>
        {
            HomeScene.Instance!.HideUI();
            robot.Run(1);
        })),
        new("farm/build", Farmer, new Moment("-list", static robot =>
            {
                robot.Run(2);
                robot.Tap("btnBuildings");
                robot.Run(1);
            }), Moment.Tap("btnDo", 1, "-0"), Moment.After(0.6f, "-1"), Moment.After(0.4f, "-2"), Moment.After(0.3f, "-3"), Moment.After(0.3f, "-4"), Moment.After(0.3f, "-5"), Moment.After(2, "-6")),
        new("farm/search", Farmer, Search("Good_1000", "-bed"), Search("Good_1200", "-pen"), Search("Good_1304", "-house")),
        new("farm/produce", Farmer, new Moment("-map", static robot =>
            {
                robot.Run(2);
                Work("Building_301", "Good_1304", "Good_1306", "Good_1304");
                Work("Building_300", "Good_1300", "Good_1301");
                // Only the first entry is finished, so one building has a good to collect and
                // another still to make.
                FarmBuildings.GetBuildingData("Building_300").Finish(FarmBuildings.GetBuildingData("Building_300").GoodsList[0]);
                GameMapManager.Instance!.SetMapMoveTo(GameMapManager.Instance.FindGood<BuildProduceView>(static view => view.GoodID == 301)!.Object);
                robot.Run(1);
            }),
            new("", static robot =>
            {
                GameMapManager.Instance!.FindGood<BuildProduceView>(static view => view.GoodID == 301)!.OnTapSelf();
                robot.Run(1);
            }),
            Moment.Tap("btnSpeed", 1, "-speed"), Moment.Tap("btnClose", 1, "-after"), Moment.Tap("btnInfo", 1, "-info")),
        new("farm/collect", Farmer, new Moment("-0", static robot =>
            {
                robot.Run(2);
                Work("Building_301", "Good_1304", "Good_1306", "Good_1304");
                // The loop below finishes three goods one by one. The count of harvests doubles as
                // the index of the next good, so it goes 0, 1, 2 and stops at 3. This needs three
                // goods in the list, and a Finish that raises the count and leaves finished goods
                // in their places.
                var bakery = FarmBuildings.GetBuildingData("Building_301");
                while (bakery.GetBuildingHarvests().Count < 3) bakery.Finish(bakery.GoodsList[bakery.GetBuildingHarvests().Count]);
                var map = GameMapManager.Instance!;
                map.SetMapMoveByVec(new(-250, 0));
                robot.Run(1);
                map.FindGood<BuildProduceView>(static view => view.GoodID == 301)!.OnTapSelf();
                robot.Run(0.3f);
            }), Moment.After(0.4f, "-1"), Moment.After(0.3f, "-2"), Moment.After(0.3f, "-3"), Moment.After(0.3f, "-4")),
        new("farm/grow", Farmer, Window<StoreUpgradeWindow>("-0"), new("-1", static robot =>
            {
                // Calls the handler directly instead of tapping, and relies on the window that the
                // moment before left open.
                UIManager.GetUI<StoreUpgradeWindow>()!.OnClickUpgradeBtn();
                robot.Run(0.8f);
            }), Moment.After(0.3f, "-2"), Moment.After(0.5f, "-3")),
        new("farm/opponent", Farmer, new Moment("", static robot =>
            {
                robot.Run(2);
                // Windows and buttons are put away first, so that they don't cover the other
                // player's farm.
                UIManager.CloseAllUI(isPlayAnim: false);
                HomeScene.Instance!.HideUI();
                GameMapManager.Instance!.InitPetSearchFarmData(new UserInfo { Level = 64, StoreLevel = 5, FarmVIPEndTime = int.MaxValue });
                robot.Run(1);
            }), new("-raid-0", static robot =>
            {
                PetSearchRaid.CheckPetSearchGetGood(PetSearchRaid.Steal(3), Enumerable.Repeat<Func<SceneObject, Skeleton>>(Hen, 3), robot.Find("btnLevel")!, static () => { });
                robot.Run(0.9f);
            }), Moment.After(0.5f, "-raid-1"), Moment.After(0.5f, "-raid-2"), Moment.After(0.4f, "-raid-3"), new("-back", static robot =>
            {
                // Undoes the first moment in reverse order: the other farm's data goes first, then
                // the buttons come back.
                GameMapManager.Instance!.CleanPetSearchFarmData();
                HomeScene.Instance!.ShowUI();
                robot.Run(1);
            })),
        new("farm/opponent-whole", Farmer, new Moment("", static robot =>
            {
                robot.Run(2);
                UIManager.CloseAllUI(isPlayAnim: false);
                HomeScene.Instance!.HideUI();
                GameMapManager.Instance!.InitPetSearchFarmData(new UserInfo { Level = 34, StoreLevel = 2 });
                GameMapManager.Instance.SetMapLookAt(default, [new Vector2(1000, 1200)]);
                robot.Run(2);
            })) { Size = (1440, 1920) },
    ];

    /// <summary>Stands for a pet.</summary>
    private static Skeleton Hen(SceneObject parent)
    {
        // The sprite is what shows; the skeleton is added bare, because the raid wants a Skeleton
        // from its factories.
        parent.Add<SpriteRenderer>().Sprite = Sprites.Find("Good_1100");
        return parent.Add<Skeleton>();
    }

    private static Moment Search(string good, string suffix) => new(suffix, robot =>
    {
        robot.Run(2);
        FarmBuildings.FindFarmBuilding(good);
        robot.Run(1);
    });

    /// <summary>
    /// Adds goods in the order given, and a good may come twice. The calls of Finish above pick
    /// from the list by position, so this order matters.
    /// </summary>
    private static void Work(string building, params string[] goods)
    {
        foreach (var good in goods) FarmBuildings.GetBuildingData(building).AddGoodObj(good);
    }

    private static Stage Farmer(string data) => RewardPictures.Home(data, static () =>
    {
        Shortcut.ToLevel(22);
        (Wallet.Star.Value, Wallet.Coin.Value) = (160, 900);
        // Writes the saved list of buildings directly, without buying them. The pictures that use
        // Building_300 and Building_301 need both in it.
        FarmBuildings.FarmBuildingComStr.Value = "Building_100,Building_101,Building_102,Building_103,Building_104,Building_200,Building_300,Building_301";
        StoreManager.Instance.AddGoodByList([new("Good_1000", 14), new("Good_1001", 9), new("Good_1200", 4), new("Good_1300", 2), new("Good_1304", 3), new("Good_1306", 0), new("Good_1401", 15)]);
    });

    private static Moment Window<T>(string suffix) where T : UIWindowBase => new(suffix, static robot =>
    {
        robot.Run(2);
        // Closing without animation keeps windows that were open before from fading out behind the
        // wanted one.
        UIManager.CloseAllUI(isPlayAnim: false);
        UIManager.OpenUIWindow<T>();
        robot.Run(1.5f);
    });
}

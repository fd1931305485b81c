/*
 * Builds pictures of the animal pens and of the windows of their membership. Farmer prepares a
 * farm with or without the buildings and the membership. For a pen the moments form one chain:
 * look, open the panel, feed, wait, be ready, collect, and each needs the state that the one
 * before left behind. Look also brings the pen into view for the taps that follow, as Tap does not
 * move the map.
 */
namespace Gallery;

/// <summary>The pens of the farm with hungry, fed and proud animals, and what their membership looks like.</summary>
internal static class PenPictures
{
    /// <summary>
    /// The order matters: pictures are numbered by index + 200, so the third is pens/202 and must
    /// be Building_202. The last digits must differ too, as pens/vip names its moments by them.
    /// </summary>
    private static readonly string[] Pens = ["Building_200", "Building_201", "Building_202", "Building_203"];

    public static IEnumerable<Picture> All() =>
    [
        .. Pens.Select(static (pen, index) => new Picture($"pens/{index + 200}", static data => Farmer(data, isVIP: false, built: true),
            Look(pen, "-hungry"),
            new("-panel", robot => Tap(robot, pen)),
            new("-fed", robot =>
            {
                FarmPouls.Instance.Feed(pen);
                robot.Run(3);
            }),
            new("-waiting", robot => Tap(robot, pen)),
            new("-ready", robot =>
            {
                // Puts the feeding far into the past, so the animals are ready without the robot
                // waiting for it.
                foreach (var animal in FarmPouls.Instance.FindPoulObjById(pen).List) animal.FeedTS = 1;
                // The panel from "-waiting" is still open and would be in the way of the pen.
                PopUpPanel.CloseAll();
                robot.Run(2);
            }),
            new("-collected", robot => Tap(robot, pen)))),
        new("pens/vip", static data => Farmer(data, isVIP: true, built: true), [.. Pens.Select(static pen => Look(pen, $"-{pen[^1]}"))]),
        new("pens/before", static data => Farmer(data, isVIP: false, built: false), Look(Pens[0], ""), new("-built", static robot =>
        {
            robot.Tap("btnBuildings");
            robot.Run(1);
            robot.Tap(robot.PlaceOf(UIManager.GetUI<BuildingListWindow>()!.ListCell.BtnDo));
            robot.Run(5);
        })),
        new("pens/club", static data => Farmer(data, isVIP: false, built: true), Window<FarmVipBuyWindow>("")),
        new("pens/club-runs", static data => Farmer(data, isVIP: true, built: true), Window<FarmVipBuyWindow>("")),
        new("pens/club-over", static data => Farmer(data, isVIP: false, built: true), Window<FarmVipEndWindow>("")),
    ];

    private static Stage Farmer(string data, bool isVIP, bool built) => RewardPictures.Home(data, () =>
    {
        Shortcut.ToLevel(60);
        Wallet.Star.Value = 160;
        // Added with a comma in front, so the buildings already in the list stay.
        if (built) FarmBuildings.FarmBuildingComStr.Value += "," + string.Join(',', Pens);
        // The end is counted in seconds from now: 12 × 86400 = 1036800, or twelve days ahead.
        if (isVIP) Memberships.FarmVIPEnd.Value = TimeServices.Instance.GetTimeStampSeconds() + 12 * 86400;
        // Each pen gets the same record with five entries, as in Building_200#0:0|1:0|2:0|3:0|4:0,
        // whether it is built or not.
        FarmPouls.FarmPoulData.Value = string.Join(',', Pens.Select(static pen => $"{pen}#0:0|1:0|2:0|3:0|4:0"));
        StoreManager.Instance.AddGoodByList([new("Good_1300", 9), new("Good_1301", 8), new("Good_1302", 4), new("Good_1303", 3)]);
    });

    private static Moment Look(string pen, string suffix) => new(suffix, robot =>
    {
        CloseWhatOpensByItself(robot);
        GameMapManager.Instance!.SetMapMoveTo(View(pen).Object);
        robot.Run(3);
    });

    private static void CloseWhatOpensByItself(Robot robot)
    {
        // What opens by itself needs time to appear; closing at once could miss it.
        robot.Run(2);
        robot.ClosePopUps();
    }

    private static void Tap(Robot robot, string pen)
    {
        // Aims at a place 60 less in y than that of the view's object.
        robot.Tap(robot.PlaceOf(View(pen).Object) - new Vector2(0, 60));
        robot.Run(1);
    }

    /// <summary>
    /// The pen must be on the map: the callers use the result without a check for null.
    /// </summary>
    private static PoulView View(string pen) => GameMapManager.Instance!.FindGood<PoulView>(view => view.BuildingID == pen)!;

    private static Moment Window<T>(string suffix) where T : UIWindowBase => new(suffix, static robot =>
    {
        CloseWhatOpensByItself(robot);
        UIManager.OpenUIWindow<T>();
        robot.Run(1);
    });
}

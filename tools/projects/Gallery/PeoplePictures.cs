/*
 * Builds pictures of talks, of a sale to townspeople and of the orders. The stage functions write
 * the saved state before the game opens, so that the people and goods are there from the start.
 * The moments then open a talk or tap a person directly in code, and go on through the buttons of
 * the window with the robot's finger.
 */
using System.Globalization;

namespace Gallery;

/// <summary>The townspeople talk and buy.</summary>
internal static class PeoplePictures
{
    public static IEnumerable<Picture> All() =>
    [
        new("people/talk", AtTheFountain, Talk("-typing", 10004, 0.5f), Moment.After(1.2f, "-1"), Moment.Tap("bgBtn", 1.8f, "-2"), Moment.Tap("bgBtn", 1.8f, "-3"), Moment.Tap("optionCell", 1.8f, "-4"), Moment.Tap("optionCell", 1.8f, "-end")),
        .. new[] { 10012, 10032, 10042, 10043, 10002, 20007 }.Select(line => new Picture($"people/talk-{line}", data => GameStart.Open(data, scene: "Home"), Talk("", line, 2.5f))),
        new("people/buy", data => Market(data, "1005#Good_1200#2#{0}#1.1#False|1004#Good_1201#3#{0}#1.2#True"), new Moment("-map", static robot => Show(robot, 1005)), Tap(1005, "-have"), Moment.Tap("btnSell", 1.8f, "-sold"), Moment.After(1.5f, "-glad"),
            new Moment("-map-rich", static robot => Show(robot, 1004)), Tap(1004, "-rich"), new Moment("-sent-away", static robot =>
            {
                robot.Tap("btnDecline");
                robot.Run(1.2f);
            })),
        new("people/orders", static data =>
        {
            GameStart.OpenEmpty(data);
            Shortcut.ToLevel(60);
            FarmBuildings.FarmBuildingComStr.Value += ",Building_401";
            // The first sixteen goods, nine of each, are in the store before the orders are shown.
            foreach (var good in GoodListsRow.Rows.Take(16)) StoreManager.Instance.AddGood(good.ID, 9);
            return GameStart.Open(data, scene: "Home");
        }, new Moment("", static robot =>
        {
            robot.ClosePopUps();
            UIManager.OpenUIWindow<OrderListWindow>();
            robot.Run(1);
        }), new Moment("-delivered", static robot =>
        {
            robot.Tap("btnReward");
            robot.Run(1.6f);
        }), Moment.After(1.2f, "-driving"), Moment.After(1, "-leaving")),
    ];

    private static Stage AtTheFountain(string data)
    {
        GameStart.OpenEmpty(data);
        // Added to the list, so that what it holds already stays.
        AreaBuildings.AreaComStr.Value += ",1,2";
        return GameStart.Open(data, scene: "Home");
    }

    /// <summary>
    /// Opens a town with townspeople whose wishes are given as text, one record for each person
    /// with | between them. The {0} in it stands for the present time.
    /// </summary>
    private static Stage Market(string data, string needs)
    {
        GameStart.OpenEmpty(data);
        Shortcut.ToLevel(25);
        StoreManager.Instance.AddGood("Good_1200", 5);
        // Written before the game opens. The time is filled in here because the text is fixed:
        // each {0} becomes the current stamp in seconds, written the same way whatever the culture
        // of the machine.
        RecordManager.SaveRecord("FarmData", "FarmRoleData", string.Format(CultureInfo.InvariantCulture, needs, TimeServices.Instance.GetTimeStampSeconds()));
        return GameStart.Open(data, scene: "Home");
    }

    /// <summary>
    /// Throws unless exactly one person on the map has this ID.
    /// </summary>
    private static RoleBaseView Find(int role) => MapRoleManager.Instance!.Roles.Single(view => view.Role.ID == role);

    private static void Show(Robot robot, int role)
    {
        robot.ClosePopUps();
        GameMapManager.Instance!.SetMapMoveTo(Find(role).Object);
        robot.Run(1);
    }

    private static Moment Tap(int role, string suffix) => new(suffix, robot =>
    {
        // Calls the handler itself, so it does not depend on where the person stands on the
        // screen; Show is there to bring them into the picture.
        Find(role).OnTapSelf();
        robot.Run(1.2f);
    });

    private static Moment Talk(string suffix, int line, float seconds) => new(suffix, robot =>
    {
        robot.Run(2);
        UIManager.OpenUIWindow<RoleTalkWindow>()!.InitData(line);
        robot.Run(seconds);
    });
}

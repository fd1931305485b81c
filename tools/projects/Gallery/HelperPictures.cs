/*
 * Builds pictures of the boosters on level 20. Take waits for the board and selects the booster,
 * which has to come before it is aimed or used. Show then uses it on a cell and follows the
 * effect, while Aim stops at the press.
 */
namespace Gallery;

/// <summary>Shovel, mower, shears and broom on a board, from the moment they are in the hand.</summary>
internal static class HelperPictures
{
    public static IEnumerable<Picture> All() =>
    [
        Show("shovel", BoosterType.Booster1, new Point(4, 3), 0.3f, 0.2f, 0.1f, 0.1f, 0.15f, 0.2f),
        Aim("mower-aim", BoosterType.Booster2),
        Aim("shears-aim", BoosterType.Booster3),
        Show("mower", BoosterType.Booster2, new Point(4, 3), 0.35f, 0.2f, 0.2f, 0.2f, 0.5f),
        Show("shears", BoosterType.Booster3, new Point(4, 3), 0.2f, 0.15f, 0.15f, 0.15f, 0.5f),
        Show("broom", BoosterType.Booster4, new Point(4, 3), 0.4f, 0.55f, 0.2f, 0.2f, 0.2f, 0.7f, 0.4f, 0.3f),
    ];

    private static Picture Aim(string name, BoosterType type) => new("helpers/" + name, data => Pictures.Level(data, 20), new Moment("", robot =>
    {
        Take(robot, type);
        // No UseBooster follows, so the aim is what is seen. The cell must hold an item, or this
        // throws.
        robot.Press(robot.PlaceOf(GameManager.Instance.GetItemObj(4, 3)!.Object));
        robot.Run(0.2f);
    }));

    private static void Take(Robot robot, BoosterType type)
    {
        robot.AwaitBoard();
        robot.Run(0.5f);
        BoosterManager.Instance.OnSelectBooster(type);
        robot.Run(0.5f);
    }

    private static Picture Show(string name, BoosterType type, Point at, params float[] seconds) =>
        new("helpers/" + name, data => Pictures.Level(data, 20),
        [
            new("-0", robot => Take(robot, type)),
            .. seconds.Select((time, index) => new Moment($"-{index + 1}", robot =>
            {
                // The booster is used once, in the first timed moment; the later ones just let
                // time pass. The times add up: the shovel is seen after 0.3, 0.5, 0.6, 0.7, 0.85
                // and 1.05 s.
                if (index == 0) BoosterManager.Instance.UseBooster(at);
                robot.Run(time);
            }))
        ]);
}

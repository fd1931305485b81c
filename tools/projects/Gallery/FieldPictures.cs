/*
 * Shows beds of the farm being harvested and sown by a finger drawn across them. Farm writes the
 * beds into the saved data; Sweep and Sow then press and move along the beds with Pass. The
 * moments build on each other: Sow needs the seed list that the tap before it opened.
 */
using Game;

namespace Gallery;

/// <summary>The farm as it grows: beds, seeds and harvest.</summary>
internal static class FieldPictures
{
    public static IEnumerable<Picture> All() =>
    [
        new("farm-beds", data => Farm(data, level: 45), new Moment("", static robot => robot.ClosePopUps()), Moment.Tap("Land_2", 0.8f, "-time"), Sweep("-harvest", 1, 4, 7), Moment.After(0.3f, "-harvested"), Moment.Tap("Land_9", 1, "-seeds"), Sow("-sown", 9, 7, 4, 1)),
        new("farm-beds-slim", data => Farm(data, level: 4), Moment.After(2), Moment.Tap("Land_3", 1, "-seeds")) { Size = (1080, 2400) },
    ];

    private static Stage Farm(string data, int level) => RewardPictures.Home(data, () =>
    {
        Shortcut.ToLevel(level);
        var now = TimeServices.Instance.GetTimeStampSeconds();
        // An entry reads bed#seed#time, with beds numbered from 1. Beds 2, 5 and 8 date from 40
        // seconds ago and the others from a day ago, so the sweep over 1, 4 and 7 meets only old
        // ones.
        FarmLands.FarmLandData.Value = string.Join(',', SeedsRow.Rows.Where(seed => seed.Level <= level).Select((seed, at) => $"{at + 1}#{seed.ID}#{(at % 3 == 1 ? now - 40 : now - 86400)}"));
        FarmLands.FarmLandUnlock.Value = "1,2,3,4,5,6,7,8,9";
    });

    private static Moment Sweep(string suffix, params int[] beds) => new(suffix, robot =>
    {
        robot.Press(PlaceOf(robot, beds[0]));
        Pass(robot, beds[1..]);
        robot.Release(PlaceOf(robot, beds[^1]));
    });

    /// <summary>
    /// No release follows, so the picture is taken with the finger still down.
    /// </summary>
    private static Moment Sow(string suffix, params int[] beds) => new(suffix, robot =>
    {
        robot.Press(robot.PlaceOf(UIManager.GetUI<SeedListWindow>()!.ListCell.Icon.Object));
        Pass(robot, beds);
    });

    private static void Pass(Robot robot, int[] beds)
    {
        foreach (var bed in beds)
        {
            robot.Move(PlaceOf(robot, bed));
            // Time must pass at each bed, or the game would see the finger only at the last.
            robot.Run(0.1f);
        }
    }

    private static Vector2 PlaceOf(Robot robot, int bed) => robot.PlaceOf(GameMapManager.Instance!.FindGood<LandView>(land => land.ShowID == bed)!.Touch);
}

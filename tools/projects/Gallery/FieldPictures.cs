using Game;

namespace Gallery;

/// <summary>The farm as it grows: beds, seeds and harvest.</summary>
internal static class FieldPictures
{
    public static IEnumerable<Picture> All() =>
    [
        new("farm-beds", data => Farm(data, level: 45), Moment.After(2), Tap("Land_2", 0.8f, "-time"), Tap("Land_9", 1, "-seeds"), Tap("buyObj", 0.6f, "-sown")),
        new("farm-beds-slim", data => Farm(data, level: 4), Moment.After(2), Tap("Land_3", 1, "-seeds")) { Size = (1080, 2400) },
    ];

    private static Stage Farm(string data, int level) => RewardPictures.Home(data, () =>
    {
        Progress.SelectLevel.Value = level;
        var now = TimeServices.Instance.GetTimeStampSeconds();
        FarmLands.FarmLandData.Value = string.Join(',', SeedsRow.Rows.Where(seed => seed.Level <= level).Select((seed, at) => $"{at + 1}#{seed.ID}#{(at % 3 == 1 ? now - 40 : now - 86400)}"));
        FarmLands.FarmLandUnlock.Value = "1,2,3,4,5,6,7,8,9";
    });

    private static Moment Tap(string name, float seconds, string suffix) => new(suffix, robot =>
    {
        robot.Tap(name);
        robot.Run(seconds);
    });
}

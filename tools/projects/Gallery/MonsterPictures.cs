/*
 * Builds two pictures for each of the three levels, numbered from 1 by their place in the list.
 * The first hits the monster harder from moment to moment and lets it recover in between; the
 * second leads to its death in a game of its own.
 */
namespace Gallery;

/// <summary>Each monster as it idles, feels a match, feels a special piece, and goes.</summary>
internal static class MonsterPictures
{
    private static readonly int[] Levels = [22, 26, 30];

    public static IEnumerable<Picture> All() => Levels.SelectMany(static (level, index) => (Picture[])
    [
        new($"monsters/{index + 1}", data => Pictures.Level(data, level),
        [
            Moment.After(3, "-idle"),
            Hit("-hit", ExplodeType.Simple, 0.08f), Moment.After(0.14f, "-hit-2"), Moment.After(0.6f, "-recovered"),
            Hit("-blast", ExplodeType.RocketV, 0.12f), Moment.After(0.2f, "-blast-2"), Moment.After(0.4f, "-dizzy"),
            new("-sparks", static robot =>
            {
                robot.Run(1);
                // Sets off the nine cells with first coordinate 5 without any time between them.
                for (var col = 0; col < 9; col++) GameManager.Instance.GetCellObj(new Point(5, col))!.TryExplode(ExplodeType.TNT, 0);
                robot.Run(0.16f);
            }),
            .. Series("-sparks", 0.08f, 5),
        ]),
        new($"monsters/{index + 1}-death", data => Pictures.Level(data, level),
        [
            new("", static robot =>
            {
                robot.Run(3);
                // Takes away the whole life but one point, so that the simple strike after it is
                // the last. This counts on a monster that was not hit before.
                GameGoalManager.Instance.GetGoalObjs(false)[0].DecreaseGoal(LevelDataManage.Instance.PveLife - 1);
                Strike(ExplodeType.Simple);
                robot.Run(0.05f);
            }),
            .. Series("", 0.15f, 24),
        ]),
    ]);

    private static Moment Hit(string suffix, ExplodeType type, float seconds) => new(suffix, robot =>
    {
        Strike(type);
        robot.Run(seconds);
    });

    /// <summary>
    /// The cell must exist, or this throws.
    /// </summary>
    private static void Strike(ExplodeType type) => GameManager.Instance.GetCellObj(new Point(2, 4))!.TryExplode(type, 0);

    /// <summary>
    /// The name goes before the number, so "-sparks" gives -sparks-01 to -sparks-05.
    /// </summary>
    private static IEnumerable<Moment> Series(string name, float step, int count) =>
        Enumerable.Range(1, count).Select(index => Moment.After(step, $"{name}-{index:D2}"));
}

namespace Gallery;

/// <summary>Each monster as it idles, feels a match, feels a special piece, and goes.</summary>
internal static class MonsterPictures
{
    public static IEnumerable<Picture> All()
    {
        int[] levels = [23, 26, 30];
        return levels.Select((level, index) => new Picture($"monsters/{index + 1}", data => Pictures.Level(data, level),
        [
            Moment.After(3, "-idle"),
            Hit("-hit", ExplodeType.Simple, 0.08f), Moment.After(0.14f, "-hit-2"), Moment.After(0.6f, "-recovered"),
            Hit("-blast", ExplodeType.RocketV, 0.12f), Moment.After(0.2f, "-blast-2"), Moment.After(0.4f, "-dizzy"),
            new("-match", static robot =>
            {
                robot.Run(1);
                for (var col = 2; col < 7; col++) GameManager.Instance.GetCellObj(new Point(5, col))!.TryExplode(ExplodeType.TNT, 0);
                robot.Run(0.3f);
            }),
            new("-death", static robot =>
            {
                robot.Run(1.5f);
                GameGoalManager.Instance.DebugWin();
                PveManager.Instance.PlayDeadAni();
                robot.Run(0.8f);
            }),
            Moment.After(0.6f, "-death-2"), Moment.After(0.35f, "-death-3"), Moment.After(0.5f, "-death-4"),
        ]));
    }

    private static Moment Hit(string suffix, ExplodeType type, float seconds) => new(suffix, robot =>
    {
        GameManager.Instance.GetCellObj(new Point(2, 4))!.TryExplode(type, 0);
        robot.Run(seconds);
    });
}

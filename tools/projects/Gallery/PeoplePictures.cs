namespace Gallery;

/// <summary>The townspeople talk and buy.</summary>
internal static class PeoplePictures
{
    public static IEnumerable<Picture> All() =>
    [
        new("people/talk", data => GameStart.Open(data, scene: "Home"), Talk("-typing", 10004, 0.5f), Moment.After(1.2f, "-1"), Tap("bgBtn", "-2"), Tap("bgBtn", "-3"), Tap("optionCell", "-4"), Tap("optionCell", "-end")),
        .. new[] { 10012, 10032, 10042, 10043, 10002, 20007 }.Select(line => new Picture($"people/talk-{line}", data => GameStart.Open(data, scene: "Home"), Talk("", line, 2.5f))),
    ];

    private static Moment Talk(string suffix, int line, float seconds) => new(suffix, robot =>
    {
        robot.Run(2);
        UIManager.OpenUIWindow<RoleTalkWindow>()!.InitData(line);
        robot.Run(seconds);
    });

    private static Moment Tap(string name, string suffix) => new(suffix, robot =>
    {
        robot.Tap(name);
        robot.Run(1.8f);
    });
}

using Game.Tests;

namespace Gallery;

/// <summary>Special pieces going off on a full board, as series of pictures over time.</summary>
internal static class SpecialFilms
{
    private const string Board =
        """
        .........
        .........
        ..11111..
        .........
        ...12....
        .........
        ..11111..
        .........
        .........
        """;

    private sealed class DeveloperOutside(string folder) : Outside
    {
        public override string DeveloperFolder => folder;
    }

    public static IEnumerable<Picture> All() =>
    [
        Film("rocket", "H.", 0.6f), Film("tnt", "T.", 0.8f), Film("ball", "L.", 3), Film("plane", "P.", 1.2f), Film("plane-plane", "PP", 1.6f), Film("plane-tnt", "PT", 2), Film("plane-rocket", "HP", 2), Film("rocket-rocket", "HV", 0.8f),
        Film("tnt-tnt", "TT", 2.4f), Film("tnt-rocket", "TV", 1.4f), Film("ball-ball", "LL", 3.2f), Film("ball-tnt", "LT", 5),
        Film("ball-plane", "PL", 5), Film("ball-rocket", "LH", 5),
    ];

    private static Picture Film(string name, string pieces, float seconds) => new($"specials/{name}", data => Open(data, pieces),
    [
        new Moment("-0.0", robot =>
        {
            robot.RunUntil(static () => !GameManager.Instance.isItemsParentMoving, "the board in its place");
            robot.Run(0.5f);
            var from = PlaceOf(robot, 3);
            if (pieces[1] == '.') robot.Tap(from);
            else robot.Swipe(from, PlaceOf(robot, 4), 0.05f);
        }),
        .. Enumerable.Range(1, (int)MathF.Round(seconds * 10)).Select(static tenth => Moment.After(0.1f, $"-{tenth / 10}.{tenth % 10}")),
    ]);

    private static Vector2 PlaceOf(Robot robot, int col) => robot.PlaceOf(GameManager.Instance.GetItemObj(4, col)!.Object);

    private static Stage Open(string data, string pieces)
    {
        var folder = Directory.CreateDirectory(Path.Combine(data, "Level"));
        var board = new LevelText(Board.Replace("12", pieces)) { Ways = "+++++++++" + string.Concat(Enumerable.Repeat("\n.........", 8)), Goals = new() { ["Box"] = 99 } };
        File.WriteAllText(Path.Combine(folder.FullName, "lv1.txt"), board.ToString());
        return GameStart.Open(data, new DeveloperOutside(data), ApplicationManager.GameScene);
    }
}

namespace Gallery;

/// <summary>A full board with two special pieces side by side in its middle, to be looked at and measured.</summary>
internal static class SpecialBoard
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

    /// <summary>New pieces fall into each of nine columns.</summary>
    public static readonly string AllColumns = "+++++++++" + string.Concat(Enumerable.Repeat("\n.........", 8));

    /// <param name="pieces">Two signs, such as "TV". The second may be a plain piece: ".".</param>
    public static Stage Open(string data, string pieces) =>
        Open(data, new LevelText(Board.Replace("12", pieces)) { Ways = AllColumns, Signs = new() { ['S'] = "LBS" }, Goals = new() { ["Box"] = 99 } });

    public static Stage Open(string data, LevelText board)
    {
        var folder = Directory.CreateDirectory(Path.Combine(data, "Level"));
        File.WriteAllText(Path.Combine(folder.FullName, "lv1.txt"), board.ToString());
        return GameStart.Open(data, new DeveloperOutside(data), ApplicationManager.GameScene);
    }

    /// <summary>Taps the first piece, or swaps it with the second one if that is special too.</summary>
    public static void SetOff(Robot robot)
    {
        robot.AwaitBoard();
        robot.Run(0.5f);
        var (first, second) = (GameManager.Instance.GetItemObj(4, 3)!, GameManager.Instance.GetItemObj(4, 4)!);
        if (second.IsSpecialItem()) robot.Swipe(robot.PlaceOf(first.Object), robot.PlaceOf(second.Object), 0.05f);
        else robot.Tap(robot.PlaceOf(first.Object));
    }
}

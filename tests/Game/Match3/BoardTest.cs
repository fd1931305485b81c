namespace Game.Tests;

/// <summary>Lays out a small board from a map, plays on it with a finger, and reads it back as a map.</summary>
public abstract class BoardTest : GameTest
{
    /// <summary>A board without a match around the piece x.</summary>
    protected const string Surrounded = """
        A B A
        B x B
        C A C
        """;

    /// <summary>The piece x of <see cref="Surrounded"/>.</summary>
    protected static ItemObj Enclosed => Item(1, 1);

    /// <summary>Opens the level screen on a board of one's own. Nothing falls in unless the level has ways.</summary>
    protected void Lay(LevelText level, int seed = 1, int number = 1)
    {
        WriteLevelFile($"lv{number}", level.ToString());
        OpenLevel(seed);
    }

    /// <summary>Puts a level or a lesson where the game looks first.</summary>
    protected void WriteLevelFile(string name, string text) =>
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(DataFolder, "developer", "Level")).FullName, name + ".txt"), text);

    protected void OpenLevel(int seed = 1)
    {
        Start(ApplicationManager.GameScene, new DeveloperOutside(Path.Combine(DataFolder, "developer"), seed));
        Robot.AwaitBoard();
    }

    protected void Lay(string board) => Lay(new LevelText(board));

    /// <summary>Pulls a piece onto its neighbour. Row 0 is the bottom.</summary>
    protected void Swipe(int row, int col, SwapType way)
    {
        var from = PlaceOf(row, col);
        var to = GameManager.GetNextPointByDir(new Point(row, col), way);
        Robot.Swipe(from, PlaceOf(to.Row, to.Col));
    }

    protected void Tap(int row, int col) => Robot.Tap(PlaceOf(row, col));

    /// <summary>Until nothing moves, flies or goes off any more.</summary>
    protected void Settle()
    {
        Robot.Run(0.3f);
        Robot.RunUntil(static () => !GameStateManager.Instance.CheckState(), "a quiet board");
        Robot.Run(0.1f);
    }

    /// <summary>Until all pieces lie still. Their effects may go on, and a board without a move is not mixed yet.</summary>
    protected void Rest()
    {
        Robot.Run(0.3f);
        var stillFor = 0;
        Robot.RunUntil(() => (stillFor = GameManager.Instance.CheckItemsChange() || GameManager.Instance.CheckSpecialItemChange() ? 0 : stillFor + 1) > 6, "pieces at rest");
    }

    protected static ItemObj Item(int row, int col) => GameManager.Instance.GetItemObj(row, col) ?? throw new InvalidOperationException($"nothing at {row}-{col}");

    /// <summary>The pictures by which a piece is seen.</summary>
    protected static string Look(ItemObj item) => string.Join(' ', PicturesOf(item.Object));

    /// <summary>The names of all pictures that something shows.</summary>
    protected static IEnumerable<string> PicturesOf(SceneObject node) => !node.ActiveSelf ? [] :
        node.Components.OfType<SpriteRenderer>().Where(static picture => picture is { Enabled: true, Alpha: > 0, Sprite: not null })
            .Select(static picture => picture.Sprite!.Name).Concat(node.Children.SelectMany(PicturesOf));

    /// <summary>The pieces as a map, with the signs by which it was laid out.</summary>
    protected static string Map()
    {
        var rows = Enumerable.Range(0, DataManage.GridHeight).Reverse();
        return string.Join('\n', rows.Select(static row => string.Concat(Enumerable.Range(0, DataManage.GridWidth).Select(col => Sign(row, col)))));
    }

    /// <summary>Compares with a map that may have spaces in it.</summary>
    protected static void AssertMap(string expected) => Assert.Equal(expected.Replace(" ", "").Replace("\r", "").Trim(), Map());

    protected Vector2 PlaceOf(int row, int col)
    {
        var board = GameManager.Instance.ItemParent;
        return GameManager.Instance.MainCamera.ToScreen(board.ToWorld(GameManager.GetPositionByRowCol(row, col)));
    }

    private static string Sign(int row, int col)
    {
        if (GameManager.Instance.IsNullCell(new Point(row, col))) return GameManager.Instance.GetCellObj(new Point(row, col))!.IsCanPenetrate() ? "_" : "#";
        return GameManager.Instance.GetItemObj(row, col) switch
        {
            null => "-",
            { Level: var level } item when item.GetKey() == "Box" => $"{level + 1}",
            var item => item.GetKey()[..1],
        };
    }
}

/*
 * Films obstacles and special pieces on boards written as text, one character for a cell. Film
 * opens a board with one obstacle in the middle and strikes it with Hit as often as the list says;
 * Blast sets two special pieces off in a crowd of small obstacles and draws ten pictures a second.
 * Both use SpecialBoard to turn a LevelText into a stage. The number of hits is given by hand for
 * each obstacle and is not read from the game.
 */
namespace Gallery;

/// <summary>Obstacles from their first hit to their last, in the middle of a full board.</summary>
internal static class PieceFilms
{
    /// <summary>
    /// Nine rows of nine cells, parted by slashes that Open turns into line breaks. The x marks the
    /// cells of the one obstacle, so the shape has to match the size of the pieces filmed with it.
    /// </summary>
    private const string Small = "........./........./........./........./....x..../........./........./........./.........";
    private const string Row = "........./........./........./........./..xxxx.../........./........./........./.........";
    private const string Column = "........./........./........./....x..../....x..../....x..../........./........./.........";
    private const string Square = "........./........./........./...xx..../...xx..../........./........./........./.........";
    private const string Block = "........./........./........./...xxx.../...xxx.../...xxx.../........./........./.........";
    private const string Group = "........./........./........./..xx...../..xxx..../...xx..../........./........./.........";

    /// <summary>
    /// The number in Film counts hits, each with two pictures, between one before and one after:
    /// Fridge with 10 gives 1 + 20 + 1 = 22. The number in Blast is seconds: 1.2 gives twelve more
    /// pictures after "-0.0", named "-0.1" to "-1.2".
    /// </summary>
    public static IEnumerable<Picture> All() =>
    [
        Film("Fridge", Square, 10), Film("FC", Square, 7), Film("Charger", Square, 4), Film("CLA", Block, 5), Film("Wood", Row, 3), Film("SC", Column, 2), Film("Bomb", Group, 5), Film("Gourd", Group, 7),
        Film("Stone", Small, 2), Film("CBA", Small, 1), Film("Pig", Small, 1), Film("UFO", Small, 9), Film("CC", Small, 9), Film("GA", Small, 1), Film("SPT", Small, 3), Film("TD", Small, 4),
        Film("Shell", Small, 3), Film("Flower", Small, 2),
        Film("Bush", Square, 5), Film("S", Square, 5), Film("Soda", Square, 4), Film("SodaP", Square, 4), Film("Hamster", Square, 4), Film("BN", Square, 5), Film("FW", Square, 8),
        new("pieces/fight", OpenFight, Moment.After(4)),
        Blast("rocket", "H.", 1), Blast("tnt", "T.", 1.2f), Blast("planes", "PP", 2), Blast("ball", "L.", 3), Blast("ball-tnt", "LT", 4), Blast("ball-planes", "LP", 6),
    ];

    private static Picture Film(string key, string board, int hits) => new($"pieces/{key}", data => Open(data, key, board),
    [
        Moment.After(2, "-0"),
        .. Enumerable.Range(1, hits).SelectMany(static hit => (Moment[])[new($"-{hit}a", Hit), Moment.After(0.25f, $"-{hit}b")]),
        Moment.After(1, "-over"),
    ]);

    /// <summary>Special pieces that go off among all kinds of one cell that care what hits them. The capsules are open.</summary>
    private static Picture Blast(string name, string pieces, float seconds) => new($"pieces/blast-{name}", data => OpenCrowd(data, pieces),
    [
        new Moment("-0.0", static robot =>
        {
            // The items are there only once the board is ready. The capsules get their move before
            // the special pieces go off, so that the blast meets them open.
            robot.AwaitBoard();
            // Places without an item are null, and other kinds of items fail the cast; both are
            // passed over.
            foreach (var item in GameManager.Instance.ItemObjs) (item?.Item as GashaponItem)?.NextMove();
            SpecialBoard.SetOff(robot);
        }),
        .. Enumerable.Range(1, (int)MathF.Round(seconds * 10)).Select(static tenth => Moment.After(0.1f, $"-{tenth / 10}.{tenth % 10}")),
    ]);

    /// <summary>
    /// The two characters of pieces take the place of "12" in the middle row, so "H." makes it
    /// "gpuH.cdsb". They have to be exactly two, or the row no longer has nine cells.
    /// </summary>
    private static Stage OpenCrowd(string data, string pieces) => SpecialBoard.Open(data, new LevelText(
        """
        .........
        .........
        .s.b.p...
        ..c.g....
        gpu12cdsb
        ..k.d....
        .c.u.c...
        .........
        .........
        """.Replace("12", pieces))
    {
        Ways = SpecialBoard.AllColumns,
        Signs = new() { ['s'] = "Stone", ['b'] = "CBA", ['p'] = "Pig", ['u'] = "UFO", ['c'] = "CC", ['g'] = "GA", ['k'] = "SPT", ['d'] = "TD" },
        Goals = new() { ["Stone"] = 9, ["Pig"] = 9, ["UFO"] = 20, ["CC"] = 40, ["GA"] = 9 },
    });

    private static Stage Open(string data, string key, string board)
    {
        // Every x stands for the given key, through Large even when the obstacle fills a single
        // cell.
        var level = new LevelText(board.Replace('/', '\n')) { Ways = SpecialBoard.AllColumns, Large = new() { ['x'] = key }, Goals = new() { [key] = 9, ["A"] = 99 } };
        return SpecialBoard.Open(data, level);
    }

    /// <summary>The board of a fight stands on its head, but what is on it must not.</summary>
    private static Stage OpenFight(string data) => SpecialBoard.Open(data, new LevelText(
        """
        .........
        .ff.w.bb.
        .ff.w.bbb
        ....w..bb
        .uuu.....
        ...u.vvv.
        .........
        #########
        #########
        #########
        """)
    {
        IsMonster = true,
        Large = new() { ['f'] = "Fridge", ['w'] = "Wood", ['b'] = "Bomb", ['u'] = "Gourd", ['v'] = "SC" },
        Goals = new() { ["Monster1"] = 30 },
    });

    /// <summary>A small blast from the left, a moment ago.</summary>
    private static void Hit(Robot robot)
    {
        // Strikes one item per call: the first that is in its normal state, is no ordinary match
        // piece and can be a target now. Null places fail the first test as well. If nothing fits,
        // no blow falls and only time passes, so surplus hits in the list still give pictures.
        foreach (var item in GameManager.Instance.ItemObjs)
        {
            if (item is not { ItemState: ItemState.Normal } || item.GetItemType() == ItemType.Match || !item.Item.IsTargetValid()) continue;
            item.TryExplode(new ExplodeData(ExplodeType.RocketH, item.Point));
            break;
        }
        // A short step shows the blow itself as "a"; "b" follows 0.25 seconds later, which puts
        // 0.3 seconds between two hits.
        robot.Run(0.05f);
    }
}

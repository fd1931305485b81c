/*
 * Films how covers on the board react to matches and special pieces, in moments a fraction of a
 * second apart. SpecialBoard opens a board from a LevelText, the robot taps or swipes squares that
 * PlaceOf finds by row and column, and Later adds pictures of the aftermath. The moves within a
 * film share one board, so each depends on what the earlier ones left.
 */
namespace Gallery;

/// <summary>All covers on one board, hit by matches, by a rocket and by a packet of TNT.</summary>
internal static class CoverFilms
{
    /// <summary>
    /// Letters and Covers are two layers of the same nine by nine squares, written top row first,
    /// whereas the moves count rows from the bottom and start at 0. So Tap(3, 6) hits the T in the
    /// fourth line from below, and Tap(2, 3) the H in the third. Swiping from (4, 3) to (5, 3) puts
    /// an A beside the two in row 5. Changing letters can break these moves.
    /// </summary>
    private static readonly LevelText Board = new(
        """
        ABDCEABCD
        BCDDAAEBC
        CAEBCDBAE
        BAACCDBEB
        EBCAAECAB
        CDEBDBTDC
        BCAHCDEAB
        DABCDEABE
        CEDABCDBC
        """)
    {
        Covers =
            """
            .........
            ..hh.....
            .hhh..ttt
            .cC...tt.
            ..C......
            .........
            .CC.thhc.
            ..c.tthh.
            .........
            """,
        Ways = SpecialBoard.AllColumns,
        Goals = new() { ["Honey"] = 0, ["Tile"] = 9, ["A"] = 20 },
    };

    private const string Honey =
        """
        .........
        .hhh...h.
        .hhhh....
        .h..hh...
        .hhhh....
        .......h.
        .hhhhh.h.
        ..h...hh.
        ...h..hh.
        """;

    /// <summary>
    /// The swipe from (6, 5) to (5, 5) brings an A down beside the two in row 5, a match right
    /// above the block of i covers.
    /// </summary>
    private static readonly LevelText Curtains = new(
        """
        BCDEBCDEB
        CDEBADEBC
        DEBCBABCD
        EBCAACDEB
        BCDEBCDEB
        CDEBCDEBC
        DEBCDEBCD
        EBCDEBCDE
        BCDEBCDEB
        """)
    {
        Covers =
            """
            .........
            .........
            .........
            .......jj
            .iiiii.jj
            .iiiii.jj
            .iiiii.jj
            .........
            .........
            """,
        Ways = SpecialBoard.AllColumns,
        Goals = new() { ["B"] = 90 },
    };

    public static IEnumerable<Picture> All() =>
    [
        new("curtains", static data => SpecialBoard.Open(data, Curtains),
        [
            new Moment("-0", static robot => robot.AwaitBoard()),
            new Moment("-1", static robot => Swipe(robot, 6, 5, 5, 5)),
            .. Enumerable.Range(1, 16).Select(static tenth => Moment.After(0.1f, $"-1-{tenth / 10}.{tenth % 10}")),
        ]),
        new("honey", static data => SpecialBoard.Open(data, Board with { Covers = Honey.Replace('h', 'H') }),
        [
            new Moment("", static robot => robot.AwaitBoard()),
            new Moment("-tnt", static robot => Tap(robot, 3, 6)),
            .. Later("-tnt"),
        ]),
        new("covers", static data => SpecialBoard.Open(data, Board),
        [
            new Moment("-0", static robot => robot.AwaitBoard()),
            new Moment("-1-chain-tapped", static robot => Tap(robot, 5, 1)),
            new Moment("-2-match", static robot => Swipe(robot, 4, 3, 5, 3)),
            .. Later("-2-match"),
            new Moment("-3-rocket", static robot => Tap(robot, 2, 3)),
            .. Later("-3-rocket"),
            new Moment("-4-tnt", static robot => Tap(robot, 3, 6)),
            .. Later("-4-tnt"),
        ]),
    ];

    /// <summary>
    /// The suffixes give the rounded sum of the waits so far: 0.15, 0.3, 0.5, 0.8 and 2.8 seconds.
    /// </summary>
    private static IEnumerable<Moment> Later(string name) =>
        [Moment.After(0.15f, name + "-0.1"), Moment.After(0.15f, name + "-0.3"), Moment.After(0.2f, name + "-0.5"), Moment.After(0.3f, name + "-0.8"), Moment.After(2, name + "-3")];

    private static void Tap(Robot robot, int row, int col)
    {
        robot.Tap(PlaceOf(robot, row, col));
        robot.Run(0.1f);
    }

    private static void Swipe(Robot robot, int row, int col, int toRow, int toCol) => robot.Swipe(PlaceOf(robot, row, col), PlaceOf(robot, toRow, toCol), 0.05f);

    private static Vector2 PlaceOf(Robot robot, int row, int col) => robot.PlaceOf(GameManager.Instance.GetCellObj(new Point(row, col))!.Object);
}

/*
 * Films two fixed boards, each as a series of moments that follow one another. The drill board is
 * changed by Collect, which lowers the goal of a colour, and the board of spawners by Hit, which
 * strikes them once per move. Nobody swaps pieces, so both films depend on these two methods to
 * make things happen.
 */
namespace Gallery;

/// <summary>Pieces that bring others, and animals on their way home, on one board: hit all at once, move by move.</summary>
internal static class SpawnerFilms
{
    private static readonly LevelText Board = new(
        """
        BCDABCmBC
        CDABmDACD
        DBhDCAkCB
        ABCDBCDAC
        BCsABDoDB
        CDBCDABCD
        DBjDTACAB
        ABCABCDfC
        BCDACjABD
        """)
    {
        Signs = new() { ['m'] = "Bird", ['h'] = "Hat", ['k'] = "Pot", ['s'] = "SeedBox", ['o'] = "Toas", ['j'] = "JumpOwl", ['f'] = "Flower" },
        Ways = SpecialBoard.AllColumns,
        Colours = "ABCD",
        Goals = new() { ["E"] = 4, ["Pumpkin"] = 4, ["G"] = 4, ["Toas"] = 6, ["Bird"] = 2 },
    };

    private static readonly LevelText Drills = new(
        """
        .........
        .aa......
        ..1......
        .....2...
        .o...b...
        .....b...
        ......c..
        ...33.c..
        .........
        """)
    {
        Large = new() { ['a'] = "DrillB 3", ['b'] = "DrillA 12", ['c'] = "DrillC 1" },
        Signs = new() { ['o'] = "Owl" },
        Ways = SpecialBoard.AllColumns,
        Goals = new() { ["Box"] = 9 },
    };

    /// <summary>
    /// The drill film goes in steps of 0.1 s: -01 lowers blue, -02 to -21 only let time pass, -22
    /// lowers yellow. A spawner move lasts 0.05 + 0.15 + 0.2 + 0.3 + 0.5 = 1.2 s, with frames
    /// closer together right after the hit.
    /// </summary>
    public static IEnumerable<Picture> All() =>
    [
        new("pieces/drills", static data => SpecialBoard.Open(data, Drills),
        [
            Moment.After(2, "-00"),
            new Moment("-01", static robot => Collect(robot, GoalType.Blue)),
            .. Enumerable.Range(2, 20).Select(static tenth => Moment.After(0.1f, $"-{tenth:D2}")),
            new Moment("-22", static robot => Collect(robot, GoalType.Yellow)),
        ]),
        new("pieces/spawners", static data => SpecialBoard.Open(data, Board),
        [
            Moment.After(2, "-00"),
            .. Enumerable.Range(1, 8).SelectMany(static move => (Moment[])
            [
                new($"-{move:D2}a", Hit), Moment.After(0.15f, $"-{move:D2}b"), Moment.After(0.2f, $"-{move:D2}c"), Moment.After(0.3f, $"-{move:D2}d"), Moment.After(0.5f, $"-{move:D2}e"),
            ]),
        ]),
    ];

    private static void Collect(Robot robot, GoalType colour)
    {
        GameGoalManager.Instance.GetGoalObj(colour)!.DecreaseGoal(1);
        robot.Run(0.1f);
    }

    private static void Hit(Robot robot)
    {
        // Cells may be empty, and only pieces named in Board.Signs are struck; plain ones are
        // passed over.
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item is not null && Board.Signs.ContainsValue(item.GetKey())) item.TryExplode(new ExplodeData(ExplodeType.RocketH, item.Point));
        // No swap takes place, so the move is taken off here.
        GameStateManager.Instance.DelMove();
        robot.Run(0.05f);
    }
}

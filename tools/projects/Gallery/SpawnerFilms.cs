using Game.Tests;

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

    public static IEnumerable<Picture> All() =>
    [
        new("pieces/spawners", static data => SpecialBoard.Open(data, Board),
        [
            Moment.After(2, "-00"),
            .. Enumerable.Range(1, 8).SelectMany(static move => (Moment[])
            [
                new($"-{move:D2}a", Hit), Moment.After(0.15f, $"-{move:D2}b"), Moment.After(0.2f, $"-{move:D2}c"), Moment.After(0.3f, $"-{move:D2}d"), Moment.After(0.5f, $"-{move:D2}e"),
            ]),
        ]),
    ];

    private static void Hit(Robot robot)
    {
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item is not null && Board.Signs.ContainsValue(item.GetKey())) item.TryExplode(new ExplodeData(ExplodeType.RocketH, item.Point));
        GameStateManager.Instance.DelMove();
        robot.Run(0.05f);
    }
}

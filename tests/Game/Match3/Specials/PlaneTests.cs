/*
 * Plays small boards through the game's own managers and checks which piece a plane picks, what it
 * strikes on the way and what it leaves alone. A test lays a board as text, sets planes off by tap
 * or swipe, lets the board settle and compares the map; others stop in mid-flight, or ask
 * PlaneTargetManager for targets without launching anything. Text rows run from top to bottom, but
 * Item, Tap and Swipe count rows from the bottom, so (0, 0) is the lower left cell.
 */
namespace Game.Tests;

public class PlaneTests : BoardTest
{
    /// <summary>
    /// The Box goal gives planes something to aim at; a test that wants other goals replaces it
    /// with a with expression.
    /// </summary>
    private static LevelText Boxes(string board) => new(board) { Goals = new() { ["Box"] = 1 } };

    [Fact]
    public void APlaneHitsItsNeighboursAndThenWhatTheLevelAsksFor()
    {
        Lay(new LevelText("""
            #2##m
            2P2##
            #2###
            """) { Signs = new() { ['m'] = "Cake" }, Goals = new() { ["Cake"] = 1 } });
        // Taking off costs each of the four boxes around (1, 1) one level, 2 to 1, and the flight
        // itself then removes the cake at (2, 4), which is no neighbour.
        Tap(1, 1);
        Settle();
        AssertMap("""
            #1##-
            1-1##
            #1###
            """);
    }

    [Fact]
    public void TwoPlanesSendThreeAndEachTakesATargetOfItsOwn()
    {
        Lay(Boxes("""
            1##1##1
            #######
            ##PP###
            """));
        // No box touches the two planes, so take-off clears nothing. Three boxes need three hits,
        // and two planes on the same box would leave a 1 on the map.
        Swipe(0, 2, SwapType.LeftToRight);
        Settle();
        Assert.DoesNotContain('1', Map());
    }

    [Theory]
    [InlineData('H', """
        ####1#1
        1######
        1##----
        1######
        -------
        """)]
    [InlineData('V', """
        ####1#1
        -######
        -##----
        -######
        -111111
        """)]
    [InlineData('T', """
        ####1#1
        1######
        -##----
        -######
        -----11
        """)]
    public void APlaneCarriesItsLoadToWhereItDoesMost(char load, string expected)
    {
        Lay(Boxes($"""
            ####1#1
            1######
            1##P{load}--
            1######
            1111111
            """));
        // The best spot differs by load. H takes the seven boxes of the bottom row, V the four
        // boxes of column 0, and T lands on (0, 2), where two cells each way cover seven: five in
        // the bottom row and two above its left end.
        Swipe(2, 3, SwapType.LeftToRight);
        Settle();
        AssertMap(expected);
    }

    [Fact]
    public void WhatTheLevelNamesForPlanesComesFirst()
    {
        Lay(Boxes("""
            1111
            ####
            P##m
            """) with { Signs = new() { ['m'] = "Cake" }, Goals = new() { ["Box"] = 4, ["Cake"] = 1 }, PlaneTargets = ["Cake"] });
        // Four boxes are wanted and only one cake, yet PlaneTargets names the cake, so the top row
        // must stay whole and the last cell, the cake's, must be empty.
        Tap(0, 0);
        Settle();
        Assert.StartsWith("1111", Map());
        Assert.EndsWith("-", Map());
    }

    [Fact]
    public void PlanesWorkOnOneBombOfAGroupUntilItGoesOff()
    {
        Lay(new LevelText("""
            bbbbb
            #####
            P#P#P
            """) { Large = new() { ['b'] = "Bomb" }, Goals = new() { ["Bomb"] = 5 } });
        // The bombs are kept by reference before the first tap, so their levels can be read
        // afterwards wherever they lie.
        var bombs = Enumerable.Range(0, 5).Select(static col => Item(2, col)).ToArray();
        foreach (var col in (int[])[0, 2, 4])
        {
            Tap(0, col);
            // The short run puts the next launch a little after the last one, so a plane has to
            // choose with others already sent.
            Robot.Run(0.1f);
        }
        Settle();
        // All three hits fell on one bomb, 4 - 3 = 1, and the other four kept their 4. Planes that
        // spread out would give 3, 3, 3, 4, 4.
        Assert.Equal([1, 4, 4, 4, 4], bombs.Select(static bomb => bomb.Level).Order());
    }

    [Fact]
    public void OfTheBombsBelowAMouseAPlaneTakesOnlyTheOneThatGoesOffNext()
    {
        Lay(new LevelText("""
            ##m#
            ##b#
            P#bb
            """) { Large = new() { ['b'] = "Bomb" }, Signs = new() { ['m'] = "Bird" }, Goals = new() { ["Bird"] = 1 } });
        // Level 2 makes the lower bomb the one nearer to going off. The plane must take it down to
        // 1 and leave the bomb right under the bird at 4.
        Item(0, 2).SetLevel(2);
        Tap(0, 0);
        Settle();
        Assert.Equal((4, 1), (Item(1, 2).Level, Item(0, 2).Level));
    }

    [Theory]
    [InlineData("Hat", "E")]
    [InlineData("SeedBox", "G")]
    public void AVesselIsRatedByItsOwnRowOfTheTable(string key, string goal)
    {
        var folder = Directory.CreateDirectory(Path.Combine(DataFolder, "developer", "CSV"));
        // The row is written under the vessel's own goal name, not under that of the piece it
        // throws, and is on disk before the first board is laid.
        File.WriteAllText(Path.Combine(folder.FullName, "PlaneTargetScore.csv"), $"GoalType,Score,LvScore\n\n{DataManage.GetGoalNameByKey(key)},150,0\n");
        // The same result is demanded for three seeds, so that one lucky draw among targets can't
        // pass the test.
        for (var seed = 1; seed < 4; seed++)
        {
            Lay(new LevelText("x##1\n####\nP###") { Signs = new() { ['x'] = key }, Goals = new() { [goal] = 3, ["Box"] = 1 }, Colours = "ABCD" }, seed);
            Tap(0, 0);
            Settle();
            Assert.Equal((1, 0), (Item(2, 0).Level, Item(2, 3).Level));
        }
    }

    /// <summary>A vessel has more to throw than the goal wants.</summary>
    [Theory]
    [InlineData("Hat", "E", "E")]
    [InlineData("Pot", "Pumpkin", "Pumpkin")]
    [InlineData("SeedBox", "G", "D")]
    public void PlanesLeaveAVesselAloneWhenEnoughLiesOnTheBoard(string key, string goal, string thrown)
    {
        Lay(new LevelText("""
            A B A B
            C x D C
            D C B A
            t A A C
            """) { Signs = new() { ['x'] = key, ['t'] = thrown }, Grass = goal == "G" ? "....\n....\n....\ng..." : "", Goals = new() { [goal] = 2 } });
        // Two are wanted and the board shows one, in the lower left corner, so the vessel at (2,
        // 1) has to be among the targets.
        Assert.Contains(new Point(2, 1), Targets());
        // With the goal cut to one, what lies at (0, 0) is enough, and no pick may fall on the
        // vessel any more.
        GameGoalManager.Instance.GetGoalObjs(false)[0].SetTotalCount(1);
        Assert.Equal([new Point(0, 0)], Targets().Distinct());

        // Picks may differ from call to call, so twenty are gathered. Nothing is launched or
        // struck between them, and a search without result would throw here.
        static Point[] Targets() => [.. Enumerable.Range(0, 20).Select(static _ => PlaneTargetManager.Instance.FindGoalItem(PlaneTargetType.Single, false)!.GetPoint())];
    }

    [Theory]
    [InlineData("GA")]
    [InlineData("Gourd")]
    [InlineData("Hamster")]
    public void NoPlaneIsWastedOnGrassThatItCannotGetAt(string key)
    {
        Lay(new LevelText("xx#H\nxx#V") { Large = new() { ['x'] = key }, Grass = "g..g\n....", Goals = new() { ["G"] = 0 } });
        // The gourd is struck once beforehand, so its case covers a piece that a blast has already
        // reached.
        if (key == "Gourd") Item(1, 0).TryExplode(new ExplodeData(ExplodeType.TNT, default));
        // Grass lies at (1, 0), under the large piece, and at (1, 3). Only the second may ever be
        // picked, hence the check on each of twenty picks.
        for (var plane = 0; plane < 20; plane++) Assert.Equal(new Point(1, 3), PlaneTargetManager.Instance.FindGoalItem(PlaneTargetType.Single, false)!.GetPoint());
    }

    [Fact]
    public void NoMorePlanesFlyToAllHivesThanHoneyIsWanted()
    {
        Lay(new LevelText("""
            x#x#1#1
            #######
            P#P#P##
            """) { Signs = new() { ['x'] = "Toas" }, Goals = new() { ["Toas"] = 1, ["Box"] = 2, ["A"] = 9 }, PlaneTargets = ["Toas"] });
        // Three planes are just enough for one hive and two boxes. If a second plane flew to a
        // hive, a box would be left over and the map would still show a 1.
        foreach (var col in (int[])[0, 2, 4]) Tap(0, col);
        Settle();
        Assert.DoesNotContain('1', Map());
        Assert.True(GameGoalManager.Instance.CheckGoalCompletedByType(GoalType.Toas));
    }

    [Fact]
    public void APlaneThatCanHitNothingFliesOff()
    {
        Lay("P#");
        Tap(0, 0);
        Settle();
        // Settle has to come to an end even though the plane found no target, and the neighbour
        // stays as it was.
        AssertMap("-#");
    }

    [Fact]
    public void APlaneLooksForAnotherTargetWhenItsOwnIsGone()
    {
        Lay(Boxes("""
            1######1
            ########
            ###P####
            """));
        Tap(0, 3);
        Robot.Run(0.15f);
        // The two boxes are equally good, so the test reads from PlaneNum which one the plane is
        // flying to.
        var target = Item(2, 0).PlaneNum > 0 ? Item(2, 0) : Item(2, 7);
        Assert.Equal(1, target.PlaneNum);
        // The hammer removes the target under way. Both boxes can be gone at the end only if the
        // plane turns to the other one.
        target.TryExplode(new ExplodeData(ExplodeType.Hammer, target.Point));
        Settle();
        Assert.DoesNotContain('1', Map());
    }

    /// <summary>The node of the piece that sinks away may soon be another piece.</summary>
    [Fact]
    public void APlaneFollowsAPieceThroughAPortal()
    {
        Lay(new LevelText("""
            #####m
            ######
            P####1
            """) { Signs = new() { ['m'] = "Cake" }, Goals = new() { ["Cake"] = 1 }, Ways = """
            .....a
            ......
            .....A
            """ });
        var egg = Item(2, 5);
        Tap(0, 0);
        // The list pattern also demands exactly one plane in flight. Waiting until it is within
        // 0.6 of the egg makes the target move at the last moment.
        Robot.RunUntil(() => GameManager.Instance.PlaneParent.Children is [var plane] && Vector2.Distance(plane.LocalPosition, egg.Object.LocalPosition) < 0.6f, "a plane near the egg");
        // Removing the box at (0, 5) frees the portal's lower end, so the egg leaves (2, 5) and
        // comes out there. Both cells are empty in the expected map, which means that the plane
        // hit the egg at its new place.
        Item(0, 5).ExplodeEnd(0, true);
        Settle();
        AssertMap("""
            #####-
            ######
            -####-
            """);
    }
}

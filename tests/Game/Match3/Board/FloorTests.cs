/*
 * Checks what lies below the pieces, grass and water, and how both count towards the goals of a
 * level. The tests lay a board with a second map for the floor, then act through a swipe or
 * directly on grid objects, and let time run, because growing and flooding take a while. Grass and
 * water exclude each other on a cell, and the goal counters must follow every change between them.
 */
namespace Game.Tests;

public class FloorTests : BoardTest
{
    [Fact]
    public void AMatchCutsOneLayerOfTheGrassBelowIt()
    {
        Lay(new LevelText("""
            AABC
            CBAD
            BCDB
            DDCD
            """) { Grass = "GGg.\n....\n....\n...g", Goals = new() { ["G"] = 0 } });
        // The goal is written as 0 and filled from the board: four cells with grass, whatever
        // their layers.
        Assert.Equal(4, Left(GoalType.Grass));
        Swipe(3, 2, SwapType.TopToBottom);
        Settle();
        // The swipe brings an A into the top row and matches columns 0 to 2. Each G drops from
        // level 1 to 0 and still counts; only the single layer g is gone, so 4 becomes 3.
        Assert.Equal([0, 0, null, null], Enumerable.Range(0, 4).Select(static col => GameManager.Instance.GetGridObj(3, col).GrassItem?.GrassLevel));
        Assert.Equal(3, Left(GoalType.Grass));
    }

    [Fact]
    public void WaterSpreadsUnderPiecesButNeitherUnderBoxesNorIntoGrass()
    {
        Lay(new LevelText("""
            ABC1
            CBAD
            AACB
            """) { Grass = "w...\n..g.\n....", Goals = new() { ["Water"] = 0 } });
        // Twelve cells less the one that is wet from the start.
        Assert.Equal(11, Left(GoalType.Water));
        // Only (2, 1) and (0, 0) take water. The repeated point must not count twice, (2, 3) holds
        // a box and (1, 2) has grass, so 11 becomes 9.
        foreach (var point in (Point[])[new(2, 1), new(2, 1), new(2, 3), new(1, 2), new(0, 0)])
            GameManager.Instance.AddGridWaterByPoint(point, 0, DirType.LeftToRight);
        Robot.Run(1);
        Assert.Equal(9, Left(GoalType.Water));
        Assert.Equal("11000000" + "1000", string.Concat(from row in (int[])[2, 1, 0] from col in Enumerable.Range(0, 4)
                                                        select GameManager.Instance.GetGridObj(row, col).CheckGridHaveWaterView() ? 1 : 0));
    }

    [Fact]
    public void WaterKeepsOutOfACellInWhichGrassIsAboutToSprout()
    {
        Lay(new LevelText("ABC\nCAB\nBCA\nAAB") { Grass = "w..\n...\n...\ng..", Goals = new() { ["Water"] = 0, ["G"] = 0 } });
        var (sprouting, old) = (GameManager.Instance.GetGridObj(2, 1), GameManager.Instance.GetGridObj(0, 0));
        sprouting.Grow(GridItemType.Grass, 0.5f);
        // The growth began first and is still under way, so the cell counts as taken and all 11
        // dry cells remain.
        sprouting.AddGridWater(0, DirType.LeftToRight);
        // What spreads here grows anew, and a hit in the same moment cuts nothing.
        old.Grow(GridItemType.Grass, 0.5f);
        old.TryExplode(ExplodeType.TNT);
        Robot.Run(1);
        Assert.Equal((1, 1, 11), (sprouting.GrassItem?.GrassLevel, old.GrassItem?.GrassLevel, Left(GoalType.Water)));
        // Level 1 means two layers, so each of the two cells needs two hits.
        foreach (var grass in (GridObj[])[sprouting, old, sprouting, old]) grass.TryExplode(ExplodeType.TNT);
        Assert.True(GameGoalManager.Instance.GetGoalObj(GoalType.Grass)!.IsGoalCompleted());
    }

    [Fact]
    public void GrassThatSpreadsTakesThePlaceOfWaterUntilItIsCut()
    {
        Lay(new LevelText("ABC\nCAB\nBCA") { Grass = "www\nwww\nww.", Goals = new() { ["Water"] = 0 } });
        var (wet, flooding) = (GameManager.Instance.GetGridObj(2, 0), GameManager.Instance.GetGridObj(0, 2));
        flooding.AddGridWater(0, DirType.LeftToRight);
        foreach (var grid in (GridObj[])[wet, flooding]) grid.Grow(GridItemType.GrassY, 0.3f);
        // One cell was dry. Flooding it would leave 0, but grass now claims that cell and a wet
        // one, so both are owed again at once, before the growth ends.
        Assert.Equal(2, Left(GoalType.Water));
        Robot.Run(1);
        foreach (var grid in (GridObj[])[wet, flooding])
        {
            Assert.Equal((true, false), (grid.GrassItem is not null, grid.CheckGridHaveWaterView()));
            grid.TryExplode(ExplodeType.TNT);
            grid.AddGridWater(0, DirType.LeftToRight);
        }
        Robot.Run(1);
        Assert.True(GameGoalManager.Instance.GetGoalObj(GoalType.Water)!.IsGoalCompleted());
    }

    /// <summary>
    /// The start is row 1, column 1 of a board with four rows and three columns. A tiny negative y
    /// must still count as LeftToRight although its angle lies just below zero, and a vector
    /// without length has neither direction nor cells.
    /// </summary>
    [Theory]
    [InlineData(1, 0, DirType.LeftToRight, 1)]
    [InlineData(1, 1, DirType.RightToUp, 3)]
    [InlineData(2, 1, DirType.LeftToRight, 2)]
    [InlineData(-1, 3, DirType.BottomToTop, 2)]
    [InlineData(1, -0.001f, DirType.LeftToRight, 1)]
    [InlineData(0, 0, DirType.None, 0)]
    public void WaterGoesOnTheWayItCame(float x, float y, DirType direction, int cells)
    {
        Lay("ABC\nCAB\nBCA\nAAB");
        Assert.Equal(direction, WaterWay.GetDirTypeByVec(Vector2.Zero, new Vector2(x, y)));
        Assert.Equal(cells, WaterWay.FindWaterListByVec(Vector2.Zero, new Vector2(x, y), new Point(1, 1)).Count);
    }

    /// <summary>
    /// What is still missing for a goal. The level must have that goal, as the result is used
    /// without a null check.
    /// </summary>
    private static int Left(GoalType goal) => GameGoalManager.Instance.GetGoalObj(goal)!.CurrCount;
}

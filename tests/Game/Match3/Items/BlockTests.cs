/*
 * Checks the pieces that cover two by two cells and take several hits: bushes, crates of bottles,
 * hamsters and the one with the key S. LayCorner puts one of them into the upper left corner of a
 * board of five by five, and Main is its top left cell. Hits go straight to that piece or its
 * cell, so no test needs a real match. Laying the same level again after SaveBoardData brings back
 * the saved state.
 */
namespace Game.Tests;

public class BlockTests : BoardTest
{
    private const string Corner = """
        x x A B A
        x x B C B
        A B A B A
        B C B C B
        A B A B A
        """;

    /// <summary>
    /// Looks the piece up anew on each use, so it also fits after the board was laid again.
    /// </summary>
    private static ItemObj Main => Item(4, 0);

    [Theory]
    [InlineData("S", "Red Blue", 4)]
    [InlineData("Bush", "Red Blue", 2)]
    [InlineData("Soda", "Red Red Pink Blue", 1)]
    [InlineData("SodaP", "Red Pink Pink Blue", 1)]
    public void MatchesBesideItHelpWhenItMindsTheirColour(string key, string colours, int left)
    {
        LayCorner(key);
        // Each colour stands for one match next to the piece. Some lists name a colour twice, for
        // the pieces that don't take every hit.
        foreach (var colour in colours.Split(' ')) Main.GetCellObj().SideExplode(Enum.Parse<MatchType>(colour), 0);
        Assert.Equal(left, Main.Level);
    }

    [Theory]
    [InlineData("Bush")]
    [InlineData("S")]
    [InlineData("Soda")]
    [InlineData("Hamster")]
    public void ADrillTakesAllOfItAtOnce(string key)
    {
        LayCorner(key);
        // Fetched before the blast, as there is no piece left to ask for its goal afterwards.
        var goal = GameGoalManager.Instance.GetGoalObj(Main.GoalType)!;
        Main.TryExplode(new ExplodeData(ExplodeType.Drill, Main.Point));
        Settle();
        Assert.Equal(0, goal.CurrCount);
        Assert.Null(GameManager.Instance.GetItemObj(4, 0));
    }

    [Fact]
    public void ACrateIsFoundAgainWithTheSameBottles()
    {
        LayCorner("Soda");
        Main.Item.InitItemDataStr("1#Red,None,None,Blue");
        LevelDataManage.Instance.SaveBoardData();
        LayCorner("Soda");
        Assert.Equal("1#Red,None,None,Blue", Main.Item.GetItemDataStr());
    }

    [Fact]
    public void ABushLeavesGrassBelowItAndAllAroundAsFarAsTheBoardGoes()
    {
        LayCorner("Bush");
        for (var i = 0; i < 5; i++) Main.TryExplode(new ExplodeData(ExplodeType.RocketH, Main.Point));
        Settle();
        var grown = GameManager.Instance.GridObjs.Cast<GridObj>().Where(static grid => grid.GoalType == GoalType.Grass).Select(static grid => grid.Point).ToHashSet();
        // The bush covers rows 3 and 4 and columns 0 and 1. One cell further around that would be
        // 16 cells, but the corner of the board leaves rows 2 to 4 and columns 0 to 2, which makes
        // 9.
        Assert.Equal([.. from row in Enumerable.Range(2, 3) from col in Enumerable.Range(0, 3) select new Point(row, col)], grown);
        Assert.Equal(9, GameGoalManager.Instance.GetGoalObj(GoalType.Grass)!.CurrCount);
    }

    [Fact]
    public void HamstersComeUpOneByOneAfterMovesWithoutAHit()
    {
        LayCorner("Hamster");
        GameStateManager.Instance.IsMoveStart = true;
        for (var i = 0; i < 3; i++) Main.TryExplode(new ExplodeData(ExplodeType.RocketH, Main.Point));
        // The first end of a move changes nothing, because the hits fell in that move. After it
        // one comes up each time until the level is 3, where it stays.
        Assert.Equal([0, 1, 2, 3, 3], Enumerable.Range(0, 5).Select(static _ =>
        {
            Main.Item.NextMove();
            return Main.Level;
        }));
        Assert.Equal(4, GameGoalManager.Instance.GetGoalObj(GoalType.Hamster)!.CurrCount);
    }

    private void LayCorner(string key) => Lay(new LevelText(Corner) { Large = new() { ['x'] = key }, Goals = new() { [key] = 1, ["A"] = 99 } });
}

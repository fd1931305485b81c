/*
 * Plays a two by two bomb, laid through the letter x, from its first hit to the empty board, and
 * checks its flasks and the water beside it. The tests hit the piece in code through Main and let
 * the Robot run the clock between their checks. Rows count from the bottom, so Main at (3, 1) is
 * the upper left cell of the bomb.
 */
namespace Game.Tests;

public class TimeBombTests : BoardTest
{
    private const string Board = """
        1 1 1 1 1 1
        1 x x 1 1 1
        1 x x 1 1 1
        1 1 1 1 1 1
        1 1 1 1 1 1
        """;

    private static ItemObj Main => Item(3, 1);

    [Theory]
    [InlineData(ExplodeType.RocketH, 8)]
    [InlineData(ExplodeType.Drill, 1)]
    public void AfterItsLastFlaskItTicksAndThenClearsTheBoardFromItsMiddle(ExplodeType type, int hits)
    {
        LayBomb();
        for (var hit = 0; hit < hits; hit++)
        {
            // The 30 are 26 boxes and the four cells of the bomb, so no hit before the last may
            // clear anything.
            Assert.Equal(30, Count());
            Main.TryExplode(new ExplodeData(type, default));
        }
        Robot.Run(1);
        Assert.Equal((30, false), (Count(), LevelTouchListener.Instance.IsTouchDisabled()));
        Robot.Run(0.25f);
        Assert.True(LevelTouchListener.Instance.IsTouchDisabled());
        // The blast spreads from the bomb: the near corner (4, 0) has lost its box while the far
        // corner (0, 5) still has its piece.
        Assert.NotNull(GameManager.Instance.GetItemObj(0, 5));
        Assert.NotEqual(ItemType.Box, GameManager.Instance.GetItemObj(4, 0)?.GetItemType());
        Settle();
        Assert.Equal((0, false), (Count(), LevelTouchListener.Instance.IsTouchDisabled()));
        Assert.Equal(0, GameGoalManager.Instance.GetGoalObj(GoalType.TimeBomb)!.CurrCount);

        static int Count() => GameManager.Instance.ItemObjs.Cast<ItemObj?>().Count(static item => item?.GetItemType() is ItemType.Box or ItemType.TB);
    }

    [Fact]
    public void ThereAreTwoFlasksOfAColour()
    {
        LayBomb();
        // Two matches empty both red flasks. The third finds no red left and must not touch
        // another colour.
        for (var match = 0; match < 3; match++) Main.GetCellObj().SideExplode(MatchType.Red, 0);
        Assert.Equal("5#None,None,Yellow,Yellow,Blue,Blue,Green,Green", Main.Item.GetItemDataStr());
    }

    [Fact]
    public void ItDrivesWaterBesideItOnInAStraightLine()
    {
        Lay(new LevelText(Board.Replace('1', '.')) { Grass = "......\n...w..\n......\n..w...\n......", Large = new() { ['x'] = "FW" } });
        Main.TryExplode(new ExplodeData(ExplodeType.Drill, default));
        Robot.Run(3);
        var wet = GameManager.Instance.GridObjs.Cast<GridObj>().Where(static grid => grid.CheckGridHaveWaterView()).Select(static grid => grid.Point);
        // The water at (3, 3) runs right to the edge and that at (1, 2) runs down, both away from
        // the bomb.
        Assert.Equal([new(0, 2), new(1, 2), new(3, 3), new(3, 4), new Point(3, 5)], wet);
    }

    private void LayBomb() => Lay(new LevelText(Board) { Ways = "++++++\n......\n......\n......\n......", Large = new() { ['x'] = "FW" }, Goals = new() { ["FW"] = 1, ["A"] = 99 } });
}

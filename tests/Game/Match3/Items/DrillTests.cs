/*
 * Checks the drill, a piece of two cells that collects a colour and then clears the line in front
 * of it. The tests don't match pieces but lower the goal for red directly, which is what feeds the
 * drill. That goal comes from the drill itself, as the level only asks for C. The same behaviour
 * is tried on an upright and a lying drill.
 */
namespace Game.Tests;

public class DrillTests : BoardTest
{
    private const string Upwards = """
        B C o C
        C A 4 B
        D B d C
        B A d D
        A C B A
        """;

    private const string Leftwards = """
        B C B C
        o 4 d d
        D B D C
        """;

    [Theory]
    [InlineData(Upwards, 2, 2)]
    [InlineData(Leftwards, 1, 2)]
    public void ItBoresThroughAllInFrontOfItWhenItHasEnough(string board, int row, int col)
    {
        Lay(Level(board));
        var colour = GameGoalManager.Instance.GetGoalObj(GoalType.Red)!;
        Assert.Equal(2, colour.CurrCount);
        Item(row, col).TryExplode(new ExplodeData(ExplodeType.TNT, default));
        // Neither blast may count. If one did, the level would be below 1 after the single red
        // that follows.
        Item(row, col).TryExplode(new ExplodeData(ExplodeType.Drill, default));
        colour.DecreaseGoal(1);
        Robot.Run(2);
        Assert.Equal(1, Item(row, col).GetLevel());
        colour.DecreaseGoal(1);
        Settle();
        Assert.DoesNotContain(GameManager.Instance.ItemObjs.Cast<ItemObj?>(), static item => item?.GetKey() is "DrillA" or "Box" or "Owl");
    }

    [Fact]
    public void NothingFallsInItsWholeLineUntilItIsThrough()
    {
        Lay(Level(Upwards));
        GameGoalManager.Instance.GetGoalObj(GoalType.Red)!.DecreaseGoal(2);
        // The drill is at work by now. Its whole column must be locked, even the cell behind it in
        // row 0, while the column next to it may fall.
        Robot.Run(1.7f);
        Assert.All(Enumerable.Range(0, 5), static row => Assert.True(GameManager.Instance.GetGridObj(row, 2).IsLockGridFall()));
        Assert.False(GameManager.Instance.GetGridObj(0, 1).IsLockGridFall());
    }

    [Fact]
    public void ABoardThatWasLeftKeepsWhatItHasCollected()
    {
        Lay(Level(Upwards));
        GameGoalManager.Instance.GetGoalObj(GoalType.Red)!.DecreaseGoal(1);
        Settle();
        LevelDataManage.Instance.SaveBoardData();
        Lay(Level(Upwards));
        // One of the two reds was collected before saving, so 1 is left. A drill that started
        // afresh would ask for 2.
        Assert.Equal(1, GameGoalManager.Instance.GetGoalObj(GoalType.Red)!.CurrCount);
    }

    private static LevelText Level(string board) =>
        new(board) { Large = new() { ['d'] = "DrillA 2" }, Signs = new() { ['o'] = "Owl" }, Goals = new() { ["C"] = 9 }, Colours = "ABCD" };
}

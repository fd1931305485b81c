namespace Game.Tests;

public class HomeboundTests : BoardTest
{
    private static readonly Dictionary<char, string> Animals = new() { ['m'] = "Bird", ['j'] = "JumpOwl" };

    [Fact]
    public void AMouseGoesHomeFromTheLowestCellOfItsColumnAndFromNoOther()
    {
        Lay(new LevelText("""
            B C m D
            A C m A
            D A C D
            # B # C
            """) { Signs = Animals, Goals = new() { ["Bird"] = 2 }, Covers = "....\n....\n..t.\n...." });
        var goal = GameGoalManager.Instance.GetGoalObj(GoalType.Bird)!;
        for (var i = 0; i < 3; i++) Item(2, 2).TryExplode(new ExplodeData(ExplodeType.TNT, default));
        Settle();
        Assert.Equal(2, goal.CurrCount);
        GameManager.Instance.GetCellObj(new Point(1, 2))!.TryExplode(ExplodeType.RocketH, 0);
        Robot.Run(0.1f);
        Item(1, 2).TryExplode(new ExplodeData(ExplodeType.RocketH, default));
        Settle();
        Assert.Equal(0, goal.CurrCount);
        Assert.Equal(2, GameManager.Instance.GetGridObj(1, 2).FallIndex);
    }

    [Fact]
    public void AFrogClimbsACellForEachMoveUntilSomethingFirmIsAboveIt()
    {
        Lay(new LevelText("""
            B C 1 D
            A C B A
            D A C D
            B D j C
            A D # B
            """) { Signs = Animals, Goals = new() { ["JumpOwl"] = 1 }, Colours = "ABCD" });
        var frog = Item(1, 2);
        foreach (var row in (int[])[2, 3, 3])
        {
            GameStateManager.Instance.DelMove();
            Settle();
            Assert.Equal(row, frog.Point.Row);
        }
        Item(3, 2).Item.CheckArriveEnd(false);
        Assert.Equal(1, GameGoalManager.Instance.GetGoalObj(GoalType.JumpOwl)!.CurrCount);
    }

    [Fact]
    public void MovesThatComeFastAreJumpedOneAfterTheOther()
    {
        Lay(new LevelText("""
            B C A D
            A C B A
            D A C D
            B D B C
            A D j B
            """) { Signs = Animals, Goals = new() { ["JumpOwl"] = 1 }, Colours = "ABCD" });
        var frog = Item(0, 2);
        for (var i = 0; i < 3; i++) GameStateManager.Instance.DelMove();
        Settle();
        Assert.Equal(3, frog.Point.Row);
    }

    [Fact]
    public void AFrogBelowACrateCanStillBeMoved()
    {
        Lay(new LevelText("B 1 A\nA j B\nB C A") { Signs = Animals, Goals = new() { ["JumpOwl"] = 1 } });
        GameStateManager.Instance.DelMove();
        Settle();
        Assert.True(Item(1, 1).IsCanSwap(false));
    }
}

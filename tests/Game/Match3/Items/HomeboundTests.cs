/*
 * Plays Bird and JumpOwl pieces through small boards and checks when they leave, climb or fall.
 * Each test lays a board from text, spends a move with DelMove, a swipe or a direct hit, lets the
 * board settle and then reads a row or a goal counter. The last line of a board text is row 0, so
 * a higher row number is further up. The item is fetched before the move, so its Point tells where
 * that same piece went.
 */
namespace Game.Tests;

public class HomeboundTests : BoardTest
{
    private static readonly Dictionary<char, string> Animals = new() { ['m'] = "Bird", ['j'] = "JumpOwl", ['g'] = "GA" };

    [Fact]
    public void AMouseGoesHomeFromTheLowestCellOfItsColumnAndFromNoOther()
    {
        // Column 2 has # in row 0, so its lowest cell is row 1, where a covered C lies under two
        // Birds.
        Lay(new LevelText("""
            B C m D
            A C m A
            D A C D
            # B # C
            """) { Signs = Animals, Goals = new() { ["Bird"] = 2 }, Covers = "....\n....\n..t.\n...." });
        var goal = GameGoalManager.Instance.GetGoalObj(GoalType.Bird)!;
        // Three blasts on the lower Bird must leave the goal at 2, because hits don't send it
        // home.
        for (var i = 0; i < 3; i++) Item(2, 2).TryExplode(new ExplodeData(ExplodeType.TNT, default));
        Settle();
        Assert.Equal(2, goal.CurrCount);
        // The cover goes first and the C under it second. Only then can both Birds drop to row 1
        // and bring the goal from 2 to 0.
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
        // The frog starts in row 1 and the firm piece is in row 4, so it climbs to 2 and 3 and the
        // third move leaves it at 3.
        foreach (var row in (int[])[2, 3, 3])
        {
            GameStateManager.Instance.DelMove();
            Settle();
            Assert.Equal(row, frog.Point.Row);
        }
        // Row 3 is not the top of the column, so even an explicit arrival check must not count the
        // frog.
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
        // There is no settling between the moves. Three jumps have to be queued to get from row 0
        // to row 3.
        for (var i = 0; i < 3; i++) GameStateManager.Instance.DelMove();
        Settle();
        Assert.Equal(3, frog.Point.Row);
    }

    /// <summary>So its lesson says.</summary>
    [Fact]
    public void AFrogComesDownAsSoonAsOnePieceBelowItIsCleared()
    {
        Lay(new LevelText("BCBCB/CBCBC/BCjCB/CBCBC/DDABC/ABDAB".Replace('/', '\n')) { Signs = Animals, Goals = new() { ["JumpOwl"] = 1 } });
        var frog = Item(3, 2);
        // The swipe lifts the D of row 0 into row 1 and completes D D D. That clears one cell
        // under the frog, which ends in row 3 - 1 = 2.
        Swipe(0, 2, SwapType.BottomToTop);
        Settle();
        Robot.Run(1);
        Assert.Equal(2, frog.Point.Row);
    }

    /// <summary>
    /// The locked piece in row 0 is what stirs. With an A in row 2 the frog stays in row 3, and the
    /// jump isn't made up for after the lock has run out. A firm piece in row 2 cuts the frog off
    /// from the unrest, so it jumps to row 4.
    /// </summary>
    [Theory]
    [InlineData('A', 3)]
    [InlineData('1', 4)]
    public void AFrogDoesNotJumpWhileSomethingStirsBelowItUnlessItIsBeyondSomethingFirm(char below, int row)
    {
        Lay(new LevelText($"H#B\nV#j\nH#{below}\nV#C\nH#D") { Signs = Animals, Goals = new() { ["JumpOwl"] = 1 } });
        var frog = Item(3, 2);
        Item(0, 2).LockItem(0.5f);
        GameStateManager.Instance.DelMove();
        Settle();
        Robot.Run(1);
        Assert.Equal(row, frog.Point.Row);
    }

    [Fact]
    public void ThePieceThatAFrogJumpsOverKeepsItsTurn()
    {
        // Both GA pieces turn over with the move, from level before to 1 - before. The left one is
        // also pushed down to row 1 by the frog, and must neither miss its turn nor take it twice.
        Lay(new LevelText("g#g\nj#H\nA#V") { Signs = Animals, Goals = new() { ["JumpOwl"] = 1 } });
        var (overtaken, other, before) = (Item(2, 0), Item(2, 2), Item(2, 2).Level);
        GameStateManager.Instance.DelMove();
        Settle();
        Robot.Run(0.5f);
        Assert.Equal((1, 1 - before, 1 - before), (overtaken.Point.Row, overtaken.Level, other.Level));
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

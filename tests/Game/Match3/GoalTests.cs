/*
 * Checks how goals count down, when they are complete and what the player sees of them. Each test
 * lays a board with its own goals, changes it by swipes, by blasts or by calling a manager, and
 * reads the goal objects of GameGoalManager. A goal has a count still to come and a count of
 * pieces in flight, and some pieces on the board can bring more of what it asks for. Reaching zero
 * is therefore not the same as being complete.
 */
namespace Game.Tests;

public class GoalTests : BoardTest
{
    [Fact]
    public void DevelopersWinAlsoWhilePiecesWouldBringMore()
    {
        Lay(new LevelText("A B A\nC x B\nB A C") { Signs = new() { ['x'] = "Flower" }, Goals = new() { ["Flower"] = 1 } });
        Assert.False(GameGoalManager.Instance.IsGoalCompleted());
        GameGoalManager.Instance.DebugWin();
        Assert.True(GameGoalManager.Instance.IsGoalCompleted());
    }

    [Fact]
    public void AGoalIsReachedWhenTheLastPieceHasLandedAndMorePiecesDoNoHarm()
    {
        Lay(new LevelText("""
            AABAA
            CBACD
            BCDBC
            DDCDB
            """) { Goals = new() { ["A"] = 3, ["D"] = 9 } });
        var hearts = GameGoalManager.Instance.GetGoalObj(GoalType.Red)!;
        // The B in the middle of the top row changes places with the A below it. That makes five
        // As in a row for a goal that needs three.
        Swipe(3, 2, SwapType.TopToBottom);
        Robot.Run(0.45f);
        Assert.True(hearts.FlyCount > 0);
        // The pieces are still on their way to the goal, so it must not be complete yet, while the
        // saved board already counts them as arrived and has 0 for A.
        Assert.False(hearts.IsGoalCompleted());
        // Whoever comes back doesn't find the pieces in the air again.
        Assert.Equal([new LevelObject("A", 0), new LevelObject("D", 9)], BoardSave.Read(BoardSave.Write()).Goals);
        Settle();
        // Five pieces for three must leave the count at 0, not at -2.
        Assert.Equal((0, 0, true), (hearts.CurrCount, hearts.FlyCount, hearts.IsGoalCompleted()));
        Assert.True(hearts.IconComplete.IsActive);
        Assert.False(GameGoalManager.Instance.IsGoalCompleted());
    }

    /// <summary>
    /// Notes that CleanPool was called, which is how the test learns that the counter has been
    /// dismissed.
    /// </summary>
    private sealed class Counter : GoalCounter
    {
        public bool IsDone;

        public override void CleanPool() => IsDone = true;
    }

    [Fact]
    public void CountersOnTheBoardGetWhatTheGoalsNoLongerNeed()
    {
        Lay(new LevelText("""
            AABAA
            CBACD
            AADAA
            DCACB
            """) { Goals = new() { ["A"] = 3, ["D"] = 9 } });
        var counter = GameManager.Instance.Object.Add<Counter>();
        (counter.GoalType, counter.Count) = (GoalType.Red, 3);
        GameGoalManager.Instance.AddCounter(counter);
        Swipe(3, 2, SwapType.TopToBottom);
        Settle();
        // The first five As belong to the goal. The counter still wants 3, even though the goal
        // had no use for two of them.
        Assert.Equal((3, false), (counter.Count, counter.IsDone));
        Swipe(1, 2, SwapType.TopToBottom);
        Settle();
        // The second five come when the goal for A is already met, so now the counter goes from 3
        // to 0 and is taken off the list.
        Assert.Equal((0, true), (counter.Count, counter.IsDone));
        Assert.DoesNotContain(GameGoalManager.Instance.GetGoalObjs(true), goal => goal.IsGoalCounter());
    }

    [Fact]
    public void MoreGoalsThanThereIsRoomForStillFindAPlace()
    {
        // Six goals have to get six different places, including the one for boxes that starts at
        // 0.
        Lay(new LevelText("ABCDE\nBCDEA\nCDEAB\nAABAC") { Goals = new() { ["A"] = 1, ["B"] = 1, ["C"] = 1, ["D"] = 1, ["E"] = 1, ["Box"] = 0 } });
        var icons = GameGoalManager.Instance.GetGoalObjs(true).Select(static goal => goal.Object.Rect!.AnchoredPosition.X).ToList();
        Assert.Equal(6, icons.Distinct().Count());
        Assert.All(icons, static x => Assert.InRange(x, -200, 200));
    }

    [Fact]
    public void PoppyWorriesAboutTheLastMoves()
    {
        // The mood changes between six moves left and five.
        Lay(new LevelText("ABCDE\nBCDEA\nCDEAB\nAABAC") { Moves = 6 });
        Assert.Equal(GameRoleAni.AniRoleIdle, GameUI.Instance.RoleAni.CurrAniName);
        GameUI.Instance.DelMove();
        Robot.Run(0.1f);
        Assert.Equal(GameRoleAni.AniRoleUnhappy, GameUI.Instance.RoleAni.CurrAniName);
    }

    [Fact]
    public void ThereIsNoEndToAGoalWhileAPieceBringsMoreOfIt()
    {
        Lay(new LevelText("ABCA\nBCAB\nxxBC\nxxCA") { Grass = "..gg\n....\n....\n....", Large = new() { ['x'] = "Bush" }, Goals = new() { ["G"] = 0, ["A"] = 9 } });
        var grass = GameGoalManager.Instance.GetGoalObj(GoalType.Grass)!;
        Mow();
        // All grass is gone, but the bush in the lower left corner would still grow more, so a
        // count of 0 is not the end.
        Assert.Equal((0, false), (grass.CurrCount, grass.IsGoalCompleted()));
        for (var i = 0; i < 5; i++) Item(0, 0).TryExplode(new ExplodeData(ExplodeType.TNT, default));
        Settle();
        // It grows two layers high.
        Mow();
        Mow();
        Assert.True(grass.IsGoalCompleted());

        static void Mow()
        {
            foreach (var grid in GameManager.Instance.GridObjs) grid!.TryExplode(ExplodeType.TNT);
        }
    }

    [Fact]
    public void GrassThatIsStillToGrowCountsToo()
    {
        // The level asks for 5 although only two cells have grass at first. The count must start
        // from 5, and one hit leaves 4.
        Lay(new LevelText("ABC\nBCA\nABC") { Grass = "gg.\n...\n...", Goals = new() { ["G"] = 5, ["A"] = 9 } });
        GameManager.Instance.GetGridObj(2, 0).TryExplode(ExplodeType.TNT);
        Assert.Equal(4, GameGoalManager.Instance.GetGoalObj(GoalType.Grass)!.CurrCount);
    }
}

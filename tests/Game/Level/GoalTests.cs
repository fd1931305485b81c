/*
 * Plays short matches on boards written as text and compares what the goals count with what has
 * been cleared. Lay sets up pieces, grass, moves and goals under their letters, Swipe or
 * TryExplode clears something, and Settle lets the board come to rest where the result depends on
 * it. Rows are numbered from the bottom, so the first line of a text has the highest number. Two
 * small classes take the places of a counter and an obstacle on the board.
 */
namespace Game.Tests;

public class GoalTests : BoardTest
{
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
        // The B of the top row changes places with the A below it, which makes five A in a row
        // where the goal needs three.
        Swipe(3, 2, SwapType.TopToBottom);
        Robot.Run(0.45f);
        // Pieces are still on their way here, and those don't complete a goal yet.
        Assert.True(hearts.FlyCount > 0);
        Assert.False(hearts.IsGoalCompleted());
        Settle();
        // Five pieces for a goal of three leave 0 and not -2.
        Assert.Equal((0, 0, true), (hearts.CurrCount, hearts.FlyCount, hearts.IsGoalCompleted()));
        Assert.True(hearts.IconComplete.IsActive);
        // The nine D are still missing, so one finished goal doesn't finish the level.
        Assert.False(GameGoalManager.Instance.IsGoalCompleted());
    }

    private sealed class Counter : GoalCounter
    {
        /// <summary>
        /// Set by CleanPool, through which the test learns that the counter has been used up.
        /// </summary>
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
        // The goal took its three from these five A. The two left over don't go to the counter,
        // which still wants 3.
        Assert.Equal((3, false), (counter.Count, counter.IsDone));
        // This makes five A in the second row from below. The goal needs none of them now, so the
        // counter gets down to 0 and is cleaned away.
        Swipe(1, 2, SwapType.TopToBottom);
        Settle();
        Assert.Equal((0, true), (counter.Count, counter.IsDone));
        Assert.DoesNotContain(GameGoalManager.Instance.GetGoalObjs(true), goal => goal.IsGoalCounter());
    }

    [Fact]
    public void MoreGoalsThanThereIsRoomForStillFindAPlace()
    {
        Lay(new LevelText("ABCDE\nBCDEA\nCDEAB\nAABAC") { Goals = new() { ["A"] = 1, ["B"] = 1, ["C"] = 1, ["D"] = 1, ["E"] = 1, ["Box"] = 0 } });
        var icons = GameGoalManager.Instance.GetGoalObjs(true).Select(static goal => goal.Object.Rect!.AnchoredPosition.X).ToList();
        Assert.Equal(6, icons.Distinct().Count());
        Assert.All(icons, static x => Assert.InRange(x, -200, 200));
    }

    [Fact]
    public void TheFarmerWorriesAboutTheLastMoves()
    {
        Lay(new LevelText("ABCDE\nBCDEA\nCDEAB\nAABAC") { Moves = 6 });
        Assert.Equal(GameRoleAni.AniRoleIdle, GameUI.Instance.RoleAni.CurrAniName);
        // From 6 moves to 5 is the step at which the mood changes.
        GameUI.Instance.DelMove();
        Robot.Run(0.1f);
        Assert.Equal(GameRoleAni.AniRoleUnhappy, GameUI.Instance.RoleAni.CurrAniName);
    }

    /// <summary>
    /// An obstacle that names the grass goal as what it brings. While one is on the board, that
    /// goal can't count as completed.
    /// </summary>
    private sealed class BushItem : ObstacleItem
    {
        public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType) => Take(key, itemObj, ItemType.Bush);
        public override void PlayExplodeFX(ExplodeType explodeType) { }
        public override string GetBroughtGoal() => "G";
        protected override void End() => ShrinkAway();
    }

    [Fact]
    public void ThereIsNoEndToAGoalWhileAPieceBringsMoreOfIt()
    {
        Lay(new LevelText("ABC\nBCA\nABC") { Grass = "gg.\n...\n...", Goals = new() { ["G"] = 0, ["A"] = 9 } });
        ItemMgr.Instance.RegisterItemFactory<BushItem>();
        Item(0, 0).ChangeItemMatchType("Bush");
        var grass = GameGoalManager.Instance.GetGoalObj(GoalType.Grass)!;
        for (var col = 0; col < 2; col++) GameManager.Instance.GetGridObj(2, col).TryExplode(ExplodeType.TNT);
        // Both fields of grass are gone and nothing is left to count, yet the bush in the corner
        // holds the goal open until it is blown up too.
        Assert.Equal((0, false), (grass.CurrCount, grass.IsGoalCompleted()));
        Item(0, 0).TryExplode(new ExplodeData(ExplodeType.TNT, default));
        Assert.True(grass.IsGoalCompleted());
    }

    [Fact]
    public void GrassThatIsStillToGrowCountsToo()
    {
        Lay(new LevelText("ABC\nBCA\nABC") { Grass = "gg.\n...\n...", Goals = new() { ["G"] = 5, ["A"] = 9 } });
        GameManager.Instance.GetGridObj(2, 0).TryExplode(ExplodeType.TNT);
        // One field of the two goes, and the count falls from 5 to 4: it starts from the number in
        // the goal and not from the grass that is lying there.
        Assert.Equal(4, GameGoalManager.Instance.GetGoalObj(GoalType.Grass)!.CurrCount);
    }
}

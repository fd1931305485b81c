namespace Game.Tests;

public class GoalTests : BoardTest
{
    [Fact]
    public void A_goal_is_reached_when_the_last_piece_has_landed_and_more_pieces_do_no_harm()
    {
        Lay(new LevelText("""
            AABAA
            CBACD
            BCDBC
            DDCDB
            """) { Goals = new() { ["A"] = 3, ["D"] = 9 } });
        var hearts = GameGoalManager.Instance.GetGoalObj(GoalType.Red)!;
        Swipe(3, 2, SwapType.TopToBottom);
        Robot.Run(0.45f);
        Assert.True(hearts.flyCount > 0);
        Assert.False(hearts.IsGoalCompleted());
        Settle();
        Assert.Equal((0, 0, true), (hearts.currCount, hearts.flyCount, hearts.IsGoalCompleted()));
        Assert.True(hearts.iconComplete.IsActive);
        Assert.False(GameGoalManager.Instance.IsGoalCompleted());
    }

    private sealed class Counter : GoalCounter
    {
        public bool isDone;

        public override void CleanPool() => isDone = true;
    }

    [Fact]
    public void Counters_on_the_board_get_what_the_goals_no_longer_need()
    {
        Lay(new LevelText("""
            AABAA
            CBACD
            AADAA
            DCACB
            """) { Goals = new() { ["A"] = 3, ["D"] = 9 } });
        var counter = GameManager.Instance.Object.Add<Counter>();
        (counter.goalType, counter.count) = (GoalType.Red, 3);
        GameGoalManager.Instance.AddCounter(counter);
        Swipe(3, 2, SwapType.TopToBottom);
        Settle();
        Assert.Equal((3, false), (counter.count, counter.isDone));
        Swipe(1, 2, SwapType.TopToBottom);
        Settle();
        Assert.Equal((0, true), (counter.count, counter.isDone));
        Assert.DoesNotContain(GameGoalManager.Instance.GetGoalObjs(true), goal => goal.IsGoalCounter());
    }

    [Fact]
    public void More_goals_than_there_is_room_for_still_find_a_place()
    {
        Lay(new LevelText("ABCDE\nBCDEA\nCDEAB\nAABAC") { Goals = new() { ["A"] = 1, ["B"] = 1, ["C"] = 1, ["D"] = 1, ["E"] = 1, ["Box"] = 0 } });
        var icons = GameGoalManager.Instance.GetGoalObjs(true).Select(static goal => goal.Object.Rect!.AnchoredPosition.X).ToList();
        Assert.Equal(6, icons.Distinct().Count());
        Assert.All(icons, static x => Assert.InRange(x, -200, 200));
    }

    [Fact]
    public void The_farmer_worries_about_the_last_moves()
    {
        Lay(new LevelText("ABCDE\nBCDEA\nCDEAB\nAABAC") { Moves = 6 });
        Assert.Equal(GameRoleAni.Ani_role_idle, GameUI.Instance.roleAni.currAniName);
        GameUI.Instance.DelMove();
        Robot.Run(0.1f);
        Assert.Equal(GameRoleAni.Ani_role_unhappy, GameUI.Instance.roleAni.currAniName);
    }

    private sealed class BushItem : ObstacleItem
    {
        public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType) => Take(key, itemObj, ItemType.Bush);
        public override void PlayExplodeFX(ExplodeType explodeType) { }
        public override string GetBroughtGoal() => "G";
        protected override void End() => ShrinkAway();
    }

    [Fact]
    public void There_is_no_end_to_a_goal_while_a_piece_brings_more_of_it()
    {
        Lay(new LevelText("ABC\nBCA\nABC") { Grass = "gg.\n...\n...", Goals = new() { ["G"] = 0, ["A"] = 9 } });
        ItemMgr.Instance.RegisterItemFactory<BushItem>();
        Item(0, 0).ChangeItemMatchType("Bush");
        var grass = GameGoalManager.Instance.GetGoalObj(GoalType.Grass)!;
        for (var col = 0; col < 2; col++) GameManager.Instance.GetGridObj(2, col).TryExplode(ExplodeType.TNT);
        Assert.Equal((0, false), (grass.currCount, grass.IsGoalCompleted()));
        Item(0, 0).TryExplode(new ExplodeData(ExplodeType.TNT, default));
        Assert.True(grass.IsGoalCompleted());
    }

    [Fact]
    public void Grass_that_is_still_to_grow_counts_too()
    {
        Lay(new LevelText("ABC\nBCA\nABC") { Grass = "gg.\n...\n...", Goals = new() { ["G"] = 5, ["A"] = 9 } });
        GameManager.Instance.GetGridObj(2, 0).TryExplode(ExplodeType.TNT);
        Assert.Equal(4, GameGoalManager.Instance.GetGoalObj(GoalType.Grass)!.currCount);
    }
}

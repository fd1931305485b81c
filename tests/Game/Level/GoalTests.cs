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
}

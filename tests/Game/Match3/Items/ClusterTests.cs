namespace Game.Tests;

public class ClusterTests : BoardTest
{
    private const string Groups = """
        x x A y
        A x B y
        B A B A
        """;

    [Fact]
    public void A_bomb_takes_those_of_its_group_with_it_step_by_step()
    {
        LayGroups("Bomb");
        var goal = GameGoalManager.Instance.GetGoalObj(GoalType.Bomb)!;
        Assert.Equal(5, goal.currCount);
        for (var i = 0; i < 4; i++) Hit(Item(2, 0));
        Assert.Equal(0, Item(2, 0).level);
        Assert.Equal(5, goal.currCount);
        Hit(Item(2, 0));
        Assert.Equal(4, goal.currCount);
        Robot.Run(0.12f);
        Assert.Equal(3, goal.currCount);
        Robot.Run(0.12f);
        Assert.Equal(2, goal.currCount);
        Settle();
        Assert.Equal((4, 4), (Item(2, 3).level, Item(1, 3).level));
    }

    [Fact]
    public void Bulbs_go_out_one_by_one_and_leave_together()
    {
        LayGroups("Gourd");
        var goal = GameGoalManager.Instance.GetGoalObj(GoalType.Bulb)!;
        foreach (var bulb in (ItemObj[])[Item(2, 0), Item(2, 0), Item(2, 1)]) Hit(bulb);
        Assert.Equal(3, goal.currCount);
        Assert.Equal((0, 0, 1), (Item(2, 0).level, Item(2, 1).level, Item(1, 1).level));
        LevelDataManage.Instance.SaveBoardData();
        LayGroups("Gourd");
        goal = GameGoalManager.Instance.GetGoalObj(GoalType.Bulb)!;
        Assert.Equal(3, goal.currCount);
        Hit(Item(1, 1));
        Assert.Equal(2, goal.currCount);
        Assert.Null(GameManager.Instance.GetItemObj(2, 0));
        Settle();
        Assert.Equal("Gourd", Item(2, 3).GetKey());
    }

    [Fact]
    public void The_outline_goes_around_a_whole_group()
    {
        LayGroups("Bomb");
        Assert.Equal("corner-top edge-top corner-bottom edge-bottom", Shape(2, 0));
        Assert.Equal("edge-top corner-top inside-bottom side-bottom", Shape(2, 1));
        Assert.Equal("corner-top corner-top side-bottom side-bottom", Shape(2, 3));
    }

    private static string Shape(int row, int col)
    {
        var shape = Item(row, col).Object.GetInChildren<CustomShape>()!;
        return string.Join(' ', ((SpriteRenderer[])[shape.leftTop, shape.rightTop, shape.leftBottom, shape.rightBottom]).Select(static quarter => quarter.Sprite!.Name["Items-Bomb-".Length..]));
    }

    private void LayGroups(string key) => Lay(new LevelText(Groups) { Large = new() { ['x'] = key, ['y'] = key }, Goals = new() { [key] = 1, ["A"] = 99 } });

    private static void Hit(ItemObj item) => item.TryExplode(new ExplodeData(ExplodeType.RocketH, item.point));
}

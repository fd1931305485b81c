namespace Game.Tests;

public class ThrowerTests : BoardTest
{
    private const string Board = """
        A B A B
        C x D C
        D A B D
        B C A B
        """;

    private static ItemObj Thrower => Item(2, 1);

    [Theory]
    [InlineData("Hat", "E", "E")]
    [InlineData("Pot", "Pumpkin", "Pumpkin")]
    public void It_throws_three_at_a_time_until_the_goal_is_served_and_shuts(string key, string goal, string thrown)
    {
        Lay(new LevelText(Board) { Signs = new() { ['x'] = key }, Goals = new() { [goal] = 7 }, Colours = "ABCD" });
        foreach (var expected in (int[])[3, 6, 7])
        {
            Hit(2);
            Assert.Equal(0, Thrower.level);
            Hit(1);
            Settle();
            Assert.Equal(expected, Count(thrown));
            Assert.Equal(expected < 7 ? 2 : -1, Thrower.level);
        }
        Hit(4, ExplodeType.Drill);
        Settle();
        Assert.Equal((7, -1), (Count(thrown), Thrower.level));
    }

    [Fact]
    public void Two_share_what_is_left()
    {
        Lay(new LevelText(Board.Replace('D', 'x')) { Signs = new() { ['x'] = "Pot" }, Goals = new() { ["Pumpkin"] = 4 } });
        foreach (var (row, col) in ((int, int)[])[(2, 1), (2, 2)])
        {
            Item(row, col).SetLevel(0);
            Strike(Item(row, col));
        }
        Settle();
        Assert.Equal(4, Count("Pumpkin"));
        Assert.Equal((-1, -1), (Item(2, 1).level, Item(2, 2).level));
    }

    [Fact]
    public void Without_plain_pieces_it_fills_empty_cells_and_without_those_it_waits()
    {
        Lay(new LevelText("""
            1 x 1
            1 1 1
            1 1 -
            """) { Signs = new() { ['x'] = "Pot" }, Goals = new() { ["Pumpkin"] = 2 } });
        Item(2, 1).SetLevel(0);
        Strike(Item(2, 1));
        Robot.Run(2);
        Assert.Equal("Pumpkin", Item(0, 2).GetKey());
        Assert.Equal(1, Count("Pumpkin"));
        Strike(Item(1, 1));
        Settle();
        Assert.Equal(2, Count("Pumpkin"));
    }

    [Fact]
    public void Seeds_grow_into_grass_where_there_is_none()
    {
        Lay(new LevelText(Board) { Signs = new() { ['x'] = "SeedBox" }, Grass = "gggg\ng.gg\ng.gg\n.ggg", Goals = new() { ["G"] = 16 } });
        Hit(3);
        Settle();
        Assert.Equal(15, CellGridManager.Instance.GetGridCountByType(GoalType.Grass));
        Assert.Equal(1, GameManager.Instance.GetGridObj(0, 0).grassItem!.grassLevel);
    }

    [Fact]
    public void A_board_that_was_left_gets_no_more_than_it_still_needs()
    {
        Lay(new LevelText(Board) { Signs = new() { ['x'] = "Pot" }, Goals = new() { ["Pumpkin"] = 5 } });
        Hit(3);
        Settle();
        Hit(1);
        LevelDataManage.Instance.SaveBoardData();
        Lay(new LevelText(Board) { Signs = new() { ['x'] = "Pot" }, Goals = new() { ["Pumpkin"] = 5 } });
        Assert.Equal((1, 3), (Thrower.level, Count("Pumpkin")));
        Hit(2);
        Settle();
        Assert.Equal((-1, 5), (Thrower.level, Count("Pumpkin")));
    }

    [Fact]
    public void A_hive_gives_a_pot_of_honey_for_each_hit_and_closes_when_nobody_wants_more()
    {
        Lay(new LevelText(Board) { Signs = new() { ['x'] = "Toas" }, Goals = new() { ["Toas"] = 3, ["A"] = 9 } });
        Hit(5);
        Settle();
        Assert.Equal(0, GameGoalManager.Instance.GetGoalObj(GoalType.Toas)!.currCount);
        Assert.Equal("Toas", Thrower.GetKey());
    }

    [Fact]
    public void A_sunflower_leaves_yellow_grass_but_takes_no_green_one_away()
    {
        Lay(new LevelText(Board) { Signs = new() { ['x'] = "Flower" }, Grass = "g...\n....\n....\n....", Goals = new() { ["Flower"] = 1 } });
        var goal = GameGoalManager.Instance.GetGoalObj(GoalType.GrassY)!;
        Assert.False(goal.IsGoalCompleted());
        Hit(2);
        Settle();
        Assert.Equal((8, 1), (goal.currCount, CellGridManager.Instance.GetGridCountByType(GoalType.Grass)));
        Assert.True(GameGoalManager.Instance.GetGoalObj(GoalType.Sunflower)!.IsGoalCompleted());
    }

    private static int Count(string key) => GameManager.Instance.itemObjs.Cast<ItemObj?>().Count(item => item?.GetKey() == key);

    private void Hit(int times, ExplodeType type = ExplodeType.RocketH)
    {
        var thrower = Thrower;
        for (var i = 0; i < times; i++)
        {
            Strike(thrower, type);
            Robot.Run(0.05f);
        }
    }

    private static void Strike(ItemObj item, ExplodeType type = ExplodeType.RocketH) => item.TryExplode(new ExplodeData(type, item.point));
}

namespace Game.Tests;

public class LargeItemTests : BoardTest
{
    private const string Square = """
        A B A B
        C x x C
        D x x D
        B A B A
        """;

    [Theory]
    [InlineData("Fridge", 10, 9)]
    [InlineData("FC", 7, 6)]
    public void It_counts_down_with_its_last_hits_and_leaves_all_cells_at_once(string key, int hits, int units)
    {
        LaySquare(key);
        var goal = GameGoalManager.Instance.GetGoalObj(Item(2, 1).goalType)!;
        Assert.Equal(units, goal.currCount);
        for (var left = hits - 1; left >= 0; left--)
        {
            // Anywhere, one after the other.
            Hit(Item(1 + left % 2, 1 + left / 2 % 2));
            Assert.Equal(Math.Min(left, units), goal.currCount);
            Assert.Equal(left > 0, GameManager.Instance.GetItemObj(1, 1) is not null);
            Robot.Run(0.05f);
        }
        Settle();
        Assert.All([(2, 1), (2, 2), (1, 1), (1, 2)], static cell => Assert.NotEqual(ItemState.Explode, GameManager.Instance.GetItemObj(cell.Item1, cell.Item2)?.itemState));
    }

    [Theory]
    [InlineData("Fridge", 4)]
    [InlineData("FC", 1)]
    public void One_blast_hits_it_once_but_a_cupboard_in_each_cell(string key, int expected)
    {
        LaySquare(key);
        var main = Item(2, 1);
        Hit(main);
        Robot.Run(0.05f);
        var before = main.level;
        foreach (var part in (ItemObj[])[Item(1, 1), Item(1, 2), Item(2, 1), Item(2, 2)]) part.TryExplode(new ExplodeData(ExplodeType.TNT, part.point, explodeIndex: 77));
        Assert.Equal(before - expected, main.level);
    }

    [Fact]
    public void A_blast_that_opens_the_cupboard_takes_no_plates()
    {
        LaySquare("Fridge");
        foreach (var part in (ItemObj[])[Item(2, 1), Item(1, 1), Item(1, 2), Item(2, 2)]) part.TryExplode(new ExplodeData(ExplodeType.TNT, part.point, explodeIndex: 77));
        Assert.Equal(8, Item(1, 2).GetLevel());
    }

    [Fact]
    public void Only_a_blast_opens_the_tin_and_then_all_helps()
    {
        LaySquare("FC");
        Hit(Item(1, 1), ExplodeType.Simple);
        Assert.Equal(6, Item(1, 1).GetLevel());
        Hit(Item(1, 1));
        Hit(Item(1, 2));
        Assert.Equal(5, Item(1, 1).GetLevel());
        Robot.Run(0.05f);
        Hit(Item(1, 1), ExplodeType.Simple);
        Assert.Equal(4, Item(1, 1).GetLevel());
    }

    [Theory]
    [InlineData("Fridge", 5)]
    [InlineData("FC", 3)]
    public void A_board_that_was_left_has_it_as_it_was(string key, int hits)
    {
        LaySquare(key);
        for (var i = 0; i < hits; i++)
        {
            Hit(Item(1, 2));
            Robot.Run(0.05f);
        }
        var level = Item(1, 1).GetLevel();
        LevelDataManage.Instance.SaveBoardData();
        LaySquare(key);
        Assert.Equal(level, Item(1, 1).GetLevel());
        Assert.Same(Item(2, 1), Item(1, 2).GetMainItem());
    }

    [Theory]
    [InlineData("Wood", "A x x x x")]
    [InlineData("SC", "x\nx\nx\nx")]
    public void A_machine_eats_its_plank_bite_by_bite_from_the_far_end(string key, string board)
    {
        Lay(new LevelText(board + (board[0] == 'x' ? "\nA" : "")) { Large = new() { ['x'] = key }, Goals = new() { [key] = 1, ["A"] = 9 } });
        var parts = GameManager.Instance.itemObjs.Cast<ItemObj>().Where(item => item.GetKey() == key).OrderBy(static item => item.item.itemIndex).ToArray();
        var goal = GameGoalManager.Instance.GetGoalObj(parts[0].goalType)!;
        // One blast along all of it is one bite; two more follow in the same moment.
        foreach (var part in parts) part.TryExplode(new ExplodeData(ExplodeType.RocketH, part.point, explodeIndex: 77));
        Hit(parts[0]);
        Assert.Equal(4, Standing());
        Robot.Run(0.45f);
        Assert.Equal(3, Standing());
        Robot.Run(0.4f);
        Assert.Equal(2, Standing());
        Assert.Equal(1, goal.currCount);
        Hit(parts[1]);
        Settle();
        Assert.Equal(0, Standing());
        Assert.Equal(0, goal.currCount);

        int Standing() => parts.Count(part => GameManager.Instance.GetItem(part.point) == part);
    }

    [Fact]
    public void A_beam_of_stone_withstands_matches()
    {
        Lay(new LevelText("A B A B\nx x x A") { Large = new() { ['x'] = "SC" } });
        Hit(Item(0, 1), ExplodeType.Simple);
        Settle();
        Assert.Equal(1, Item(0, 2).GetLevel());
    }

    private void LaySquare(string key) => Lay(new LevelText(Square) { Large = new() { ['x'] = key }, Goals = new() { [key] = 1 } });

    private static void Hit(ItemObj item, ExplodeType type = ExplodeType.RocketH) => item.TryExplode(new ExplodeData(type, item.point));
}

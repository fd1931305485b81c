namespace Game.Tests;

public class ObstacleTests : BoardTest
{
    private const string Surrounded = """
        A B A
        B x B
        C A C
        """;

    private static ItemObj Middle => Item(1, 1);

    [Theory]
    [InlineData("Box", 1)]
    [InlineData("Box:3", 4)]
    [InlineData("Owl:2", 3)]
    [InlineData("Cake", 1)]
    [InlineData("Barrel", 2)]
    [InlineData("Lamp", 2)]
    [InlineData("Pumpkin", 2)]
    [InlineData("Shell", 3)]
    public void It_takes_its_hits_one_by_one_and_counts_once(string piece, int hits)
    {
        var (key, level) = piece.Split(':') is [var name, var layers] ? (name, int.Parse(layers)) : (piece, 0);
        Lay(new LevelText(Surrounded) { Signs = new() { ['x'] = key }, Goals = new() { [key] = 5 } });
        if (level > 0) Middle.SetLevel(level);
        var goal = GameGoalManager.Instance.GetGoalObj(Middle.goalType)!;
        var needed = goal.currCount;
        var obstacle = Middle;
        for (var i = 1; i <= hits; i++)
        {
            Assert.Same(obstacle, GameManager.Instance.GetItemObj(1, 1));
            Assert.Equal(needed, goal.currCount);
            Hit(obstacle);
            Robot.Run(0.1f);
        }
        Settle();
        Assert.NotSame(obstacle, GameManager.Instance.GetItemObj(1, 1));
        Assert.Equal(needed - 1, goal.currCount);
    }

    [Fact]
    public void A_match_breaks_the_barrel_beside_it_but_not_the_owl()
    {
        Lay(new LevelText("""
            C D C D C
            A A B C D
            b o A D C
            """) { Signs = new() { ['b'] = "Barrel", ['o'] = "Owl" } });
        var (barrel, owl) = (Item(0, 0), Item(0, 1));
        Swipe(0, 2, SwapType.BottomToTop);
        Settle();
        Assert.Equal((0, 0), (barrel.level, owl.level));
        Assert.Same(owl, Item(0, 1));
        Hit(owl, ExplodeType.TNT);
        Settle();
        Assert.NotSame(owl, GameManager.Instance.GetItemObj(0, 1));
    }

    [Fact]
    public void A_lamp_goes_out_again_after_a_move_without_a_hit()
    {
        Lay(new LevelText(Surrounded) { Signs = new() { ['x'] = "Lamp" }, Goals = new() { ["Lamp"] = 1 } });
        GameStateManager.Instance.isMoveStart = true;
        Hit(Middle);
        Middle.item.NextMove();
        Assert.Equal(0, Middle.level);
        Middle.item.NextMove();
        Assert.Equal(1, Middle.level);
    }

    [Fact]
    public void A_board_that_was_left_brings_back_how_broken_a_piece_is()
    {
        Lay(new LevelText(Surrounded) { Signs = new() { ['x'] = "Barrel" } });
        Hit(Middle);
        var state = Middle.item.GetItemDataStr();
        Middle.SetLevel(1);
        Middle.item.InitItemDataStr(state);
        Assert.Equal(0, Middle.level);
    }

    private static void Hit(ItemObj item, ExplodeType type = ExplodeType.RocketH) => item.TryExplode(new ExplodeData(type, item.point));
}

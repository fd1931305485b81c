namespace Game.Tests;

public class PlaneTests : BoardTest
{
    private static LevelText Boxes(string board) => new(board) { Goals = new() { ["Box"] = 1 } };

    [Fact]
    public void A_plane_hits_its_neighbours_and_then_what_the_level_asks_for()
    {
        Lay(new LevelText("""
            #2##m
            2P2##
            #2###
            """) { Signs = new() { ['m'] = "Cake" }, Goals = new() { ["Cake"] = 1 } });
        Tap(1, 1);
        Settle();
        AssertMap("""
            #1##-
            1-1##
            #1###
            """);
    }

    [Fact]
    public void Two_planes_send_three_and_each_takes_a_target_of_its_own()
    {
        Lay(Boxes("""
            1##1##1
            #######
            ##PP###
            """));
        Swipe(0, 2, SwapType.LeftToRight);
        Settle();
        Assert.DoesNotContain('1', Map());
    }

    [Theory]
    [InlineData('H', """
        ####1#1
        1######
        1##----
        1######
        -------
        """)]
    [InlineData('V', """
        ####1#1
        -######
        -##----
        -######
        -111111
        """)]
    [InlineData('T', """
        ####1#1
        1######
        -##----
        -######
        -----11
        """)]
    public void A_plane_carries_its_load_to_where_it_does_most(char load, string expected)
    {
        Lay(Boxes($"""
            ####1#1
            1######
            1##P{load}--
            1######
            1111111
            """));
        Swipe(2, 3, SwapType.LeftToRight);
        Settle();
        AssertMap(expected);
    }

    [Fact]
    public void What_the_level_names_for_planes_comes_first()
    {
        Lay(Boxes("""
            1111
            ####
            P##m
            """) with { Signs = new() { ['m'] = "Cake" }, Goals = new() { ["Box"] = 4, ["Cake"] = 1 }, PlaneTargets = ["Cake"] });
        Tap(0, 0);
        Settle();
        Assert.StartsWith("1111", Map());
        Assert.EndsWith("-", Map());
    }

    [Fact]
    public void A_plane_that_can_hit_nothing_flies_off()
    {
        Lay("P#");
        Tap(0, 0);
        Settle();
        AssertMap("-#");
    }

    [Fact]
    public void A_plane_looks_for_another_target_when_its_own_is_gone()
    {
        Lay(Boxes("""
            1######1
            ########
            ###P####
            """));
        Tap(0, 3);
        Robot.Run(0.15f);
        var target = Item(2, 0).planeNum > 0 ? Item(2, 0) : Item(2, 7);
        Assert.Equal(1, target.planeNum);
        target.TryExplode(new ExplodeData(ExplodeType.Hammer, target.point));
        Settle();
        Assert.DoesNotContain('1', Map());
    }
}

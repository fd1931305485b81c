namespace Game.Tests;

public class PlaneTests : BoardTest
{
    private static LevelText Boxes(string board) => new(board) { Goals = new() { ["Box"] = 1 } };

    [Fact]
    public void APlaneHitsItsNeighboursAndThenWhatTheLevelAsksFor()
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
    public void TwoPlanesSendThreeAndEachTakesATargetOfItsOwn()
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
    public void APlaneCarriesItsLoadToWhereItDoesMost(char load, string expected)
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
    public void WhatTheLevelNamesForPlanesComesFirst()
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
    public void APlaneThatCanHitNothingFliesOff()
    {
        Lay("P#");
        Tap(0, 0);
        Settle();
        AssertMap("-#");
    }

    [Fact]
    public void APlaneLooksForAnotherTargetWhenItsOwnIsGone()
    {
        Lay(Boxes("""
            1######1
            ########
            ###P####
            """));
        Tap(0, 3);
        Robot.Run(0.15f);
        var target = Item(2, 0).PlaneNum > 0 ? Item(2, 0) : Item(2, 7);
        Assert.Equal(1, target.PlaneNum);
        target.TryExplode(new ExplodeData(ExplodeType.Hammer, target.Point));
        Settle();
        Assert.DoesNotContain('1', Map());
    }
}

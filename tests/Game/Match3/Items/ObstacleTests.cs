/*
 * Checks obstacles of one cell that lose layers to hits and count for their goal when they break.
 * Most tests put the obstacle in the middle of an inherited board, hit it directly and compare its
 * level or the goal. One swipes a real match beside two obstacles, to tell those that a match
 * harms from those that need a blast.
 */
namespace Game.Tests;

public class ObstacleTests : BoardTest
{
    [Theory]
    [InlineData("Box", 1)]
    [InlineData("Box:3", 4)]
    [InlineData("Owl:2", 3)]
    [InlineData("Cake", 1)]
    [InlineData("Barrel", 2)]
    [InlineData("Lamp", 2)]
    [InlineData("Pumpkin", 2)]
    [InlineData("Shell", 3)]
    [InlineData("Stone", 2)]
    [InlineData("CBB:4", 5)]
    [InlineData("Pig", 1)]
    [InlineData("TD", 4)]
    public void ItTakesItsHitsOneByOneAndCountsOnce(string piece, int hits)
    {
        // A text such as Box:3 gives key Box and level 3, which takes 3 + 1 = 4 hits. Without a
        // number the level is 0 here and the piece keeps the one it was created with.
        var (key, level) = piece.Split(':') is [var name, var layers] ? (name, int.Parse(layers)) : (piece, 0);
        Lay(new LevelText(Surrounded) { Signs = new() { ['x'] = key }, Goals = new() { [key] = 5 } });
        if (level > 0) Enclosed.SetLevel(level);
        var goal = GameGoalManager.Instance.GetGoalObj(Enclosed.GoalType)!;
        var needed = goal.CurrCount;
        var obstacle = Enclosed;
        // Before each hit the piece must still stand and the goal be untouched, so a piece that
        // breaks early or counts per layer fails here.
        for (var i = 1; i <= hits; i++)
        {
            Assert.Same(obstacle, GameManager.Instance.GetItemObj(1, 1));
            Assert.Equal(needed, goal.CurrCount);
            Hit(obstacle);
            Robot.Run(0.1f);
        }
        Settle();
        Assert.NotSame(obstacle, GameManager.Instance.GetItemObj(1, 1));
        Assert.Equal(needed - 1, goal.CurrCount);
    }

    [Fact]
    public void AMatchBreaksTheBarrelBesideItButNotTheOwl()
    {
        Lay(new LevelText("""
            C D C D C
            A A B C D
            b o A D C
            """) { Signs = new() { ['b'] = "Barrel", ['o'] = "Owl" } });
        var (barrel, owl) = (Item(0, 0), Item(0, 1));
        // The A of row 0 moves up and completes A A A in row 1, right above the barrel and the
        // owl. The barrel drops to level 0, the owl keeps its place.
        Swipe(0, 2, SwapType.BottomToTop);
        Settle();
        Assert.Equal((0, 0), (barrel.Level, owl.Level));
        Assert.Same(owl, Item(0, 1));
        Hit(owl, ExplodeType.TNT);
        Settle();
        Assert.NotSame(owl, GameManager.Instance.GetItemObj(0, 1));
    }

    [Fact]
    public void ALampGoesOutAgainAfterAMoveWithoutAHit()
    {
        Lay(new LevelText(Surrounded) { Signs = new() { ['x'] = "Lamp" }, Goals = new() { ["Lamp"] = 1 } });
        GameStateManager.Instance.IsMoveStart = true;
        Hit(Enclosed);
        // The hit put the level at 0. The first NextMove closes the move in which the lamp was
        // hit, so it stays lit. The second closes one without a hit, and the level returns to 1.
        Enclosed.Item.NextMove();
        Assert.Equal(0, Enclosed.Level);
        Enclosed.Item.NextMove();
        Assert.Equal(1, Enclosed.Level);
    }

    [Fact]
    public void ABoardThatWasLeftBringsBackHowBrokenAPieceIs()
    {
        Lay(new LevelText(Surrounded) { Signs = new() { ['x'] = "Barrel" } });
        Hit(Enclosed);
        var state = Enclosed.Item.GetItemDataStr();
        // The level is changed after the state was taken, so the 0 at the end can only come from
        // the restored text.
        Enclosed.SetLevel(1);
        Enclosed.Item.InitItemDataStr(state);
        Assert.Equal(0, Enclosed.Level);
    }

    private static void Hit(ItemObj item, ExplodeType type = ExplodeType.RocketH) => item.TryExplode(new ExplodeData(type, item.Point));
}

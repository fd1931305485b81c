/*
 * Checks pieces that cover several cells but share one level and one goal. The square ones fill
 * rows 1 and 2 of columns 1 and 2, with the main item in cell (2, 1), and a hit on any of their
 * cells counts for the whole. Planks are laid along a row or a column and go bit by bit. Explosion
 * index 77 marks hits that belong to one blast, while Hit gives no index.
 */
namespace Game.Tests;

public class LargeItemTests : BoardTest
{
    private const string Square = """
        A B A B
        C x x C
        D x x D
        B A B A
        """;

    /// <summary>
    /// The goal shows the lesser of the hits left and its units. A Fridge needs 10 hits for 9
    /// units, so the hit that opens it leaves the goal at 9. A Bush has one unit, so its goal stays
    /// at 1 until the fifth hit.
    /// </summary>
    [Theory]
    [InlineData("Fridge", 10, 9)]
    [InlineData("FC", 7, 6)]
    [InlineData("Bush", 5, 1)]
    [InlineData("S", 5, 1)]
    [InlineData("Soda", 4, 4)]
    [InlineData("Hamster", 4, 4)]
    public void ItCountsDownWithItsLastHitsAndLeavesAllCellsAtOnce(string key, int hits, int units)
    {
        LaySquare(key);
        var goal = GameGoalManager.Instance.GetGoalObj(Item(2, 1).GoalType)!;
        Assert.Equal(units, goal.CurrCount);
        // The arithmetic on left walks round the four cells: 9 gives (2, 1), 8 gives (1, 1), 7
        // gives (2, 2) and 6 gives (1, 2).
        for (var left = hits - 1; left >= 0; left--)
        {
            // Anywhere, one after the other.
            Hit(Item(1 + left % 2, 1 + left / 2 % 2));
            Assert.Equal(Math.Min(left, units), goal.CurrCount);
            // Cell (1, 1) isn't the main one. It has to be empty right after the last hit, before
            // any time passes.
            Assert.Equal(left > 0, GameManager.Instance.GetItemObj(1, 1) is not null);
            Robot.Run(0.05f);
        }
        Settle();
        Assert.All([(2, 1), (2, 2), (1, 1), (1, 2)], static cell => Assert.NotEqual(ItemState.Explode, GameManager.Instance.GetItemObj(cell.Item1, cell.Item2)?.ItemState));
    }

    [Theory]
    [InlineData("Fridge", 4)]
    [InlineData("FC", 1)]
    [InlineData("Bush", 1)]
    [InlineData("Soda", 1)]
    public void OneBlastHitsItOnceButACupboardInEachCell(string key, int expected)
    {
        LaySquare(key);
        var main = Item(2, 1);
        // This first hit opens the pieces that have to be opened. The short run after it matters,
        // because a hit in the same moment as the opening may not count.
        Hit(main);
        Robot.Run(0.05f);
        var before = main.Level;
        foreach (var part in (ItemObj[])[Item(1, 1), Item(1, 2), Item(2, 1), Item(2, 2)]) part.TryExplode(new ExplodeData(ExplodeType.TNT, part.Point, explodeIndex: 77));
        Assert.Equal(before - expected, main.Level);
    }

    /// <summary>
    /// The blast reaches all four cells, but the first of them opens the cupboard and the other
    /// three are lost. The level therefore goes from 9 to 8 and not to 5.
    /// </summary>
    [Fact]
    public void ABlastThatOpensTheCupboardTakesNoPlates()
    {
        LaySquare("Fridge");
        foreach (var part in (ItemObj[])[Item(2, 1), Item(1, 1), Item(1, 2), Item(2, 2)]) part.TryExplode(new ExplodeData(ExplodeType.TNT, part.Point, explodeIndex: 77));
        Assert.Equal(8, Item(1, 2).GetLevel());
    }

    [Fact]
    public void OnlyABlastOpensTheTinAndThenAllHelps()
    {
        LaySquare("FC");
        // A match can't open the tin, so it stays at 6. The next hit opens it and the one straight
        // after is ignored, which gives 5. Once a moment has passed even a match takes a layer,
        // which gives 4.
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
    [InlineData("Bush", 2)]
    [InlineData("S", 2)]
    [InlineData("BN", 3)]
    [InlineData("FW", 3)]
    [InlineData("SodaB", 3)]
    [InlineData("Hamster", 2)]
    public void ABoardThatWasLeftHasItAsItWas(string key, int hits)
    {
        // Laying the same level after a save restores the board from it. The level is read from a
        // cell other than the main one, and the link from part to main item must be there again
        // too.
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
    public void AMachineEatsItsPlankBiteByBiteFromTheFarEnd(string key, string board)
    {
        // The extra A comes under the upright plank or is already beside the flat one, so both
        // boards have four plank cells and one plain piece.
        Lay(new LevelText(board + (board[0] == 'x' ? "\nA" : "")) { Large = new() { ['x'] = key }, Goals = new() { [key] = 1, ["A"] = 9 } });
        var parts = GameManager.Instance.ItemObjs.Cast<ItemObj>().Where(item => item.GetKey() == key).OrderBy(static item => item.Item.ItemIndex).ToArray();
        var goal = GameGoalManager.Instance.GetGoalObj(parts[0].GoalType)!;
        // One blast along all of it is one bite; two more follow in the same moment.
        foreach (var part in parts) part.TryExplode(new ExplodeData(ExplodeType.RocketH, part.Point, explodeIndex: 77));
        Hit(parts[0]);
        // Bites wait for each other. All four parts still stand right after the hits, three after
        // 0.45 seconds and two after 0.85.
        Assert.Equal(4, Standing());
        Robot.Run(0.45f);
        Assert.Equal(3, Standing());
        Robot.Run(0.4f);
        Assert.Equal(2, Standing());
        Assert.Equal(1, goal.CurrCount);
        // This hit finishes the plank, and the goal drops from 1 to 0 with the whole of it, not
        // with each bite.
        Hit(parts[1]);
        Settle();
        Assert.Equal(0, Standing());
        Assert.Equal(0, goal.CurrCount);

        // A part counts as standing while its cell holds that very object, so a new piece that
        // fell into the cell isn't counted.
        int Standing() => parts.Count(part => GameManager.Instance.GetItem(part.Point) == part);
    }

    [Fact]
    public void ABeamOfStoneWithstandsMatches()
    {
        Lay(new LevelText("A B A B\nx x x A") { Large = new() { ['x'] = "SC" } });
        Hit(Item(0, 1), ExplodeType.Simple);
        Settle();
        Assert.Equal(1, Item(0, 2).GetLevel());
    }

    private void LaySquare(string key) => Lay(new LevelText(Square) { Large = new() { ['x'] = key }, Goals = new() { [key] = 1 } });

    private static void Hit(ItemObj item, ExplodeType type = ExplodeType.RocketH) => item.TryExplode(new ExplodeData(type, item.Point));
}

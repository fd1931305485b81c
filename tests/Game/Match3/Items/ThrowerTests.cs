/*
 * Checks pieces that throw things onto the board when hit: hats, pots, seed boxes, hives and
 * sunflowers. The thrower stands in cell (2, 1) and is looked up there anew at each use. Hats and
 * pots count down from level 2, throw on the third hit and start again, or shut at level -1 when
 * no more is needed. Hit strikes several times with short pauses, and Strike once without letting
 * time pass. Tests that save a board lay the same level again to see what was kept.
 */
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
    public void ItThrowsThreeAtATimeUntilTheGoalIsServedAndShuts(string key, string goal, string thrown)
    {
        Lay(new LevelText(Board) { Signs = new() { ['x'] = key }, Goals = new() { [goal] = 7 }, Colours = "ABCD" });
        // A goal of 7 is served by throws of 3, 3 and 1. After the first two the level is back at
        // 2, after the last it is -1.
        foreach (var expected in (int[])[3, 6, 7])
        {
            Hit(2);
            Assert.Equal(0, Thrower.Level);
            Hit(1);
            Settle();
            // Thrown adds what lies on the board to what the goal has already collected. If three
            // flowers land in a row and vanish, the board holds 0 and the goal shows 4, which
            // still makes 0 + 7 - 4 = 3.
            Assert.Equal(expected, Thrown());
            Assert.Equal(expected < 7 ? 2 : -1, Thrower.Level);
        }
        // Once shut, the thrower must ignore even a Drill: nothing more is thrown and the level
        // stays -1.
        Hit(4, ExplodeType.Drill);
        Settle();
        Assert.Equal((7, -1), (Thrown(), Thrower.Level));

        // Three flowers that land in a row are collected at once.
        int Thrown() => Count(thrown) + 7 - GameGoalManager.Instance.GetGoalObjs(false)[0].CurrCount;
    }

    [Fact]
    public void TwoShareWhatIsLeft()
    {
        Lay(new LevelText(Board.Replace('D', 'x')) { Signs = new() { ['x'] = "Pot" }, Goals = new() { ["Pumpkin"] = 4 } });
        foreach (var (row, col) in ((int, int)[])[(2, 1), (2, 2)])
        {
            // Level 0 is one hit short of a throw. Both pots are struck before anything lands, so
            // each has to reckon with what the other has in the air. Two full throws would make 6
            // pumpkins instead of 4.
            Item(row, col).SetLevel(0);
            Strike(Item(row, col));
        }
        Settle();
        Assert.Equal(4, Count("Pumpkin"));
        Assert.Equal((-1, -1), (Item(2, 1).Level, Item(2, 2).Level));
    }

    [Fact]
    public void WithoutPlainPiecesItFillsEmptyCellsAndWithoutThoseItWaits()
    {
        Lay(new LevelText("""
            1 x 1
            1 1 1
            1 1 -
            """) { Signs = new() { ['x'] = "Pot" }, Goals = new() { ["Pumpkin"] = 2 } });
        // The only free cell is (0, 2), and there are no plain pieces to replace. One pumpkin
        // lands there and the second waits until a cell is cleared.
        Item(2, 1).SetLevel(0);
        Strike(Item(2, 1));
        Robot.Run(2);
        Assert.Equal("Pumpkin", Item(0, 2).GetKey());
        Assert.Equal(1, Count("Pumpkin"));
        // Clearing this piece makes the room for which the second pumpkin was waiting.
        Strike(Item(1, 1));
        Settle();
        Assert.Equal(2, Count("Pumpkin"));
    }

    [Fact]
    public void SeedsGrowIntoGrassWhereThereIsNone()
    {
        // Grass covers 13 of the 16 cells. The bare ones are (0, 0), (1, 1) and the box's own cell
        // (2, 1).
        Lay(new LevelText(Board) { Signs = new() { ['x'] = "SeedBox" }, Grass = "gggg\ng.gg\ng.gg\n.ggg", Goals = new() { ["G"] = 16 } });
        Hit(3);
        Settle();
        // Two seeds find bare ground, so 13 + 2 = 15, and the new grass has level 1.
        Assert.Equal(15, CellGridManager.Instance.GetGridCountByType(GoalType.Grass));
        Assert.Equal(1, GameManager.Instance.GetGridObj(0, 0).GrassItem!.GrassLevel);
        Assert.All(GameManager.Instance.ItemObjs.OfType<ItemObj>(), static piece => Assert.Equal(Vector2.One, piece.AniParent.LocalScale));
    }

    /// <summary>A box sows all that it has, however much of the goal grew there without it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SeedsThatComeLateLeaveTheGoalDone(bool isLeft)
    {
        var level = new LevelText(Board) { Signs = new() { ['x'] = "SeedBox" }, Grass = "gg..\n....\n....\n....", Goals = new() { ["G"] = 2, ["A"] = 9 } };
        Lay(level);
        // The two cells of grass laid at the start are cleared first, which completes the goal of
        // 2 before the box has sown anything.
        foreach (var left in (int[])[1, 0]) Mow(left);
        Hit(3);
        Settle();
        if (isLeft)
        {
            LevelDataManage.Instance.SaveBoardData();
            Lay(level);
        }
        // The late grass is cleared step by step. The counter must stay at 0 throughout, neither
        // reopening the goal nor going below zero.
        foreach (var left in (int[])[2, 1, 0])
        {
            Mow(left);
            Assert.Equal((0, true), (GameGoalManager.Instance.GetGoalObj(GoalType.Grass)!.CurrCount, GameGoalManager.Instance.GetGoalObj(GoalType.Grass)!.IsGoalCompleted()));
        }

        static void Mow(int left)
        {
            // Blasts the first cell that has grass until no more than left remain. It does nothing
            // if there are already that few.
            while (CellGridManager.Instance.GetGridCountByType(GoalType.Grass) > left)
                GameManager.Instance.GridObjs.Cast<GridObj>().First(static grid => grid.GrassItem is not null).TryExplode(ExplodeType.TNT);
        }
    }

    [Fact]
    public void ABoardThatWasLeftGetsNoMoreThanItStillNeeds()
    {
        Lay(new LevelText(Board) { Signs = new() { ['x'] = "Pot" }, Goals = new() { ["Pumpkin"] = 5 } });
        Hit(3);
        Settle();
        // One hit after the first throw takes the level from 2 to 1, so the save holds a
        // half-spent pot as well as three pumpkins.
        Hit(1);
        LevelDataManage.Instance.SaveBoardData();
        Lay(new LevelText(Board) { Signs = new() { ['x'] = "Pot" }, Goals = new() { ["Pumpkin"] = 5 } });
        Assert.Equal((1, 3), (Thrower.Level, Count("Pumpkin")));
        // Two hits finish the count from 1. Three of the five pumpkins are there, so the pot
        // throws just two and shuts.
        Hit(2);
        Settle();
        Assert.Equal((-1, 5), (Thrower.Level, Count("Pumpkin")));
    }

    /// <summary>Flowers that are there anyway leave a hat its stock. Older saves know none, and get what is missing.</summary>
    [Theory]
    [InlineData(true, 7)]
    [InlineData(false, 5)]
    public void OnlyThrowingEmptiesAHat(bool isStockSaved, int atLast)
    {
        // Two flowers are on the board from the start. The first throw makes 2 + 3 = 5, which
        // would meet the goal, but the hat has 2 of its stock of 5 left and stays open.
        var level = new LevelText(Board.Replace("B C A B", "E C A E")) { Signs = new() { ['x'] = "Hat" }, Goals = new() { ["E"] = 5 } };
        Lay(level);
        Hit(3);
        Settle();
        Assert.Equal((2, 5), (Thrower.Level, Flowers()));
        LevelDataManage.Instance.SaveBoardData();
        // Renaming the entry makes the save look like one without stocks. The hat then goes by
        // what is missing, 5 - 5 = 0, and throws nothing, while a saved stock gives 2 more and
        // makes 7.
        if (!isStockSaved) LevelDataManage.GameAllItemData.Value = LevelDataManage.GameAllItemData.Value.Replace("\"stocks\"", "\"unknown\"");
        Lay(level);
        Hit(3);
        Settle();
        Thrower.Item.NextMove();
        Assert.Equal((-1, atLast), (Thrower.Level, Flowers()));

        static int Flowers() => Count("E") + 5 - GameGoalManager.Instance.GetGoalObjs(false)[0].CurrCount;
    }

    [Fact]
    public void AHatThatTheFireworksHitThrowsNothing()
    {
        Lay(new LevelText(Board) { Signs = new() { ['x'] = "Hat" }, Goals = new() { ["E"] = 5 }, Colours = "ABCD" });
        GameGoalManager.Instance.DebugWin();
        // The hits must come after the win is booked. From then on three of them bring the level
        // down to 0 but set off no throw.
        Robot.RunUntil(static () => GameWinBonus.Instance.IsBooked, "the win");
        Hit(3);
        Robot.Run(1.5f);
        Assert.Equal((0, 0), (Thrower.Level, Count("E")));
    }

    [Fact]
    public void AHiveGivesAPotOfHoneyForEachHitAndClosesWhenNobodyWantsMore()
    {
        var level = new LevelText(Board) { Signs = new() { ['x'] = "Toas" }, Goals = new() { ["Toas"] = 3, ["A"] = 9 } };
        Lay(level);
        var open = Look(Thrower);
        // Five hits are more than the three pots wanted, so the hive has to close on the way and
        // bear the extra ones.
        Hit(5);
        Settle();
        Assert.Equal(0, GameGoalManager.Instance.GetGoalObj(GoalType.Toas)!.CurrCount);
        var closed = Look(Thrower);
        Assert.NotEqual(open, closed);

        LevelDataManage.Instance.SaveBoardData();
        Lay(level);
        // The closed look must come back from the save, not only the count.
        Assert.Equal(closed, Look(Thrower));
    }

    [Fact]
    public void ASunflowerLeavesYellowGrassWhateverGrewThere()
    {
        Lay(new LevelText(Board) { Signs = new() { ['x'] = "Flower" }, Grass = "g..g\n....\n....\n....", Goals = new() { ["Flower"] = 1, ["G"] = 0 } });
        var goal = GameGoalManager.Instance.GetGoalObj(GoalType.GrassY)!;
        // The yellow goal has to be open before any yellow grass exists, or the level could count
        // as done too early.
        Assert.False(goal.IsGoalCompleted());
        Hit(2);
        Settle();
        // Nine is the block of three by three round cell (2, 1). It takes in the green grass at
        // (3, 0) but not that at (3, 3), so one green is left to clear.
        Assert.Equal((9, 1), (goal.CurrCount, GameGoalManager.Instance.GetGoalObj(GoalType.Grass)!.CurrCount));
        Assert.True(GameGoalManager.Instance.GetGoalObj(GoalType.Sunflower)!.IsGoalCompleted());
    }

    [Fact]
    public void AHatOpensAgainWhenItsFlowersGotLost()
    {
        Lay(new LevelText(Board) { Signs = new() { ['x'] = "Hat" }, Goals = new() { ["E"] = 2, ["A"] = 9 }, Colours = "ABCD" });
        Hit(3);
        Settle();
        Assert.Equal((-1, 2), (Thrower.Level, Count("E")));
        // Turning the flowers into Tnt removes them without collecting them, so the goal still
        // wants 2 and nothing on the board can serve it.
        foreach (var flower in GameManager.Instance.ItemObjs.Cast<ItemObj?>().Where(static item => item?.GetKey() == "E")) flower!.ChangeItemByItemType(ItemType.Tnt, false, MatchType.None);
        // The end of the move is when the hat notices the loss and opens. Three more hits then
        // throw the 2 missing flowers and shut it again.
        Thrower.Item.NextMove();
        Hit(3);
        Settle();
        Assert.Equal((-1, 2), (Thrower.Level, Count("E")));
    }

    private static int Count(string key) => GameManager.Instance.ItemObjs.Cast<ItemObj?>().Count(item => item?.GetKey() == key);

    private void Hit(int times, ExplodeType type = ExplodeType.RocketH)
    {
        // The piece is looked up once, so the later strikes go to the same object even if its cell
        // changes hands in between.
        var thrower = Thrower;
        for (var i = 0; i < times; i++)
        {
            Strike(thrower, type);
            Robot.Run(0.05f);
        }
    }

    private static void Strike(ItemObj item, ExplodeType type = ExplodeType.RocketH) => item.TryExplode(new ExplodeData(type, item.Point));
}

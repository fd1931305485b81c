/*
 * Checks pieces whose reaction depends on the kind of hit, its colour, their own level or the
 * moves left. Most tests put one such piece in the middle of the inherited board, set its level
 * and strike it through Hit, which passes the colour on as match type. NextMove is called directly
 * where a rule is tied to the end of a move. Two boards of their own serve the cases that need
 * neighbours or a pair.
 */
namespace Game.Tests;

/// <summary>Pieces for which it matters what hits them, or when.</summary>
public class SpecialRuleTests : BoardTest
{
    /// <summary>
    /// Each row gives a piece, its level, the hit and whether it does harm. A Stone yields to a
    /// match at level 0 but needs a blast at level 1. A CBA accepts a match of Red, not of Blue,
    /// and a blast without any colour. A GA at level 1 withstands TNT but not a Drill.
    /// </summary>
    [Theory]
    [InlineData("Stone", 0, ExplodeType.Simple, MatchType.Red, true)]
    [InlineData("Stone", 1, ExplodeType.Simple, MatchType.Red, false)]
    [InlineData("Stone", 1, ExplodeType.RocketH, MatchType.None, true)]
    [InlineData("CBA", 1, ExplodeType.Simple, MatchType.Red, true)]
    [InlineData("CBA", 1, ExplodeType.Simple, MatchType.Blue, false)]
    [InlineData("CBA", 1, ExplodeType.TNT, MatchType.None, true)]
    [InlineData("Pig", 0, ExplodeType.Simple, MatchType.Red, false)]
    [InlineData("Pig", 0, ExplodeType.Hammer, MatchType.None, true)]
    [InlineData("GA", 1, ExplodeType.TNT, MatchType.None, false)]
    [InlineData("GA", 0, ExplodeType.Simple, MatchType.Red, true)]
    [InlineData("GA", 1, ExplodeType.Drill, MatchType.None, true)]
    [InlineData("TD", 3, ExplodeType.Simple, MatchType.Red, true)]
    public void SomeHitsDoNothingAndLeaveThePieceOpenToTheNext(string key, int level, ExplodeType hit, MatchType colour, bool isHarmed)
    {
        Lay(new LevelText(Surrounded) { Signs = new() { ['x'] = key } });
        var piece = Enclosed;
        piece.SetLevel(level);
        Hit(piece, hit, colour);
        // Harm shows in a lower level or, when no layer was left, in a state other than Normal, so
        // both have to be unchanged for a hit without effect.
        var isLeft = piece.ItemState == ItemState.Normal && piece.Level == level;
        Assert.Equal(isHarmed, !isLeft);
    }

    [Fact]
    public void OneBlastBreaksAPigWhateverLayersItsLevelGivesIt()
    {
        Lay(new LevelText(Surrounded) { Signs = new() { ['x'] = "Pig 2" } });
        Hit(Enclosed, ExplodeType.TNT, MatchType.None);
        // No time passes before this check, so the cell has to be emptied within the call itself.
        Assert.Null(GameManager.Instance.GetItemObj(1, 1));
    }

    [Fact]
    public void AMatchBesideACrateHasToBeOfItsColour()
    {
        Lay(new LevelText("""
            C D C D C
            A A B C D
            r b A D C
            """) { Signs = new() { ['r'] = "CBA", ['b'] = "CBC" } });
        var blue = Item(0, 1);
        // The swipe completes A A A in row 1 above both crates. The CBA goes with it, while the
        // CBC below the same match has to remain the same object.
        Swipe(0, 2, SwapType.BottomToTop);
        Settle();
        // The cell may be empty or filled anew by now, so it is asked for its key with care for
        // null.
        Assert.NotEqual("CBA", GameManager.Instance.GetItemObj(0, 0)?.GetKey());
        Assert.Same(blue, Item(0, 1));
    }

    [Theory]
    [InlineData("CC", ExplodeType.Simple)]
    [InlineData("UFO", ExplodeType.RocketH)]
    public void ItGivesUntilItsGoalHasEnoughAndThenAllOfTheKindLeave(string key, ExplodeType hit)
    {
        Lay(new LevelText("""
            A B A B
            B x x D
            C A C A
            """) { Signs = new() { ['x'] = key }, Goals = new() { [key] = 3 } });
        var (first, second) = (Item(1, 1), Item(1, 2));
        // Two hits on the first piece and one on the second add up to the goal of 3. Until the
        // third hit neither may leave, and then both go, however the hits were shared.
        foreach (var piece in new[] { first, first, second })
        {
            Assert.Equal((ItemState.Normal, ItemState.Normal), (first.ItemState, second.ItemState));
            Hit(piece, hit);
            Robot.Run(0.05f);
        }
        Robot.Run(3);
        Assert.True(GameGoalManager.Instance.IsGoalCompleted());
        Assert.DoesNotContain(GameManager.Instance.ItemObjs.Cast<ItemObj?>(), item => item?.GetKey() == key);
    }

    [Fact]
    public void ACapsuleTurnsOverAfterEachMoveAndIsOpenInTheLast()
    {
        Lay(new LevelText(Surrounded) { Signs = new() { ['x'] = "GA" } });
        var levels = new List<int> { Enclosed.Level };
        // Each call turns the level over: 1 to 0 with 5 moves left, back to 1 with 4, to 0 with 1.
        // The second call with 1 move left would turn it to 1 again, but in the last move it has
        // to stay open at 0.
        foreach (var moves in new[] { 5, 4, 1, 1 })
        {
            GameUI.Instance.Move = moves;
            Enclosed.Item.NextMove();
            levels.Add(Enclosed.Level);
        }
        Assert.Equal([1, 0, 1, 0, 0], levels);
    }

    [Theory]
    [InlineData("SP", null)]
    [InlineData("SPLB", ItemType.Lightball)]
    [InlineData("SPV", ItemType.RocketV)]
    public void AParcelLeavesASpecialPieceWhichTheLastHitDoesNotSetOff(string key, ItemType? content)
    {
        Lay(new LevelText(Surrounded) { Signs = new() { ['x'] = key } });
        // The hits come with no time between them. The special piece that appears must survive the
        // blast that freed it, or nothing special would be left in the cell after settling.
        for (var i = 0; i < 3; i++) Hit(Enclosed, ExplodeType.TNT);
        Settle();
        Assert.True(Enclosed.IsSpecialItem());
        if (content is { } type) Assert.Equal(type, Enclosed.GetItemType());
    }

    [Theory]
    [InlineData("Stone", 0)]
    [InlineData("GA", 0)]
    [InlineData("GA", 1)]
    [InlineData("SPT", 1)]
    [InlineData("TD", 2)]
    public void ABoardThatWasLeftBringsBackHowFarItWas(string key, int level)
    {
        Lay(new LevelText(Surrounded) { Signs = new() { ['x'] = key } });
        Enclosed.SetLevel(level);
        var state = Enclosed.Item.GetItemDataStr();
        // Level 3 differs from each level in the rows above, so a restore that does nothing can't
        // pass.
        Enclosed.SetLevel(3);
        Enclosed.Item.InitItemDataStr(state);
        Assert.Equal(level, Enclosed.Level);
    }

    private static void Hit(ItemObj item, ExplodeType type, MatchType colour = MatchType.None) => item.TryExplode(new ExplodeData(type, item.Point, matchType: colour));
}

/*
 * Checks the rules that a single piece keeps whatever its kind: how often a hit counts, how long a
 * lock holds, how it moves, changes and is reused. Most tests lay the same quiet board without a
 * ready match, act on one piece and move the clock by small steps to look just before and just
 * after a deadline. The tests for brought pieces also compare the player's stock before and after.
 */
namespace Game.Tests;

public class ItemObjTests : BoardTest
{
    private const string Quiet = """
        A B A C
        B C B A
        A B C B
        """;

    [Fact]
    public void OneExplosionOrMatchHitsAPieceOnceAndTwoHitItTwice()
    {
        Lay(new LevelText("A B A\nB x B\nC A C") { Signs = new() { ['x'] = "Shell" } });
        var sheep = Item(1, 1);
        // Both hits carry explosion index 7, so they are one explosion and the Shell goes from
        // level 2 to 1.
        for (var i = 0; i < 2; i++) sheep.TryExplode(new ExplodeData(ExplodeType.TNT, sheep.Point, explodeIndex: 7));
        Assert.Equal(1, sheep.Level);
        // The number is 7 again, but as a match index. It must not be mistaken for the explosion
        // already seen, so the level falls once more, to 0.
        for (var i = 0; i < 2; i++) sheep.TryExplode(new ExplodeData(ExplodeType.Simple, sheep.Point) { MatchIndex = 7 });
        Assert.Equal(0, sheep.Level);
    }

    /// <summary>
    /// The first lock ends at 0.2 seconds, the second would end at 0.05 + 0.1 = 0.15. At 0.17 the
    /// piece and its cell must still be locked, at 0.22 both must be free.
    /// </summary>
    [Fact]
    public void AShorterLockNeverCutsALongerOne()
    {
        Lay(Quiet);
        var item = Item(1, 1);
        item.LockItem(0.2f);
        Robot.Run(0.05f);
        item.LockItem(0.1f);
        Robot.Run(0.12f);
        Assert.True(item.IsLockItem() && item.GetGridObj().IsLockGridFall());
        Robot.Run(0.05f);
        Assert.False(item.IsLockItem() || item.GetGridObj().IsLockGridFall());
    }

    [Fact]
    public void WhatWasToEndAPieceDoesNotEndTheNextOneOnItsNode()
    {
        Lay(Quiet);
        var item = Item(2, 1);
        // The delayed end is still pending when the immediate one frees the node. The new piece
        // gets that same node, as the check for sameness shows, so the old timer would remove it
        // at 0.15 seconds if it weren't dropped.
        item.ExplodeEnd(0.15f, true);
        item.ExplodeEnd(0, true);
        var next = ItemManager.Instance.InstantiateItem(2, 1, "D");
        GameManager.Instance.SetItemObj(new Point(2, 1), next);
        Assert.Same(item, next);
        Robot.Run(0.3f);
        Assert.Same(next, GameManager.Instance.GetItemObj(2, 1));
        Assert.True(next.Object.IsActive);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.3f)]
    public void TwoPiecesTradePlacesOneAfterTheOther(float seconds)
    {
        Lay(Quiet);
        var (upper, lower) = (Item(2, 3), Item(1, 3));
        // The cells change hands at the call, not on arrival. The second move must not wipe the
        // entry that the first has just made, and the end of the animation must not undo either
        // one.
        upper.MoveToNewPoint(lower.Point, seconds, 0.1f);
        lower.MoveToNewPoint(new Point(2, 3), 0, 0);
        Assert.Equal((upper, lower), (Item(1, 3), Item(2, 3)));
        Rest();
        Assert.Equal((upper, lower), (Item(1, 3), Item(2, 3)));
        Assert.Equal(GameManager.GetPositionByRowCol(1, 3), upper.Object.LocalPosition);
    }

    [Fact]
    public void APieceToWhichSomethingFliesStaysAsItIsUntilThatHasLanded()
    {
        Lay(Quiet);
        var item = Item(1, 1);
        Assert.True(item.IsCanChangeType());
        item.LockItem(0.2f);
        // Something faster doesn't free it sooner.
        item.LockItem(0.05f);
        // At 0.1 seconds the lock of 0.2 still holds, so the blast does nothing. At 0.25 the piece
        // can be changed again, which shows that the hit was not kept for later.
        Robot.Run(0.1f);
        item.TryExplode(new ExplodeData(ExplodeType.TNT, item.Point));
        Assert.False(item.IsCanChangeType() || item.IsCanSwap(false));
        Assert.Equal(ItemState.Normal, item.ItemState);
        Robot.Run(0.15f);
        Assert.True(item.IsCanChangeType());
    }

    [Fact]
    public void APieceThatChangesItsColourCountsForTheNewOne()
    {
        Lay(Quiet);
        // The match type and the goal type have to change together, or the piece would match as
        // one colour and be counted as another.
        Item(0, 0).ChangeItemMatchType("D");
        Assert.Equal((MatchType.Green, GoalType.Green), (Item(0, 0).GetMatchType(), Item(0, 0).GoalType));
    }

    [Fact]
    public void SpecialPiecesThatWereBroughtTakeThePlacesThatThereAre()
    {
        // Boxes take two of the four cells, so there is room for two of the three brought pieces.
        // The Lightball finds no place and stays in the stock, yet the list is emptied.
        Lay(new LevelText("A x\nx B") { Signs = new() { ['x'] = "Box" } });
        LevelEntry.TakeItemList.AddRange([ItemType.Tnt, ItemType.RocketH, ItemType.Lightball]);
        var tnts = Stock.GetSpecialItemByType(ItemType.Tnt);
        var balls = Stock.GetSpecialItemByType(ItemType.Lightball);
        TakeItemManager.Instance.InitTakeAndGiveItem();
        Robot.Run(3);
        // Which of the two pieces lands in which cell is left open, so the types are sorted before
        // they are compared.
        Assert.Equal([ItemType.Tnt, ItemType.RocketH], new[] { Item(1, 0), Item(0, 1) }.Select(static item => item.GetItemType()).Order());
        Assert.Equal((tnts - 1, balls), (Stock.GetSpecialItemByType(ItemType.Tnt), Stock.GetSpecialItemByType(ItemType.Lightball)));
        Assert.Empty(LevelEntry.TakeItemList);
    }

    [Fact]
    public void WhoeverGivesUpBeforeTheyCameKeepsThem()
    {
        Lay(Quiet);
        LevelEntry.TakeItemList.AddRange([ItemType.Tnt, ItemType.Tnt]);
        var tnts = Stock.GetSpecialItemByType(ItemType.Tnt);
        TakeItemManager.Instance.InitTakeAndGiveItem();
        // After 0.3 seconds one Tnt has been paid for and the other has not. Quitting must stop
        // the second, so three seconds later the stock is still down by just one and no board is
        // saved.
        Robot.Run(0.3f);
        GameStateManager.Instance.Quit();
        Robot.Run(3);
        Assert.Equal((tnts - 1, ""), (Stock.GetSpecialItemByType(ItemType.Tnt), LevelDataManage.GameAllItemData.Value));
    }

    [Fact]
    public void TouchingPiecesLeavesThemAsTheyWere()
    {
        Lay(Quiet);
        for (var row = 0; row < 3; row++)
            for (var col = 0; col < 4; col++)
                Tap(row, col);
        Robot.Run(1);
        // A tap may animate a piece, but a second later its offset, scale, turn and brightness
        // must be back at their resting values.
        Assert.All(GameManager.Instance.ItemObjs.Cast<ItemObj>(), static item =>
            Assert.Equal((Vector2.Zero, Vector2.One, 0f, 0f), (item.AniParent.LocalPosition, item.AniParent.LocalScale, item.AniParent.Turn, item.ItemBrightImg.Alpha)));
    }
}

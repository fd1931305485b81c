namespace Game.Tests;

public class ItemObjTests : BoardTest
{
    private const string Quiet = """
        A B A C
        B C B A
        A B C B
        """;

    [Fact]
    public void One_explosion_or_match_hits_a_piece_once_and_two_hit_it_twice()
    {
        Lay(new LevelText("A B A\nB x B\nC A C") { Signs = new() { ['x'] = "Shell" } });
        var sheep = Item(1, 1);
        for (var i = 0; i < 2; i++) sheep.TryExplode(new ExplodeData(ExplodeType.TNT, sheep.point, explodeIndex: 7));
        Assert.Equal(1, sheep.level);
        for (var i = 0; i < 2; i++) sheep.TryExplode(new ExplodeData(ExplodeType.Simple, sheep.point) { matchIndex = 7 });
        Assert.Equal(0, sheep.level);
    }

    [Fact]
    public void A_shorter_lock_never_cuts_a_longer_one()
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
    public void What_was_to_end_a_piece_does_not_end_the_next_one_on_its_node()
    {
        Lay(Quiet);
        var item = Item(2, 1);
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
    public void Two_pieces_trade_places_one_after_the_other(float seconds)
    {
        Lay(Quiet);
        var (upper, lower) = (Item(2, 3), Item(1, 3));
        upper.MoveToNewPoint(lower.point, seconds, 0.1f);
        lower.MoveToNewPoint(new Point(2, 3), 0, 0);
        Assert.Equal((upper, lower), (Item(1, 3), Item(2, 3)));
        Rest();
        Assert.Equal((upper, lower), (Item(1, 3), Item(2, 3)));
        Assert.Equal(GameManager.GetPositionByRowCol(1, 3), upper.Object.LocalPosition);
    }

    [Fact]
    public void A_piece_to_which_something_flies_stays_as_it_is_until_that_has_landed()
    {
        Lay(Quiet);
        var (item, flying) = (Item(1, 1), new object());
        Assert.True(item.IsCanChangeType());
        item.LockItemByFly(flying);
        item.TryExplode(new ExplodeData(ExplodeType.TNT, item.point));
        Assert.False(item.IsCanChangeType() || item.IsCanSwap(false));
        Assert.Equal(ItemState.Normal, item.itemState);
        item.RemoveLockItemByFly(flying);
        Assert.True(item.IsCanChangeType());
    }

    [Fact]
    public void A_piece_that_changes_its_colour_counts_for_the_new_one()
    {
        Lay(Quiet);
        Item(0, 0).ChangeItemMatchType("D");
        Assert.Equal((MatchType.Green, GoalType.Green), (Item(0, 0).GetMatchType(), Item(0, 0).goalType));
    }

    [Fact]
    public void Special_pieces_that_were_brought_take_the_places_that_there_are()
    {
        Lay(new LevelText("A x\nx B") { Signs = new() { ['x'] = "Box" } });
        LevelEntry.takeItemList.AddRange([ItemType.Tnt, ItemType.RocketH, ItemType.Lightball]);
        var tnts = Stock.GetSpecialItemByType(ItemType.Tnt);
        var balls = Stock.GetSpecialItemByType(ItemType.Lightball);
        TakeItemManager.Instance.InitTakeAndGiveItem();
        Robot.Run(3);
        Assert.Equal([ItemType.Tnt, ItemType.RocketH], new[] { Item(1, 0), Item(0, 1) }.Select(static item => item.GetItemType()).Order());
        Assert.Equal((tnts - 1, balls), (Stock.GetSpecialItemByType(ItemType.Tnt), Stock.GetSpecialItemByType(ItemType.Lightball)));
        Assert.Empty(LevelEntry.takeItemList);
    }

    [Fact]
    public void Touching_pieces_leaves_them_as_they_were()
    {
        Lay(Quiet);
        for (var row = 0; row < 3; row++)
            for (var col = 0; col < 4; col++)
                Tap(row, col);
        Robot.Run(1);
        Assert.All(GameManager.Instance.itemObjs.Cast<ItemObj>(), static item =>
            Assert.Equal((Vector2.Zero, Vector2.One, 0f, 0f), (item.aniParent.LocalPosition, item.aniParent.LocalScale, item.aniParent.Turn, item.itemBrightImg.Alpha)));
    }
}

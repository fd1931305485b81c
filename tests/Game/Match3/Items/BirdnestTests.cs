/*
 * Checks the nest, a piece of two by two cells that throws three mice when its last hit falls.
 * LayNest puts it on a board, the tests hit one of its cells until it breaks, and Mice counts the
 * mice that have become pieces of the board. Nest and mice have goals of their own,
 * GoalType.Birdnest and GoalType.Bird, though the level names only the nest.
 */
namespace Game.Tests;

public class BirdnestTests : BoardTest
{
    /// <summary>
    /// Empty cells are null in ItemObjs, so the count has to allow for them.
    /// </summary>
    private static int Mice => GameManager.Instance.ItemObjs.Cast<ItemObj?>().Count(static item => item?.GetItemType() == ItemType.Bird);

    [Theory]
    [InlineData(ExplodeType.RocketH, 5)]
    [InlineData(ExplodeType.Drill, 1)]
    public void TheLastHitThrowsThreeMiceThatHaveToGetHome(ExplodeType type, int hits)
    {
        LayNest();
        var (nests, mice) = (GameGoalManager.Instance.GetGoalObj(GoalType.Birdnest)!, GameGoalManager.Instance.GetGoalObj(GoalType.Bird)!);
        for (var hit = 1; hit <= hits; hit++)
        {
            // Before the last hit the goal for mice stands at 0 but isn't complete, because the
            // nest still has some to bring.
            Assert.Equal((1, 0, false), (nests.CurrCount, mice.CurrCount, mice.IsGoalCompleted()));
            Item(0, 2).TryExplode(new ExplodeData(type, default));
        }
        Settle();
        Assert.Equal((0, 3, 3), (nests.CurrCount, mice.CurrCount, Mice));
    }

    [Fact]
    public void WhatAMouseLandsOnShrinksBeneathItAndTheMouseKeepsItsSize()
    {
        LayNest();
        for (var hit = 1; hit <= 5; hit++) Item(0, 2).TryExplode(new ExplodeData(ExplodeType.RocketH, default));
        // Both begin at full size and keep the smallest scale seen on the way, since the squeeze
        // may be over by the time the third mouse is on the board.
        var (piece, mouse) = (1f, 1f);
        Robot.RunUntil(() =>
        {
            foreach (var item in GameManager.Instance.ItemObjs)
            {
                if (item?.GetItemType() == ItemType.Match) piece = Math.Min(piece, item.AniParent.LocalScale.X);
                if (item?.GetItemType() == ItemType.Bird) mouse = Math.Min(mouse, item.AniParent.LocalScale.X);
            }
            return Mice == 3;
        }, "three mice on the board");
        Assert.InRange(piece, 0.35f, 0.45f);
        Assert.InRange(mouse, 0.9f, 1);
    }

    [Fact]
    public void MiceKeepOutOfColumnsWithoutAWayDown()
    {
        // Columns 0 and 4 have a hat in them, one low and one high. The mice may only land in the
        // others.
        LayNest("ABABAB\nBABAhA\nABABAB\nhBxxAB\nBAxxBA");
        for (var hit = 1; hit <= 5; hit++) Item(0, 2).TryExplode(new ExplodeData(ExplodeType.RocketH, default));
        Robot.RunUntil(static () => Mice == 3, "three mice on the board");
        Assert.All([0, 4], static col => Assert.DoesNotContain(Enumerable.Range(0, 5), row => GameManager.Instance.GetItemObj(row, col)?.GetItemType() == ItemType.Bird));
    }

    [Fact]
    public void ANestWithoutAnyPlaceForItsMiceStillGoes()
    {
        // Here every column has a hat, so no mouse finds a place. The nest must break all the
        // same, and the goal for mice must not wait for any.
        LayNest("hhhh\nABAB\nBxxA\nAxxB");
        for (var hit = 1; hit <= 5; hit++) Item(0, 1).TryExplode(new ExplodeData(ExplodeType.RocketH, default));
        Settle();
        Assert.Equal((0, 0), (Mice, GameGoalManager.Instance.GetGoalObj(GoalType.Bird)!.CurrCount));
        Assert.True(GameGoalManager.Instance.GetGoalObj(GoalType.Birdnest)!.IsGoalCompleted());
    }

    /// <summary>
    /// No test can collect 99 As, so the level stays unfinished when the nest is gone.
    /// </summary>
    private void LayNest(string board = "ABABAB\nBABABA\nABABAB\nBAxxAB\nABxxBA") =>
        Lay(new LevelText(board) { Large = new() { ['x'] = "BN" }, Signs = new() { ['h'] = "Hat" }, Goals = new() { ["BN"] = 1, ["A"] = 99 } });
}

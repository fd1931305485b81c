/*
 * Checks pieces that form groups of any shape and leave the board together. Groups has one of
 * three cells, written x, and one of two, written y, both with the same key, so each test can also
 * see that a hit on the first leaves the second alone. Bombs take the rest of their group along
 * one after another, while bulbs go out singly and stay until the last is dark.
 */
namespace Game.Tests;

public class ClusterTests : BoardTest
{
    private const string Groups = """
        x x A y
        A x B y
        B A B A
        """;

    [Fact]
    public void ABombTakesThoseOfItsGroupWithItStepByStep()
    {
        LayGroups("Bomb");
        var goal = GameGoalManager.Instance.GetGoalObj(GoalType.Bomb)!;
        Assert.Equal(5, goal.CurrCount);
        // Four hits bring the bomb to level 0 but don't set it off. Only the fifth does, and then
        // the goal falls from 5 to 4 and by one more with each short wait.
        for (var i = 0; i < 4; i++) Hit(Item(2, 0));
        Assert.Equal(0, Item(2, 0).Level);
        Assert.Equal(5, goal.CurrCount);
        Hit(Item(2, 0));
        Assert.Equal(4, goal.CurrCount);
        Robot.Run(0.12f);
        Assert.Equal(3, goal.CurrCount);
        Robot.Run(0.12f);
        Assert.Equal(2, goal.CurrCount);
        Settle();
        Assert.Equal((4, 4), (Item(2, 3).Level, Item(1, 3).Level));
    }

    [Fact]
    public void BulbsGoOutOneByOneAndLeaveTogether()
    {
        LayGroups("Gourd");
        var goal = GameGoalManager.Instance.GetGoalObj(GoalType.Bulb)!;
        // The second hit on the same bulb finds it dark already, so three hits take only two off
        // the goal of 5.
        foreach (var bulb in (ItemObj[])[Item(2, 0), Item(2, 0), Item(2, 1)]) Hit(bulb);
        Assert.Equal(3, goal.CurrCount);
        Assert.Equal((0, 0, 1), (Item(2, 0).Level, Item(2, 1).Level, Item(1, 1).Level));
        LevelDataManage.Instance.SaveBoardData();
        LayGroups("Gourd");
        // The goal belongs to the board, so it has to be fetched again after the new one is laid.
        goal = GameGoalManager.Instance.GetGoalObj(GoalType.Bulb)!;
        Assert.Equal(3, goal.CurrCount);
        Hit(Item(1, 1));
        Assert.Equal(2, goal.CurrCount);
        Assert.Null(GameManager.Instance.GetItemObj(2, 0));
        Settle();
        Assert.Equal("Gourd", Item(2, 3).GetKey());
    }

    [Fact]
    public void TheOutlineGoesAroundAWholeGroup()
    {
        LayGroups("Bomb");
        Assert.Equal("corner-top edge-top corner-bottom edge-bottom", Shape(2, 0));
        // This cell has neighbours to its left and below. Its lower left quarter is therefore the
        // inner bend of the outline, and its upper right one an outer corner.
        Assert.Equal("edge-top corner-top inside-bottom side-bottom", Shape(2, 1));
        Assert.Equal("corner-top corner-top side-bottom side-bottom", Shape(2, 3));
    }

    /// <summary>
    /// Names the four quarters from left to right, top before bottom. The cut at the front fits
    /// only the pictures of bombs.
    /// </summary>
    private static string Shape(int row, int col)
    {
        var shape = Item(row, col).Object.GetInChildren<CustomShape>()!;
        return string.Join(' ', ((SpriteRenderer[])[shape.LeftTop, shape.RightTop, shape.LeftBottom, shape.RightBottom]).Select(static quarter => quarter.Sprite!.Name["Items-Bomb-".Length..]));
    }

    private void LayGroups(string key) => Lay(new LevelText(Groups) { Large = new() { ['x'] = key, ['y'] = key }, Goals = new() { [key] = 1, ["A"] = 99 } });

    private static void Hit(ItemObj item) => item.TryExplode(new ExplodeData(ExplodeType.RocketH, item.Point));
}

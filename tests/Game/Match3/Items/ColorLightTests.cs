/*
 * Checks the large piece of three by three cells that holds five flasks and shows one colour at a
 * time. Hit strikes its lower right cell and Light reads its upper left one, so the tests also
 * show that all cells act as one piece. Its colour moves on through those of the level with each
 * move, and colour and flasks come back with a saved board.
 */
using System.Text.RegularExpressions;

namespace Game.Tests;

public class ColorLightTests : BoardTest
{
    private static readonly LevelText Level = new("""
        A B C A B
        B x x x C
        C x x x A
        A x x x B
        B C A B C
        """) { Large = new() { ['x'] = "CLA" }, Colours = "ABD", Goals = new() { ["CLA"] = 5 } };

    private static ColorLightItem Light => (ColorLightItem)Item(3, 1).Item;

    [Theory]
    [InlineData("$0")]
    [InlineData("CLA#@")]
    [InlineData("CLA#8")]
    public void MatchesBreakAFlaskOnlyInItsColourAndBlastsAlwaysHoweverItsCellsAreNumbered(string part)
    {
        // Rewrites the number behind the key in the text of the level. $0 puts back what was
        // found, the other two give all cells the same sign.
        WriteLevelFile("lv1", Regex.Replace(Level.ToString(), @"CLA#\d", part));
        OpenLevel();
        var goal = GameGoalManager.Instance.GetGoalObj(GoalType.CL)!;
        // The piece begins with the first colour of the level, red, so a blue match must do
        // nothing. Blasts come without a colour and count anyway.
        Hit(ExplodeType.Simple, MatchType.Blue);
        Assert.Equal(5, goal.CurrCount);
        Hit(ExplodeType.Simple, MatchType.Red);
        Assert.Equal(4, goal.CurrCount);
        for (var i = 0; i < 4; i++) Hit(ExplodeType.TNT);
        Settle();
        Assert.Equal(0, goal.CurrCount);
        Assert.Equal(0, GameManager.Instance.GetItemCountByKey(GoalType.CL));
    }

    [Fact]
    public void ItTakesTheNextColourOfTheLevelAfterEachMove()
    {
        Lay(Level);
        // The level has three colours, so the third move leads back to the red it began with.
        foreach (var colour in (MatchType[])[MatchType.Yellow, MatchType.Green, MatchType.Red])
        {
            GameStateManager.Instance.DelMove();
            Settle();
            Assert.Equal(colour, Light.MatchType);
        }
    }

    [Fact]
    public void ABoardThatWasLeftHasItsColourAndFlasks()
    {
        Lay(Level);
        Hit(ExplodeType.TNT);
        GameStateManager.Instance.DelMove();
        Settle();
        var state = Light.GetItemDataStr();
        // The five flags at the end may come in any mix, so the test doesn't depend on which flask
        // broke. The whole text is compared after loading.
        Assert.Matches("^3#Yellow#[01](,[01]){4}$", state);
        LevelDataManage.Instance.SaveBoardData();
        Lay(Level);
        Assert.Equal(state, Light.GetItemDataStr());
    }

    private void Hit(ExplodeType type, MatchType colour = MatchType.None)
    {
        Item(1, 3).TryExplode(new ExplodeData(type, default, null, 0, colour));
        Robot.Run(0.05f);
    }
}

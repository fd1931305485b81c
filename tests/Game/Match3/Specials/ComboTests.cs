/*
 * Swaps two special pieces, or joins them directly, and reads the result from the boxes around
 * them, which lose one layer for each hit. The pair goes off around the cell to which the swipe
 * leads. Most boards have three layers, so a second hit on a box would show as 1 instead of 2.
 */
namespace Game.Tests;

/// <summary>Boxes stay where they are and lose one layer with each hit, so they show what a pair has reached, and how often.</summary>
public class ComboTests : BoardTest
{
    /// <summary>
    /// Two rockets clear one row and one column, and a rocket with dynamite three of each. Two
    /// sticks of dynamite reach four cells every way: from row 5, column 2 that is down to row 1
    /// and right to column 6, so row 0 and column 7 stay whole.
    /// </summary>
    [Theory]
    [InlineData("""
        33333
        3HV33
        33333
        33333
        """, """
        33233
        2--22
        33233
        33233
        """)]
    [InlineData("""
        333333
        3TH333
        333333
        333333
        333333
        """, """
        222222
        2--222
        222222
        322233
        322233
        """)]
    [InlineData("""
        3333333
        VT33333
        3333333
        3333333
        """, """
        2222222
        --22222
        2222222
        2223333
        """)]
    [InlineData("""
        33333333
        3TT33333
        33333333
        33333333
        33333333
        33333333
        33333333
        """, """
        22222223
        2--22223
        22222223
        22222223
        22222223
        22222223
        33333333
        """)]
    [InlineData("""
        333333333
        3LL333333
        333333333
        """, """
        222222222
        2--222222
        222222222
        """)]
    public void APairHitsEachOfItsCellsOnce(string board, string expected)
    {
        Lay(board);
        // The pair always lies in the second line from above, which is row length - 2 when counted
        // from below.
        var row = board.Split('\n').Length - 2;
        Swipe(row, Map().Split('\n')[1].IndexOfAny(['H', 'V', 'T', 'L']), SwapType.LeftToRight);
        Settle();
        AssertMap(expected);
    }

    [Fact]
    public void GreatLightBallsSendTwoWaves()
    {
        LightballSuperItem.IsEarned = static () => true;
        Lay("""
            3333
            3LL3
            3333
            """);
        LightballSuperItem.IsEarned = static () => true;
        Swipe(1, 1, SwapType.LeftToRight);
        Settle();
        // Each wave takes one layer, so 3 ends as 1, where a common pair leaves 2.
        AssertMap("""
            1111
            1--1
            1111
            """);
    }

    [Theory]
    [InlineData('T')]
    [InlineData('H')]
    [InlineData('P')]
    public void ALightBallSpendsItsColourOnTheOtherPiece(char other)
    {
        // Holes part the As so that they cannot match, and the boxes carry them. A is the only
        // colour, so the ball has no other choice.
        Lay($"""
            A#A#A#A
            1#1#1#1
            ##L{other}###
            """);
        Swipe(0, 2, SwapType.LeftToRight);
        Settle();
        Assert.DoesNotContain('A', Map());
        Assert.DoesNotContain('L', Map());
        Assert.DoesNotContain(other, Map());
        // Flat rockets in the top row leave boxes below them standing, while dynamite and planes
        // get rid of all four.
        Assert.Equal(other == 'H', Map().Contains('1'));
    }

    [Fact]
    public void WhenABlastTakesOneOfTheTwoTheOtherGoesOffAlone()
    {
        Lay("""
            3333
            3HT3
            3333
            """);
        var (rocket, dynamite) = (Item(1, 1), Item(1, 2));
        // The dynamite is taken before the pair is joined, so the pair is called directly. Only
        // the rocket's row loses a layer; a blast of the dynamite would also show in the rows
        // above and below.
        dynamite.ComboExplodeSelf(0);
        ComboManager.Instance.Combo(new ComboData(ComboType.TntRocket, rocket, dynamite, SwapType.LeftToRight));
        Settle();
        AssertMap("""
            3333
            2--2
            3333
            """);
    }
}

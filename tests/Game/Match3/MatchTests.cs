/*
 * Lays small boards, makes one swap, lets everything come to rest and compares the whole map. Maps
 * are written with the upper row first, but rows are counted from below, so row 0 is the last
 * line. Letters A to E are colours, H and V are the flat and the upright rocket, T is dynamite, L
 * a light ball, P a plane and "-" a gap.
 */
namespace Game.Tests;

/// <summary>What a swap makes of the pieces around it. Nothing falls in; what lies above slides into gaps.</summary>
public sealed class MatchTests : BoardTest
{
    /// <summary>
    /// In the second case the A at row 0, column 1 goes up and makes AAAA. The rocket V stays in
    /// that cell, and E rests on it while D, B and C drop one row.
    /// </summary>
    [Theory]
    [InlineData("three in a line leave", 0, 1, SwapType.BottomToTop, "DEB/ACA/EAD", "---/DEB/ECD")]
    [InlineData("four across make an upright rocket under the finger", 0, 1, SwapType.BottomToTop, "DEBC/ACAA/EADE", "-E--/DVBC/ECDE")]
    [InlineData("four upright make a flat rocket", 1, 0, SwapType.LeftToRight, "CA/DA/AB/EA", "--/D-/BC/EH")]
    [InlineData("five make a light ball", 0, 2, SwapType.BottomToTop, "DEBCD/AACAA/EDAEB", "--B--/DELCD/EDCEB")]
    [InlineData("a corner makes dynamite", 0, 0, SwapType.BottomToTop, "ADE/ACD/BAA/AEC", "---/D-E/TCD/BEC")]
    [InlineData("so does a crossing", 0, 1, SwapType.BottomToTop, "DAE/EAC/ABA/CAD", "---/-DE/ETC/CBD")]
    [InlineData("a square makes a plane", 0, 1, SwapType.BottomToTop, "BAA/CDA/EAB", "B--/CP-/EDB")]
    [InlineData("what falls into line makes its rocket in the middle", 0, 1, SwapType.BottomToTop, "CADC/DBCD/EBDC/AEAA/CBDE", "----/-D-C/DCCD/EVDC/CEDE")]
    [InlineData("a piece goes into a gap when that makes a match", 1, 3, SwapType.RightToLeft, "AA-A/DEHB", "----/DEHB")]
    [InlineData("and stays where it is when it makes none", 1, 3, SwapType.RightToLeft, "AB-A/DEHB", "AB-A/DEHB")]
    public void ASwapLeavesBehindWhatItsShapeMakes(string rule, int row, int col, SwapType way, string before, string after)
    {
        // The rule only names the case in the test's output.
        _ = rule;
        Lay(before.Replace('/', '\n'));
        Swipe(row, col, way);
        Rest();
        AssertMap(after.Replace('/', '\n'));
    }

    [Fact]
    public void TheLargerOfTwoMatchesGoesOffFirstAndBothDo()
    {
        // Up goes an A into four, down comes a B into three.
        Lay("""
            D E C D
            A B A A
            B A B C
            """);
        // Row 1 becomes AAAA and row 0 BBBC. The rocket is made in row 1 and drops to row 0 once
        // the three Bs beneath have left.
        Swipe(0, 1, SwapType.BottomToTop);
        Rest();
        AssertMap("""
            - - - -
            - E - D
            D V C C
            """);
    }

    [Fact]
    public void ALightBallTakesTheColourOfItsPartnerWhereverItIs()
    {
        Lay("""
            A B D
            E L C
            B A V
            """);
        Swipe(1, 1, SwapType.TopToBottom);
        Rest();
        // Only the letters are compared, sorted, because where they fall does not matter here.
        // Both As are gone, also the one in the far corner, and so is the ball.
        Assert.Equal("BBCDEV", string.Concat(Map().Where(char.IsLetter).Order()));
    }
}

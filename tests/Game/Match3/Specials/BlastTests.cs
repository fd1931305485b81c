/*
 * Sets off rockets and dynamite among boxes and reads the blast from the layers that are left: 2
 * turns into 1, and 1 into a gap. The first test taps a piece and looks at the end result, while
 * the others call Hit and stop the clock midway to see order and delay. Row 0 is the lowest line
 * of a map.
 */
namespace Game.Tests;

/// <summary>Boxes stay where they are and lose one layer with each hit, so they show what a blast has reached, and how often.</summary>
public class BlastTests : BoardTest
{
    private const string Rocket = """
        2222222
        2222222
        22H2222
        2222222
        """;

    /// <summary>
    /// In the last case the flat rocket sets off the upright one, and that sets off the dynamite. A
    /// box that two blasts reach loses two layers, as in row 3, columns 1 to 5, while the box in
    /// column 6 meets only the flat rocket and keeps one.
    /// </summary>
    [Theory]
    [InlineData(Rocket, 1, 2, """
        2222222
        2222222
        11-1111
        2222222
        """)]
    [InlineData("""
        22222
        2V222
        22222
        """, 1, 1, """
        21222
        2-222
        21222
        """)]
    [InlineData("""
        2222222
        2222222
        2222222
        222T222
        2222222
        """, 1, 3, """
        2222222
        2111112
        2111112
        211-112
        2111112
        """)]
    [InlineData("""
        2222222
        H22V222
        2222222
        222T222
        2222222
        """, 3, 0, """
        2221222
        ------1
        211-112
        211-112
        211-112
        """)]
    public void ABlastHitsEachOfItsCellsOnce(string board, int row, int col, string expected)
    {
        Lay(board);
        Tap(row, col);
        Settle();
        AssertMap(expected);
        Assert.Empty(GameManager.Instance.SpecialParent.Children);
    }

    [Fact]
    public void RocketsAndDynamiteReachTheNearCellsFirst()
    {
        Lay("""
            1111111
            H111111
            1111111
            """);
        Hit(1, 0);
        Robot.Run(0.15f);
        // After 0.15 seconds the blast has gone three boxes far; the last three still stand.
        AssertMap("""
            1111111
            ----111
            1111111
            """);

        Lay("""
            11111
            11111
            11T11
            11111
            11111
            """);
        Hit(2, 2);
        Robot.Run(0.1f);
        // The inner ring of eight is gone, and the outer ring of the five by five square is still
        // to come.
        AssertMap("""
            11111
            1---1
            1---1
            1---1
            11111
            """);
    }

    [Fact]
    public void ARocketWaitsForItsDelayButDynamiteNeverDoes()
    {
        Lay("11H11\n11T11");
        Hit(1, 2, delay: 0.3f);
        Robot.Run(0.25f);
        Assert.Equal("11H11", Map().Split('\n')[0]);
        Robot.Run(0.3f);
        Assert.Equal("-----", Map().Split('\n')[0]);
        // No time runs between this hit and the check, so the dynamite must be gone at once in
        // spite of its delay of 5.
        Hit(0, 2, delay: 5);
        Assert.Null(GameManager.Instance.GetItem(new Point(0, 2)));
    }

    [Fact]
    public void ARocketTakesWaterAlongFromWhereItMeetsIt()
    {
        Lay(new LevelText("HABCDE\nBCDEAB") { Grass = "..w...\n......" });
        Hit(1, 0);
        Robot.Run(1);
        // Water lay only at column 2 and the rocket flies to the right, so columns 2 to 5 get
        // water and 0 and 1 stay dry.
        Assert.Equal([false, false, true, true, true, true], Enumerable.Range(0, 6).Select(static col => GameManager.Instance.CheckGridHaveWaterByPoint(new Point(1, col))));
    }

    /// <summary>
    /// Sets the piece off directly instead of by a tap, which lets a test choose the delay.
    /// </summary>
    private static void Hit(int row, int col, float delay = 0) => Item(row, col).TryExplode(new ExplodeData(ExplodeType.Simple, new Point(row, col), startDelay: delay));
}

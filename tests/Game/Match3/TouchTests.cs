/*
 * Drives the board with taps, swipes and separate presses and releases, then checks the map and
 * the moves left. Each level laid here starts with 20 moves, so 19 means that exactly one was paid
 * for. Robot works with screen places, while Tap and Swipe take a row counted from the bottom and
 * a column.
 */
namespace Game.Tests;

/// <summary>What a finger may do, and what it costs.</summary>
public sealed class TouchTests : BoardTest
{
    private const string Quiet = """
        D V B
        C H A
        E A D
        """;

    private static int Moves => GameUI.Instance.Move;

    [Theory]
    [InlineData(0, 0, SwapType.BottomToTop)]
    [InlineData(2, 0, SwapType.BottomToTop)]
    [InlineData(0, 2, SwapType.LeftToRight)]
    public void ASwapThatMatchesNothingOrLeadsOffTheBoardChangesAndCostsNothing(int row, int col, SwapType way)
    {
        Lay(Quiet);
        var item = Item(row, col);
        var place = item.Object.LocalPosition;
        Swipe(row, col, way);
        // Even a refused swap shows: the piece has left its place right after the swipe, and only
        // after the rest is it back.
        Assert.NotEqual(place, item.Object.LocalPosition);
        Rest();
        AssertMap(Quiet);
        Assert.Equal((place, 20), (item.Object.LocalPosition, Moves));
    }

    [Fact]
    public void ATapSetsOffSpecialPiecesOnly()
    {
        Lay(Quiet);
        Tap(0, 0);
        Rest();
        Assert.Equal(20, Moves);
        // The H at (1, 1) clears its row, the top row sinks into the gap, and nothing new comes in
        // from above.
        Tap(1, 1);
        Rest();
        AssertMap("""
            - - -
            D V B
            E A D
            """);
        Assert.Equal(19, Moves);
    }

    [Fact]
    public void AFingerThatHardlyMovesTapsAndOneSwipeSwapsOnce()
    {
        Lay(Quiet);
        var from = PlaceOf(1, 1);
        var cell = PlaceOf(1, 2) - from;
        // Four tenths of a cell is too short for a swipe, so the H goes off as if tapped and costs
        // the move.
        Robot.Swipe(from, from + cell * 0.4f);
        Rest();
        Assert.Equal(19, Moves);

        Lay("""
            D E B C
            A C A E
            E A D B
            """);
        from = PlaceOf(0, 1);
        // Y grows downwards, so this leads up, three cells far and past the top edge. The first
        // cell already swaps A with C and makes A A A; the rest of the way must not swap again.
        Robot.Swipe(from, from + new Vector2(0, -3 * cell.X), 0.5f);
        Rest();
        Assert.Equal(19, Moves);
    }

    [Fact]
    public void AFingerThatWasLiftedWhileALightBallWorksMovesNothingLater()
    {
        Lay("""
            A L B D C
            C B A A D
            B D C D A
            D C V C D
            """);
        var moves = Moves;
        Robot.Press(PlaceOf(0, 2));
        // The light ball is set off directly, because the robot's finger is still down on the V.
        LevelTouchManager.Instance.TriggerOnItemTap(Item(3, 1));
        Robot.RunUntil(static () => LevelTouchListener.Instance.IsDisabled, "the light ball at work");
        // One finger is lifted and the next put down while touches are disabled. Neither the V nor
        // the piece at (2, 2) may react once they are enabled again.
        Robot.Release(PlaceOf(0, 2));
        Robot.Press(PlaceOf(2, 2));
        Robot.RunUntil(static () => !LevelTouchListener.Instance.IsDisabled, "the end of the light ball");
        Rest();
        var map = Map();
        Robot.Release(PlaceOf(2, 2));
        Rest();
        // Only the light ball's move is gone, and the late release changed nothing on the map.
        Assert.Equal((moves - 1, map), (Moves, Map()));
        // No piece may stay lit from a press whose release went unheard; empty cells are null in
        // ItemObjs.
        Assert.DoesNotContain(GameManager.Instance.ItemObjs.Cast<ItemObj?>(), static item => item?.ItemBrightImg.Alpha > 0);
    }

    [Fact]
    public void TwoSpecialPiecesGoOffTogetherForOneMove()
    {
        Lay("""
            D E B
            H V A
            E A D
            """);
        Swipe(1, 0, SwapType.LeftToRight);
        Rest();
        Assert.Equal(19, Moves);
        Assert.DoesNotContain("HV", Map());
    }

    [Fact]
    public void DevelopersHoldTheBoardStillAndRearrangeIt()
    {
        Lay("""
            A E B
            D A C
            A C E
            """);
        // While the board is held, swaps stay even if they match nothing, and they cost no move.
        Robot.Tap("DebugButton");
        Robot.Run(0.5f);
        Swipe(2, 0, SwapType.LeftToRight);
        Robot.Run(1);
        Swipe(1, 0, SwapType.LeftToRight);
        Robot.Run(1);
        AssertMap("""
            E A B
            A D C
            A C E
            """);
        // This brings the third A into column 0. The A in the corner and the 20 moves show that
        // the match isn't resolved yet.
        Swipe(2, 0, SwapType.LeftToRight);
        Robot.Run(1);
        Assert.Equal((20, 'A'), (Moves, Map()[0]));
        // The second tap lets the board go, and the waiting column of three A's clears.
        Robot.Tap("DebugButton");
        Rest();
        Assert.DoesNotContain('A', Map());
    }
}

/*
 * Checks the search for moves, the hint shown to an idle player and the mixing of boards without a
 * move. ShuffleManager holds the moves found in Hints and tells with IsShuffling whether it is
 * mixing. What the player sees is read from the board: a piece whose picture has left its place,
 * or an active line of the frame around a larger match. The waits of 4 and 5.5 seconds lie on
 * either side of the five after which a hint appears.
 */
namespace Game.Tests;

/// <summary>Help for whoever sees no move, and for boards that have none.</summary>
public sealed class HintTests : BoardTest
{
    private const string Dead = """
        A B C D
        C D A B
        B A D C
        D C B A
        """;

    /// <summary>
    /// The A in the middle of the bottom row goes up in place of the C and completes A A A. Item(0,
    /// 1) is therefore the piece to watch for a hint.
    /// </summary>
    private const string OneMove = """
        D E B
        A C A
        E A D
        """;

    [Fact]
    public void MovesThatMakeSomethingComeBeforePlainOnes()
    {
        // Four in a line in the lower rows, three in the upper ones.
        Lay("""
            B C B D
            D B E C
            A E A A
            C A D E
            """);
        Robot.Run(1);
        // B B B could be made in the top row too, but only the four As may be listed: E leaves (1,
        // 1) and the A from (0, 1) comes in.
        var hint = Assert.Single(ShuffleManager.Instance.Hints);
        Assert.Equal((PatternType.Vertical, new Point(1, 1), new Point(0, 1)), (hint.PatternType, hint.OutPoint, hint.InPoint));
    }

    [Fact]
    public void WhoWantsNoHintsSeesNone()
    {
        GameEntry.Hints.Value = false;
        Lay(OneMove);
        Robot.Run(5.5f);
        Assert.Equal(Vector2.Zero, Item(0, 1).AniParent.LocalPosition);
    }

    [Fact]
    public void AHintShowsAfterFiveSecondsAndATouchPutsItOff()
    {
        Lay(OneMove);
        var image = Item(0, 1).AniParent;
        Robot.Run(4);
        Tap(2, 2);
        // Eight seconds have passed by now, but only four since the touch. With the next 1.5 it is
        // 5.5, and the hint is due.
        Robot.Run(4);
        Assert.Equal(Vector2.Zero, image.LocalPosition);
        Robot.Run(1.5f);
        Assert.NotEqual(Vector2.Zero, image.LocalPosition);
    }

    [Fact]
    public void NoHintIsSeenBehindAWindow()
    {
        // Four in a line are shown with a frame around them.
        Lay("""
            B C B D
            D B E C
            A E A A
            C A D E
            """);
        Robot.Run(5.5f);
        Assert.Contains(GameManager.Instance.SwapClewObjParent.Children, static line => line.IsActive);
        UIManager.OpenUIWindow<GameQuitWindow>();
        // Looks every second for longer than a hint takes to appear, so that one that came and
        // went would be noticed too.
        for (var second = 0; second < 8; second++)
        {
            Robot.Run(1);
            Assert.DoesNotContain(GameManager.Instance.SwapClewObjParent.Children, static line => line.IsActive);
        }
        UIManager.CloseAllUI(isPlayAnim: false);
        Robot.Run(5.5f);
        Assert.Contains(GameManager.Instance.SwapClewObjParent.Children, static line => line.IsActive);
    }

    [Fact]
    public void ALevelBeginsWithAMove()
    {
        Lay(Dead);
        // The board is written without a move, so pieces must have been changed by the time Lay
        // returns. The 16 letters further down show that none was lost over it.
        Assert.NotEmpty(ShuffleManager.Instance.Hints);
        Settle();
        Assert.Equal(16, Map().Count(char.IsLetter));
    }

    [Fact]
    public void ARocketToTapIsEnough()
    {
        // With the rocket the board counts as playable, and so it must stay just as it was
        // written.
        var board = Dead.Replace("C D A", "C H A");
        Lay(board);
        Robot.Run(3);
        AssertMap(board);
    }

    [Fact]
    public void MixingKeepsEveryPieceAndGivesAMove()
    {
        Lay(Dead);
        Robot.Run(1);
        // Taken only now, because laying the board has already changed some pieces.
        var before = Map();
        Assert.True(ShuffleManager.Instance.ShuffleByBooster());
        // A second call during the mixing is turned down.
        Assert.False(ShuffleManager.Instance.ShuffleByBooster());
        Robot.Run(0.5f);
        Assert.NotEqual(before, Map());
        Assert.Equal(before.Order(), Map().Order());
        Robot.RunUntil(static () => !ShuffleManager.Instance.IsShuffling, "the end of the mixing");
        Assert.False(LevelTouchListener.Instance.IsDisabled);
    }

    [Fact]
    public void BoardsThatNoMixingHelpsAskForANewStart()
    {
        // Four different pieces, each shut in by obstacles, can't make a match in whatever order
        // they lie.
        Lay("""
            A 1 B
            1 1 1
            C 1 D
            """);
        Robot.RunUntil(static () => UIManager.GetUI<GameRestartWindow>() is not null, "the offer to start again", 10);
    }

    [Fact]
    public void ABoardThatStillMovedWhenItWasToBeMixedIsLookedAtAgain()
    {
        // The rocket is the one move at first and keeps the board below it from being changed.
        // Once it is tapped, nothing is left but to mix.
        Lay("H###\n" + Dead);
        Robot.Run(1);
        Tap(4, 0);
        Robot.RunUntil(static () => ShuffleManager.Instance.IsShuffling, "a board that is about to be mixed");
        // Locks a cell just as the mixing is about to begin. The board must still end up with a
        // move and not wait forever.
        GameManager.Instance.SetLockGridObj(new Point(0, 0), 0.52f);
        Robot.RunUntil(static () => ShuffleManager.Instance.Hints.Count > 0, "a board with a move");
    }
}

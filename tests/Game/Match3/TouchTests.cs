namespace Game.Tests;

/// <summary>What a finger may do, and what it costs.</summary>
public sealed class TouchTests : BoardTest
{
    private const string Quiet = """
        D V B
        C H A
        E A D
        """;

    private static int Moves => GameUI.Instance.iMove;

    [Theory]
    [InlineData(0, 0, SwapType.BottomToTop)]
    [InlineData(2, 0, SwapType.BottomToTop)]
    [InlineData(0, 2, SwapType.LeftToRight)]
    public void A_swap_that_matches_nothing_or_leads_off_the_board_changes_and_costs_nothing(int row, int col, SwapType way)
    {
        Lay(Quiet);
        var item = Item(row, col);
        var place = item.Object.LocalPosition;
        Swipe(row, col, way);
        Assert.NotEqual(place, item.Object.LocalPosition);
        Rest();
        AssertMap(Quiet);
        Assert.Equal((place, 20), (item.Object.LocalPosition, Moves));
    }

    [Fact]
    public void A_tap_sets_off_special_pieces_only()
    {
        Lay(Quiet);
        Tap(0, 0);
        Rest();
        Assert.Equal(20, Moves);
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
    public void A_finger_that_hardly_moves_taps_and_one_swipe_swaps_once()
    {
        Lay(Quiet);
        var from = PlaceOf(1, 1);
        var cell = PlaceOf(1, 2) - from;
        Robot.Swipe(from, from + cell * 0.4f);
        Rest();
        Assert.Equal(19, Moves);

        Lay("""
            D E B C
            A C A E
            E A D B
            """);
        from = PlaceOf(0, 1);
        Robot.Swipe(from, from + new Vector2(0, -3 * cell.X), 0.5f);
        Rest();
        Assert.Equal(19, Moves);
    }

    [Fact]
    public void A_finger_that_was_lifted_while_a_light_ball_works_moves_nothing_later()
    {
        Lay("""
            A L B D C
            C B A A D
            B D C D A
            D C V C D
            """);
        var moves = Moves;
        Robot.Press(PlaceOf(0, 2));
        LevelTouchManager.Instance.TriggerOnItemTap(Item(3, 1));
        Robot.RunUntil(static () => LevelTouchListener.Instance.isTouchDisabled, "the light ball at work");
        Robot.Release(PlaceOf(0, 2));
        Robot.Press(PlaceOf(2, 2));
        Robot.RunUntil(static () => !LevelTouchListener.Instance.isTouchDisabled, "the end of the light ball");
        Rest();
        var map = Map();
        Robot.Release(PlaceOf(2, 2));
        Rest();
        Assert.Equal((moves - 1, map), (Moves, Map()));
        Assert.DoesNotContain(GameManager.Instance.itemObjs.Cast<ItemObj?>(), static item => item?.itemBrightImg.Alpha > 0);
    }

    [Fact]
    public void Two_special_pieces_go_off_together_for_one_move()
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
    public void Developers_hold_the_board_still_and_rearrange_it()
    {
        Lay("""
            A E B
            D A C
            A C E
            """);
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
        Swipe(2, 0, SwapType.LeftToRight);
        Robot.Run(1);
        Assert.Equal((20, 'A'), (Moves, Map()[0]));
        Robot.Tap("DebugButton");
        Rest();
        Assert.DoesNotContain('A', Map());
    }
}

/*
 * Checks which colour a light ball picks and what it does when there is none. The shared board
 * holds four As, three Bs and two Cs, so the order of choice is plain. Balls go off by tap, by
 * swap or through SetOff, and Taken counts the pieces that a ball has locked while its rays are
 * out.
 */
namespace Game.Tests;

public class LightballTests : BoardTest
{
    // Boxes hold the pieces apart, so that nothing matches or falls. With a rocket on the board it is never mixed.
    private const string Colours = """
        A1B1A1
        1C1A1B
        L1B1A1
        C11L1H
        """;

    [Fact]
    public void ATappedBallTakesTheCommonestColourAndHitsWhatLiesBeside()
    {
        Lay(Colours);
        Tap(1, 0);
        Robot.RunUntil(static () => Taken(MatchType.Red) == 4, "four rays");
        Assert.True(LevelTouchListener.Instance.IsTouchDisabled());
        Settle();
        Assert.False(LevelTouchListener.Instance.IsTouchDisabled());
        Assert.DoesNotContain('A', Map());
        Assert.Equal(3, Map().Count(static sign => sign == 'B'));
        Assert.Empty(GameManager.Instance.LightballParent.Children);
    }

    [Fact]
    public void ABallTakesTheColourWithWhichItIsSwapped()
    {
        Lay(Colours);
        // The swap is with a C, the rarest colour. The ball must take that one and leave the four
        // As alone.
        Swipe(0, 0, SwapType.BottomToTop);
        Settle();
        Assert.DoesNotContain('C', Map());
        Assert.Equal(4, Map().Count(static sign => sign == 'A'));
    }

    [Fact]
    public void TwoBallsAtATimeTakeTwoColours()
    {
        Lay(Colours);
        SetOff(1, 0);
        // No time runs between the two, so the second ball chooses while the first is still at
        // work. It must pass over A and take B, which leaves both Cs and the rocket.
        SetOff(0, 3);
        Settle();
        Assert.Equal("CCH", string.Concat(Map().Where(char.IsLetter)));
    }

    [Fact]
    public void AGreatBallTakesTwoColoursTogether()
    {
        Lay(new LevelText(Colours.Replace('L', 'S')) { Signs = new() { ['S'] = "LBS" } });
        SetOff(1, 0);
        // All four As and all three Bs must be locked at the same moment, not one colour after the
        // other.
        Robot.RunUntil(static () => Taken(MatchType.Red) == 4 && Taken(MatchType.Blue) + Taken(MatchType.Yellow) == 3, "the rays to both colours");
        Settle();
        Assert.Equal(2, Map().Count(static sign => sign == 'C'));
        Assert.DoesNotContain('A', Map());
        Assert.DoesNotContain('B', Map());
    }

    [Fact]
    public void WithoutAnyColourATapCostsNothingButABlastEndsTheBall()
    {
        Lay("1L1\n1T1");
        Tap(1, 1);
        Robot.Run(1);
        Assert.Equal(20, GameUI.Instance.Move);
        // The ball refuses the tap: no move is spent and it stays ready.
        Assert.Equal(ItemState.Normal, Item(1, 1).ItemState);
        SetOff(1, 1);
        Settle();
        // A blast from outside cannot be refused. The ball goes with the boxes to its left and
        // right, but the dynamite below stays.
        AssertMap("---\n1T1");
    }

    /// <summary>
    /// Hits the ball as a flat rocket would, without a tap or a swap.
    /// </summary>
    private static void SetOff(int row, int col) => Item(row, col).TryExplode(new ExplodeData(ExplodeType.RocketH, new Point(row, col)));

    private static int Taken(MatchType colour)
    {
        var count = 0;
        // Gaps in the board are null and fail the pattern, so they are not counted.
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item is { IsLightballLock: true } && item.GetMatchType() == colour) count++;
        return count;
    }
}

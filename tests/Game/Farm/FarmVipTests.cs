/*
 * Checks when the farm membership is offered, how its remaining time is shown and how its end is
 * announced. Home prepares a player of a given level who has not been offered it yet and starts
 * the home scene on the test's clock. The tests about members then close what popped up and set
 * the end of the membership in seconds themselves.
 */
namespace Game.Tests;

public sealed class FarmVipTests : GameTest
{
    private readonly FarmClock clock = new();

    [Theory]
    [InlineData(19, false)]
    [InlineData(20, true)]
    public void TheClubIsOfferedOnceByItselfAndThenByItsButton(int level, bool isOffered)
    {
        Home(level);
        Robot.Run(2);
        Assert.Equal(isOffered, Robot.Sees(nameof(FarmVipBuyWindow)));
        // Started directly and not through Home, which would reset the mark that the offer was
        // shown and make it come up again.
        Start("Home", clock);
        Robot.Run(1);
        Assert.False(Robot.Sees(nameof(FarmVipBuyWindow)));
        Assert.Equal(isOffered, Robot.Sees("FarmVip"));
    }

    [Fact]
    public void MembersSeeHowLongItLastsAndAreToldOnceThatItIsOver()
    {
        Home(20);
        UIManager.CloseAllUI(isPlayAnim: false);
        // 90 seconds from now, shown as 00:01:30. The two minutes that pass below carry the clock
        // beyond the end.
        Memberships.FarmVIPEnd.Value = TimeServices.Instance.GetTimeStampSeconds() + 90;
        Robot.Run(0.5f);
        Assert.Equal("00:01:30", GameMapManager.Instance!.Object.Scene.Root.GetInChildren<BtnFarmVIP>()!.TxtTime.Value);
        Assert.False(FarmVipEndWindow.ShowNew());
        clock.Pass(2);
        Assert.True(FarmVipEndWindow.ShowNew());
        UIManager.CloseAllUI(isPlayAnim: false);
        Assert.False(FarmVipEndWindow.ShowNew());
    }

    [Fact]
    public void AClockThatWasAheadForAWhileEndsNoMembership()
    {
        Home(20);
        UIManager.CloseAllUI(isPlayAnim: false);
        Memberships.FarmVIPEnd.Value = TimeServices.Instance.GetTimeStampSeconds() + 90;
        clock.Pass(1000);
        Assert.True(FarmVipEndWindow.ShowNew());
        // Announcing the end must leave the stored end time alone: with the clock back at its old
        // place, the 90 seconds lie ahead again.
        clock.Pass(-1000);
        Assert.True(Memberships.GetFarmIsVIP());
    }

    /// <summary>
    /// Setting the level first matters, because the offer depends on it when the scene starts.
    /// </summary>
    private void Home(int level)
    {
        Progress.SelectLevel.Value = level;
        TasksManager.IsShowTaskWindow.Value = true;
        FarmVipBuyWindow.AutoShowFarmVIP.Value = false;
        Start("Home", clock);
        Robot.Run(1);
    }
}

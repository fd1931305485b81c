/*
 * Lives return by arithmetic on a saved start time, so most tests here first write that time and
 * the life count into the records and then call RefreshLifeCount, which brings the count up to
 * date. Other tests move the clock or let the game run for a moment and ask again. The unlimited
 * state and the larger maximum depend on time too, and are checked before and after they run out.
 */
namespace Game.Tests;

/// <summary>Lives come back one after another, also while the game is closed.</summary>
public sealed class LifeTests : GameTest
{
    private const int Period = Lives.LifeCoolTime;

    /// <param name="passed">Seconds since the running period began.</param>
    [Theory]
    [InlineData(3, 3 * Period + 100, 5, Period)]
    [InlineData(2, Period + 600, 3, Period - 600)]
    [InlineData(2, Period - 1, 2, 1)]
    [InlineData(7, Period, 5, Period)]
    [InlineData(2, -5000, 2, Period)]
    public void LivesComeBackWithTime(int lives, int passed, int livesNow, int secondsToNext)
    {
        // With 3 lives and three periods and 100 seconds gone, 6 would be reached, but 5 is the
        // limit and the countdown then stands at a whole period. A negative passed puts the start
        // into the future, which must give no life and a whole period to wait.
        RecordManager.SaveRecord("UserData", "Life", lives);
        var countDowns = CountDownTimerManager.Instance;
        countDowns.SaveCoolDownTime(Lives.TimeLifeName, Period);
        countDowns.SaveStartTime(Lives.TimeLifeName, TimeServices.Instance.GetTimeStampSeconds() - passed);

        Lives.RefreshLifeCount();

        Assert.Equal(livesNow, Lives.Life.Value);
        Assert.Equal(secondsToNext, Lives.LifeTimeCountDown!.GetCurrentTime());
    }

    /// <summary>Years that don't fit into stamps.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(11)]
    [InlineData(90)]
    public void LivesComeBackInFarYears(int years)
    {
        var clock = new FarmClock();
        Outside.Current = clock;
        Lives.RefreshLifeCount();
        // Pass counts in minutes, so this is the given number of years of 365 days.
        clock.Pass(years * 365.0 * 24 * 60);
        Lives.RefreshLifeCount();
        Lives.Life.Value = 2;
        clock.Pass(60);
        Lives.RefreshLifeCount();
        Assert.Equal(4, Lives.Life.Value);
        Assert.Equal(clock.Now.DayOfWeek, TimeServices.Instance.GetCurrDateTime().DayOfWeek);
    }

    [Fact]
    public void WhoHearsOfReturnedLivesMayRefreshThemAgain()
    {
        RecordManager.SaveRecord("UserData", "Life", 2);
        var countDowns = CountDownTimerManager.Instance;
        countDowns.SaveCoolDownTime(Lives.TimeLifeName, Period);
        countDowns.SaveStartTime(Lives.TimeLifeName, TimeServices.Instance.GetTimeStampSeconds() - Period);
        var heard = new List<int>();
        GlobalEvent.AddEvent(GameEventEnum.LifeChange, _ =>
        {
            heard.Add(Lives.Life.Value);
            // The limit of three keeps a failure from recursing without end; it then shows as a
            // longer list.
            if (heard.Count < 3) Lives.RefreshLifeCount();
        });

        Lives.RefreshLifeCount();

        Assert.Equal([3], heard);
    }

    [Fact]
    public void LivesWithoutEndRunForTheirTime()
    {
        Lives.RefreshLifeCount();
        Assert.False(Lives.IsLifeUnlimited);
        CountDownTimerManager.Instance.AddCountDownTimer(Lives.UnlimitedLifeName, 2);
        Lives.RefreshLifeCount();
        Assert.True(Lives.IsLifeUnlimited);
        Robot.Run(2.1f);
        Lives.RefreshLifeCount();
        Assert.False(Lives.IsLifeUnlimited);
    }

    [Fact]
    public void MoreLivesFitWhileTheTownPassLasts()
    {
        Assert.Equal(5, Lives.MaxLife);
        // The pass ends one second from now, so a run of one second is enough to bring the limit
        // back from 8 to 5.
        RecordManager.SaveRecord("ActivitieData", "TownPass", TimeServices.Instance.GetTimeStampSeconds() + 1);
        Assert.Equal(8, Lives.MaxLife);
        Robot.Run(1);
        Assert.Equal(5, Lives.MaxLife);
    }
}

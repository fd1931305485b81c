/*
 * Checks how lives return when the game looks at the stored countdown, not while a clock ticks.
 * Each test writes a number of lives or a countdown into the records, calls
 * GameEntry.RefreshLifeCount and reads the outcome from Lives. A passed time is made by setting
 * the start of the period back, so no test waits for a whole period.
 */
namespace Game.Tests;

/// <summary>Lives come back one after another, also while the game is closed.</summary>
public sealed class LifeTests : GameTest
{
    private const int Period = DataManage.LIFE_COOL_TIME;

    /// <param name="passed">Seconds since the running period began.</param>
    [Theory]
    [InlineData(3, 3 * Period + 100, 5, Period)]
    [InlineData(2, Period + 600, 3, Period - 600)]
    [InlineData(2, Period - 1, 2, 1)]
    [InlineData(7, Period, 5, Period)]
    [InlineData(2, -5000, 2, Period)]
    public void LivesComeBackWithTime(int lives, int passed, int livesNow, int secondsToNext)
    {
        // With 2 lives and Period + 600 seconds passed, one life returns and 600 seconds already
        // count towards the next. Returned lives stop at 5, and with 5 the countdown stands at a
        // full Period. A start 5000 seconds ahead, as after a clock was put back, gives nothing
        // and begins a new period.
        RecordManager.SaveRecord("UserData", "Life", lives);
        var countDowns = CountDownTimerManager.Instance;
        countDowns.SaveCoolDownTime(DataManage.TIME_LIFE_NAME, Period);
        countDowns.SaveStartTime(DataManage.TIME_LIFE_NAME, TimeServices.Instance.GetTimeStampSeconds() - passed);

        GameEntry.RefreshLifeCount();

        Assert.Equal(livesNow, Lives.Life.Value);
        Assert.Equal(secondsToNext, GameEntry.lifeTimeCountDown!.GetCurrentTime());
    }

    [Fact]
    public void WhoHearsOfReturnedLivesMayRefreshThemAgain()
    {
        RecordManager.SaveRecord("UserData", "Life", 2);
        var countDowns = CountDownTimerManager.Instance;
        countDowns.SaveCoolDownTime(DataManage.TIME_LIFE_NAME, Period);
        countDowns.SaveStartTime(DataManage.TIME_LIFE_NAME, TimeServices.Instance.GetTimeStampSeconds() - Period);
        var heard = new List<int>();
        GlobalEvent.AddEvent(GameEventEnum.LifeChange, _ =>
        {
            // The listener refreshes from inside the event. Only [3] may be heard: the passed
            // period has to be taken out before the event goes out, or each inner refresh would
            // pay it again. The limit of 3 keeps such a failure from running without end.
            heard.Add(Lives.Life.Value);
            if (heard.Count < 3) GameEntry.RefreshLifeCount();
        });

        GameEntry.RefreshLifeCount();

        Assert.Equal([3], heard);
    }

    [Fact]
    public void LivesWithoutEndRunForTheirTime()
    {
        GameEntry.RefreshLifeCount();
        Assert.False(Lives.isLifeUnlimite);
        CountDownTimerManager.Instance.AddCountDownTimer(DataManage.UNLIMITE_LIFE_NAME, 2);
        GameEntry.RefreshLifeCount();
        Assert.True(Lives.isLifeUnlimite);
        Robot.Run(2.1f);
        GameEntry.RefreshLifeCount();
        Assert.False(Lives.isLifeUnlimite);
    }
}

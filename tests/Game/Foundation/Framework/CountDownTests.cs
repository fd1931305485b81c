/*
 * Tests countdowns that are computed from a stored start and a length instead of being ticked
 * down. The tests set the clock by hand, so hours pass at once and each second is exact. Running
 * fetches the countdown from the manager at each use, so after ClearAllCountDown it is built again
 * from the record. Several tests rely on this to show that a change was saved.
 */
namespace Game.Tests;

public sealed class CountDownTests : GameTest
{
    private const string Name = "TimeLife";

    private readonly SetClock clock = new();

    private CountDown Running => CountDownTimerManager.Instance.GetCountDownTimer(Name)!;

    public CountDownTests()
    {
        // The clock must be in place before the countdown is added, as its start is taken from it.
        Outside.Current = clock;
        Assert.Null(Running);
        CountDownTimerManager.Instance.AddCountDownTimer(Name, 1800);
    }

    [Theory]
    // After | is over | whole periods | left now | left of the first
    [InlineData(0, false, 0, 1800, 1800)]
    [InlineData(1799, false, 0, 1, 1)]
    [InlineData(1800, true, 1, 1800, 0)]
    [InlineData(4000, true, 2, 1400, 0)]
    [InlineData(-60, true, 0, 0, 0)]
    public void APeriodRepeatsFromItsStart(int after, bool isOver, int periods, int left, int leftOfFirst)
    {
        clock.Seconds += after;
        Assert.Equal(
            (isOver, periods, left, leftOfFirst),
            (Running.IsTimeUp(), Running.GetCoolDownCount(), Running.GetCurrentTime(), Running.GetLeaveTime()));
    }

    [Fact]
    public void PassedPeriodsAreTakenOutAndTheRestIsKeptInTheRecord()
    {
        clock.Seconds += 4000;
        // Without clearTime the start moves on by the two whole periods only, and the 400 seconds
        // begun are kept. Clearing manager and cache makes the next line read from the file. With
        // clearTime the start becomes now.
        Running.RestartCurrentTime(clearTime: false);
        CountDownTimerManager.Instance.ClearAllCountDown();
        RecordManager.CleanCache();

        Assert.Equal((0, 1400), (Running.GetCoolDownCount(), Running.GetCurrentTime()));
        Running.RestartCurrentTime(clearTime: true);
        Assert.Equal(1800, Running.GetCurrentTime());
    }

    /// <summary>Ten minutes after its start.</summary>
    [Fact]
    public void ACountdownCanBeGivenAnotherStartAndLength()
    {
        var manager = CountDownTimerManager.Instance;
        (Action Change, int Length, int Left)[] cases =
        [
            (() => manager.ResetCountDownTimer(Name, 0), 1800, 1800),
            (() => manager.ResetCountDownTimer(Name, 60), 60, 60),
            (() => Running.ResetCoolDownTime(900), 900, 300),
            (() => Running.PlayEnd(), 1800, 0),
            (() => Running.DelHouseTime(-1), 1800, 4800),
            (() => Running.DelHouseTime(1), 1800, 0),
        ];
        foreach (var (change, length, left) in cases)
        {
            manager.AddCountDownTimer(Name, 1800);
            clock.Seconds += 600;
            change();
            Assert.Equal((length, left), (Running.CoolDownTime, LeftOf(Running)));
            manager.ClearAllCountDown();
            // The same values again, now from a countdown rebuilt out of the record.
            Assert.Equal((length, left), (Running.CoolDownTime, LeftOf(Running)));
        }
        manager.ResetCountDownTimer("Unknown", 60);
        Assert.Null(manager.GetCountDownTimer("Unknown"));

        // A negative length is taken as it is: 5 seconds divided by -1 make -5 periods, with no
        // remainder, so -1 is left.
        manager.AddCountDownTimer(Name, -1);
        clock.Seconds += 5;
        Assert.Equal((-5, -1), (Running.GetCoolDownCount(), Running.GetCurrentTime()));

        // GetLeaveTime gives 0 while the start lies ahead, so that case is reckoned by hand from
        // start and length.
        int LeftOf(CountDown countDown) => countDown.StartTime > clock.Seconds ? countDown.StartTime + countDown.CoolDownTime - clock.Seconds : countDown.GetLeaveTime();
    }

    /// <summary>
    /// 90061 seconds are one day, one hour, one minute and one second. Minutes and hours run on
    /// past 60 and 24 (1501 and 25), while the form with days drops minutes and seconds.
    /// </summary>
    [Theory]
    [InlineData(5, "00:05", "00:00:05", "00:00:05")]
    [InlineData(4503, "75:03", "01:15:03", "01:15:03")]
    [InlineData(90061, "1501:01", "25:01:01", "1d 1h")]
    public void TimesAreWrittenAsClocks(int seconds, string minutes, string hours, string days)
    {
        CountDownTimerManager.Instance.AddCountDownTimer(Name, seconds);
        Assert.Equal((minutes, hours, days), (Running.GetCurrentTimeMS(), Running.GetCurrentTimeHMS(), Running.GetCurrTimeDHMS()));
    }

    private sealed class SetClock : Outside
    {
        public int Seconds { get; set; } = 1_800_000_000;
        public override DateTimeOffset Now => DateTimeOffset.FromUnixTimeSeconds(Seconds);
    }
}

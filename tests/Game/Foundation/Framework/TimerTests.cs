namespace Game.Tests;

public sealed class TimerTests : GameTest
{
    private int calls;

    public TimerTests() => ApplicationManager.Init();

    [Fact]
    public void ADelayEndsOnceAndStandsStillWithTheGame()
    {
        Timer.DelayCallBack(0.2f, args => calls += (int)args[0]!, 3);
        Clock.Scale = 0;
        Robot.Run(1);
        Clock.Scale = 1;
        Robot.Run(11 / 60f);
        Assert.Equal(0, calls);
        Robot.Run(1);
        Assert.Equal(3, calls);
    }

    [Fact]
    public void CallbacksMayEndOtherTimersAndFailWithoutHarmToThem()
    {
        var ended = Timer.DelayCallBack(0.2f, _ => calls++);
        Timer.DelayCallBack(0.1f, _ => Timer.DestroyTimer(ended));
        Timer.DelayCallBack(0.1f, _ => throw new InvalidOperationException("once"));
        var others = 0;
        Timer.DelayCallBack(0.1f, _ => others++);

        Robot.Run(1);
        Assert.Equal((0, 1), (calls, others));
        Assert.Single(TakeTrouble());
    }

    [Fact]
    public void ATimerWithoutDelayWaitsForTheNextFrame()
    {
        void Again(object?[] _)
        {
            calls++;
            Timer.DelayCallBack(0, Again);
        }

        Timer.DelayCallBack(0, Again);
        Robot.Run(5 / 60f);
        Assert.Equal(5, calls);

        Timer.DestroyAllTimer();
        Robot.Run(1);
        Assert.Equal(5, calls);
    }
}

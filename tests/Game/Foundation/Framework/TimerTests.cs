/*
 * Tests Timer, and the camera shake, by running the game frame by frame with Robot.Run, at 60
 * frames a second. Timers are static and found by name or by the object that AddTimer returns.
 * Clock.Scale stops the game's time, which timers in real time ignore. The callbacks mostly count
 * in a shared field, which starts at 0 for each test because xUnit makes a new instance.
 */
namespace Game.Tests;

public sealed class TimerTests : GameTest
{
    private int calls;

    public TimerTests() => ApplicationManager.Init();

    [Fact]
    public void ADelayEndsOnceAndStandsStillWithTheGame()
    {
        // The 3 reaches the callback as its first argument, so a sum of 3 means one call, and a
        // second call would make it 6.
        Timer.DelayCallBack(0.2f, args => calls += (int)args[0]!, 3);
        Clock.Scale = 0;
        Robot.Run(1);
        Clock.Scale = 1;
        // The delay of 0.2 seconds is 12 frames. Eleven aren't enough, unless the second at scale
        // 0 was counted too.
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
        // Stands before the timer that counts others and is due at the same time, so a failure
        // that broke off the round would leave that count at 0.
        Timer.DelayCallBack(0.1f, _ => throw new InvalidOperationException("once"));
        var others = 0;
        Timer.DelayCallBack(0.1f, _ => others++);

        Robot.Run(1);
        Assert.Equal((0, 1), (calls, others));
        Assert.Single(TakeTrouble());
    }

    [Theory]
    [InlineData(0, false, 0, 1)]
    [InlineData(3, false, 0, 3)]
    [InlineData(7, true, 5, 7)]
    [InlineData(Timer.Forever, true, 5, 10)]
    public void ATimerCallsAsOftenAsItShouldInItsKindOfTime(int count, bool isReal, int whileStill, int inAll)
    {
        // A count of 0 still calls once. With 7 in real time, 5 calls fall in the second when the
        // game stands still and the last 2 in the next. Only an endless timer can still be found
        // by name afterwards.
        Timer.AddTimer(0.2f, isReal, count, "bell", _ => calls++);
        Clock.Scale = 0;
        Robot.Run(1);
        Assert.Equal(whileStill, calls);
        Clock.Scale = 1;
        Robot.Run(1);
        Assert.Equal((inAll, count == Timer.Forever), (calls, Timer.GetIsExistTimer("bell")));
    }

    [Fact]
    public void ATimerCanBePutOffAndEndItselfByName()
    {
        Timer.AddTimer(0.5f, false, Timer.Forever, "bell", _ =>
        {
            // The timer is removed while its own callback runs. Left alone, it would call about
            // six times in the 3 seconds below.
            if (++calls == 2) Timer.DestroyTimer("bell");
        });
        Robot.Run(0.4f);
        // Starts the wait again at 0.4 of 0.5 seconds. Without that, the next 0.4 seconds would
        // bring the first call.
        Timer.ResetTimer(Timer.GetTimer("bell")!);
        Robot.Run(0.4f);
        Assert.Equal(0, calls);
        Robot.Run(3);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void OneTimerCanBeFollowedInTheLog()
    {
        List<string> told = [];
        EngineLog.Written += (_, text, _) => told.Add(text);
        Timer.AddTimer(0.5f, false, 1, "other", null);
        // Only the timer set as Test is logged, so "other" must not appear. Its delay is two
        // frames: the second line says it is done, the callback runs, and a third frame still
        // writes a line. The texts hold float values as printed, so another way of adding up the
        // time changes them.
        Timer.Test = Timer.AddTimer(1 / 30f, false, 1, "bell", _ => calls++);
        Robot.Run(3 / 60f);
        Assert.Equal(["Test bell 0.016666668 True isDone False", "Test bell 0.033333335 True isDone True", "CallBackTimer False", "Test bell 0.016666668 False isDone False"], told);
    }

    [Fact]
    public void ShakesLeaveAnObjectWhereItWas()
    {
        var (shaken, home) = (new SceneObject("shaken"), new Vector2(3, 4));
        shaken.Position = home;
        CameraTool.Shake(shaken, 0.5f, 1);
        Robot.Run(0.2f);
        Assert.InRange(Vector2.Distance(shaken.Position, home), 0.001f, 0.5f);
        // Begins while the first shake still holds the object away from home. If it took that
        // place for the resting place, the object would end up beside its home.
        CameraTool.Shake(shaken, 0.5f, 1);
        Robot.Run(1);
        Assert.Equal(0, Vector2.Distance(shaken.Position, home), 0.0001f);
    }

    [Fact]
    public void ATimerWithoutDelayWaitsForTheNextFrame()
    {
        void Again(object?[] _)
        {
            calls++;
            // A timer set from a callback must wait for the next frame even with no delay. If it
            // ran in the same frame, this chain would never end. Five frames therefore make five
            // calls.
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

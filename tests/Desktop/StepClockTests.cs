/*
 * Checks how StepClock.Take turns the seconds since the last picture into a number of game steps,
 * sixty to a second in the long run.
 */
using Engine;

namespace Desktop.Tests;

public class StepClockTests
{
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(75)]
    [InlineData(144)]
    [InlineData(1000)]
    public void KeepsSixtyStepsASecondOnAnyDisplay(int picturesPerSecond)
    {
        var clock = new StepClock();
        var steps = 0;
        // A hundred seconds of pictures: at 144 a second, 14,400 calls must add up to 6000 steps,
        // give or take ten.
        for (var picture = 0; picture < picturesPerSecond * 100; picture++)
            steps += clock.Take(1.0 / picturesPerSecond);
        Assert.InRange(steps, 5990, 6010);
    }

    [Fact]
    public void ShowsEveryStepOnceOnADisplayThatIsNearlyAsFastAndUneven()
    {
        var clock = new StepClock();
        var random = new Random(1);
        clock.Take(0);
        double late = 0;
        for (var picture = 0; picture < 10_000; picture++)
        {
            var lateBefore = late;
            late = random.NextDouble() * 0.002;
            // The delays don't pile up, as the last one is taken off again. Pictures come 14.6 to
            // 18.6 ms apart, and each must still get one step, though 10,000 of them last only
            // about 9983 sixtieths of a second.
            Assert.Equal(1, clock.Take(1 / 60.1 + late - lateBefore));
        }
    }

    [Fact]
    public void GoesOnFromWhereItWasAfterAStall() =>
        Assert.InRange(new StepClock().Take(30), 1, 5);
}

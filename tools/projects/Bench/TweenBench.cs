/*
 * Resets the statics, starts 10,000 tweens and runs 60 untimed steps, so that the median of the
 * next 300 leaves out the start.
 */
namespace Bench;

internal static class TweenBench
{
    public static Result TenThousandObjects()
    {
        Statics.Reset();
        for (var i = 0; i < 10_000; i++)
            new SceneObject("moving") { LocalPosition = new Vector2(i % 100, i / 100) }.MoveLocalTo(Vector2.Zero, 1000);
        for (var i = 0; i < 60; i++) Loop.Step();
        return new Result("a step of 10,000 objects with a running tween each", Timing.Median(300, Loop.Step), 4, "ms");
    }
}

/*
 * Checks that overlapping camera shakes move the offset only slightly, and that killing one and
 * letting the other run out restores the value set before, within rounding.
 */
namespace Engine.Tests;

public sealed class CameraShakeTests : EngineTest
{
    [Fact]
    public void ShakesAddUpAndLeaveTheCameraAsItWas()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Offset = new Vector2(1, 0);
        var first = camera.Shake(4, 6, 0, 0.3f);
        Run(0.1f);
        camera.Shake(4, 6, 0.1f, 0.2f);
        Assert.InRange(Vector2.Distance(camera.Offset, new Vector2(1, 0)), 0.01f, 0.4f);
        first.Kill();
        Run(0.5f);
        Assert.True(Vector2.Distance(camera.Offset, new Vector2(1, 0)) < 1e-5f);
    }
}
